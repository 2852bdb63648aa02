#pragma once

class World;

// Once state.chargecount has grown to this, the hero's next shot is a charge shot.
double charge_shot_goal();
void gather_charge();                  // once a frame
bool charge_shot_ready(const World&);  // never in a room without a HUD
