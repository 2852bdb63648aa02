#include "engine/group.h"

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

void Group::drop_gone() {
    std::erase_if(all_, is_gone);
    std::erase_if(moving_, is_gone);
    std::erase_if(fresh_, is_gone);
    grid_.drop_gone();
    stale = false;
}
