#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Clickable.h"

class CharacterController;
class Socket;
class SocketHandlerBase;

class FaceSticker {
 public:
  Ref<Sprite> sprite;
  Vector2 adultOffset;  // on a grown-up's face
  Vector2 childOffset;  // on any other
};

// Puts the sticker that its screen shows on the face of whoever sits in its chair.
class FaceStickerMachine : public Component {
 public:
  std::vector<FaceSticker> stickers;
  Ref<Clickable> nextSticker, previousSticker, startStickerMachine;
  Ref<SceneObject> faceMaskTemplate;  // a thing that fits a face, and gets the sticker as its picture
  Ref<Socket> chairSocket;
  Ref<SpriteRenderer> frontScreenRenderer, backScreenRenderer;
  Ref<Sprite> screenOn, screenOff;
  Ref<Transform> spawnPosition;
  bool applyOffsetOnScreen = false;  // the screen shows where on a grown-up's face it goes
  FrameworkEvent onMachineStart, onMachineEnd;
  MAYBE Ref<CharacterController> characterController;  // who sits there

  void TurnOnMachine() { ToggleScreen(true); }
  void TurnOffMachine() { ToggleScreen(false); }
  void IncrementIndex() { Step(1); }
  void DecrementIndex() { Step(-1); }

 private:
  static constexpr float kWorkTime = 1;  // seconds

  void OnStart() override;
  void LookWhoSits();
  void LoseGuest(SocketHandlerBase*);
  void Begin(CharacterController* who);

  void ShowNextSticker() { Show(1); }
  void ShowPreviousSticker() { Show(-1); }
  void Show(int step);
  void ShowStickerOnScreen();
  void Step(int step);

  void StartMachine();
  void ApplySticker();
  SceneObject* CreateFaceSticker() const;

  void ToggleClickables(bool value);
  void ToggleScreen(bool isOn);

  int curentStickerIndex = 0;
  bool isRunning = true;  // or off
};
