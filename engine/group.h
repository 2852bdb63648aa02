#pragma once
#include "engine/instance.h"

#include <vector>

// Files instances by place, so that whoever looks around sees only the few that are near.
class Grid {
public:
    void lay_out(Point room);
    void add(Instance&, const Box&);
    void drop_gone();
    bool empty() const { return size_ == 0; }

    // Everything that may reach into the area. What lies in several cells comes several times.
    template <class Do> void each_near(const Box& area, Do act) const {
        if (empty()) return;
        const int right = column(area.right), bottom = row(area.bottom);
        for (int y = row(area.top); y <= bottom; ++y)
            for (int x = column(area.left); x <= right; ++x)
                for (Instance* it : cells_[y * columns_ + x]) act(*it);
    }

private:
    // Beyond the room's edges everything is filed in the cells along them.
    static int cell(double place, int count) {
        return static_cast<int>(std::clamp(place / 64, 0.0, count - 1.0));
    }
    int column(double x) const { return cell(x, columns_); }
    int row(double y) const { return cell(y, rows_); }

    int columns_ = 0, rows_ = 0, size_ = 0;
    std::vector<std::vector<Instance*>> cells_;
};

// All instances that one query type finds, oldest first.
class Group {
public:
    void lay_out(Point room) { grid_.lay_out(room); }
    void add(Instance&);
    void settle();  // files new scenery, once its creator has finished with it
    void note_gone(const Instance&);
    void drop_gone();

    template <class Do> void each_ever(Do act) const {            // also the sleeping
        for (std::size_t i = 0, end = all_.size(); i < end; ++i)  // `act` may create more
            if (!all_[i]->gone()) act(*all_[i]);
    }
    template <class Do> void each(Do act) const {
        for (std::size_t i = 0, end = all_.size(); i < end; ++i)
            if (all_[i]->awake()) act(*all_[i]);
    }
    template <class Do> void each_near(const Box& area, Do act) const {
        for (std::size_t i = 0, end = moving_.size(); i < end; ++i)
            if (moving_[i]->awake()) act(*moving_[i]);
        for (std::size_t i = 0, end = fresh_.size(); i < end; ++i)
            if (fresh_[i]->awake()) act(*fresh_[i]);
        grid_.each_near(area, [&](Instance& it) {
            if (it.awake()) act(it);
        });
    }

    Instance* first() const {
        for (Instance* it : all_)
            if (it->awake()) return it;
        return nullptr;
    }

    // The oldest member but the asker that passes the test. Nothing outside the area may pass it.
    template <class Test>
    Instance* oldest(const Instance* asker, const Box& area, Test passes) const {
        Instance* found = nullptr;
        auto look = [&](Instance& it) {
            if ((!found || it.id < found->id) && it.awake() && &it != asker && passes(it))
                found = &it;
        };
        for (Instance* it : moving_) {
            look(*it);
            if (found) break;
        }
        for (Instance* it : fresh_) look(*it);
        grid_.each_near(area, look);
        return found;
    }

private:
    std::vector<Instance*> all_, moving_, fresh_;
    int oldest_gone_ = 0;  // its id; 0 if all are there
    bool scenery_gone_ = false;
    Grid grid_;
};
