#include "game/level/pickups/finds.h"

#include "game/depths.h"
#include "game/level/room_files/traits.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "game/weapons/cards/obj_foundweapon.h"
#include "game/weapons/pictures.h"
#include "sprites/cards.h"
#include "sprites/effects.h"

constexpr double float_height = 8, bob_height = 2, bob_speed = 0.08;  // px, and radians a frame
constexpr double rays_size = 0.5, rays_turn = 0.5;
constexpr int light = 0xB0F0FF;

Find::Find() {
    depth = depths::loot;
    placed_by_feet = true;
    animation_speed = 0;
}

// A find floats in its own light, so that it can be seen from afar.
void Find::draw() const {
    const double up = float_height + bob_height * std::sin(world->now * bob_speed);
    draw_sprite(
        spr_rays, 0, box().moved(0, -up).centre(),
        {.xscale = rays_size, .yscale = rays_size, .angle = world->now * rays_turn, .tint = light});
    draw_sprite(*sprite, frame, {x, y - up}, look());
}

void Find::collect() { create<obj_foundweapon>(x, y); }

obj_pickupflare::obj_pickupflare() {
    sprite = &spr_pickupflare;
    depth = depths::loot - 1;
    xscale = yscale = 2;
}

void obj_pickupflare::step() {
    if (!is_survival(here(*world)) && touching<obj_player>()) remove();
}

constexpr struct {
    std::string_view name;
    Weapon weapon;
    const char* kind;
} weapon_finds[] = {
    {"shotgun", shotgun, "obj_shotgun"},
    {"assault_rifle", assaultrifle, "obj_assaultrifle"},
    {"rocket_launcher", rocket, "obj_rocketlauncher"},
    {"sniper_rifle", sniperrifle, "obj_sniperrifle"},
    {"bombs", bomb, "obj_pickupbomb"},
    {"mines", mine, "obj_pickupmine"},
    {"boomerang", boomerang, "obj_boomerang"},
    {"spike_gun", spikegun, "obj_spikegun"},
    {"blade_gun", bladegun, "obj_bladegun"},
    {"flamethrower", flamethrower, "obj_flamethrower"},
    {"laser", laser, "obj_laser"},
    {"bow", bow, "obj_pickupbow"},
    {"web_shooters", fireball, "obj_pickupfireball"},
    {"slime_gun", slimegun, "obj_pickupslimegun"},
};

static std::optional<RoomWeapon> weapon_named(std::string_view find) {
    constexpr std::string_view final = "final_";
    const bool is_final = find.starts_with(final);
    if (is_final) find.remove_prefix(final.size());
    for (const auto& it : weapon_finds)
        if (it.name == find) return RoomWeapon{it.weapon, it.kind, is_final};
    return {};
}

std::optional<RoomWeapon> weapon_in(RoomNumber room) { return weapon_named(traits_of(room).find); }

bool is_find(std::string_view name) { return weapon_named(name) || upgrade_named(name); }

namespace {

struct WeaponFind : Find {
    const Weapon weapon;

    explicit WeaponFind(Weapon weapon) : weapon(weapon) { show(0); }

    void created() override {
        const WeaponState& it = weapons[weapon];
        if (is_final() ? it.finalfound == 1 : is_plain() && it.owned == 1) return remove();
        if (is_final()) show(static_cast<int>(it.evolutions.size()));
        if (is_plain()) create<obj_pickupflare>(x, box().top - 2 * float_height);
    }

    void collect() override {
        // A hero who comes upon the final sniper rifle first can still find the plain one.
        if (weapon != sniperrifle || !is_final()) weapons[weapon].owned = 1;
        equip_weapon(weapon);
        Find::collect();
        if (here(*world) == rm_survival3) save_all();  // or it would take 150 waves to win it again
    }

    void removed() override {
        if (is_final()) weapons[weapon].finalfound = 1;
    }

private:
    bool is_here(bool final) const {
        const auto found = weapon_in(here(*world));
        return found && found->weapon == weapon && found->is_final == final;
    }
    bool is_plain() const { return is_here(false); }
    bool is_final() const { return is_here(true); }

    void show(int form) {
        const WeaponPicture picture = picture_of(weapon, form);
        sprite = &picture.sprite;
        frame = picture.frame;
    }
};

template <Weapon which> struct FindOf : WeaponFind {
    FindOf() : WeaponFind(which) {}
};
struct obj_shotgun : FindOf<shotgun> {};
struct obj_assaultrifle : FindOf<assaultrifle> {};
struct obj_rocketlauncher : FindOf<rocket> {};
struct obj_sniperrifle : FindOf<sniperrifle> {};
struct obj_pickupbomb : FindOf<bomb> {};
struct obj_pickupmine : FindOf<mine> {};
struct obj_boomerang : FindOf<boomerang> {};
struct obj_spikegun : FindOf<spikegun> {};
struct obj_bladegun : FindOf<bladegun> {};
struct obj_flamethrower : FindOf<flamethrower> {};
struct obj_laser : FindOf<laser> {};
struct obj_pickupbow : FindOf<bow> {};
struct obj_pickupfireball : FindOf<fireball> {};
struct obj_pickupslimegun : FindOf<slimegun> {};
const Named<obj_shotgun, obj_assaultrifle, obj_rocketlauncher, obj_sniperrifle, obj_pickupbomb,
            obj_pickupmine, obj_boomerang, obj_spikegun, obj_bladegun, obj_flamethrower, obj_laser,
            obj_pickupbow, obj_pickupfireball, obj_pickupslimegun>
    named;

}  // namespace

void spawn_blade_gun(World& world, Point at) { world.create<obj_bladegun>(at.x, at.y); }
