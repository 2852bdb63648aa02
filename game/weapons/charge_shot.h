#pragma once

class World;

// While she waits, state.chargecount grows up to this; then her next shot is large.
double charge_shot_goal();
void gather_charge();                  // once a frame
bool charge_shot_ready(const World&);  // never in a room whose display does not show it
