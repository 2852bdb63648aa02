#pragma once
#include "engine/show/canvas.h"
#include "engine/world.h"

#include <string>
#include <unordered_map>

struct Sheet;

// Paints what a world shows, as large as the canvas allows, with the pictures in assets/. They are
// read when first seen; when memory runs short, those not seen for longest are dropped.
class Painter {
public:
    explicit Painter(Canvas& canvas);
    ~Painter();
    void paint(const World&);

    // For real play: reads pictures in the background, so that the game never stutters when an
    // enemy first attacks or is hit.
    void start_preloading();

    // Names the picture of a sprite or a font, as it is or all white. Sprites shown enlarged may
    // have a finer one.
    struct PictureKey {
        const Sprite* sprite;
        const Font* font;
        bool white = false, large = false;
        bool operator==(const PictureKey&) const = default;
        std::string name() const;  // in assets/, without the extension
    };
    static PictureKey key_of(const Drawing&);
    struct Hash {
        std::size_t operator()(const PictureKey& it) const {
            return reinterpret_cast<std::size_t>(it.sprite) +
                   reinterpret_cast<std::size_t>(it.font) + it.white + 2 * it.large;
        }
    };

    // Where the view lies on the canvas. What the world shows beside it is painted there, too, and
    // black bars fill the rest.
    struct Placement {
        Point corner;
        double scale;  // pixels per logical pixel
    };
    static Placement placement(Point canvas, Point view);

private:
    struct Picture {
        std::unique_ptr<Canvas::Texture> texture;  // none if the file is faulty
        std::vector<Point> cells;                  // where its frames or glyphs lie in the texture
        double density = 1;                        // pixels per logical pixel
        double height = 0;                         // of a frame or a glyph, in logical pixels
        int last_seen = 0;                         // the number of the last painting that used it
        std::size_t bytes() const;
    };
    struct Preloader;

    static bool picture_exists(const std::string& name);
    static Sheet load(const PictureKey&, int max_width);
    void load_missing(const World&);
    void drop_oldest();
    void request(const PictureKey&);  // in the background
    void request_related(const Sprite&);
    void add_picture(const PictureKey&, Sheet);
    void paint(const Drawing&);
    void paint_text(const Drawing&, std::string_view);
    void paint_box(const Box&, const Look&);
    Box widened(Box) const;
    void paint_quad(const Canvas::Texture&, const Box& source, const Box& place, Point origin,
                    const Look&);

    Canvas& canvas_;
    std::unordered_map<PictureKey, Picture, Hash> pictures_;
    std::unique_ptr<Canvas::Texture> white_pixel_;
    std::string room_;
    int paintings_ = 0, room_since_ = 0;
    std::size_t bytes_ = 0;  // of all pictures
    Box view_;
    double beside_ = 0;  // px that the world shows on either side of the view
    Point corner_;       // the place that is painted in the view's corner
    Placement placement_{};
    std::unique_ptr<Preloader> preloader_;
};
