#pragma once

#include "engine/controls/AspectRatioControl.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/controls/TextComponent.h"
#include "engine/objects/Task.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/tween/Tween.h"

// A card with a prize. It rests outside of the view, slides in, and leaves on the other side.
class NotificationPopup : public Component {
 public:
  using Action = Handler<void()>;

  MAYBE Ref<Button> popupButton;
  Ref<Image> image;
  MAYBE Ref<TextComponent> amount;
  MAYBE Ref<ParticleSystem> particleEffect;
  MAYBE Ref<Text> buttonText;

  virtual void SetIcon(Sprite* sprite);
  void SetAmount(const std::string& text);

  // Actions add up. One press runs them all and forgets them; then the button sleeps until the next call.
  void SetButtonAction(const Action& action);
  void AddExtraActions(const Action& action) { _currentActions += action; }
  void SetButtonText(const std::string& text);
  void SetButtonSize(float width, float height);
  void ToggleButton(bool isShown);

  Task<> Show();
  Task<> Hide();
  void ResetMe();  // back to where it rests, at once

  void SetParticleEmisionSize(float width, float height);
  void SetParticleStartSize(float min, float max);
  void PlayParticle();
  void StopParticle();

 private:
  void OnCreate() override;
  void Answer();
  Task<> DoMovement(Vector3 target);
  const Vector3& InitialPosition();

  Event<> _currentActions;
  std::optional<Vector3> _initialPosition;
  TweenHandle _movement;

 public:
  // Kept for files.
  KEPT_BEFORE(buttonText) MAYBE Ref<RectTransform> rectTransform;
};

// Shows its prize twice.
class NotificationDoublePopup : public NotificationPopup {
 public:
  Ref<Image> Icon2;
  Ref<AspectRatioControl> aspectRationFitter;

  void SetIcon(Sprite* sprite) override;
};

// Kept for files.
class NewNotificationPopup : public Component {};
