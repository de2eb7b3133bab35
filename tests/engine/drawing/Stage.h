/*
 * Gives drawing tests a small world whose pixels can be checked by place. The constructor fixes
 * the screen at 100 x 100 pixels and sets up the camera, Add() puts a plainly coloured sprite in
 * front of it, and Seen() takes a screenshot and picks one pixel out of it. TearDown() ends the
 * game after each test.
 */
#pragma once

#include <gmock/gmock.h>

#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/World.h"

// A screen of 10 x 10 units with the origin in its middle, 10 pixels each.
class Stage : public testing::Test {
 protected:
  Stage() {
    Screen::SetSize(100, 100);
    camera = SceneObject::Create("camera")->Add<Camera>();
    camera->transform->SetPosition({0, 0, -10});
  }
  void TearDown() override { EndGame(); }

  // A sprite of 2 x 2 units, its left half in another colour.
  static Sprite* Square(Color32 left, Color32 right) {
    Texture2D* texture = Texture2D::Create(20, 20);
    for (int y = 0; y < 20; ++y) {
      for (int x = 0; x < 20; ++x) texture->SetPixel(x, y, x < 10 ? left : right);
    }
    return Sprite::Create(texture, {0, 0, 20, 20}, {0.5f, 0.5f}, 10);
  }
  static SpriteRenderer* Add(const char* name, Color32 color, Transform* parent = nullptr) {
    auto* renderer = SceneObject::Create(name, parent)->Add<SpriteRenderer>();
    renderer->sprite = Square(color, color);
    return renderer;
  }

  // Turns units into pixels around the middle: {0.05, 0.05} gives 50 + RoundToInt(0.5) = 50, as
  // halves round to even. On the 100 pixel screen each coordinate has to stay from -5 to 4.9.
  static Color32 In(const Bitmap& image, Vector2 place) {
    return image.Row(50 + RoundToInt(place.y * 10))[50 + RoundToInt(place.x * 10)];
  }
  static Color32 Seen(Vector2 place) { return In(Drawing::Screenshot(), place); }

  Camera* camera;
};

inline const Color32 kRed{255, 0, 0}, kGreen{0, 255, 0}, kBlue{0, 0, 255}, kWhite{255, 255, 255},
    kBlack{0, 0, 0};

// GoogleTest calls this to show a colour in a failed check. The casts make the channels print as
// numbers, not characters.
inline void PrintTo(const Color32& color, std::ostream* out) {
  *out << int(color.r) << ' ' << int(color.g) << ' ' << int(color.b) << ' ' << int(color.a);
}
