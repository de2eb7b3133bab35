#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "engine/objects/Ref.h"
#include "engine/tween/Tween.h"

class CharacterFace;

// A mirror or magnifier: its panel grows for a face, and shrinks again after a while. There is one in a room.
class EmotionsUI : public Component {
 public:
  Event<CharacterFace*> WindowOpened, WindowClosed;

  MAYBE Ref<Transform> mainPanel;  // its first child
  float autoClose = 3;             // seconds
  float openTimer = 1;             // seconds to grow, and to shrink
  AnimationCurve animationCurve = AnimationCurve::EaseInOut();
  MAYBE Ref<CharacterFace> characterFace;  // who looks into it
  bool open = false;

  static EmotionsUI* Instance();

  void OpenWindow(CharacterFace* face);
  void CloseWindow(bool instant);

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override { ForgetImage(); }
  void ScheduledOpen();
  void Reflect();
  void ForgetImage();
  void Rest();
  void SetTimer();
  void AutoClose() { CloseWindow(false); }
  void ScheduledClose();
  Tween* ScalePanel(float to, float seconds);

  TweenHandle _tweener;
  Ref<SpriteRenderer> _image;  // what is seen of her
};
