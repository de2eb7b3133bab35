/*
 * Keeps a list of the enabled canvases and walks their object trees back to front, both to draw
 * them and to find what a finger touches. One walk serves both: it hands a visitor each graphic or
 * particle system along with the alpha, clip and cover it has from above, so touching follows the
 * same order and clipping as drawing. A canvas within another is reached through the outer tree
 * and does not start a walk of its own. The outer ones also size and scale themselves to the
 * screen.
 */
#include "engine/controls/Canvas.h"

#include <algorithm>
#include <vector>

#include "engine/controls/CanvasGroup.h"
#include "engine/controls/Pointers.h"
#include "engine/controls/Rectangles.h"
#include "engine/controls/ScrollViewControl.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/PerGame.h"

namespace {

constexpr float kFar = 1e6f;  // pixels, beyond any screen

struct State {
  State() {
    Drawing::AddBelowHeldThings(Canvas::DrawBelowHeldThings);
    Drawing::AddOverlay(Canvas::DrawAll);
    Pointers::Get();
  }
  std::vector<Canvas*> canvases;  // that are enabled
};

PerGame<State> state;

bool IsInAnother(const Canvas* canvas) {
  const Transform* parent = canvas->transform->Parent();
  return parent && parent->object->GetAbove<Canvas>(Inactive::Include);
}

// Whether nobody sees what lies below it.
bool CoversOthers(const Canvas* canvas) {
  const auto* group = canvas->object->Get<CanvasGroup>();
  if (!canvas->fillsScreen || (group && group->alpha < 1)) return false;
  // Without an active child it counts as empty, and then it hides nothing.
  return std::ranges::any_of(canvas->transform->Children(),
                             [](const Transform* child) { return child->object->IsActive(); });
}

// What an object has from those above it.
struct Around {
  bool isCovered = false;
  float alpha = 1;
  const Transform* viewport = nullptr;          // below which something is cut off
  Rect clip{-kFar, -kFar, 2 * kFar, 2 * kFar};  // what is left, in pixels
};

Rect Overlap(const Rect& one, const Rect& other) {
  const Vector2 min{std::max(one.x, other.x), std::max(one.y, other.y)};
  const Vector2 max{std::min(one.Max().x, other.Max().x), std::min(one.Max().y, other.Max().y)};
  // Rectangles that do not meet give an empty one, not a negative size: 0 to 10 and 20 to 30
  // become 20 to 20.
  return Rect::FromMinMax(min, {std::max(min.x, max.x), std::max(min.y, max.y)});
}

// Calls visit(Graphic&, const Around&) and visit(const ParticleSystem&, const Around&) for all that is shown,
// back to front.
template <class Visit>
void Walk(const SceneObject* object, Around around, Visit& visit) {
  const Vector3& scale = object->transform->LocalScale();
  if (!object->IsActive() || scale.x == 0 || scale.y == 0) return;
  Graphic* shown = nullptr;
  const ParticleSystem* particles = nullptr;
  for (Component* component : object->Components()) {
    // A disabled canvas takes its whole tree with it, while any other disabled component is only
    // passed over.
    if (As<Canvas>(component) && !component->IsEnabled()) return;
    if (!component->IsEnabled()) continue;
    if (auto* graphic = As<Graphic>(component)) shown = graphic;
    if (const auto* system = As<ParticleSystem>(component)) particles = system;
    // Groups within groups multiply, so 0.5 inside 0.5 leaves 0.25 for everything further down.
    if (const auto* group = As<CanvasGroup>(component)) around.alpha *= group->alpha;
    if (const auto* view = As<ScrollViewControl>(component)) around.viewport = view->Viewport();
  }
  // The cut starts at the viewport itself, so what the scroll view has beside it stays whole. As
  // around is a copy, the cut ends with this branch.
  if (around.viewport == object->transform) {
    around.clip = Overlap(around.clip, static_cast<const RectTransform*>(around.viewport)->AreaIn(nullptr));
  }
  // Before the children, so that they lie on top of it.
  if (shown) visit(*shown, around);
  if (particles) visit(*particles, around);
  for (const Transform* child : object->transform->Children()) Walk(child->object, around, visit);
}

template <class Visit>
void WalkAll(bool areBelowHeldThings, Visit&& visit) {
  // Among equals the one that was made first lies below.
  const auto height = [](const Canvas* canvas) {
    return std::pair(canvas->sortingOrder, canvas->InstanceId());
  };
  // Sorts the shared list in place. No visitor may enable or disable a canvas, as that would
  // change the list under the loops below.
  std::ranges::sort(state->canvases, {}, height);
  const Canvas* cover = nullptr;
  for (const Canvas* canvas : state->canvases) {
    // The last one found wins, which is the topmost.
    if (CoversOthers(canvas)) cover = canvas;
  }
  for (const Canvas* canvas : state->canvases) {
    // With A, B and C from back to front and B covering, only A is covered. This comes before the
    // skip below, because the cover may belong to the other pass.
    if (canvas == cover) cover = nullptr;
    if (canvas->isBelowHeldThings != areBelowHeldThings || IsInAnother(canvas)) continue;
    Walk(canvas->object, {.isCovered = cover != nullptr}, visit);
  }
}

struct FrontControl {
  Vector2 pixels;
  Canvas::Remembered pressed;
  Graphic* found = nullptr;

  // A pressed control keeps the finger within the area that came with the press, even where
  // IsTouched would say no by now.
  bool IsStillOn(const Graphic& graphic) const {
    return &graphic == pressed.graphic && graphic.isTouchable && pressed.area.Contains(pixels);
  }
  void operator()(Graphic& graphic, const Around& around) {
    // Later hits replace earlier ones, so the frontmost remains at the end.
    if (around.clip.Contains(pixels) && (graphic.IsTouched(pixels) || IsStillOn(graphic))) found = &graphic;
  }
  void operator()(const ParticleSystem&, const Around&) {}  // fingers go through them
};

struct TouchableControls {
  std::vector<Canvas::Remembered> found;

  void operator()(Graphic& graphic, const Around& around) {
    if (graphic.isTouchable) found.push_back({&graphic, Overlap(around.clip, graphic.TouchArea())});
  }
  void operator()(const ParticleSystem&, const Around&) {}
};

void DrawOne(const Graphic& graphic, DrawList& list, float alpha) {
  Color light = graphic.Tint();
  if (const Material* material = graphic.material) light = light * material->Tint();
  light.a *= alpha;
  if (light.a * graphic.color.a > 0) graphic.Draw(list, light);
}
void DrawOne(const ParticleSystem& system, DrawList& list, float alpha) {
  system.Draw(list, {1, 1, 1, alpha});
}

}  // namespace

Graphic* Canvas::At(Vector2 pixels, const Remembered& pressed) {
  FrontControl front{pixels, pressed};
  // The overlay pass comes second with the same visitor, so its hits win over those below held
  // things.
  for (const bool areBelowHeldThings : {true, false}) WalkAll(areBelowHeldThings, front);
  return front.found;
}

std::vector<Canvas::Remembered> Canvas::AllTouchable() {
  TouchableControls controls;
  for (const bool areBelowHeldThings : {true, false}) WalkAll(areBelowHeldThings, controls);
  // The walk goes back to front; callers get the front control first.
  std::ranges::reverse(controls.found);
  return std::move(controls.found);
}

void Canvas::Draw(DrawList& list, bool isBelowHeldThings) {
  const Rect everything = list.visible;
  const bool isAllCovered = list.isCovered;
  Rect clip = Around().clip;
  const auto cut = [&](const Rect& wanted) {
    // Neighbours mostly share a clip, so the mask is set anew only when it changes.
    if (clip == wanted) return;
    clip = wanted;
    const Vector2 one = list.view.Point(clip.Min()), other = list.view.Point(clip.Max());
    // The view may turn an axis around, so the corners are put in order again.
    const Vector2 low{std::min(one.x, other.x), std::min(one.y, other.y)};
    const Vector2 high{std::max(one.x, other.x), std::max(one.y, other.y)};
    list.visible = Overlap(everything, Rect::FromMinMax(low, high));
    const bool isWhole = clip == Around().clip;
    auto& mask = list.SetMask(isWhole ? DrawList::Keep::All : DrawList::Keep::Inside);
    mask.push_back({low, {high.x, low.y}, high, {low.x, high.y}});
  };
  WalkAll(isBelowHeldThings, [&](const auto& shown, const Around& around) {
    cut(around.clip);
    list.isCovered = isAllCovered || around.isCovered;
    DrawOne(shown, list, around.alpha);
  });
  list.isCovered = isAllCovered;
  // Lifts the last cut, so that whatever is drawn into this list next is not clipped by it.
  cut(Around().clip);
}

void Canvas::OnEnable() {
  LayoutComponent::OnEnable();
  state->canvases.push_back(this);
  Arrange(Axis::Horizontal);
}

void Canvas::OnDisable() {
  LayoutComponent::OnDisable();
  std::erase(state->canvases, this);
}

// It measures in pixels of the screen from its lower left corner, and scales all below it.
void Canvas::Arrange(Axis) {
  // An inner canvas gets its scale from the outer one; scaling here too would apply it twice.
  if (IsInAnother(this)) return;
  const Vector2 screen{float(Screen::Width()), float(Screen::Height())};
  const float scale = ScaleFactor();
  RectTransform* place = Rectangle();
  if (place->LocalScale() == Vector3{scale, scale, 1} && place->Size() == screen / scale) return;
  place->SetLocalScale({scale, scale, 1});
  place->SetSize(screen / scale);
  // Puts the lower left corner at the origin whatever the pivot is: with 0.5 the position is the
  // middle of the screen.
  place->SetPosition(screen * place->Pivot());  // wherever in the world it hangs
}

float Canvas::ScaleFactor() const {
  const Canvas* outer = Rectangles::GetRootCanvas(*Rectangle());
  // The smaller ratio lets the whole design fit. Designed for 1000 by 2000, a screen of 2000 by
  // 3000 gives min(2, 1.5) = 1.5, and the canvas measures about 1333 by 2000 units.
  return std::min(float(Screen::Width()) / outer->designSize.x,
                  float(Screen::Height()) / outer->designSize.y);
}
