/*
 * Makes a chalk the board's present one when the pointer is lifted from it, and animates its hop
 * and its way back with tweens. The resting place is recorded in OnCreate and travels to the board
 * inside the chalk's own record.
 */
#include "sights/shops/BlackboardChalk.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr float kWayBack = 0.2f, kHop = 0.3f;  // seconds
constexpr float kHopHeight = 0.3f;             // units
constexpr float kHopSwing = 12;                // degrees

}  // namespace

void BlackboardChalk::OnCreate() {
  if (!board) board = object->GetAbove<Blackboard>();
  chalk.obj = this;
  chalk.ogPos = transform->LocalPosition();
  if (auto* clickable = Get<Clickable>()) clickable->onPointerUp += {this, &BlackboardChalk::GoToBoard};
}

SpriteRenderer* BlackboardChalk::Sprite() const { return object->GetBelow<SpriteRenderer>(); }

void BlackboardChalk::LieDown() {
  // An older tween would pull against the new one.
  Tweens::Kill(transform);
  Tweens::MoveLocal(transform, chalk.ogPos, kWayBack)->SetEase(Ease::Linear);
  transform->SetLocalAngle(rotation.z);
}

void BlackboardChalk::GoToBoard() {
  if (!board) return;
  // Comes before Take, because it lays down the present chalk, which Take replaces. If that is
  // this very chalk, Hop ends the tween again.
  board->CallYGoBack();
  board->Take(chalk);
  Hop();
}

void BlackboardChalk::Hop() {
  Tweens::Kill(transform);
  // A swing that was cut off can leave the chalk tilted, and the next one would then start from
  // the wrong angle.
  transform->SetLocalAngle(rotation.z);
  Tweens::Jump(transform, chalk.ogPos, kHopHeight, 1, kHop);
  Tweens::PunchRotation(transform, {0, 0, kHopSwing}, kHop);
}
