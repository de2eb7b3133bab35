#pragma once

#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/maths/AnimationCurve.h"
#include "town/contextmenus/ContextMenuModule.h"

// Buttons that fly out around a thing, one after the other, and back again. What they are for is the business
// of those who listen to them.
class ContextMenu : public Component {
 public:
  using FlipMode = ContextMenuModule::FlipMode;
  enum class CloseMode {
    Always = 0,    // by each of its buttons, and by a finger elsewhere
    OnButton = 1,  // by each of its buttons, and when it is opened again
    Toggle = 2,    // when it is opened again
    Never = 3,
  };

  std::vector<ContextMenuModule> modules;
  float duration = 0.3f;              // seconds of a button's way
  float spin = 45;                    // degrees by which a folded button is turned
  float distance = 1;                 // how far buttons fly back: 1 is to the middle
  float sequencing = 0.1f;            // seconds between two buttons
  bool inverseCloseSequence = false;  // they fly back one after the other, the last one first
  float spacialScale = 1;
  bool interruptable = false;  // while buttons fly
  float autoClose = 0;         // seconds after the last tap; 0 is never
  AnimationCurve clickAnimation{{{0, 0, 4, 4}, {0.5f, 1}, {1, 0, -4, -4}}};  // there and back
  Color disabledTint{1, 1, 1, 0.5f};
  FlipMode flipMode = FlipMode::Never;
  CloseMode closeMode = CloseMode::Always;
  FrameworkEvent Opened, Closed, AnyClicked;
  Ref<AudioClip> openClip, closeClip, clickClip, disabledClip;
  float volume = 1;
  bool isOpen = false;  // all buttons have arrived

  Event<> OnMenuOpen, OnMenuClose;  // as soon as the first one flies

  void Open() { Open(0, false, false); }
  // `force` opens it once more, and while buttons fly. 0 seconds stand for the duration.
  void Open(float seconds, bool force, bool silent);
  void Close() { Close(-1, false, false); }
  // Less than 0 seconds stand for the duration, 0 is at once.
  void Close(float seconds, bool force, bool silent);
  void ResetAutoClose();
  void ToggleAutoClose(bool enable);

  void ChangeButtonState(int index, bool enabled, bool active);
  // From the next change of its state on.
  void ChangeButtonDisableTint(int index, Color color);
  void ChangeButtonDisableTint(int index);  // back to the menu's

  // Gives the buttons below to those modules that have none, or to all.
  void FillModulesFromChildren(bool force) { FillModulesFromTransform(transform, force); }
  void FillModulesFromTransform(Transform* parent, bool force);

 private:
  void OnCreate() override;
  void SetUp(int index);
  void Choose(ContextMenuBase* button);
  void AnimateTap(Transform* button, float strength, float length);
  void PointerDown();
  void ShiftIntoView();
  void BeOpen();
  void CloseFinish() { _isAnimating = false; }

  double _timer = 0;  // of the last opening
  bool _isAnimating = false;
};
