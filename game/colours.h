#pragma once

// The palette's plain colours, besides the engine's white and black. Numbers are 0xBBGGRR.
constexpr int red = 0x4A69EA, orange = 0x288AF9, yellow = 0x5CD2F8, green = 0x43C080,
              blue = 0xF09A3C, grey = 0x907175;
