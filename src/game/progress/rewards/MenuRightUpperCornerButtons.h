#pragma once

#include "engine/controls/Button.h"
#include "framework/events/FrameworkEvent.h"
#include "game/progress/rewards/RoomButtons.h"

// The way to the albums, or to the packs.
class StickerBookButton : public Component {
 public:
  Ref<SceneObject> warningImage;  // packs wait

  ::Button* Button() const { return Get<::Button>(); }
  void ShowPackWarning() const;
};

// The row of buttons in the upper right corner. All that stands below it comes and goes with it.
class MenuRightUpperCornerButtons : public RoomButtons {
 public:
  Ref<StickerBookButton> stickerBookButtonTemplate;
  FrameworkEvent OnButtonsShowed;

  void ShowButtons(bool isInstant) override;
  void HideButtons() override;
  void SwitchToAlbum();

 private:
  void OnCreate() override;
  void UpdateVerticlaLayoutGroup();

  Ref<StickerBookButton> _stickerBookButton;
};
