/*
 * Turns the finger events of the game into strokes of a blade and gathers the values of what each
 * stroke cuts. BladeStroke moves the blade and tells when a stroke is over; the gathered values
 * then go to the game together for the bonus.
 */
#include "town/phonegames/PhoneSlicoraLineController.h"

#include "framework/utility/Debug.h"
#include "town/phonegames/PhoneSlicora.h"
#include "town/phonegames/PhoneSlicoraItem.h"

namespace {

constexpr float kTrail = 10;  // particles per unit

}  // namespace

void PhoneSlicoraLineController::OnStart() {
  _lineCollider = Get<Collider2D>();
  if (!_lineCollider) return Debug::LogError("The line needs a collider", object);
  _game = object->GetAbove<PhoneSlicora>();
  // StartGame raises this event before it sets the score to 0, so a bonus left over from earlier
  // does not count in the new run.
  _game->OnGameStarted += {this, &PhoneSlicoraLineController::PointerUp};
  _game->OnPointerDown += {this, &PhoneSlicoraLineController::PointerDown};
  _game->OnPointerHold += {this, &PhoneSlicoraLineController::PointerHold};
  _game->OnPointerUp += {this, &PhoneSlicoraLineController::PointerUp};
}

void PhoneSlicoraLineController::PointerDown(Vector2 position) {
  _stroke.Begin(_lineCollider, position);
  // Cuts at the very place where the finger comes down, so a tap is enough.
  PointerHold(position);
}

void PhoneSlicoraLineController::PointerHold(Vector2 position) {
  if (!_stroke.IsOn()) _stroke.Begin(_lineCollider, position);
  // Asked before the cut, so what is met after a turn counts for the next stroke.
  if (_stroke.EndsBefore(position)) EndStroke();
  _stroke.CutTo<PhoneSlicoraItem>(position, minCuttingVelocity, [this](PhoneSlicoraItem& item) {
    // Read first, because SliceItem destroys the item.
    _values.push_back(item.scoreValue);
    item.SliceItem();
  });
  ShowTrail(true);
}

void PhoneSlicoraLineController::PointerUp() {
  _stroke.End();
  ShowTrail(false);
  EndStroke();
}

void PhoneSlicoraLineController::EndStroke() { _game->CalculateComboBonusScore(std::exchange(_values, {})); }

void PhoneSlicoraLineController::ShowTrail(bool isShown) {
  if (psEntity) psEntity->GeneratedParticleSystem()->ratePerDistance = isShown ? kTrail : 0;
}
