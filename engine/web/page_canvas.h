#pragma once
#include "engine/show/canvas.h"

#include <GLES2/gl2.h>

#include <string>
#include <unordered_map>

// Paints into the page with the graphics card. Its pictures come from the network; a frame that
// lacks one is not shown, and the previous one stays.
class PageCanvas : public Canvas {
public:
    PageCanvas();
    Point size() const override;
    int max_texture_width() const override { return 4096; }
    std::unique_ptr<Texture> make_texture(Pixels) override;

    struct File {
        std::string name;
        int width, height;
        std::size_t bytes() const { return sizeof(std::uint32_t) * width * height; }
    };
    // The picture is fetched when it is painted,
    std::unique_ptr<Texture> fetch_texture(const File&, bool white);
    // or before that, if it was expected. What the last call expected is kept, painted or not.
    // After that come the files of `others`, so that they need no network once they are wanted.
    void expect(const std::vector<File>&, std::vector<File> others);
    void clear() override;
    void paint(const Texture&, const Quad&) override;
    void present() override;

    bool complete() const { return complete_; }  // whether the latest frame had all its pictures

private:
    struct Picture {
        File file;
        GLuint name = 0;
        bool requested = false, loaded = false;
        explicit Picture(File file) : file(std::move(file)) { glGenTextures(1, &name); }
        ~Picture() { glDeleteTextures(1, &name); }
        Picture(const Picture&) = delete;
    };
    struct GpuTexture : Texture {
        GpuTexture(int width, int height, std::shared_ptr<Picture> picture, bool white)
            : Texture(width, height), picture(std::move(picture)), white(white) {}
        std::shared_ptr<Picture> picture;  // a figure and its white copy share it
        bool white;
    };
    struct Vertex {
        float x, y, u, v;
        std::array<std::uint8_t, 4> colour;
    };
    struct Batch {  // consecutive quads that share a texture go to the card together
        GLuint picture;
        bool white;
        int first, count;
    };

    std::shared_ptr<Picture> picture(const File&);
    static void request(Picture&, bool now);
    void request_expected();

    std::unordered_map<std::string, std::weak_ptr<Picture>> known_;
    std::vector<std::shared_ptr<Picture>> expected_;
    std::vector<File> others_;
    std::vector<Vertex> vertices_;
    std::vector<Batch> batches_;
    GLint half_size_, white_;
    bool complete_ = true;
};
