#include "game/level/rooms/obj_viewhold.h"

static const Named<obj_viewhold> named;

void obj_viewhold::fields(Fields& set) {
    set("width", width);
    set("height", height);
}
