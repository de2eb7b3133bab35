/*
 * OnCreate destroys a step that is already passed or enters it in the manager. OnEnable, or the
 * manager when the step before is done, calls Play, which retries while the manager is busy and
 * then starts CallSequence. That routine repeats _actionList until Stop ends it, through
 * FinshTutorial or when the object is disabled. Meanwhile isAnimatingTutorial keeps other steps
 * waiting.
 */
#include "game/progress/tutorials/Tutorial.h"

#include "engine/maths/Lists.h"
#include "engine/tween/TweenTask.h"
#include "engine/tween/Tweens.h"
#include "framework/shell/ManagerRunner.h"

namespace {

constexpr int kMostTries = 20;
constexpr int kTaps = 100;     // of the hand, before it does something else
constexpr int kFirstTaps = 5;  // until the child has seen it
// Seconds.
constexpr float kNextTry = 1, kPressing = 1, kDragging = 2;
constexpr Vector3 kOutOfView{0, -250, 0};

void SetSize(SceneObject* object, float size) {
  if (object) object->transform->SetLocalScale({size, size, size});
}

}  // namespace

// --- when it is shown ---

void Tutorial::OnCreate() {
  auto* tutorials = Find<TutorialsManager>();
  if (!tutorials) return;
  // The saved number is that of the next step: with 2 saved, steps 0 and 1 go and 2 stays.
  if (currentStep < tutorials->SavedStep(tutorialType)) return Destroy(object);
  // In an ignored room _tutorialsManager stays empty, which makes OnEnable, Play and FinshTutorial
  // do nothing.
  if (!ShouldPlayHere()) return;
  _tutorialsManager = tutorials;
  tutorials->AddTutorial(this);
}

void Tutorial::OnEnable() {
  if (_tutorialsManager && _tutorialsManager->SavedStep(tutorialType) == currentStep) Play();
}

bool Tutorial::ShouldPlayHere() const { return !Contains(_ignoreRooms, CurrentRoom()); }

void Tutorial::Play() {
  if (!_tutorialsManager || _isShown || !IsActiveAndEnabled() || !ShouldPlayHere()) return;
  CancelInvoke(&Tutorial::Play);
  // The exchange lets the delay happen once; the delayed call finds _hasWaited set and goes on.
  if (tutorialDelayOnStart > 0 && !std::exchange(_hasWaited, true)) {
    return Invoke(&Tutorial::Play, tutorialDelayOnStart);
  }
  // If the manager stays busy, 20 tries fail a second apart and the next call gives up. The count
  // restarts at 0 for a later Play.
  if (++_startTries > kMostTries) {
    _startTries = 0;
  } else if (_tutorialsManager->IsBusy()) {
    Invoke(&Tutorial::Play, kNextTry);
  } else {
    Start(CallSequence());
    OnTutorialStart.Invoke();
  }
}

void Tutorial::Stop() {
  CancelInvoke(&Tutorial::Play);
  // A step that is not on show must not go further, or it would clear isAnimatingTutorial while
  // another step's hand is moving.
  if (!std::exchange(_isShown, false)) return;
  StopRoutines();
  ReactivateGifts();
  _tutorialsManager->isAnimatingTutorial = false;
  ShowBlackPanel(false);
  HideHand();
}

void Tutorial::FinshTutorial() {
  if (parentTutorial || !_tutorialsManager) return;
  // Stop comes first because it clears isAnimatingTutorial; otherwise the next step, played by the
  // manager below, would find it busy. The manager also destroys this step's object.
  Stop();
  OnTutorialEnd.Invoke();
  _tutorialsManager->TutorialStepFinished(this);
}

void Tutorial::PlayAudioSource() {
  if (audioSource) audioSource->Play();
}

// --- the hand ---

SceneObject* Tutorial::Hand() const {
  return tutorialHand ? tutorialHand.Get() : _tutorialsManager->tutorialHand.Get();
}

void Tutorial::HideHand() {
  if (!Hand()) return;
  Transform* hand = Hand()->transform;
  Tweens::Kill(hand);
  // A hand of its own shrinks to nothing, while the shared one keeps its size and is moved away.
  tutorialHand ? SetSize(tutorialHand, 0) : hand->SetPosition(kOutOfView);
}

SceneObject* Tutorial::HandPicture(bool isPressing) const {
  if (_tutorialHandUp && _tutorialHandDown) return isPressing ? _tutorialHandDown : _tutorialHandUp;
  const SceneObject* shared = _tutorialsManager->tutorialHand;
  // As an index, false is child 0, the raised hand, and true is child 1, the pressing one.
  return shared ? shared->transform->Child(isPressing)->object : nullptr;
}

// Beside the hand that all share lies the panel that darkens the screen.
void Tutorial::ShowBlackPanel(bool isShown) const {
  const SceneObject* shared = _tutorialsManager->tutorialHand;
  // The flag serves as the size: 1 shows the panel, 0 hides it.
  if (blackScreenOn && shared) SetSize(shared->transform->Parent()->Child(0)->object, isShown);
}

Routine Tutorial::CallSequence() {
  // Ends before a flag is set, so a step with nothing to show blocks no other.
  if (!objectToFollow || !Hand()) co_return;
  _isShown = _tutorialsManager->isAnimatingTutorial = true;
  auto* runner = ManagerRunner::FindManagerRunner();
  // Held for the first showing only, until a full round is over or Stop releases it.
  if (runner && !_tutorialsManager->WasSeen(this)) _peace = runner->DoNotInterrupt.GetHandle();
  SetSize(object, 1);
  if (tutorialHand) {
    SetSize(tutorialHand, 1);
    tutorialHand->transform->SetParent(objectToFollow->transform->Parent());  // they come and go together
  }
  ShowBlackPanel(true);
  while (true) {
    for (std::size_t i = 0; i < _actionList.size(); ++i) {
      // Not within the co_await, where g++ would evaluate both sides of it.
      const Vector3 place = i + 1 < _positions.size() ? _positions[i + 1] : Vector3();
      co_await Do(_actionList[i], place);
    }
    // From now on presents may come: a child who ignores the hand must not wait for them for ever.
    _tutorialsManager->RememberSeen(this);
    ReactivateGifts();
    // Move and Follow do not wait, so a list of only these would otherwise loop without ever
    // giving up the frame.
    co_await NextFrame();
  }
}

Routine Tutorial::Do(ActionStep action, Vector3 place) {
  switch (action) {
    case ActionStep::Click:
      // A tap lasts two seconds, one down and one up: 5 taps take about 10 seconds, 100 about 200.
      co_await Click(_tutorialsManager->WasSeen(this) ? kTaps : kFirstTaps);
      break;
    case ActionStep::Drag:
      co_await Click(1);
      co_await Over(Tweens::MoveLocal(Hand()->transform, Vector3{place.x, place.y, 0}, kDragging));
      co_await Click(1);
      break;
    case ActionStep::Move:
      PutHand(place);
      break;
    case ActionStep::Follow:
      if (_camera) PutHand(objectToFollow->transform->LocalPosition());
      break;
  }
}

Routine Tutorial::Click(int count) {
  while (count-- > 0) {
    for (const bool isPressing : {true, false}) {
      SetSize(HandPicture(true), isPressing);
      SetSize(HandPicture(false), !isPressing);
      co_await Seconds(kPressing);
    }
  }
}

void Tutorial::PutHand(Vector3 place) { Hand()->transform->SetLocalPosition({place.x, place.y, 0}); }
