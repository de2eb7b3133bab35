#include "framework/interaction/Clickable.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Collider2D.h"
#include "engine/time/Time.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/FitToPicture.h"
#include "framework/utility/space/TransformExtensions.h"

namespace Framework::Core {
namespace {

constexpr double kTapBias = 0.15;  // seconds: who presses longer does not tap

}  // namespace

void Clickable::PointerDown(Vector2 worldPosition, int, int pointerIndex) {
  if (!IsListening()) return;
  _pointerDownTime = Time::Now();
  if (!playSoundOnlyOnTap) PlaySound();
  Tell(pointerDown, onPointerDown, {worldPosition, pointerIndex, this});
}

void Clickable::PointerHold(Vector2 worldPosition, int, int pointerIndex) {
  if (!IsListening()) return;
  Tell(pointerHold, onPointerHold, {worldPosition, pointerIndex, this});
}

// Whether the finger was lifted or taken away makes no difference.
void Clickable::PointerUp(Vector2 worldPosition, int, int pointerIndex, bool) {
  if (!IsListening()) return;
  _inputCoolingDown = true;
  Invoke(&Clickable::EndInputCoolingDown, inputCoolDown);

  const UpInputData release{worldPosition, pointerIndex, Time::Now() - _pointerDownTime < kTapBias, false,
                            this};
  Tell(pointerUp, onPointerUp, release);
  if (!release.isTap) return;
  if (playSoundOnlyOnTap) PlaySound();
  Tell(pointerTap, onPointerTap, release);
}

void Clickable::SimulateTap() {
  _pointerDownTime = Time::Now();
  PointerUp(transform->Position().XY(), -1, -1, false);
}

void Clickable::PlaySound() {
  if (!IsEnabled()) return;
  // A shared one may have gone to somebody else since.
  if (_audioController && !lockAudioController && _audioController->transform->Parent() != transform) {
    _audioController = nullptr;
  }
  if (!_audioController && clickSound) {
    _audioController = Managers::SoundManager::Allocate(clickSound, lockAudioController, true, transform);
  }
  if (_audioController) _audioController->Play();
}

void Clickable::CalculateColliders() {
  const Bounds sprites = CalculateBoundsFromRenderers(this);
  const Vector2 size = sprites.Size().XY();
  if (!clickableCollider || size == Vector2()) return;
  clickableCollider->SetOffset((sprites.center - transform->Position()).XY());
  clickableCollider->Resize(size);
}

void Clickable::FillReferences() {
  Utility::FitToPicture(object);
  if (!clickableCollider) {
    clickableCollider = GetComponentWhere<Collider2D>(this, &Collider2D::isTrigger);
  }
  if (!sortingGroup) sortingGroup = Get<SortingGroup>();
}

}  // namespace Framework::Core
