#include <vorbis/vorbisfile.h>

#include <emscripten.h>
#define STB_VORBIS_NO_PUSHDATA_API
#include <stb/stb_vorbis.h>

#include <algorithm>
#include <filesystem>

// clang-format off
EM_JS(void, fetch_track, (const char* path), {
    const name = UTF8ToString(path);
    FS.mkdirTree(name.slice(0, name.lastIndexOf("/")));
    fetch_file(name).then(file => file.arrayBuffer())
        .then(data => FS.writeFile(name, new Uint8Array(data)));
});
// clang-format on

static int open_stream(OggVorbis_File& file) {
    int fault = 0;
    file.stream = stb_vorbis_open_filename(file.path.c_str(), &fault, nullptr);
    if (!file.stream) return -2;
    const stb_vorbis_info found = stb_vorbis_get_info(file.stream);
    file.info = {found.channels, static_cast<long>(found.sample_rate)};
    return 0;
}

int ov_fopen(const char* path, OggVorbis_File* file) {
    file->path = path;
    if (std::filesystem::exists(path)) return open_stream(*file);
    fetch_track(path);
    return 0;
}

void ov_clear(OggVorbis_File* file) {
    if (file->stream) stb_vorbis_close(file->stream);
    *file = {};
}

vorbis_info* ov_info(OggVorbis_File* file, int) { return &file->info; }

int ov_pcm_seek(OggVorbis_File* file, long) {
    file->samples_left = 0;
    return file->stream ? !stb_vorbis_seek_start(file->stream) : 0;
}

long ov_read_float(OggVorbis_File* file, float*** samples, int max_samples, int*) {
    static float silence[4096];
    if (!file->stream && (!std::filesystem::exists(file->path) || open_stream(*file) != 0)) {
        file->samples[0] = file->samples[1] = silence;
        *samples = file->samples;
        return std::min<int>(max_samples, std::size(silence));
    }
    static float* read[2];
    if (file->samples_left == 0) {
        float** decoded = nullptr;
        file->samples_left = stb_vorbis_get_frame_float(file->stream, nullptr, &decoded);
        for (int i = 0; file->samples_left > 0 && i < file->info.channels; ++i)
            file->samples[i] = decoded[i];
    }
    const int count = std::min(file->samples_left, max_samples);
    for (int i = 0; i < file->info.channels; ++i) {
        read[i] = file->samples[i];
        file->samples[i] += count;
    }
    file->samples_left -= count;
    *samples = read;
    return count;
}
