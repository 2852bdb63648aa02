#include "engine/display.h"

int blend(int from, int to, double part) {
    int mixed = 0;
    for (const int shift : {0, 8, 16}) {
        const int a = from >> shift & 255, b = to >> shift & 255;
        mixed |= static_cast<int>(a + (b - a) * part) << shift;
    }
    return mixed;
}

void DisplayList::begin(const Box& visible) {
    list_.clear();
    order_.clear();
    texts_.clear();
    visible_ = visible;
}

void DisplayList::add(const Drawing& it) {
    if (it.look.alpha <= 0) return;
    if (it.sprite) {
        // No part of the picture lies further away than this, however it is rotated and mirrored.
        const Point size = it.sprite->size, origin = it.sprite->origin;  // maybe beside the picture
        const double reach = (std::max(std::abs(origin.x), std::abs(size.x - origin.x)) +
                              std::max(std::abs(origin.y), std::abs(size.y - origin.y))) *
                             std::max(std::abs(it.look.xscale), std::abs(it.look.yscale));
        if (!Box{it.x - reach, it.y - reach, it.x + reach, it.y + reach}.overlaps(visible_)) return;
    }
    order_.push_back({.index = size()});
    list_.push_back(it);
}

void DisplayList::add_text(Drawing it, std::string_view text) {
    it.text_from = static_cast<int>(texts_.size());
    it.text_length = static_cast<int>(text.size());
    texts_ += text;
    add(it);
}

void DisplayList::set_depth(int first, double depth) {
    for (int i = first; i < size(); ++i) list_[i].depth = depth;
}

void DisplayList::sort() {
    for (Place& it : order_) it = {list_[it.index].depth, list_[it.index].id, it.index};
    std::ranges::sort(order_, [](const Place& a, const Place& b) {
        if (a.depth != b.depth) return a.depth > b.depth;
        return std::pair{a.id, a.index} < std::pair{b.id, b.index};
    });
}
