#pragma once

// What the game service is told, each achievement once.
void post_achievements();  // those that go by numbers: kills, defeats, guns, collectibles
void post_all_zones();
void post_scores();
void post_achievement(const char* name, double& posted);
