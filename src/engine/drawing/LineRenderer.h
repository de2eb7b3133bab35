#pragma once

#include <vector>

#include "engine/drawing/LitRenderer.h"
#include "engine/maths/AnimationCurve.h"

// A line from point to point: ropes, hoses and strings. Its texture, if it has one, is its material's.
class LineRenderer : public LitRenderer {
 public:
  enum class Alignment { View, Local };
  enum class TextureMode {
    Stretch,               // once along the whole line
    Tile,                  // again and again, in its own proportions
    DistributePerSegment,  // once, the same share of it between each two points
    RepeatPerSegment,      // once between each two points
    Static,                // as Tile
  };

  std::vector<Vector3> positions;
  bool useWorldSpace = true;  // or they move with the object
  bool loop = false;          // back to the first one
  float widthMultiplier = 1;  // in world units
  AnimationCurve widthCurve;  // times this, from the line's beginning, 0, to its end, 1; none: equally wide
  Color startColor = Color::kWhite;
  Color endColor = Color::kWhite;
  int capVertices = 0;  // how round its ends are
  TextureMode textureMode = TextureMode::Stretch;

  // Kept for files; they change nothing.
  Alignment alignment = Alignment::View;
  int cornerVertices = 0;
  bool allowOcclusionWhenDynamic = true;
  bool generateLightingData = false;

  Bounds WorldBounds() const override;
  void Draw(DrawList& list) const override;

 private:
  // Where the line is, and how wide and in which colour.
  struct Knot {
    Vector2 point;
    float distance;  // along the line
    Vector2 side;    // from the point to its left edge
    Color32 color;
    float pictures;  // how many of its texture lie behind
  };
  void FindPoints() const;
  void Lay(float pictureLength) const;
  void DrawBetween(const Knot& from, const Knot& to, const TextureArea& area, DrawList& list) const;
  void DrawCap(const Knot& end, Vector2 outwards, const TextureArea& area, DrawList& list) const;

  mutable std::vector<Knot> _knots;  // kept for their memory
};
