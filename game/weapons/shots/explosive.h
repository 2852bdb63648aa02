#pragma once
#include "game/weapons/shots/hero_shot.h"

// A shot that goes off: bomb, mine and rocket. If it has hurt nobody yet, its blast still can.
struct Explosive : HeroShot {
    using HeroShot::HeroShot;

protected:
    enum Alarm : int { go_off = 0, blast_end, first_free_alarm };
    static constexpr int blast_frames = 13;

    bool blasting() const;
    void set_off() { set_alarm(go_off, 1); }
    void show_blast();           // where it is; one already showing goes on
    void grow_to_blast(Weapon);  // for bombs and mines: larger with each form of the weapon
    void go_off_in_water();

private:
    bool fell_in_water_ = false;
};
