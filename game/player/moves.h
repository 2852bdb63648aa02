#pragma once

// Every level is built for these numbers, and proved passable with them. All sideways speeds are
// multiples of her grid, which keeps her on it.
constexpr int hero_grid = 4;  // px
constexpr int walking_speed = 4;
constexpr int ground_jump = 14, double_jump = 12, triple_jump = 11;
constexpr int hero_gravity = 1;   // px a frame, each frame
constexpr int coyote_frames = 5;  // frames after running off an edge in which she can still jump
constexpr int rolling_speed = 8, dashing_speed = 12;
constexpr int roll_length = 16, dash_length = 8;  // frames
constexpr int knockback_speed = 4;
constexpr double deadly_distance = 1;  // to spikes and liquids
