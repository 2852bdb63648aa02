#pragma once
#include "engine/sprite.h"

#include <string>
#include <string_view>
#include <vector>

int blend(int from, int to, double part);  // of two colours; part 0 is all `from`

// Whatever is drawn at this depth or in front of it belongs to the screen, not to the room.
constexpr double screen_depth = -1000;

// How something is painted; Drawing says where.
struct Look {
    double xscale = 1, yscale = 1, angle = 0, alpha = 1;
    int tint = white;
    bool additive = false;
    bool silhouette = false;  // all in the tint's colour
};

// One thing to paint, in room coordinates.
struct Drawing {
    enum What : char { picture, silhouette, filled_box, outlined_box, text };

    double depth = 0;  // deeper ones are painted first,
    int id = 0;        // then those of older instances, then in the order drawn
    What what = picture;
    const Sprite* sprite = nullptr;
    const Font* font = nullptr;
    int frame = 0;
    double x = 0, y = 0;
    Look look{};
    Box part{};  // of the picture, from its top left corner; or the box to paint
    int text_from = 0, text_length = 0;
};

// What the platform layer paints after each frame, first to last.
class DisplayList {
public:
    void begin(const Box& visible);
    void add(const Drawing&);  // leaves out what the screen cannot show
    void add_text(Drawing, std::string_view);
    void set_depth(int first, double depth);  // of the drawing with this number and all after it
    void sort();

    int size() const { return static_cast<int>(list_.size()); }
    const Drawing& operator[](int i) const { return list_[order_[i].index]; }
    std::string_view text(const Drawing& it) const {
        return std::string_view(texts_).substr(it.text_from, it.text_length);
    }

private:
    struct Place {
        double depth = 0;
        int id = 0, index = 0;
    };

    std::vector<Drawing> list_;
    std::vector<Place> order_;
    std::string texts_;
    Box visible_;
};
