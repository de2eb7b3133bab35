#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/drawing/Camera.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/rooms/Room.h"
#include "framework/utility/RefCounter.h"
#include "game/progress/tutorials/TutorialsManager.h"

// A step of what a child learns: a hand shows again and again what to do, until it is done. Nothing else
// disturbs the child the first time, on whichever day that was.
class Tutorial : public Component {
 public:
  enum class ActionStep { Click = 0, Drag = 1, Move = 2, Follow = 3 };

  int tutorialType = 0;  // its place in the manager's list
  int currentStep = 0;
  std::vector<Ref<Room>> _ignoreRooms;
  std::vector<Vector3> _positions;        // where an action takes the hand; the first one is never used
  bool blackScreenOn = false;             // darkens the rest
  MAYBE Ref<SceneObject> objectToFollow;  // beside which the hand points; nothing is shown without
  std::vector<ActionStep> _actionList;
  FrameworkEvent OnTutorialStart, OnTutorialEnd;
  MAYBE Ref<AudioSource> audioSource;
  MAYBE Ref<Tutorial> parentTutorial;   // it ends with that one
  MAYBE Ref<SceneObject> tutorialHand;  // its own; the manager's unless set
  // The hand raised and pressing: those of the manager's hand unless both are set.
  MAYBE Ref<SceneObject> _tutorialHandUp, _tutorialHandDown;
  MAYBE Ref<Camera> _camera;       // without one it follows nothing
  float tutorialDelayOnStart = 0;  // seconds

  void Play();           // once nothing else has the child's attention; it does not wait for ever
  void FinshTutorial();  // the child has done it
  void PlayAudioSource();
  void ReactivateGifts() { _peace.Dispose(); }

 private:
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override { Stop(); }
  void Stop();
  bool ShouldPlayHere() const;

  Routine CallSequence();
  Routine Do(ActionStep action, Vector3 place);
  Routine Click(int count);
  void PutHand(Vector3 place);
  void HideHand();
  SceneObject* Hand() const;
  SceneObject* HandPicture(bool isPressing) const;
  void ShowBlackPanel(bool isShown) const;

  Ref<TutorialsManager> _tutorialsManager;
  bool _isShown = false;
  RefCounter::Handle _peace;
  bool _hasWaited = false;
  int _startTries = 0;

 public:
  // Kept for files.
  KEPT_BEFORE(blackScreenOn) float _clickDelay = 0;
};
