#pragma once
// The part of the usual Ogg Vorbis reader that the mixer uses. Music plays as silence until it has
// been downloaded.
#include <string>

struct stb_vorbis;

struct vorbis_info {
    int channels = 2;
    long rate = 44100;
};

struct OggVorbis_File {
    std::string path;
    stb_vorbis* stream = nullptr;
    vorbis_info info;
    float* samples[2];  // decoded and not yet read
    int samples_left = 0;
};

constexpr int OV_HOLE = -3;

int ov_fopen(const char* path, OggVorbis_File*);
void ov_clear(OggVorbis_File*);
vorbis_info* ov_info(OggVorbis_File*, int link);
int ov_pcm_seek(OggVorbis_File*, long to);  // only to the start
long ov_read_float(OggVorbis_File*, float*** samples, int max_samples, int* section);
