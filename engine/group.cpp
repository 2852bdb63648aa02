#include "engine/group.h"

#include <utility>

static bool is_gone(const Instance* it) { return it->gone(); }

void Grid::lay_out(Point room) {
    columns_ = std::max(1, static_cast<int>(std::ceil(room.x / 64)));
    rows_ = std::max(1, static_cast<int>(std::ceil(room.y / 64)));
    for (auto& cell : cells_) cell.clear();
    cells_.resize(static_cast<std::size_t>(columns_) * rows_);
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

void Group::add(Instance& it) {
    all_.push_back(&it);
    (it.scenery ? fresh_ : moving_).push_back(&it);
}

void Group::settle() {
    for (Instance* it : fresh_) grid_.add(*it, it->box());
    fresh_.clear();
}

void Group::note_gone(const Instance& it) {
    if (!oldest_gone_ || it.id < oldest_gone_) oldest_gone_ = it.id;
    if (it.scenery) scenery_gone_ = true;
}

// Those that go are nearly always among the youngest, so the many older ones are left alone.
void Group::drop_gone() {
    if (!oldest_gone_) return;
    for (auto* list : {&all_, &moving_}) {
        const auto from =
            std::lower_bound(list->begin(), list->end(), oldest_gone_,
                             [](const Instance* it, int wanted) { return it->id < wanted; });
        list->erase(std::remove_if(from, list->end(), is_gone), list->end());
    }
    oldest_gone_ = 0;
    if (!std::exchange(scenery_gone_, false)) return;
    std::erase_if(fresh_, is_gone);
    grid_.drop_gone();
}
