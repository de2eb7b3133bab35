#pragma once

#include <span>

#include "engine/drawing/RenderTexture.h"
#include "engine/maths/Affine.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

class DrawList;

// Shows the world around it on the screen, or in a texture. It looks along z and sees what lies in front of
// it, so cameras mostly stand at z = -10.
class Camera : public Component {
 public:
  NOT_STORED float orthographicSize = 5;  // half the visible height, in world units
  NOT_STORED Rect viewport{0, 0, 1, 1};   // its part of the screen; what no camera shows is black
  NOT_STORED float depth = 0;             // a higher one draws over a lower one
  NOT_STORED float nearPlane = 0;         // along z, from the camera
  NOT_STORED float farPlane = 1000;
  NOT_STORED Color backgroundColor = Color::kClear;  // transparent leaves what lower cameras have drawn
  NOT_STORED LayerMask cullingMask{-1};
  NOT_STORED Ref<RenderTexture> target;  // none is the screen

  // The first active one with the tag "MainCamera", or nullptr.
  static Camera* Main();
  static std::span<Camera* const> All();  // active ones, the lowest first

  // Draws into the target now, whether the camera is active or not.
  void Render();

  float Aspect() const;  // width by height of what it shows
  Vector2 ScreenToWorld(Vector2 pixels) const;
  Vector2 WorldToScreen(Vector2 point) const;
  Vector2 ScreenToViewport(Vector2 pixels) const;  // 0..1

  // For the engine: adds all that it sees to a list for a picture of its own size, or the screen's.
  void Draw(DrawList& list) const;
  Rect Area() const;  // its part of that picture, in pixels from the lower left corner

 private:
  void OnEnable() override;
  void OnDisable() override;
  Affine2 ToPixels() const;
};
