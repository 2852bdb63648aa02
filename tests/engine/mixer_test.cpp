#include "engine/show/mixer.h"
#include "tools/temporary_folder.h"

#include <gtest/gtest.h>

namespace {

constexpr Sound effect{"effect", 60}, tune{"tune", 60, 1, true}, missing{"missing", 60};
constexpr int frame = Mixer::rate / 60;

// Effect and tune are the same recording, one of the game's own.
struct MixerTest : testing::Test {
    const std::filesystem::path before = std::filesystem::current_path();
    const TemporaryFolder folder;
    Sounds sounds;
    Mixer mixer;

    MixerTest() {
        for (const char* name : {"sounds/effect.ogg", "music/tune.ogg"}) {
            const auto copy = folder.path / "assets" / name;
            std::filesystem::create_directories(copy.parent_path());
            std::filesystem::copy_file("assets/sounds/snd_jump.ogg", copy);
        }
        std::filesystem::current_path(folder.path);
    }
    ~MixerTest() override { std::filesystem::current_path(before); }

    // The left channel.
    std::vector<float> hear(int samples) {
        mixer.update(sounds);
        std::vector<float> stereo(static_cast<std::size_t>(2 * samples)), left;
        mixer.mix(stereo.data(), samples);
        for (std::size_t i = 0; i < stereo.size(); i += 2) left.push_back(stereo[i]);
        return left;
    }
    static double loudest(const std::vector<float>& heard) {
        double most = 0;
        for (const float it : heard) most = std::max<double>(most, std::abs(it));
        return most;
    }
};

TEST_F(MixerTest, StreamedMusicFadesInAndLoopsWithoutAGap) {
    // The effect loops in memory, sample by sample.
    sounds.play(effect, true);
    const std::vector<float> exact = hear(3 * Mixer::rate);
    sounds.stop_all();
    hear(Mixer::rate);
    sounds.play(tune, true);
    const std::vector<float> streamed = hear(3 * Mixer::rate);

    constexpr std::size_t faded_in = Mixer::rate / 50;
    EXPECT_NEAR(streamed[faded_in / 2], exact[faded_in / 2] / 2, .01);
    for (std::size_t i = faded_in; i < exact.size(); ++i)
        ASSERT_NEAR(streamed[i], exact[i], 1e-3) << i;
}

TEST_F(MixerTest, ObeysPauseStopAndGain) {
    sounds.play(tune, true);
    EXPECT_GT(loudest(hear(10 * frame)), .1);
    sounds.pause_all();
    hear(2 * frame);  // it fades out
    EXPECT_EQ(loudest(hear(10 * frame)), 0);
    sounds.play(effect);  // while the tune is paused
    const double full = loudest(hear(10 * frame));
    EXPECT_GT(full, .1);
    sounds.stop(effect);
    hear(2 * frame);
    sounds.play(effect, false, .5);
    EXPECT_NEAR(loudest(hear(10 * frame)), full / 2, .01);
    sounds.stop(effect);
    sounds.resume_all();
    hear(2 * frame);
    EXPECT_GT(loudest(hear(10 * frame)), .1);
    sounds.set_gain(tune, 0);
    hear(2 * frame);
    EXPECT_EQ(loudest(hear(10 * frame)), 0);
}

TEST_F(MixerTest, CopiesThatStartTogetherAreNoLouderThanOne) {
    sounds.play(effect);
    const double one = loudest(hear(10 * frame));
    sounds.stop(effect);
    hear(2 * frame);
    for (int i = 0; i < 5; ++i) sounds.play(effect);
    EXPECT_NEAR(loudest(hear(10 * frame)), one, .01);
}

TEST_F(MixerTest, SkipsAMissingSoundAndReportsItOnce) {
    testing::internal::CaptureStderr();
    for (int i = 0; i < 2; ++i) {
        sounds.play(missing);
        sounds.play(effect);
        EXPECT_GT(loudest(hear(10 * frame)), .1);
    }
    EXPECT_EQ(testing::internal::GetCapturedStderr(),
              "assets/sounds/missing.ogg: cannot be opened\n");
}

}  // namespace
