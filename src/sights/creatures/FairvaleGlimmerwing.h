#pragma once

#include "engine/maths/Rect.h"
#include "engine/tween/Tween.h"
#include "town/menus/MenuCharacter.h"

class Draggable;

// A fairy that hovers wherever she is let go. One with a friend comes back to her: when the room is opened or
// saved, and when the strip of people opens while neither of them can be seen. Once a child has carried her
// off, it is her friend who comes.
class FairvaleGlimmerwing : public Component {
 public:
  bool overRoomNavigator = false;  // she was held over a door, and hovers where she arrived
  bool wasFlying = false;
  Vector3 flyingPosition;  // in the world
  MAYBE Ref<SpriteRenderer> standingDress, sittingDress;
  Color defaultColor;  // of her dress
  MAYBE Ref<Transform> sitState, standingState, sleepState;
  bool isGlimmerwing = false;                           // she has a friend
  std::string attachedCharacter = "testing something";  // the name of her friend
  bool wasTouched = false;                              // she was carried off

  // For animations and designers.
  void Fly();
  void ChangeToStand() { ShowState(standingState); }
  void ChangeToSit() { ShowState(sitState); }
  void ChangeToSleep() { ShowState(sleepState); }
  void ChangeDress(Sprite* sitting, Sprite* standing);
  void ChangeColor(Color newColor);
  void ChangeSitColor() { TintDress(sittingDress); }

 private:
  void OnStart() override;
  void ListenToDoors();

  void PickedUp();
  void Held();
  void LetGo();
  void DoorTouched();

  void RoomLoaded();
  void Rest();
  void MenuLoaded();
  void FriendAdded(CharacterController* character);
  void FlyOn(CharacterController* character);
  void MenuOpened();

  CharacterController* GetCharacter(const std::string& characterName) const;
  static bool IsVisible(const Component* who);
  bool IsBeside(const CharacterController* character) const;
  void ComeTo(CharacterController* character);
  void StopFlying();
  void ShowState(const Transform* state);
  void TintDress(SpriteRenderer* dress) const;

  Ref<Draggable> _draggable;
  TweenHandle _hover;
  bool _isHeld = false;

 public:
  // Kept for files.
  KEPT_BEFORE(wasFlying) LayerMask roomNavigatorLayer;
};
