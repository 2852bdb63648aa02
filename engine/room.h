#pragma once
#include "engine/geometry.h"

#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <unordered_map>
#include <vector>

struct Instance;

using Factory = std::unique_ptr<Instance> (*)();

// A kind's name, as it is written in the code.
const std::string& name_of(const std::type_info& kind);

// The kinds that room files may name.
std::unordered_map<std::string_view, Factory>& named_kinds();

// Makes kinds known to room files: `static const Named<obj_wolf> named;`.
template <class... Kinds> struct Named {
    Named() { ((named_kinds()[name_of(typeid(Kinds))] = make<Kinds>), ...); }

private:
    template <class T> static std::unique_ptr<Instance> make() { return std::make_unique<T>(); }
};

// Hands the values that a room file gives an instance to the members that the kind names for them:
//     void fields(Fields& set) override { set("leftclamp", leftclamp); }
class Fields {
public:
    struct Value {
        std::string name;
        double number;
        bool taken = false;
    };

    explicit Fields(std::vector<Value>& values) : values_(values) {}

    template <class T> void operator()(std::string_view name, T& member) {
        for (Value& it : values_)
            if (it.name == name) member = static_cast<T>(it.number), it.taken = true;
    }

private:
    std::vector<Value>& values_;
};

struct Room {
    struct Thing {
        Factory make;
        double x, y;
        std::vector<Fields::Value> values{};
    };
    int number = 0;
    std::string name{}, title{};  // the title is for the player
    Point size{1024, 768};
    std::vector<Thing> things{};   // in order of creation
    std::optional<Point> start{};  // the spawn point, unless a door has its own
};
