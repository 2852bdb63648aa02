#include "game/level/finds.h"

#include "game/depths.h"
#include "game/level/rooms.h"
#include "game/menus/obj_foundweapon.h"
#include "game/player/obj_player.h"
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

// A weapon is found in one room, and its final form in another.
constexpr struct {
    RoomNumber plain, final;
} rooms[weapon_count] = {
    {room_count, room_count},  // the pistol is hers from the beginning
    {rm_level3, rm_level48plus},     {rm_level14, rm_bonus1},
    {rm_level23, rm_bonus3},         {rm_level101, rm_level105plus},
    {rm_level28, rm_level67plus},    {rm_level69, rm_level93plus},
    {rm_level48, rm_level78plus},    {rm_level39, rm_level74plus},
    {rm_level77, rm_survival3},      {rm_level63, rm_level85plus},
    {rm_level87, rm_level101plus},   {rm_expansion11, rm_expansion25},
    {rm_expansion6, rm_expansion21}, {rm_expansion4, rm_expansion16},
};

struct WeaponFind : Find {
    const Weapon weapon;

    explicit WeaponFind(Weapon weapon) : weapon(weapon) { show(0); }

    void created() override {
        const WeaponRecord& it = weapons[weapon];
        if (is_final() ? it.finalfound == 1 : is_plain() && it.owned == 1) return remove();
        if (is_final()) show(static_cast<int>(it.evolutions.size()));
        if (is_plain()) create<obj_pickupflare>(x, box().top - floating);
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
    bool is_plain() const { return here(*world) == rooms[weapon].plain; }
    bool is_final() const { return here(*world) == rooms[weapon].final; }

    void show(int form) {
        const WeaponPicture picture = picture_of(weapon, form);
        sprite = &picture.sprite;
        frame = picture.frame;
    }
};

template <Weapon which> struct Of : WeaponFind {
    Of() : WeaponFind(which) {}
};
const Named<Of<pistol>> a{"obj_pistol"};
const Named<Of<shotgun>> b{"obj_shotgun"};
const Named<Of<assaultrifle>> c{"obj_assaultrifle"};
const Named<Of<rocket>> d{"obj_rocketlauncher"};
const Named<Of<sniperrifle>> e{"obj_sniperrifle"};
const Named<Of<bomb>> f{"obj_pickupbomb"};
const Named<Of<mine>> g{"obj_pickupmine"};
const Named<Of<boomerang>> h{"obj_boomerang"};
const Named<Of<spikegun>> i{"obj_spikegun"};
const Named<Of<bladegun>> j{"obj_bladegun"};
const Named<Of<flamethrower>> k{"obj_flamethrower"};
const Named<Of<laser>> l{"obj_laser"};
const Named<Of<bow>> m{"obj_pickupbow"};
const Named<Of<fireball>> n{"obj_pickupfireball"};
const Named<Of<slimegun>> o{"obj_pickupslimegun"};

}  // namespace
