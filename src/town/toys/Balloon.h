#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Routine.h"
#include "engine/physics/PhysicsMaterial2D.h"
#include "framework/identity/CharacterAge.h"
#include "town/light/FlatLightReceiver.h"
#include "town/particles/ParticleSystemEntity.h"

class CharacterController;
class Draggable;
class Socket;

// Somebody blows it up in a few breaths, and one too many bursts it. Or a machine fills it with helium: it
// rises to the ceiling, and under the sky it is gone. Who breathes that in has a squeaky voice.
class Balloon : public Component {
 public:
  // How somebody of that age holds one that floats.
  class CharacterHandPosition {
   public:
    CharacterAge characterAge = CharacterAge::Adult;
    Vector2 inHandLocalPosition;
  };

  MAYBE Ref<SpriteRenderer> mainSpriteRenderer;      // limp; without it there is always helium in it
  MAYBE Ref<SpriteRenderer> inflatedSpriteRenderer;  // grows with each breath
  Ref<SpriteRenderer> stringSpriteRenderer;          // while it floats
  Ref<Sprite> defaultMainSprite, onBlowerSprite;
  std::vector<Ref<Sprite>> inflatedSprites;  // one of these, in one of the colours
  std::vector<Color> inflatedSpriteRendererColors;
  std::vector<CharacterHandPosition> characterHandPositions;
  MAYBE Ref<ParticleSystemEntity> particleSystemEntity;  // when it bursts
  Ref<AudioClip> characterBlowSound, characterDeflateSound, machineBlowSound, popSound;
  float blowingSpeed = 1;           // world units a second
  float characterBlowDelay = 0.3f;  // seconds before each breath
  int characterBlowsNeeded = 2;
  MAYBE Ref<PhysicsMaterial2D> bounceMaterial;  // while it is full of breath

  bool inflatedWithHelium = false;
  int currentCharacterBlowsNeeded = 2;  // 0: it is full, -1: of helium, or of one breath too many
  bool inflatedWithBreath = false;
  bool firstStart = true;
  bool shouldBeDestroyed = false;  // it has burst, or flies away

  void BlowByMachine();
  void SetOnBlowerSprite() { ShowLimp(onBlowerSprite); }
  void SetDefaultSprite() { ShowLimp(defaultMainSprite); }

 private:
  void OnStart() override;
  void ListenToSockets();
  void ShowLimp(Sprite* picture);

  void Caught();
  void LetGo();
  void PopIfInflated();
  void RiseAgain();
  void RiseAboveHand(Socket* socket);
  void RemovedFromSocket();
  void GoToMouth(Socket* socket);
  void LeaveMouth(Socket* socket);

  void BlowByCharacter();
  void EndBlow();
  void DeflateByCharacter();
  void EndDeflating();
  void EndFilling();
  void ScaleInflated(float scale, float speed, Ease ease, void (Balloon::*atTheEnd)());
  Routine TakeHandPosition(Ref<CharacterController> character, Vector2 place);

  void Rise();
  void Pop();
  void DestroyDraggable();
  void DestroyBeforeSave();
  void Renew();
  void ShowFilling();
  void ChooseLook();

  bool IsInflated() const { return inflatedWithBreath || inflatedWithHelium; }

  Ref<Draggable> _draggable;
  Ref<FlatLightReceiver> _light;
  Ref<CharacterController> _character;  // at whose mouth it is
  TweenHandle _scaling, _rising;
};
