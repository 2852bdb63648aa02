#include "game/level/pickups/finds.h"

#include "game/depths.h"
#include "game/level/rooms/rooms.h"
#include "game/player/obj_player.h"
#include "game/weapons/cards/obj_foundweapon.h"
#include "game/weapons/pictures.h"
#include "sprites/cards.h"
#include "sprites/effects.h"

constexpr double floating = 8, bobbing = 2, bobs = 0.08;  // px, and radians a frame
constexpr double rays_size = 0.5, rays_turn = 0.5;
constexpr int light = 0xB0F0FF;

Find::Find() {
    depth = depths::find;
    stands = true;
    animation = 0;
}

// It floats in a light of its own, to be seen from afar.
void Find::draw() {
    const double up = floating + bobbing * std::sin(world->now * bobs);
    const Box around = box().moved(0, -up);
    draw_sprite(
        spr_rays, 0, {(around.left + around.right) / 2, (around.top + around.bottom) / 2},
        {.xscale = rays_size, .yscale = rays_size, .angle = world->now * rays_turn, .tint = light});
    draw_sprite(*sprite, frame, {x, y - up}, look());
}

void Find::collect() { create<obj_foundweapon>(x, y); }

obj_pickupflare::obj_pickupflare() {
    sprite = &spr_pickupflare;
    depth = depths::find - 1;
    xscale = yscale = 2;
}

void obj_pickupflare::step() {
    if (!within(here(*world), rm_survival1, rm_survival3) && touching<obj_player>()) remove();
}

namespace {

// A weapon, found plain in one room and in its final form in another.
struct WeaponFind : Find {
    const Weapon weapon;
    const RoomNumber plain_room, final_room;

    WeaponFind(Weapon weapon, RoomNumber plain_room, RoomNumber final_room)
        : weapon(weapon), plain_room(plain_room), final_room(final_room) {
        show(0);
    }

    void created() override {
        const WeaponRecord& it = weapons[weapon];
        if (is_final() ? it.finalfound == 1 : is_plain() && it.owned == 1) return remove();
        if (is_final()) show(static_cast<int>(it.evolutions.size()));
        if (is_plain()) create<obj_pickupflare>(x, box().top - 2 * floating);
    }

    void collect() override {
        // The plain rifle stays to be found by whoever comes upon the final one first.
        if (weapon != sniperrifle || !is_final()) weapons[weapon].owned = 1;
        take_in_hand(weapon);
        Find::collect();
    }

    void removed() override {
        if (is_final()) weapons[weapon].finalfound = 1;
    }

private:
    bool is_plain() const { return here(*world) == plain_room; }
    bool is_final() const { return here(*world) == final_room; }

    void show(int form) {
        const WeaponPicture picture = picture_of(weapon, form);
        sprite = &picture.sprite;
        frame = picture.frame;
    }
};

struct obj_shotgun : WeaponFind {
    obj_shotgun() : WeaponFind(shotgun, rm_level3, rm_level48plus) {}
};
struct obj_assaultrifle : WeaponFind {
    obj_assaultrifle() : WeaponFind(assaultrifle, rm_level14, rm_bonus1) {}
};
struct obj_rocketlauncher : WeaponFind {
    obj_rocketlauncher() : WeaponFind(rocket, rm_level23, rm_bonus3) {}
};
struct obj_sniperrifle : WeaponFind {
    obj_sniperrifle() : WeaponFind(sniperrifle, rm_level101, rm_level105plus) {}
};
struct obj_pickupbomb : WeaponFind {
    obj_pickupbomb() : WeaponFind(bomb, rm_level28, rm_level67plus) {}
};
struct obj_pickupmine : WeaponFind {
    obj_pickupmine() : WeaponFind(mine, rm_level69, rm_level93plus) {}
};
struct obj_boomerang : WeaponFind {
    obj_boomerang() : WeaponFind(boomerang, rm_level48, rm_level78plus) {}
};
struct obj_spikegun : WeaponFind {
    obj_spikegun() : WeaponFind(spikegun, rm_level39, rm_level74plus) {}
};
struct obj_bladegun : WeaponFind {
    obj_bladegun() : WeaponFind(bladegun, rm_level77, rm_survival3) {}
};
struct obj_flamethrower : WeaponFind {
    obj_flamethrower() : WeaponFind(flamethrower, rm_level63, rm_level85plus) {}
};
struct obj_laser : WeaponFind {
    obj_laser() : WeaponFind(laser, rm_level87, rm_level101plus) {}
};
struct obj_pickupbow : WeaponFind {
    obj_pickupbow() : WeaponFind(bow, rm_expansion11, rm_expansion25) {}
};
struct obj_pickupfireball : WeaponFind {
    obj_pickupfireball() : WeaponFind(fireball, rm_expansion6, rm_expansion21) {}
};
struct obj_pickupslimegun : WeaponFind {
    obj_pickupslimegun() : WeaponFind(slimegun, rm_expansion4, rm_expansion16) {}
};
const Named<obj_shotgun> shotgun_find{"obj_shotgun"};
const Named<obj_assaultrifle> assaultrifle_find{"obj_assaultrifle"};
const Named<obj_rocketlauncher> rocket_find{"obj_rocketlauncher"};
const Named<obj_sniperrifle> sniperrifle_find{"obj_sniperrifle"};
const Named<obj_pickupbomb> bomb_find{"obj_pickupbomb"};
const Named<obj_pickupmine> mine_find{"obj_pickupmine"};
const Named<obj_boomerang> boomerang_find{"obj_boomerang"};
const Named<obj_spikegun> spikegun_find{"obj_spikegun"};
const Named<obj_bladegun> bladegun_find{"obj_bladegun"};
const Named<obj_flamethrower> flamethrower_find{"obj_flamethrower"};
const Named<obj_laser> laser_find{"obj_laser"};
const Named<obj_pickupbow> bow_find{"obj_pickupbow"};
const Named<obj_pickupfireball> fireball_find{"obj_pickupfireball"};
const Named<obj_pickupslimegun> slimegun_find{"obj_pickupslimegun"};

}  // namespace
