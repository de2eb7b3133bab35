#include "town/phonegames/PhoneSlicoraLineController.h"

#include "engine/time/Time.h"
#include "framework/utility/Debug.h"
#include "town/phonegames/PhoneSlicora.h"
#include "town/phonegames/PhoneSlicoraItem.h"

namespace {

constexpr float kStandsStill = 0.01f;  // units
constexpr float kTrail = 10;           // particles per unit

}  // namespace

void PhoneSlicoraLineController::OnStart() {
  _lineCollider = Get<Collider2D>();
  if (!_lineCollider) return Debug::LogError("The line needs a collider", object);
  _game = object->GetAbove<PhoneSlicora>();
  _game->OnGameStarted += {this, &PhoneSlicoraLineController::PointerUp};
  _game->OnPointerDown += {this, &PhoneSlicoraLineController::PointerDown};
  _game->OnPointerHold += {this, &PhoneSlicoraLineController::PointerHold};
  _game->OnPointerUp += {this, &PhoneSlicoraLineController::PointerUp};
}

void PhoneSlicoraLineController::PointerDown(Vector2 position) {
  transform->SetPosition(position);
  _direction = 0;
}

void PhoneSlicoraLineController::PointerHold(Vector2 position) {
  const Vector2 way = position - transform->Position().XY();
  if (way.Length() < kStandsStill) return EndStroke();
  if (std::exchange(_direction, way.x) * way.x < 0) EndStroke();
  if (way.Length() / Time::Thirtieths() > minCuttingVelocity * 30) Cut(position);
  transform->SetPosition(position);
  ShowTrail(true);
}

void PhoneSlicoraLineController::PointerUp() {
  ShowTrail(false);
  EndStroke();
}

void PhoneSlicoraLineController::Cut(Vector2 position) {
  const Vector2 way = position - transform->Position().XY();
  for (const auto& hit : _lineCollider->Cast(way, way.Length())) {
    auto* item = hit.collider->object->GetAbove<PhoneSlicoraItem>();
    if (!item || IsBeingDestroyed(item->object)) continue;
    _values.push_back(item->scoreValue);
    item->SliceItem();
  }
}

void PhoneSlicoraLineController::EndStroke() { _game->CalculateComboBonusScore(std::exchange(_values, {})); }

void PhoneSlicoraLineController::ShowTrail(bool isShown) {
  if (psEntity) psEntity->GeneratedParticleSystem()->ratePerDistance = isShown ? kTrail : 0;
}
