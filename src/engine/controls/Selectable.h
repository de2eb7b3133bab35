/*
 * Declares the base of controls that react to fingers, together with the settings for each way of
 * showing a state. Presses arrive through IPointerPress and are counted; the state follows from
 * these counts, the selection and the interactable flag. Which of the colours, sprites or triggers
 * is used depends on the transition. Subclasses that override the lifecycle methods have to call
 * the ones here, or the looks stop following the state.
 */
#pragma once

#include <string>

#include "engine/controls/Graphic.h"
#include "engine/controls/Pointer.h"

// Navigation refers to Selectable, which in turn contains a Navigation, so the name has to be
// known first.
class Selectable;

// Kept for files: fingers need no neighbours.
struct Navigation {
  enum class Mode { None, Horizontal, Vertical, Automatic, Explicit };

  NAMED("m_Mode") Mode mode = Mode::Automatic;
  NAMED("m_WrapAround") bool wrapAround = false;
  NAMED("m_SelectOnUp") Ref<Selectable> selectOnUp;
  NAMED("m_SelectOnDown") Ref<Selectable> selectOnDown;
  NAMED("m_SelectOnLeft") Ref<Selectable> selectOnLeft;
  NAMED("m_SelectOnRight") Ref<Selectable> selectOnRight;
};

struct ColorBlock {
  NAMED("m_NormalColor") Color normal = Color::kWhite;
  NAMED("m_HighlightedColor") Color highlighted{0.96f, 0.96f, 0.96f};
  NAMED("m_PressedColor") Color pressed{0.78f, 0.78f, 0.78f};
  NAMED("m_SelectedColor") Color selected = Color::kWhite;
  // The last number is the opacity: a disabled control is half see-through.
  NAMED("m_DisabledColor") Color disabled{0.78f, 0.78f, 0.78f, 0.5f};
  // Show multiplies the colour of whichever state it shows by this.
  NAMED("m_ColorMultiplier") float colorMultiplier = 1;
  // Used for changes while the control is enabled; on enabling, the colour is there at once.
  NAMED("m_FadeDuration") float fadeDuration = 0.1f;  // seconds
};

struct SpriteState {
  // There is none for the normal state, which shows the image's own sprite.
  NAMED("m_HighlightedSprite") Ref<Sprite> highlighted;
  NAMED("m_PressedSprite") Ref<Sprite> pressed;
  NAMED("m_SelectedSprite") Ref<Sprite> selected;
  NAMED("m_DisabledSprite") Ref<Sprite> disabled;
};

struct AnimationTriggers {
  NAMED("m_NormalTrigger") std::string normal = "Normal";
  NAMED("m_HighlightedTrigger") std::string highlighted = "Highlighted";
  NAMED("m_PressedTrigger") std::string pressed = "Pressed";
  NAMED("m_SelectedTrigger") std::string selected = "Selected";
  NAMED("m_DisabledTrigger") std::string disabled = "Disabled";
};

// A control that shows what fingers do to it.
class Selectable : public Component, public IPointerPress {
 public:
  enum class Transition { None, ColorTint, SpriteSwap, Animation };
  // The numbers index the tables in Selectable.cpp, so a new or moved state needs the same change
  // in all three.
  enum class State { Normal, Highlighted, Pressed, Selected, Disabled };

  NAMED("m_Navigation") Navigation navigation;
  NAMED("m_Transition") Transition transition = Transition::ColorTint;
  NAMED("m_Colors") ColorBlock colors;
  NAMED("m_SpriteState") SpriteState spriteState;
  NAMED("m_AnimationTriggers") AnimationTriggers animationTriggers;
  // When false, the state is Disabled whatever the fingers do, though presses are still counted.
  NAMED("m_Interactable") bool interactable = true;
  NAMED("m_TargetGraphic") Ref<Graphic> targetGraphic;  // what changes its looks; its own unless set

  // Selected is the last one that was pressed; highlighted one that a finger slides over.
  State CurrentState() const;

  void OnPointerDown(const PointerEvent& event) override;
  void OnPointerUp(const PointerEvent& event) override;

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnLateUpdate() override;
  void OnDisable() override;

 private:
  // Gives access to _fingersOver, which the methods of this class only read and reset.
  friend class Pointers;
  void Show(float seconds);

  // What Show applied last, which may lag behind CurrentState until the next late update.
  State _shown = State::Normal;
  // A count, not a flag: with two fingers down, lifting one leaves the control pressed.
  int _fingersDown = 0;
  int _fingersOver = 0;
};
