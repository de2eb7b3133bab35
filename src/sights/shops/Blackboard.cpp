/*
 * Lets one finger at a time draw on a texture with the present chalk. OnStart makes the texture
 * and a sprite that shows it. PointerDown claims the finger, PointerHold moves the chalk and draws
 * from the last point to the new one, and PointerUp frees the finger. _oldPosition stays empty
 * until the chalk has been moved to the board, which is how PointerUp tells a tap from a stroke.
 */
#include "sights/shops/Blackboard.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/time/Time.h"
#include "framework/shell/ManagerRunner.h"
#include "sights/shops/BlackboardChalk.h"

namespace {

constexpr float kSmallestMove = 0.01f;                         // world units
constexpr float kWritingSounds = 0.95f, kWipingSounds = 0.5f;  // seconds
constexpr float kWritingAngle = 30;                            // degrees

}  // namespace

void Blackboard::OnStart() {
  auto* renderer = Get<SpriteRenderer>();
  if (!_boxCollider || !renderer) return;
  if (currentChalk.obj) Take(currentChalk.obj->chalk);
  MakeTexture(textureWidth, textureHeight, _boxCollider->Size());
  const Rect all{0, 0, float(textureWidth), float(textureHeight)};
  // The texture must exist by now. 1000 pixels over a width of 5 give 200 pixels per unit, so the
  // sprite comes out 5 units wide.
  _sprite = Sprite::Create(texture, all, {0.5f, 0.5f}, all.width / width);
  renderer->sprite = _sprite;
  Wipe();
  if (auto* runner = ManagerRunner::FindManagerRunner()) runner->OnUnfocus += {this, &Blackboard::Wipe};
}

void Blackboard::OnDestroy() {
  Destroy(_sprite);
  RawImageDrawer::OnDestroy();
}

SortingGroup* Blackboard::GetSortingGroup() { return Get<SortingGroup>(); }

void Blackboard::Take(const Chalk& chalk) { currentChalk = chalk; }

void Blackboard::CallYGoBack() {
  if (currentChalk.obj) currentChalk.obj->LieDown();
}

// --- the finger ---

void Blackboard::PointerDown(Vector2 worldPosition, int pointerID, int) {
  if (_finger) return;
  _finger = pointerID;
  _lastPosition = worldPosition;
  // Kept before HoldChalkAt raises the order, so that PointerUp can put it back.
  if (auto* chalk = currentChalk.obj ? currentChalk.obj->Sprite() : nullptr)
    origChalkOrder = chalk->sortingOrder;
}

void Blackboard::PointerHold(Vector2 worldPosition, int pointerID, int) {
  // Small moves add up, as _lastPosition stays put: two of 0.006 in one direction make 0.012 and
  // count.
  if (_finger != pointerID || Distance(worldPosition, _lastPosition) <= kSmallestMove) return;
  _lastPosition = worldPosition;
  if (!currentChalk.obj || !_boxCollider) return;
  const Bounds board = _boxCollider->WorldBounds();
  const Vector2 place{Clamp(worldPosition.x, board.Min().x, board.Max().x),
                      Clamp(worldPosition.y, board.Min().y, board.Max().y)};
  HoldChalkAt(place);
  // Measured from the board's lower left corner: with that at (2, 1), a touch at (3.5, 2) becomes
  // (1.5, 1).
  const Vector2 point = place - board.Min().XY();
  if (_oldPosition) Write(*_oldPosition, point);
  _oldPosition = point;
}

void Blackboard::PointerUp(Vector2, int pointerID, int, bool) {
  if (_finger != pointerID) return;
  _finger = {};
  // Must be read before _oldPosition is cleared.
  const bool wasTapped = !_oldPosition;
  _oldPosition = {};
  Switch(writeSound, false);
  Switch(eraseSound, false);
  if (!currentChalk.obj) return;
  if (auto* chalk = currentChalk.obj->Sprite()) chalk->sortingOrder = origChalkOrder;
  wasTapped ? currentChalk.obj->Hop() : CallYGoBack();
}

void Blackboard::HoldChalkAt(Vector2 place) {
  Transform* chalk = currentChalk.obj->transform;
  if (!currentChalk.isSponge) chalk->SetLocalAngle(kWritingAngle);
  chalk->SetPosition({place.x, place.y, 0});
  if (auto* sprite = currentChalk.obj->Sprite()) sprite->sortingOrder = chalkOrder;
}

void Blackboard::Write(Vector2 from, Vector2 to) {
  const bool isSponge = currentChalk.isSponge;
  ActionAudioControl* sound = isSponge ? eraseSound : writeSound;
  // _endTime is when the last sound of either kind was started. After one at 10.0 the next writing
  // sound waits until past 10.95, so a long stroke does not restart it at each move.
  if (sound && Time::Now() > _endTime + (isSponge ? kWipingSounds : kWritingSounds)) {
    sound->Execute();
    _endTime = Time::Now();
  }
  SetupGraphicsAndDrawLine(from, to, currentChalk.scale, currentChalk.color, !isSponge);
}
