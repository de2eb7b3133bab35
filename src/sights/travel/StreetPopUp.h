#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/RectTransform.h"
#include "engine/objects/Task.h"
#include "framework/texts/LocalizedText.h"
#include "sights/travel/StreetPopUpHandler.h"

class AppStatusController;

// Tells of another game of the family: bounces open, and closes after a while or with its button.
class StreetPopUp : public Component {
 public:
  struct Sign {
    MAYBE Ref<::SceneObject> SceneObject;
  };

  std::vector<Ref<Image>> SampleImages;
  MAYBE Ref<Image> Icon;
  // "Coming soon", while the game cannot be had.
  MAYBE Ref<LocalizedText> GameName;
  Sign NimbraSign;  // makes room for that
  Ref<Button> OkButton;

  virtual void Setup(AppStatusController* game);
  void Animate(const StreetPopUpHandler::PopupAnimationProperties& properties);
  void DestroyMe() { DestroyNow(object); }

 protected:
  void SetIcon(Sprite* sprite);

 private:
  void OnStart() override;
  void OnDisable() override;
  Task<> LoadIcon(Ref<AppStatusController> game);
  void SetComingSoonText(bool isPublished);
  void SetSampleImages(const std::vector<Ref<Sprite>>& sprites);
  void Hide();
  Routine ShowForAWhile();
  Routine ShrinkAway();
  void ScaleTo(Vector2 scale, Ease ease);

  StreetPopUpHandler::PopupAnimationProperties _animation;
  RoutineHandle _routineShow;
};

// The one of the metro shows what its template does.
class MetroPopUp : public StreetPopUp {
 public:
  void Setup(AppStatusController*) override {}
  void SetupIcon(Sprite* sprite) { SetIcon(sprite); }
};
