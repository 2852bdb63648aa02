#include "tools/player/fingerprint.h"

#include <bit>

void Fingerprint::add_frame(const World& world) {
    const DisplayList& display = world.display;
    for (int i = 0; i < display.size(); ++i) {
        const Drawing& it = display[i];
        add(static_cast<std::uint64_t>(it.what));
        if (it.sprite) add(it.sprite->name);
        if (it.font) add(it.font->name);
        add(display.text(it));
        const Look& look = it.look;
        for (const double number :
             {it.frame + 0.0, it.x, it.y, it.part.left, it.part.top, it.part.right, it.part.bottom,
              look.xscale, look.yscale, look.angle, look.alpha, look.tint + 0.0})
            add(number);
        const bool on_screen = it.depth <= screen_depth;
        add(std::uint64_t{on_screen} | look.additive << 1 | look.silhouette << 2);
    }
    add(world.view().x);
    add(world.view().y);
    for (const Sounds::Voice& it : world.sounds.voices()) {
        add(it.sound->name);
        add(world.sounds.gain(*it.sound));
        add(std::uint64_t{it.loops} | it.paused << 1 |
            static_cast<std::uint64_t>(it.frames_left) << 2);
    }
}

void Fingerprint::add(std::uint64_t bits) {
    value_ = (value_ ^ bits) * 0x9E3779B97F4A7C15;
    value_ ^= value_ >> 32;
}

void Fingerprint::add(double number) { add(std::bit_cast<std::uint64_t>(number + 0.0)); }  // no -0

void Fingerprint::add(std::string_view text) {
    for (const char letter : text) add(static_cast<std::uint64_t>(letter));
    add(std::uint64_t{text.size()});
}
