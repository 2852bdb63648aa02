#pragma once
#include <string_view>

// What a platform may offer. A provider overrides everything and takes the place of the defaults,
// which do nothing.
struct Service {
    virtual ~Service() = default;
    virtual bool available() const { return false; }
};

struct GameService : Service {
    virtual void log_in() {}
    virtual void post_achievement(std::string_view /*name*/, double /*percent*/) {}
    virtual void post_score(std::string_view /*leaderboard*/, double /*score*/) {}
};

struct Adverts : Service {
    virtual void start(std::string_view /*application*/, std::string_view /*zone*/,
                       std::string_view /*options*/) {}
    virtual void show_video(std::string_view /*zone*/) {}
};

inline GameService no_game_service;
inline Adverts no_adverts;
inline GameService* game_service = &no_game_service;
inline Adverts* adverts = &no_adverts;

// Issued by the advert service, and set when the game is built for it.
inline constexpr std::string_view advert_application = ADVERT_APPLICATION,
                                  advert_zone = ADVERT_ZONE;
