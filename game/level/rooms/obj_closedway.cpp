#include "game/level/rooms/obj_closedway.h"

#include "game/depths.h"

obj_closedway::obj_closedway() {
    text = "The way is closed.";
    depth = depths::dialog;  // the title's logo lies below it
}
