#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/tween/Tweens.h"
#include "framework/actions/modules/ActionBasicProperty.h"
#include "framework/events/FrameworkEvent.h"

class Room;

// One effect on an object, there and back: it moves, changes its colour, sounds. A component holds it by
// value and introduces itself in OnCreate:
//
//   ActionModuleTransform shake;
//   void OnCreate() override { shake.Introduce(this); }
//   void OnTap() { shake.Execute(transform, 0.5f, 0); }
//
// This base keeps the books: what a run is about, who is told, how it is halted, and how it goes on after the
// room has been saved and loaded. A kind of effect starts the tweens of a run, and little else.
class ActionModule {
 public:
  // What several kinds let designers choose. Files store the numbers.
  enum class PosRotType { Local = 0, World = 1 };
  enum class AnimateType {
    Simple = 0,
    AccumulativeOffset = 1,  // each time one step further, and back to the origin
    Shifting = 2,            // ... and the origin as well
    ChangeBy = 3,            // from wherever it is
  };
  enum class ScaleType {
    UniformScale = 0,
    FreeScale = 1,
    UniformWidthSize = 2,
    UniformHeightSize = 3,
    DynamicSize = 4,
    FixedSize = 5,
  };
  enum class SizingType { ShrinkAndStretch = 0, ShrinkOnly = 1, StretchOnly = 2 };
  enum class DynamicType { ShrinkOnly = 0, StretchOnly = 1 };

  Event<> OnExecuteStart, OnExecuteEnd, OnRevertStart, OnRevertEnd, OnHalted;

  FrameworkEventTransform SendActionTarget;  // at each start and end, before the others
  FrameworkEvent ExecuteStarted, ExecuteEnded, RevertStarted, RevertEnded, Halted;

  bool subModule = false;       // another one tells the starts and ends
  float tweenStartTime = 0;     // of the present run in game time; below 0 on the way back, 0 at rest
  bool initedSaveLoad = false;  // saves have it; nothing asks for it
  float tweenSavedTime = -1;    // how long the run had lasted at the last save; below 0 on the way back
  std::optional<ActionBasicProperty> lastProperty;  // of the present run
  Ref<Transform> lastTarget;                        // of the last Execute
  bool noEventsNextRound = false;                   // tells nothing up to the end of a run
  Ref<SceneObject> debugGO;                         // what its warnings are about

  ActionModule() = default;
  // A copy begins at rest: the run and its tweens stay with the original.
  ActionModule(const ActionModule& other) { *this = other; }
  ActionModule& operator=(const ActionModule& other);
  virtual ~ActionModule() = default;

  // Whatever the module waits for ends with its owner.
  void Introduce(Component* owner);
  // From now on a run that a save interrupts starts again when the room has been loaded.
  void InitSaveLoad();

  // A new run takes the place of the present one, which then ends without a word, and at its goal if that was
  // about another target. Delays count for their own direction. The way back may leave out the target: then
  // it is the last one.
  void Execute(Transform* target, const ActionBasicProperty& property) { Begin({target, property, true}); }
  void Execute(Transform* target, float duration, float inDelay) { Execute(target, {duration, inDelay}); }
  void Revert(Transform* target, const ActionBasicProperty& property) { Begin({target, property, false}); }
  void Revert(Transform* target, float duration, float outDelay);
  // For effects that others see end.
  void ExecuteEnd() { End(true); }
  void RevertEnd() { End(false); }
  // Stops all tweens of the target, whoever started them, where they are or at their ends.
  void Halt(bool finish = false);

  virtual void SetDuration(float seconds);  // of the present run, as far as anybody still asks

  // From 0 to 1, as if both delays counted. Below 0 at rest.
  float TweenProgress() const;

 protected:
  struct Run {
    Transform* target;
    ActionBasicProperty property;
    bool isForward;
    bool isResumed = false;  // a save has interrupted it: it ends where it would have ended then

    float Delay() const { return isForward ? property.inDelay : property.outDelay; }
    Ease Easing() const {
      return ActionBasicProperty::GetEase(isForward ? property.inEase : property.outEase);
    }
  };

  void Begin(Run run);
  virtual bool IsReady(Transform* /*target*/) { return true; }  // or there is no run
  virtual void Play(const Run& run) = 0;
  virtual bool TellsBeforePlaying() const { return false; }
  virtual void End(bool isForward);
  virtual void OnIntroduced(Component* /*owner*/) {}

  // The run goes on as long as its tweens.
  Tween* Keep(Tween* tween);
  // ... and ends when the first of these is complete.
  Tween* EndWith(Tween* tween);
  const std::vector<TweenHandle>& RunningTweens() const { return _tweens; }

  virtual void MarkHalted();
  virtual void Stop(bool finish);
  void StopOwn(bool finish);  // no other tweens of the target
  bool IsHalted() const { return _isHalted; }

  virtual void BeforeSave(Room*);
  virtual void PlayOn() {}  // the room has been saved, but is still played
  // Whether there is anything to go on with after a load, when the last run was one back.
  virtual bool GoesOnBack() const { return true; }
  // For effects that begin where the target is: the save shows it as it was then.
  void RewindForSave();
  void PlayOnFromRewind();

  Component* Owner() const;
  Transform* PresentTarget() const { return _target; }  // of the run, or the last one
  std::string TypeName() const;

 private:
  friend class ActionModuleTransform;  // it has others do its work
  void AfterLoad();
  void TellWithTarget(Event<>& code, FrameworkEvent& designers);

  Ref<Component> _owner;
  Ref<Transform> _target;
  std::vector<TweenHandle> _tweens;
  std::vector<float> _rewound;  // how far each of them had come
  int _runs = 0;                // in this life
  double _began = 0;            // the present one, in game time: a float gets coarse after a day
  bool _isForward = true;
  bool _isHalted = false;
};
