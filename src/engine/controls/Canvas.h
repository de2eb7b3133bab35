#pragma once

#include <vector>

#include "engine/controls/Graphic.h"
#include "engine/controls/Layout.h"
#include "engine/particles/ParticleSystem.h"

// Shows the controls below it on the screen, above what the cameras see. What comes later among siblings is
// drawn above what comes first, particles too. A canvas below another one is a part of that, which can be
// hidden by itself.
class Canvas : public LayoutComponent, public IParticleStage {
 public:
  NOT_STORED int sortingOrder = 0;            // a higher one is drawn above a lower one
  NOT_STORED bool isBelowHeldThings = false;  // what a finger drags in the world is drawn above it
  NOT_STORED bool fillsScreen = false;        // what lies below it is not drawn while it shows something
  NOT_STORED Vector2 designSize{1920, 1080};  // layout units; as many fit on every screen, one side has more

  float ScaleFactor() const;  // pixels of a layout unit
  float UnitSize() const override { return ScaleFactor(); }

  // As a control lay at some moment.
  struct Remembered {
    Ref<Graphic> graphic;
    Rect area;  // in pixels
  };

  // The front control that a finger at this place of the screen meets, or nullptr. What it went down on is as
  // large for it as it was then: buttons shrink below it.
  static Graphic* At(Vector2 pixels, const Remembered& pressed = {});
  // All that a finger could meet now, from front to back.
  static std::vector<Remembered> AllTouchable();
  // For the engine, once in each frame: all that canvases show, but for those below held things.
  static void DrawAll(DrawList& list) { Draw(list, false); }
  static void DrawBelowHeldThings(DrawList& list) { Draw(list, true); }

 private:
  static void Draw(DrawList& list, bool isBelowHeldThings);
  void OnEnable() override;
  void OnDisable() override;
  void Arrange(Axis axis) override;
};
