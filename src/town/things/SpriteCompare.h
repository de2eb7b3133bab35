#pragma once

#include "engine/drawing/Sprite.h"
#include "framework/events/FrameworkEvent.h"

// Tells whether two pictures are the same: of one size, and with the same colours in a small window.
class SpriteCompare : public Component {
 public:
  enum class Corner { TopLeft = 0, TopRight = 1, BottomLeft = 2, BottomRight = 3, Centerish = 4 };
  using ColorBlock = std::vector<Color>;  // row by row

  Corner spriteSamplingCorner = Corner::Centerish;  // where the window lies
  Vector2 samplingAmmount{3, 3};                    // its rows and columns
  FrameworkEvent Match, NoMatch;                    // the second one also follows the first

  RUNTIME Vector2 spriteSamplingStartPoint, spriteSamplingEndPoint;  // the window: row and column
  RUNTIME Vector2 spriteDimensions;  // of the first one that was compared last

  void CompareSprites(Sprite* spriteA, Sprite* spriteB);
  bool CompareDimensions(const Sprite* a, const Sprite* b);
  bool CompareColors(const Sprite* a, const Sprite* b);  // after their dimensions

  static Vector2 GetSpritePixelDimensions(const Sprite* sprite);  // height and width; 0 without one
  void SetSamplingCorner(Corner corner);
  void UpdateSamplingCorner();
  ColorBlock GetPixelBlock(const Sprite* sprite) const;
};
