#pragma once
#include "tools/checker/examination.h"

// All the paths that a careful player finds from one place, including those that open once she has
// taken the room's find, and a means of playing them in the game.
class FoundPaths {
public:
    FoundPaths(const Examination&, Abilities, Point from, Terrain::Change = Terrain::none);

    bool touches(const Box&) const;
    bool stood_at(Point) const;
    std::optional<Moves> path_to(const Box&) const;  // without the waiting for rafts
    std::optional<Moves> path_to_stand_at(Point) const;
    std::map<int, Places> standing() const;  // by the height of the floor

    // Plays a path, and says what went wrong if it doesn't end at the goal.
    struct Played {
        Moves moves;
        std::string mishap;
    };
    Played play(const Moves& path, const Box& goal) const;
    Moves timed(const Moves& path) const;
    std::unique_ptr<VisitedRoom> room_at_start() const;  // as it is when such a path begins

private:
    struct Leg {
        Leg(const Examination&, Abilities, Point from, Terrain::Change, Moves path_here);
        const Terrain terrain;
        Reach reach;
        const Moves path_here;
    };

    template <class Ask> std::optional<Moves> first_path(Ask) const;

    const RoomNumber number_;
    const Abilities abilities_;
    const Point from_;
    const Terrain::Change change_;
    std::vector<std::unique_ptr<Leg>> legs_;  // before the find, and after it
};

// The checks that build on these paths, each in the file named after it.
void check_meetings(Examination&, const FoundPaths& from_start);
void check_arena(Examination&, const FoundPaths& from_start);
