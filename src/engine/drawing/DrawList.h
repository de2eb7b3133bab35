#pragma once

#include <array>
#include <span>
#include <vector>

#include "engine/drawing/GraphicsDevice.h"
#include "engine/drawing/Sprite.h"
#include "engine/maths/Affine.h"

// What happens to a sprite that is drawn in another size than its own.
enum class SpriteDrawMode {
  Simple,  // it has none
  Sliced,  // its middle is stretched, its border is not
  Tiled,   // its middle is repeated
};

// Four corners, without dents.
using MaskPiece = std::array<Vector2, 4>;

// Pictures back to front, in as few calls as this order allows.
class DrawList {
 public:
  struct Batch {
    const DeviceTexture* texture;
    std::size_t firstCorner;
  };

  Affine2 view;  // from where things are to pixels from the upper left corner
  Rect visible;  // in these pixels; what lies outside is left out
  // Nobody sees it before something else goes away: until then it is not drawn, but its pictures are read.
  bool isCovered = false;

  void Clear();
  // With its pivot at the place's origin.
  void Add(const Sprite& sprite, const Affine2& place, Color32 color) {
    Add(sprite, place, color, sprite.Bounds());
  }
  void Add(const Sprite& sprite, const Affine2& place, Color32 color, const Rect& area,
           SpriteDrawMode mode = SpriteDrawMode::Simple, bool hasMiddle = true);
  // Anything with four corners, measured like places. Without a texture they have just their colour.
  void Add(const DeviceTexture* texture, const std::array<Vertex, 4>& corners);

  // From now on only what lies inside of the mask is drawn, or only what lies outside. Answers its pieces,
  // none so far, for the caller to add. They are measured in the same pixels.
  enum class Keep { All, Inside, Outside };
  std::vector<MaskPiece>& SetMask(Keep keep);

  std::span<const Vertex> Corners() const { return _corners; }  // four for each
  std::span<const Batch> Batches() const { return _batches; }
  void Draw(GraphicsDevice& device) const;

 private:
  // A part of a length and of the picture that it shows, both 0..1.
  struct Stretch {
    float from = 0, to = 1;
    float pictureFrom = 0, pictureTo = 1;
    bool isMiddle = false;  // and no border
  };
  // Without dents.
  struct Polygon {
    std::array<Vertex, 16> corners;
    std::size_t count = 0;

    void Add(const Vertex& corner) {
      if (count < corners.size()) corners[count++] = corner;  // it takes dozens of masks to have more
    }
  };

  static void Divide(float length, float ownLength, float lowBorder, float highBorder, SpriteDrawMode mode,
                     std::vector<Stretch>& parts);
  static void Split(const Polygon& polygon, Vector2 from, Vector2 to, Polygon& left, Polygon& right);
  void Begin(const DeviceTexture* texture);
  void AddQuad(const std::array<Vertex, 4>& quad);
  void AddMasked(const std::array<Vertex, 4>& quad);
  void AddPolygon(const Polygon& polygon);

  std::vector<Vertex> _corners;
  std::vector<Batch> _batches;
  Keep _keep = Keep::All;
  std::vector<MaskPiece> _mask;

  // Kept for their memory.
  std::vector<Stretch> _columns, _rows;
  std::vector<Polygon> _rest, _outside;
};
