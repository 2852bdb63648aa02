#pragma once

struct Instance;

// Whoever has found a whole series is taken to the bonus room that waits for her.
void enter_bonus_room(const Instance& display);
