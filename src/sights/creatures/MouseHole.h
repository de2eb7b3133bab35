#pragma once

#include "engine/animation/Animator.h"
#include "framework/interaction/Clickable.h"

class Socket;

// A mouse lives in it, and dances when somebody knocks. It can be carried off, and jumps back in.
class MouseHole : public Component {
 public:
  MAYBE Ref<Socket> mouseSocket;
  MAYBE Ref<Animator> animator;  // these two are those on its own object unless set
  MAYBE Ref<Clickable> clickable;
  Ref<AudioClip> jumpingAudioClip;
  std::string defaultAnimationName = "Default";  // the mouse is out
  std::string danceAnimationName = "Dance";
  std::string goBackAnimationName = "GoBack";

  // For animations and designers.
  void PlayJumpSound();
  void ExectuteMouseAnimator() { UpdateSocketSortingOrder(); }
  void RevertMouseAnimator() { UpdateSocketSortingOrder(); }
  void SetMouseXScaleToNegative() { TurnMouse(true); }
  void SetMouseXScaleToPositive() { TurnMouse(false); }

  void UpdateSocketSortingOrder();

 private:
  void OnStart() override;
  void Dance() { animator->Play(danceAnimationName); }
  void GoBack();
  void Leave() { animator->Play(defaultAnimationName); }
  void TurnMouse(bool toTheRight);
};
