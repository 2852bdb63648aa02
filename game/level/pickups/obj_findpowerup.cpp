// An ability or an upgrade, waiting to be found. Its room tells which.
#include "game/level/pickups/finds.h"
#include "game/player/obj_player.h"
#include "game/state/saves.h"
#include "sprites/cards.h"
#include "sprites/level.h"

constexpr double reach = 15;  // px between her and it
constexpr double more_strength = 0.1;

constexpr Upgrade upgrades[] = {
    {rm_level7, &GameState::chargeshotbought},
    {rm_level20, &GameState::triplejumpbought, Upgrade::third_jump},
    {rm_level26, &GameState::dashbought},
    {rm_level30, &GameState::powerupgradebought, Upgrade::power, 2},
    {rm_level44, &GameState::strengthupgradebought, Upgrade::strength},
    {rm_level56, &GameState::powerupgrade2bought, Upgrade::power, 3},
    {rm_level58, &GameState::waterwingsunlocked},
    {rm_level90, &GameState::emergencybuttonbought},
    {rm_level93, &GameState::strengthupgrade2bought, Upgrade::strength},
    {rm_bonus4, &GameState::energywavebought},
    {rm_level3plus, &GameState::powerupgrade3bought, Upgrade::power, 4},
    {rm_level22plus, &GameState::strengthupgrade3bought, Upgrade::strength},
    {rm_level38plus, &GameState::finalpistolfound},
    {rm_level40plus, &GameState::powerupgrade4bought, Upgrade::power, 5},
    {rm_level63plus, &GameState::strengthupgrade4bought, Upgrade::strength},
};

const Upgrade* upgrade_in(RoomNumber room) {
    const auto* it = std::ranges::find(upgrades, room, &Upgrade::room);
    return it == std::end(upgrades) ? nullptr : it;
}

void grant(const Upgrade& it) {
    state.*it.owned = 1;
    switch (it.gives) {
    case Upgrade::only_its_flag: break;
    case Upgrade::third_jump: state.tjumpactive = 1; break;
    case Upgrade::power: state.pwr = std::max(state.pwr, it.pwr); break;  // she may come late
    case Upgrade::strength:
        state.damagemultiplier += more_strength;
        save_values({&(state.*it.owned), &state.damagemultiplier});
        break;
    }
}

namespace {

struct obj_findpowerup : Find {
    obj_findpowerup() {
        sprite = mask = &spr_findpowerup;
        animation = 1;
    }

    void created() override {
        upgrade_ = upgrade_in(here(*world));
        if (is_owned()) return remove();
        if (here(*world) == rm_level38plus) sprite = &spr_pistolmenu7;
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

const Named<obj_findpowerup> named{"obj_findpowerup"};

}  // namespace
