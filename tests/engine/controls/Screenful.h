#pragma once

#include "engine/controls/Canvas.h"
#include "engine/controls/Image.h"
#include "engine/time/FrameLoop.h"
#include "tests/engine/drawing/Stage.h"

// A canvas of 50 x 50 layout units on a screen of 100 x 100 pixels.
class Screenful : public Stage {
 protected:
  Screenful() {
    canvas = SceneObject::CreateTemplate("canvas")->Add<Canvas>();
    canvas->designSize = {50, 50};
    BringToLife(canvas->object);
  }

  // A plain rectangle, measured in layout units from the middle of what it lies in.
  template <class T = Image>
  T* Put(const char* name, const Rect& area, Color color = Color::kWhite, Component* above = nullptr) {
    T* control = SceneObject::Create(name, above ? above->transform : canvas->transform)->template Add<T>();
    auto* place = static_cast<RectTransform*>(control->transform);
    place->SetAnchoredPosition(area.Center());
    place->SetSizeDelta(area.Size());
    if constexpr (std::is_base_of_v<Graphic, T>) control->color = color;
    return control;
  }

  // In layout units from the middle of the screen.
  static Color32 ColorAt(Vector2 place) {
    return Drawing::Screenshot().Row(RoundToInt(50 + place.y * 2))[RoundToInt(50 + place.x * 2)];
  }
  static Vector2 Pixels(Vector2 place) { return {50 + place.x * 2, 50 + place.y * 2}; }

  Canvas* canvas;
};
