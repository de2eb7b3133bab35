#include "game/playgrounds/arcades/Nimbra1SlicoraLineHandler.h"

#include "engine/drawing/Camera.h"
#include "engine/objects/Copy.h"
#include "game/playgrounds/arcades/Nimbra1SlicoraFruit.h"

namespace {

constexpr float kBladeStays = 0.1f;  // seconds

}  // namespace

void Nimbra1SlicoraLineHandler::OnUpdate() {
  if (!controller->playing) {
    _finger.Forget();
    return StopCutting();
  }
  const Touch* touch = _finger.Find();
  if (!touch) return;
  const Vector2 place = Camera::Main()->ScreenToWorld(touch->position);
  if (touch->IsOver()) return StopCutting();
  if (touch->phase == TouchPhase::Began || !_blade) StartCutting(place);
  UpdateCut(place);
}

void Nimbra1SlicoraLineHandler::StartCutting(Vector2 place) {
  StopCutting();
  SceneObject* blade = Copy(cut.Get(), place, Quaternion::kIdentity, controller->transform);
  blade->SetActive(true);
  _blade = blade->Get<Nimbra1SlicoraLineCollision>();
  _stroke.Begin(blade->Get<Collider2D>(), place);
}

void Nimbra1SlicoraLineHandler::UpdateCut(Vector2 place) {
  if (_stroke.EndsBefore(place)) _blade->CalculateScore();
  _stroke.CutTo<Nimbra1SlicoraFruit>(place, minCuttingVelocity,
                                     [this](Nimbra1SlicoraFruit& fruit) { _blade->Cut(fruit); });
}

// The blade adds the points of its last stroke when it is destroyed.
void Nimbra1SlicoraLineHandler::StopCutting() {
  if (_blade) Destroy(_blade->object, kBladeStays);
  _blade = nullptr;
}
