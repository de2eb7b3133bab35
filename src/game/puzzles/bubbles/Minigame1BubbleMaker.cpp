#include "game/puzzles/bubbles/Minigame1BubbleMaker.h"

#include "engine/objects/NamedCopy.h"
#include "engine/time/Time.h"
#include "framework/shell/InputManager.h"
#include "game/puzzles/frame/FreemiumMinigameBase.h"

namespace {

constexpr float kFull = 0.4f;  // part of the meadow that bubbles may cover

}  // namespace

void Minigame1BubbleMaker::OnCreate() {
  Find<InputManager>()->pointerDown += {this, &Minigame1BubbleMaker::BeginBubble};
}

void Minigame1BubbleMaker::BeginBubble(Vector2 place, int finger) {
  const bool isGrowing = !_bubbles.empty() && _bubbles.back() && _bubbles.back()->IsInflating();
  if (Find<InputManager>()->InputOf(finger) != clickZone || isGrowing || Time::Now() < _nextTime) return;
  if (!object->GetAbove<FreemiumMinigameBase>()->IsPlaying()) return;
  _nextTime = Time::Now() + pointerCooldown;
  _finger = finger;
  MakeRoom();
  _bubbles.push_back(NamedCopy(bubbleControllerTemplate.Get(), place, Quaternion(), transform));
  _bubbles.back()->OnMade += {this, [this] { OnMade(); }};
  _bubbles.back()->ShowRainbow(_isRainbow);
}

// The bubble grows only while its finger still holds the meadow: it may have been lifted, or taken by
// something else.
void Minigame1BubbleMaker::OnUpdate() {
  BubbleController* bubble = _bubbles.empty() ? nullptr : _bubbles.back().Get();
  if (!bubble || !bubble->IsInflating()) return;
  Find<InputManager>()->InputOf(_finger) == clickZone ? bubble->Inflate(bubbleMaxScale) : bubble->LetGo();
}

// The oldest bubble bursts when the meadow is full. It was counted when it was made.
void Minigame1BubbleMaker::MakeRoom() {
  std::erase(_bubbles, nullptr);
  const Vector2 meadow = clickZone->GetCollider()->WorldBounds().Size().XY();
  float covered = 0;
  for (const BubbleController* bubble : _bubbles) {
    const Vector2 size = bubble->bubbleSpriteRenderer->WorldBounds().Size().XY();
    covered += size.x * size.y;
  }
  if (covered < kFull * meadow.x * meadow.y) return;
  _bubbles.front()->Pop();
  _bubbles.erase(_bubbles.begin());
}

void Minigame1BubbleMaker::ShowRainbow(bool isShown) {
  _isRainbow = isShown;
  for (BubbleController* bubble : _bubbles) {
    if (bubble) bubble->ShowRainbow(isShown);
  }
}

void Minigame1BubbleMaker::ResetMiniGame() {
  for (const BubbleController* bubble : Existing(std::exchange(_bubbles, {}))) Destroy(bubble->object);
}
