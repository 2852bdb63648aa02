#pragma once

enum class Place { corner, middle, floor };  // of its cell

// What a character of a room's map stands for.
struct MapKind {
    char letter;
    const char* kind;
    Place place = Place::floor;
};
const MapKind* find_letter(char);  // null for a free cell
