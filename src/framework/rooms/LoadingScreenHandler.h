#pragma once

#include "engine/controls/Image.h"
#include "framework/rooms/Room.h"

// Covers the way from one room to the next, with a hint for the room that comes.
class LoadingScreenHandler : public Component {
 public:
  NOT_STORED Ref<SceneObject> tooltipsSceneObject;  // carries an Image; none for a screen without hints

  bool IsVisible() const { return object->IsActive(); }
  void ShowLoadingScreen(Room* room);
  void ShowTooltips(const std::vector<Ref<Sprite>>& extraTooltips);
  void HideLoadingScreenAndTooltip();

 private:
  void Initialize();
  Routine ShowTooltip(Ref<Sprite> tooltip);
  void SetAlpha(float alpha);

  Ref<Image> _toolTipImage;
  Ref<Room> _loadingRoom;
  bool _isInitialized = false;
};

// Brings the family's loading screen along.
class LoadingScreenTemplateLoader : public Component {
 public:
  Ref<SceneObject> FairvaleLoading;
  Ref<SceneObject> NimbraLoading;

  void TrySetInstance();

 private:
  void OnCreate() override { TrySetInstance(); }
  Ref<SceneObject> _instance;
};
