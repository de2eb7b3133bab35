#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/objects/Task.h"
#include "sights/travel/StreetPopUpHandler.h"
#include "town/phone/AppNavigator.h"

// Base of a map of the street: a button for each game of the family. This one is where the way begins; one
// that is on the device becomes its end, and of the others a window tells.
class StreetsMap : public Component {
 public:
  ~StreetsMap() override = 0;

  std::vector<Ref<Button>> gameButtons;  // each with an AppStatusController
  MAYBE Ref<StreetPopUpHandler> streetPopupHandler;
  Ref<Transform> appControllerParent;  // of the street's signs
  Ref<RectTransform> destinationMarker, originMarker;
  MAYBE Ref<Clickable> openClickable;
  MAYBE Ref<Button> quitButton;
  Ref<Image> originImage, destinationImage;
  Ref<AudioClip> openMapSound, selectLocationSound;

  void EnableMap();
  void DisableMap();
  void SetOriginIcon(Sprite* icon) { originImage->sprite = icon; }
  void SetDestinationIcon(Sprite* icon) { destinationImage->sprite = icon; }

 protected:
  void OnCreate() override;
  virtual Task<> SetupMapClickables();
  virtual void OpenByTap(UpInputData) { EnableMap(); }
  virtual void ChooseDestination(const std::string& bundleId);  // she wants to go there

 private:
  Task<> Visit(Ref<AppStatusController> game, Ref<Button> button);
  void PopulateAppNavigationController(const AppStatusController* game);
  bool TryShowingPopUp(const SceneObject* face);
  void PlaySound(AudioClip* clip) const;

  Ref<AppNavigationController> appNavigationController;  // of the game that was tapped last
};
