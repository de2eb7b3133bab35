#include "sights/music/CharacterDanceMoves.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "town/characters/CharacterFace.h"

namespace {

constexpr int kShortestMood = 10, kLongestMood = 20;  // seconds; the longest does not count
constexpr int kHappyMoods = 3;                        // the first CharacterEmotionTypes

CharacterController* Touched(IInput* target) {
  auto* draggable = dynamic_cast<Component*>(target);
  return draggable ? draggable->Get<CharacterController>() : nullptr;
}

}  // namespace

void CharacterDanceMoves::OnStart() {
  BeforeSave({this, &CharacterDanceMoves::ClearFloor}, {this, &CharacterDanceMoves::FillFloor});
  characterSocket->onReceivedHandlerBase += {this, &CharacterDanceMoves::Receive};
  characterSocket->onRemovedHandlerBase += {this, &CharacterDanceMoves::Lose};
}

// Nobody is saved while she dances.
void CharacterDanceMoves::ClearFloor() {
  for (SocketHandlerBase* who : GuestsOf(*characterSocket)) _sentAway.push_back(who);
  characterSocket->TryToRemoveAll(true, true);
}

void CharacterDanceMoves::FillFloor() {
  for (SocketHandlerBase* who : Existing(std::exchange(_sentAway, {}))) characterSocket->TryToReceive(who);
}

// --- the dance ---

void CharacterDanceMoves::StartDancing() {
  dancingIsOn = true;
  const int first = Random::Range(kShortestMood, kLongestMood);
  const int next = Random::Range(kShortestMood, kLongestMood);
  CancelInvoke(&CharacterDanceMoves::SetRandomHappyReaction);
  Invoke(&CharacterDanceMoves::SetRandomHappyReaction, float(first), float(next));
  for (const Dancer& dancer : _dancers) {
    if (dancer.who) dancer.who->FreezeLimbs();
  }
}

void CharacterDanceMoves::StopDancing() {
  dancingIsOn = false;
  CancelInvoke(&CharacterDanceMoves::SetRandomHappyReaction);
  for (Dancer& dancer : _dancers) Release(dancer);
}

void CharacterDanceMoves::PlayMoveByIndex(int moveIndex) {
  if (danceMovesArray.empty() || Time::Now() < _lastMoveTime + moveCoolDown) return;
  _lastMoveTime = Time::Now();
  auto move = std::size_t(moveIndex);
  for (Dancer& dancer : _dancers) {
    if (dancer.who) {
      for (TweenHandle& tween : dancer.move) tween->Kill();
      const DanceMove& next = danceMovesArray[move % danceMovesArray.size()];
      dancer.move = next.PlayDanceMove(dancer.who, maxDistanceToDanceOnX);
    }
    if (!animateInSynchrony) ++move;
  }
}

void CharacterDanceMoves::SetRandomHappyReaction() {
  int mood = Random::Range(0, kHappyMoods);
  for (const Dancer& dancer : _dancers) {
    CharacterFace* face = dancer.who ? dancer.who->Face() : nullptr;
    if (face) face->ChangeEmotion(static_cast<CharacterEmotionType>(mood % kHappyMoods), false);
    if (!animateInSynchrony) ++mood;
  }
}

// Lets her stand as she did before the dance.
void CharacterDanceMoves::Release(Dancer& dancer) {
  for (TweenHandle& tween : dancer.move) tween->Kill();
  if (!dancer.who) return;
  dancer.who->UnfreezeLimbs();
  dancer.who->SetHandsToDefault();
  dancer.who->transform->SetLocalAngle(0);
}

// --- dancers ---

void CharacterDanceMoves::Receive(SocketHandlerBase* item) {
  auto* who = item->object->GetBelow<CharacterController>();
  if (!who) return;
  Join(who);
  Watch(who, true);
}

void CharacterDanceMoves::Lose(SocketHandlerBase* item) {
  auto* who = item->Get<CharacterController>();
  if (!who) return;
  Watch(who, false);
  Leave(who);
  PutAllIntoBand();
}

// A child takes her out of the dance at once, and a mere tap puts her back into it.
void CharacterDanceMoves::Watch(const CharacterController* who, bool isOnFloor) {
  auto* draggable = who->Get<Draggable>();
  if (!draggable) return;
  draggable->onPointerDown -= {this, &CharacterDanceMoves::Press};
  draggable->onPointerUp -= {this, &CharacterDanceMoves::LetGo};
  if (!isOnFloor) return;
  draggable->onPointerDown += {this, &CharacterDanceMoves::Press};
  draggable->onPointerUp += {this, &CharacterDanceMoves::LetGo};
}

void CharacterDanceMoves::Press(DownInputData touch) {
  if (auto* who = Touched(touch.target)) Leave(who);
}

void CharacterDanceMoves::LetGo(UpInputData touch) {
  if (auto* who = Touched(touch.target)) Join(who);
}

void CharacterDanceMoves::Join(CharacterController* who) {
  if (!Contains(_dancers, who, &Dancer::who)) _dancers.push_back({who, {}});
  if (dancingIsOn) who->FreezeLimbs();
  PutAllIntoBand();
}

void CharacterDanceMoves::Leave(const CharacterController* who) {
  const auto dancer = std::ranges::find(_dancers, who, &Dancer::who);
  if (dancer == _dancers.end()) return;
  Release(*dancer);
  _dancers.erase(dancer);
}

// With each arrival and departure the socket puts those who came last in front. On a dance floor, whoever
// stands further down is in front.
void CharacterDanceMoves::PutAllIntoBand() const {
  for (const Dancer& dancer : _dancers) {
    if (dancer.who) PutIntoBand(dancer.who);
  }
}

void CharacterDanceMoves::PutIntoBand(CharacterController* who) const {
  auto* draggable = who->Get<Draggable>();
  if (!draggable) return;
  const float feet = draggable->GetLowestPoint();
  const auto band = limiterCollider->WorldBounds();
  const float place = std::clamp(feet, band.Min().y, band.Max().y);
  who->transform->SetPosition(who->transform->Position() + Vector3{0, place - feet, 0});
  if (draggable->sortingGroup) draggable->sortingGroup->sortingOrder = GetOrderByY(place);
}
