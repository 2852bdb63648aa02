#include "game/enemies/tanks/obj_septictank.h"

#include "game/enemies/tanks/obj_prototypeobject.h"
#include "game/enemies/tanks/pipes.h"
#include "game/level/scenery/liquids.h"

static const Named<obj_septictank> named;

// It is taller than its cell, and an arrow that visibly hits it must count.
static constexpr Sprite whole_tank{"whole_tank", "", 1, {32, 49}, {0, 17}, {0, -17, 32, 32}};

obj_septictank::obj_septictank() { mask = &whole_tank; }

void obj_septictank::created() {
    if (is_drained(*world)) remove();
}

void obj_septictank::removed() {
    each_touching<Pipe>(0, 1, [](Pipe& it) { it.ignite(); });
    if (auto* machine = first<obj_prototypeobject>()) machine->lose_a_tank();
}
