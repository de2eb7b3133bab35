#pragma once

#include "framework/actions/modules/ActionModule.h"

class Room;

// Moves, turns and scales along curves that designers draw. The end of the first of its modules is the end of
// the run. After a load it goes on from where it was.
class ActionModuleTransformCurves : public ActionModule {
 public:
  enum class AnimationType {
    Position = 0,
    LocalPosition = 1,
    Rotation = 2,
    LocalRotation = 3,
    UniformScale = 4,
    FreeScale = 5,
  };

  // How far it has come, by time: both from 0 to 1, though a curve may leave that.
  struct Curves {
    AnimationCurve curveX = AnimationCurve::Linear();
    AnimationCurve curveY = AnimationCurve::Linear();
  };

  struct Module {
    bool enabled = true;
    AnimationType type = AnimationType::Position;
    bool separateSets = false;  // the way back has its own curves
    RotateMode rotateMode = RotateMode::Shortest;
    Vector2 value;       // where it goes; x alone for a uniform scale or, clockwise, for an angle
    Vector2 origin;      // and back; scales go back to 1
    Vector2 difference;  // saves have it; nothing asks for it
    Curves curveExecute;
    Curves curveRevert;
    float savedProgress = 0;  // seconds, at the last save

    bool UseOnlyX() const;
  };

  std::vector<Module> modules;
  std::vector<float> tweenProgresses;  // saves have it; nothing asks for it
  bool wasPaused = false;              // the first module of the next run does not wait

 private:
  void Play(const Run& run) override;
  bool TellsBeforePlaying() const override { return true; }
  void PlayOne(Module& module, const Run& run, bool isFirst);
  void MarkHalted() override;
  void BeforeSave(Room* room) override;
  void PlayOn() override;
};
