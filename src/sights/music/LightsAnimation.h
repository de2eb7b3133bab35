#pragma once

#include "engine/objects/Routine.h"
#include "framework/actions/ActionAudioControl.h"

// A string of lamps. Each tap chooses the next of its patterns, and the fifth one puts it out.
class LightsAnimation : public Component {
 public:
  enum Pattern { kChase, kAlternate, kFillAndEmpty, kAllOn, kOff, kPatternCount };

  bool isOn = false;
  std::vector<Ref<SceneObject>> lightsList;                         // active while they are lit
  bool disableOnTap = false;                                        // a tap on lit ones only puts them out
  int currentAnimation = 0;                                         // the last Pattern
  MAYBE Ref<ActionAudioControl> lightSound;                         // of each lamp that is switched
  float animation1Delay = 0.3f, animation2Delay = 0.5f;             // seconds
  float animation3FirstDelay = 0.3f, animation3SecondDelay = 0.5f;  // between lamps; while all are lit
  FrameworkEvent onFirstAnimationEnded;                             // at the last lamp of each chase

  // For designers. None of these ends a pattern that runs.
  void StartLightAnimation1() { Show(kChase); }
  void StartLightAnimation2() { Show(kAlternate); }
  void StartLightAnimation3() { Show(kFillAndEmpty); }
  void StartLightAnimation4() { Show(kAllOn); }
  void ActivateAllLights() { SetAll(true); }
  void ResetAnimation() { SetAll(false); }

 private:
  void OnStart() override;
  void LightsController();
  void Show(int pattern);
  void SetAll(bool lit);
  void SetEverySecond(std::size_t first, bool lit);
  void Switch(SceneObject* lamp, bool lit);

  Routine Chase();
  Routine Alternate();
  Routine FillAndEmpty();
};
