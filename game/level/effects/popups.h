#pragma once
#include "engine/world.h"

// Words, numbers and icons that rise from where something happened and fade within half a second.
struct Popup : Instance {
    explicit Popup(double speed);
    void created() override;
    void step() override;

protected:
    void draw_words(const Font&, const char*, const Look& look = {}) const;

private:
    const double speed_;
};

// The damage that a hit does.
struct obj_damage : Popup {
    double damage = 0;
    double lift = 0;  // px up to the victim's head, which the number must not hide

    obj_damage();
    void draw() const override;
};

// The same in white, rising straight up. Nothing creates one.
struct obj_damage2 : obj_damage {
    obj_damage2();
    void created() override;
};

struct obj_dodged : Popup {
    obj_dodged();
    void draw() const override;
};

struct obj_parry : Popup {
    obj_parry();
    void draw() const override;
};

// A heart that the hero gains.
struct obj_heartregen : Popup {
    obj_heartregen();
};

// Hit points that the ent gains.
struct obj_entregen : Popup {
    obj_entregen();
};

// The lamp that brought the hero back.
struct obj_lampused : Popup {
    obj_lampused();
};
