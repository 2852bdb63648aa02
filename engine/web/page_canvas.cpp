#include "engine/web/page_canvas.h"

#include <emscripten.h>
#include <emscripten/html5.h>

constexpr const char *canvas = "#game", *vertex_shader = R"(
attribute vec2 place, source;
attribute vec4 colour;
uniform vec2 half_size;
varying vec2 at;
varying vec4 tint;
void main() {
    gl_Position = vec4(place.x / half_size.x - 1.0, 1.0 - place.y / half_size.y, 0, 1);
    at = source;
    tint = colour;
})",
                     *fragment_shader = R"(
precision mediump float;
uniform sampler2D picture;
uniform bool white;
varying highp vec2 at;
varying vec4 tint;
void main() {
    vec4 pixel = texture2D(picture, at);
    gl_FragColor = (white ? pixel.aaaa : pixel) * tint;
})";

// clang-format off
// A picture that was dropped while on its way is forgotten.
EM_JS(void, fetch_picture, (const char* file, GLuint name, bool* loaded, bool now), {
    texture(UTF8ToString(file), now).then(it => {
        const empty = GL.textures[name];
        GLctx.deleteTexture(empty || it);
        if (!empty) return;
        it.name = name;
        GL.textures[name] = it;
        HEAPU8[loaded] = 1;
    });
});

// The sign on the page that the game is waiting.
EM_JS(void, show_loading, (bool shown), {
    if (loading.hidden == shown) loading.hidden = !shown;
});

EM_JS(void, prefetch_file, (const char* file, bool* done), {
    picture_file(UTF8ToString(file)).then(() => HEAPU8[done] = 1);
});
// clang-format on

static GLuint compile(GLenum kind, const char* text) {
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    return shader;
}

PageCanvas::PageCanvas() {
    EmscriptenWebGLContextAttributes wanted;
    emscripten_webgl_init_context_attributes(&wanted);
    wanted.enableExtensionsByDefault = false;  // each takes time, and none is needed
    emscripten_webgl_make_context_current(emscripten_webgl_create_context(canvas, &wanted));

    const GLuint program = glCreateProgram();
    glAttachShader(program, compile(GL_VERTEX_SHADER, vertex_shader));
    glAttachShader(program, compile(GL_FRAGMENT_SHADER, fragment_shader));
    for (const auto& [at, name] : {std::pair{0U, "place"}, {1U, "source"}, {2U, "colour"}})
        glBindAttribLocation(program, at, name);
    glLinkProgram(program);
    glUseProgram(program);
    half_size_ = glGetUniformLocation(program, "half_size");
    white_ = glGetUniformLocation(program, "white");

    GLuint buffer = 0;
    glGenBuffers(1, &buffer);
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    auto part = [](GLuint at, int count, GLenum type, std::size_t offset) {
        glEnableVertexAttribArray(at);
        glVertexAttribPointer(at, count, type, type == GL_UNSIGNED_BYTE, sizeof(Vertex),
                              reinterpret_cast<const void*>(offset));
    };
    part(0, 2, GL_FLOAT, offsetof(Vertex, x));
    part(1, 2, GL_FLOAT, offsetof(Vertex, u));
    part(2, 4, GL_UNSIGNED_BYTE, offsetof(Vertex, colour));
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);  // colours are already multiplied by their alpha
}

Point PageCanvas::size() const {
    int width = 0, height = 0;
    emscripten_get_canvas_element_size(canvas, &width, &height);
    return {static_cast<double>(width), static_cast<double>(height)};
}

std::unique_ptr<Canvas::Texture> PageCanvas::make_texture(Pixels pixels) {
    const auto picture = std::make_shared<Picture>(File{"", pixels.width, pixels.height});
    glBindTexture(GL_TEXTURE_2D, picture->name);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);  // no mipmaps
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, pixels.width, pixels.height, 0, GL_RGBA,
                 GL_UNSIGNED_BYTE, pixels.all.data());
    picture->loaded = true;
    return std::make_unique<GpuTexture>(pixels.width, pixels.height, picture, false);
}

std::shared_ptr<PageCanvas::Picture> PageCanvas::picture(const File& file) {
    std::weak_ptr<Picture>& known = known_[file.name];
    std::shared_ptr<Picture> it = known.lock();
    if (!it) known = it = std::make_shared<Picture>(file);
    return it;
}

std::unique_ptr<Canvas::Texture> PageCanvas::fetch_texture(const File& file, bool white) {
    return std::make_unique<GpuTexture>(file.width, file.height, picture(file), white);
}

void PageCanvas::expect(const std::vector<File>& files, std::vector<File> others) {
    std::vector<std::shared_ptr<Picture>> expected;
    for (const File& it : files) expected.push_back(picture(it));
    expected_ = std::move(expected);  // only now: the last room may share some
    others_ = std::move(others);
}

void PageCanvas::request(Picture& it, bool now) {
    if (!std::exchange(it.requested, true))
        fetch_picture(it.file.name.c_str(), it.name, &it.loaded, now);
}

// A few at a time, and a large one alone: more would take memory and delay what is needed now.
void PageCanvas::request_expected() {
    constexpr int max_count = 8;
    constexpr std::size_t max_bytes = 3 << 20;
    int coming = 0;
    std::size_t bytes = 0;
    for (const auto& it : expected_) {
        if (it->loaded) continue;
        bytes += it->file.bytes();
        if (coming == max_count || (coming > 0 && bytes > max_bytes)) break;
        request(*it, false);
        ++coming;
    }
    static bool is_free = true;
    if (coming == 0 && is_free && !others_.empty()) {
        is_free = false;
        prefetch_file(others_.back().name.c_str(), &is_free);
        others_.pop_back();
    }
}

void PageCanvas::clear() {
    if (complete_) EM_ASM({fit_canvas()});  // resizing clears it, and the next frame may be late
    vertices_.clear();
    batches_.clear();
    complete_ = true;
}

void PageCanvas::paint(const Texture& texture, const Quad& quad) {
    const auto& used = static_cast<const GpuTexture&>(texture);
    const GLuint picture = used.picture->name;
    if (!used.picture->loaded) request(*used.picture, true), complete_ = false;
    if (batches_.empty() || batches_.back().picture != picture ||
        batches_.back().white != used.white)
        batches_.push_back({picture, used.white, static_cast<int>(vertices_.size()), 0});
    batches_.back().count += 6;
    for (const auto& [along, down] : {std::pair{0, 0}, {1, 0}, {1, 1}, {0, 0}, {1, 1}, {0, 1}}) {
        const double x = quad.corner.x + along * quad.along.x + down * quad.down.x,
                     y = quad.corner.y + along * quad.along.y + down * quad.down.y,
                     u = (along ? quad.source.right : quad.source.left) / texture.width,
                     v = (down ? quad.source.bottom : quad.source.top) / texture.height;
        vertices_.push_back({static_cast<float>(x), static_cast<float>(y), static_cast<float>(u),
                             static_cast<float>(v), quad.colour});
    }
}

void PageCanvas::present() {
    request_expected();
    show_loading(!complete_);
    if (!complete_) return;
    const Point now = size();
    glViewport(0, 0, static_cast<int>(now.x), static_cast<int>(now.y));
    glUniform2f(half_size_, static_cast<float>(now.x / 2), static_cast<float>(now.y / 2));
    glClear(GL_COLOR_BUFFER_BIT);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices_.size() * sizeof(Vertex)),
                 vertices_.data(), GL_STREAM_DRAW);
    for (const Batch& it : batches_) {
        glBindTexture(GL_TEXTURE_2D, it.picture);
        glUniform1i(white_, it.white);
        glDrawArrays(GL_TRIANGLES, it.first, it.count);
    }
}
