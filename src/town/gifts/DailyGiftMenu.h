#pragma once

#include "engine/controls/Image.h"
#include "engine/tween/Tween.h"
#include "framework/screens/ButtonBase.h"
#include "framework/texts/LocalizedText.h"

// A day in the window.
class DailyGiftIcon : public Component {
 public:
  MAYBE NOT_STORED Ref<Image> background, gift;
  NOT_STORED Ref<Transform> effect;  // rays behind the gift, while it is revealed
  NOT_STORED Ref<SceneObject> check;
  NOT_STORED Ref<LocalizedText> localization;

  void Show(Sprite* picture, Sprite* backgroundPicture);
};

// Shows what children got on the days before, reveals what today brings, and lets them take it.
class DailyGiftMenu : public Component {
 public:
  NOT_STORED Ref<Sprite> currentIconBG, lockedIconBG, receivedIconBG;
  NOT_STORED Ref<Sprite> lockedGift;  // in place of what is still a secret
  MAYBE NOT_STORED Ref<ButtonBase> collectButton, collectLaterButton;
  NOT_STORED Ref<Image> background;   // darkens the room
  NOT_STORED Ref<Transform> content;  // grows into view before it

  void Show();

 private:
  void OnCreate() override;
  void ShowGift();
  void LetCollect() { EnableButtons(true); }
  void Collect();
  void CollectLater();
  void EnableButtons(bool enabled) const;
  Tween* FadeTo(float alpha, float size, float seconds);
  void Hide();
  void HideImmediate();

  std::vector<DailyGiftIcon*> _icons;  // of the days
  float _maxAlpha = 0;
};
