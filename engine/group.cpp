#include "engine/group.h"

#include <cassert>
#include <utility>

// Below these, checking every actor costs less than building a grid.
constexpr std::size_t min_actors = 32;
constexpr int min_searches = 6;  // in a phase

static bool is_gone(const Instance* it) { return it->gone(); }

std::size_t Cells::divide(Point room) {
    columns_ = std::max(1, static_cast<int>(std::ceil(room.x / cell_size)));
    rows_ = std::max(1, static_cast<int>(std::ceil(room.y / cell_size)));
    return static_cast<std::size_t>(columns_) * rows_;
}

void Grid::reset(Point room) {
    for (auto& cell : cells_) cell.clear();
    cells_.resize(divide(room));
    size_ = 0;
}

void Grid::add(Instance& it, const Box& area) {
    ++size_;
    for (int y = row(area.top); y <= row(area.bottom); ++y)
        for (int x = column(area.left); x <= column(area.right); ++x)
            cells_[y * columns_ + x].push_back(&it);
}

void Grid::drop_gone() {
    if (empty()) return;
    for (auto& cell : cells_) std::erase_if(cell, is_gone);
}

void ActorGrid::build(const std::vector<Instance*>& oldest_first, Point room) {
    first_.assign(divide(room), none);
    taken_out_.clear();
    largest_ = {};
    for (Instance* it : oldest_first) {
        members_.push_back({it, it->id});
        insert(static_cast<int>(members_.size()) - 1);
    }
}

void ActorGrid::insert(int member) {
    Member& entry = members_[member];
    const Box& box = entry.box = entry.it->box();
    largest_ = {std::max(largest_.x, box.right - box.left),
                std::max(largest_.y, box.bottom - box.top)};
    entry.cell = row(box.top) * columns_ + column(box.left);
    entry.next = std::exchange(first_[entry.cell], member);
    entry.it->in_actor_grid_ = true;
}

void ActorGrid::take_out(Instance& it) {
    const int member = static_cast<int>(std::ranges::lower_bound(members_, it.id, {}, &Member::id) -
                                        members_.begin());
    if (member == std::ssize(members_)) {
        members_.push_back({&it, it.id});
    } else {
        const int cell = std::exchange(members_[member].cell, none);
        if (cell == none) return;
        int* link = &first_[cell];
        while (*link != member) link = &members_[*link].next;
        *link = members_[member].next;
    }
    taken_out_.push_back(member);
}

void ActorGrid::reinsert() {
    for (const int member : taken_out_) insert(member);
    taken_out_.clear();
}

void ActorGrid::clear() {
    for ([[maybe_unused]] const Member& entry : members_)
        assert(entry.box == entry.it->box() && "moved through a kept pointer: keep a Ref instead");
    members_.clear();
}

bool Group::needs_actor_grid(int phase) {
    if (std::exchange(searched_in_, phase) != phase) searches_ = 0;
    return actors_.size() >= min_actors && ++searches_ == min_searches;
}

void Group::add(Instance& it) {
    all_.push_back(&it);
    (it.scenery ? new_scenery_ : actors_).push_back(&it);
    if (actor_grid.is_built() && !it.scenery) actor_grid.take_out(it);
}

void Group::insert_new_scenery() {
    for (Instance* it : new_scenery_) grid_.add(*it, it->box());
    new_scenery_.clear();
}

void Group::note_gone(const Instance& it) {
    if (!oldest_gone_ || it.id < oldest_gone_) oldest_gone_ = it.id;
    if (it.scenery) scenery_gone_ = true;
}

// Removed instances are nearly always among the youngest, so the many older ones are left alone.
void Group::drop_gone() {
    if (!oldest_gone_) return;
    for (auto* list : {&all_, &actors_}) {
        const auto from =
            std::lower_bound(list->begin(), list->end(), oldest_gone_,
                             [](const Instance* it, int wanted) { return it->id < wanted; });
        list->erase(std::remove_if(from, list->end(), is_gone), list->end());
    }
    oldest_gone_ = 0;
    if (!std::exchange(scenery_gone_, false)) return;
    std::erase_if(new_scenery_, is_gone);
    grid_.drop_gone();
}
