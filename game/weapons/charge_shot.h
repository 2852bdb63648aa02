#pragma once

class World;

// state.chargecount grows up to this; then the hero's next shot is large.
double charge_shot_goal();
void gather_charge();                  // once a frame
bool charge_shot_ready(const World&);  // never in a room whose display does not show it
