#pragma once

// Post to the game service, each achievement only once.
void post_achievements();  // for numbers: kills, defeats, guns, collectibles
void post_all_zones();
void post_scores();
void post_achievement(const char* name, double& posted);
