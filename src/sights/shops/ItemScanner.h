#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/tween/Tween.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/sound/LoopedSound.h"

class Socket;
class SocketHandlerBase;

// Looks into bags. The child moves the tray with the bag in, has it scanned, and moves it on if nothing in it
// is forbidden or of metal.
class ItemScanner : public Component {
 public:
  enum class SocketPosition { Initial = 0, ToScan = 1, Scaned = 2 };  // where the tray is: before, in, behind
  class IconAndKeytag {
   public:
    Ref<KeyTag> keyTag;
    Ref<Sprite> sprite;  // that the screen shows for it
  };

  Ref<Socket> bagSocket;               // on the tray
  MAYBE Ref<SceneObject> alarmLights;  // an ActionBaseAnimator
  Ref<AudioClip> alarmSound;
  SocketPosition socketPosition = SocketPosition::Initial;
  Ref<Clickable> leftButton, scanButton, rightButton;
  std::vector<IconAndKeytag> prohibitedKeytags;
  std::vector<SoundManager::DefaultDropSounds> prohibitedDropSounds;  // of what is made of metal
  Ref<SpriteRenderer> screenSpriteRenderer;
  Ref<Sprite> defaultScreenSprite, prohibitedScreenSprite, approvedScreenSprite;
  float initialPositionX = 0, scanPositionX = 0, scanedPositionX = 0;  // of the tray; inside it stands at 0
  FrameworkEvent LeftButtonPressed, RightButtonPressed, CheckButtonPressed;
  FrameworkEvent ItemAddedToSocket, ItemRemovedFromSocket, ResetProperties;

  void SetScreenSprite(Sprite* sprite);

 private:
  void OnStart() override;
  void ResetAll();

  void MoveTrayBack();
  void MoveTrayOn();
  void CheckBag();
  void ReceiveBag(SocketHandlerBase*);
  void LoseBag(SocketHandlerBase*);

  void MoveTray(SocketPosition position, float x);
  void Scan();
  Sprite* FindFault() const;
  void StartAlarm();
  void StopAlarm();
  bool HasBag() const;
  void HoldBag(bool isHeld) const;  // with all that is in it

  LoopedSound _siren;
  TweenHandle _move;
};
