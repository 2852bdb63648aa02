#pragma once

// Plain colours, beside the engine's white and black. As there, a number reads blue, green, red.
constexpr int red = 0x0000FF, orange = 0x40A0FF, yellow = 0x00FFFF, green = 0x008000,
              blue = 0xFF0000, grey = 0x808080;
