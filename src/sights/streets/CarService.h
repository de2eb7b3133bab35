#pragma once

#include "engine/animation/Animator.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/actions/ActionTransform.h"
#include "framework/identity/GuidComponent.h"
#include "framework/identity/KeyTag.h"
#include "framework/identity/ShareableTag.h"
#include "framework/interaction/Clickable.h"
#include "town/components/Scrollable.h"
#include "town/particles/ParticleSystemEntity.h"

class CarServiceSendToStreet;
class GarageVehicleTask;
class Socket;
class SocketTag;

// A garage where a child mends one of the town's cars. She leafs through them, calls one onto the platform,
// looks for its faults and clears them. What she leafs through are copies that are only looked at: the called
// one alone gets into the town.
class CarService : public Component {
 public:
  struct CarProperties {
    int carIndex = 0;
    int wheelDecorationSpriteIndex = 0;
    std::vector<int> issuesIndexesToActivate;  // ascending
    bool isChosen = false;                     // it has been called: it keeps its colour and its wheels
  };

  std::vector<Ref<Clickable>> maincontrolButtons;  // "polishButton", "blowerButton" and others
  Ref<Clickable> scanButton, handScanButton;       // looks for faults; calls a car
  Ref<Clickable> leverClickable;                   // of the platform, with an ActionTransform
  GuidReference CarServiceSendToStreetGUIDReference;
  // Parts of a car. Its faults are the children of one object, in their order.
  Ref<KeyTag> wheelKeyTag, issueSceneObjectKeyTag, paintingCarKeyTag;
  MAYBE Ref<KeyTag> dirtySpotCarKeyTag;
  MAYBE Ref<SocketTag> pumpSocketTag;
  std::vector<Ref<Sprite>> wheelSprites;
  int maxNumberOfIssues = 0;
  Ref<Sprite> doneCarSprite;  // on the screen, when no fault is left
  int numberOfCars = 0;
  Ref<ActionSpriteAnimator> screenIssuesAnimation;
  std::vector<Ref<SceneObject>> carPreviewSceneObjects;  // a place for each car
  Ref<Scrollable> vehiclesScrollable;
  std::vector<Ref<ShareableTag>> carsShareableTags;  // called like the tasks of the phone
  std::vector<Ref<Collider2D>> scrollableColliders;
  std::vector<Ref<Sprite>> spriteIssues;                // one for each fault
  Ref<Animator> carAnimator;                            // with the states stop, Scan, Polish and Mix
  MAYBE std::vector<Ref<SceneObject>> previewVehicles;  // in their places; none where one could not be read
  MAYBE Ref<ParticleSystemEntity> carWipeShineEntity;
  MAYBE Ref<ActionSceneObjectActivator> chargerSequenceSceneObjectActivator;
  std::vector<Ref<Socket>> pumpSockets;  // of the car on the platform

  void SetWheelByIndex(int spriteIndex);  // of the car that is looked at
  void ScanCar();
  void FixSpecificIssue(int issueIndex);
  void LowerPlatform();
  void RaisePlatform();  // without a car
  void ResetService();   // the car has gone

 private:
  STORED std::vector<CarProperties> previewCarsPropertiesList;
  STORED Ref<SceneObject> _garageVehicleSceneObject;  // on the platform
  STORED std::vector<int> _carIssues;
  STORED Ref<SceneObject> _issuesSceneObjectOnCar;
  STORED bool _carIsSentOutOfGarage = false;
  STORED Ref<SceneObject> WheelsPickerSceneObject;
  STORED bool _platformIsUp = false;
  STORED bool carWasCalled = false;  // it drives off the carousel

  void OnStart() override;
  void RoomLoaded();
  void Rest();
  void PlayOn();

  void LoadPreviewCars();
  SceneObject* LoadPreviewCar(std::size_t slot);
  void DressPreviewCar(std::size_t slot);
  void DestroyPreviewCars();
  void TakeChosenCarAlong();
  std::vector<int> GenerateRandomIssuesList() const;

  void CallCar();
  void ReceiveCar();
  void SendVehicleToBeServiced();
  void InitializePropertiesCurrentCar();
  void SetSortingOrder();
  void PutOnPlatform();
  void MoveCar() const;
  void CarEndedTask();
  void SetCarouselOpen(bool isOpen);

  void PullLever() { SetPlatform(!_platformIsUp); }
  void SetPlatform(bool isUp);
  void UseControl(UpInputData tap);
  void EnableAllMaincontrolClickables();
  void SetDirtDuration(float seconds) const;
  void ActualizeIssuesList();
  void PopulateSpritesInAnimation();
  void ShowOnScreen(std::vector<Ref<Sprite>> pictures) const;

  GarageVehicleTask* Car() const;  // on the platform
  ActionTransform* DriveOff() const;
  std::size_t Current() const;

  Ref<CarServiceSendToStreet> carServiceSendToStreet;

  // Kept for files.
  KEPT_BEFORE(previewCarsPropertiesList)
  STORED std::vector<Ref<SceneObject>> _previewVehiclesIssuesSceneObjects;

 public:
  // Kept for files.
  KEPT_BEFORE(previewVehicles) MAYBE Ref<SceneObject> carPreviewToLoadSceneObject;
};
