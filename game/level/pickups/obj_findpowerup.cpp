// An ability or an upgrade, waiting to be found. Its room says which.
#include "game/level/pickups/finds.h"
#include "game/level/room_files/traits.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "sprites/cards.h"
#include "sprites/level.h"

constexpr double reach = 15;  // px between her and it
constexpr double more_strength = 0.1;

constexpr Upgrade upgrades[] = {
    {"charge_shot", &GameState::chargeshotbought},
    {"third_jump", &GameState::triplejumpbought, Upgrade::third_jump},
    {"roll", &GameState::dashbought},
    {"power_2", &GameState::powerupgradebought, Upgrade::power, 2},
    {"strength_1", &GameState::strengthupgradebought, Upgrade::strength},
    {"power_3", &GameState::powerupgrade2bought, Upgrade::power, 3},
    {"water_wings", &GameState::waterwingsunlocked},
    {"emergency_button", &GameState::emergencybuttonbought},
    {"strength_2", &GameState::strengthupgrade2bought, Upgrade::strength},
    {"energy_wave", &GameState::energywavebought},
    {"power_4", &GameState::powerupgrade3bought, Upgrade::power, 4},
    {"strength_3", &GameState::strengthupgrade3bought, Upgrade::strength},
    {"final_pistol", &GameState::finalpistolfound},
    {"power_5", &GameState::powerupgrade4bought, Upgrade::power, 5},
    {"strength_4", &GameState::strengthupgrade4bought, Upgrade::strength},
};

const Upgrade* upgrade_named(std::string_view name) {
    const auto* it = std::ranges::find(upgrades, name, &Upgrade::name);
    return it == std::end(upgrades) ? nullptr : it;
}

const Upgrade* upgrade_in(RoomNumber room) { return upgrade_named(traits_of(room).find); }

void grant(const Upgrade& upgrade) {
    state.*upgrade.owned = 1;
    switch (upgrade.gives) {
    case Upgrade::only_its_flag: break;
    case Upgrade::third_jump: state.tjumpactive = 1; break;
    case Upgrade::power: state.pwr = std::max(state.pwr, upgrade.pwr); break;  // she may have more
    case Upgrade::strength:
        state.damagemultiplier += more_strength;
        save_values({&(state.*upgrade.owned), &state.damagemultiplier});
        break;
    }
}

namespace {

struct obj_findpowerup : Find {
    obj_findpowerup() {
        sprite = mask = &spr_findpowerup;
        animation_speed = 1;
    }

    void created() override {
        upgrade_ = upgrade_in(here(*world));
        if (is_owned()) return remove();
        if (upgrade_ && upgrade_->owned == &GameState::finalpistolfound) sprite = &spr_pistolmenu7;
    }

    void step() override {
        if (gap<obj_player>() <= reach) first<obj_player>()->take(*this);
    }

    void collect() override {
        if (upgrade_ && !is_owned()) grant(*upgrade_);
        Find::collect();
    }

private:
    bool is_owned() const { return upgrade_ && state.*upgrade_->owned == 1; }

    const Upgrade* upgrade_ = nullptr;
};

const Named<obj_findpowerup> named;

}  // namespace
