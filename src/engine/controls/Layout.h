#pragma once

#include "engine/controls/RectTransform.h"

enum class Axis { Horizontal, Vertical };

inline float Along(Axis axis, Vector2 lengths) { return axis == Axis::Horizontal ? lengths.x : lengths.y; }

// What a control asks for along one axis. A negative one asks for nothing.
struct LayoutSize {
  float min = -1;
  float preferred = -1;
  float flexible = -1;  // its share of what is left over
};

// A component that knows how large its control should be.
class ILayoutElement {
 public:
  virtual LayoutSize WantedSize(Axis axis) const = 0;
  virtual int LayoutPriority() const { return 0; }  // the highest one that asks for something is heard

 protected:
  ~ILayoutElement() = default;
};

// Sizes and places of controls that follow from each other. They are worked out before each frame is drawn;
// what comes out as it did the last time is left alone, so that code may move single controls about.
namespace Layout {

// For the engine, before anything is drawn.
void Update();

// Of all components of a control; nothing is negative.
LayoutSize WantedSize(const RectTransform* control, Axis axis);

// At once, for all below a control.
void Rebuild(const RectTransform* top);

}  // namespace Layout

// A component that places controls, or its own.
class LayoutComponent : public Component {
 public:
  // First all widths from the outermost to the innermost, then all heights, which may depend on them.
  virtual void Arrange(Axis axis) = 0;
  virtual void Forget() {}  // what came out the last time

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

  RectTransform* Rectangle() const { return static_cast<RectTransform*>(transform); }
};
