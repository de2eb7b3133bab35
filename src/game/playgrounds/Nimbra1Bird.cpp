/*
 * Takes a bird through one visit, driven by the animation of the window. When the window opens, a
 * copy of the template may fly over the middle to its place, the end of each flight starting the
 * next step. When the window shuts or the bird is tapped, it flies back to the start, where Gone
 * destroys it. _bird tells whether there is a visit, and _isFlying makes FlyAway and FoldWings do
 * nothing during a flight.
 */
#include "game/playgrounds/Nimbra1Bird.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Copy.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/PolygonCollider2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Clickable.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr float kFoldsWings = 0.3f;  // seconds after it has landed

}  // namespace

void Nimbra1Bird::OnStart() {
  BeforeSave({this, &Nimbra1Bird::Gone});  // or the window would stay switched off, as it is during a flight
  auto* window = Get<ActionSceneObjectAnimator>();
  if (!window) return;
  window->OnAnimationExecute += {this, &Nimbra1Bird::PerhapsCome};
  window->OnAnimationRevert += {this, &Nimbra1Bird::FlyAway};
}

void Nimbra1Bird::PerhapsCome() {
  // An odd number, such as 7, means that no bird comes. One that is still here, even on its way
  // out, keeps another from coming.
  if (_bird || Random::Range(0, 20) % 2 == 1) return;
  InstantiateBird();
  LetFly(true);
  FlyTo(midlePoint, firstLerpTime)->onComplete += {this, &Nimbra1Bird::FlyOn};
}

void Nimbra1Bird::InstantiateBird() {
  _bird = Copy(bird.Get(), birdParent);
  _bird->hideFlags |= kNeverSaved;
  _bird->SetActive(true);
  _bird->transform->SetLocalPosition(startPoint->LocalPosition());
  // Without colours to draw from, the bird keeps those of the template.
  const Color* color = Random::Pick(colors);
  for (int i = 0; i < std::min(2, _bird->transform->ChildCount()); ++i) {
    auto* part = _bird->transform->Child(i)->Get<SpriteRenderer>();
    if (part && color) part->color = *color;
  }
  if (auto* group = _bird->Get<SortingGroup>()) {
    // A name that is no sorting layer falls back to layer 0.
    group->sortingLayer = SortingLayer(EnumOf<SortingLayer>::info.Find(sortingLayer).value_or(0));
    group->sortingOrder = sortingOrder;
  }
  if (flipOnStart) Flip();
  if (auto* click = _bird->Get<Clickable>()) click->onPointerTap += {this, &Nimbra1Bird::FlyAway};
}

// --- on its way ---

Tween* Nimbra1Bird::FlyTo(const Transform* place, float seconds) {
  return Tweens::MoveLocal(_bird->transform, place->LocalPosition(), seconds)->SetEase(Ease::Linear);
}

void Nimbra1Bird::FlyOn() {
  if (flipOnSecond) Flip();
  FlyTo(endPoint, secondLerpTime)->onComplete += {this, &Nimbra1Bird::Land};
}

void Nimbra1Bird::Land() {
  LetFly(false);
  // The bird can be tapped from the moment it lands, while its wings still beat for 0.3 seconds.
  Invoke(&Nimbra1Bird::FoldWings, kFoldsWings);
}

void Nimbra1Bird::FoldWings() {
  // A tap in the meantime may have sent the bird off again, or it may be gone: wings in flight
  // must go on beating.
  if (!_bird || _isFlying) return;
  if (auto* wings = _bird->GetBelow<ActionTransform>()) wings->Halt(false);
  // The halt can come at any point of a beat, so the second child is turned back to its rest
  // position.
  if (_bird->transform->ChildCount() > 1) _bird->transform->Child(1)->SetLocalRotation({});
}

void Nimbra1Bird::FlyAway() {
  if (!_bird || _isFlying) return;
  LetFly(true);
  if (flipOnReturn) Flip();
  // The way back is one straight flight that leaves out the middle.
  FlyTo(startPoint, firstLerpTime)->onComplete += {this, &Nimbra1Bird::Gone};
}

void Nimbra1Bird::Gone() {
  if (_bird) Destroy(_bird);
  _bird = nullptr;
  // With _bird empty this only stops the sound and makes the window touchable again. That also
  // holds when there was no bird at all, as may be the case before saving.
  LetFly(false);
}

// While the bird flies, neither the bird nor the window can be touched.
void Nimbra1Bird::LetFly(bool isFlying) {
  _isFlying = isFlying;
  WindowColliders(!isFlying);
  isFlying ? _flutter.Play(Random::Pick(sounds), this) : _flutter.Stop();
  if (!_bird) return;
  if (auto* outline = _bird->Get<BoxCollider2D>()) outline->SetEnabled(!isFlying);
  auto* wings = _bird->GetBelow<ActionTransform>();
  // The wings are started here but not halted: after a landing FoldWings does that a little later.
  if (isFlying && wings) wings->Execute();
}

void Nimbra1Bird::WindowColliders(bool enabled) {
  for (auto* pane : object->AllBelow<PolygonCollider2D>(Inactive::Include)) pane->SetEnabled(enabled);
}

void Nimbra1Bird::Flip() {
  const Vector3 scale = _bird->transform->LocalScale();
  // A second flip undoes the first: with flipOnStart and flipOnSecond both set, the bird sits as
  // the template does.
  _bird->transform->SetLocalScale({-scale.x, scale.y, scale.z});
}
