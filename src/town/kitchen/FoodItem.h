#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/actions/modules/ActionModuleSpriteTint.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/DraggableEventSubscriber.h"
#include "framework/shell/sound/SoundManager.h"
#include "town/particles/ParticleSystemEntity.h"

class Socket;

// Something to eat, bite by bite, while it is held at a mouth. An animator on the same object shows what is
// left of it: designers let `consuming` call Consume(true), and its last picture is the end. In a machine it
// gets cooked, then burnt.
class FoodItem : public DraggableEventSubscriber {
 public:
  using ConsumeSounds = SoundManager::DefaultConsumeSounds;

  struct CondimentTransformHandler {
    Vector2 localPosition;
    Vector2 localScale{1, 1};
  };
  // Sauce or sprinkles. They lie elsewhere after each bite.
  struct Condiment {
    Ref<KeyTag> keyTag;
    Ref<SpriteRenderer> spriteRenderer;
    Color color;
    std::vector<CondimentTransformHandler> positionAndScale;  // for each state of the animator
    bool wasActivated = false;                                // it is on the food
  };

  static constexpr float cookingTime = 4;      // seconds until it is cooked, and from then until it is burnt
  static constexpr float destroyDelay = 0.5f;  // seconds after the last bite

  bool isPlated = false;              // it stays on its plate, and is eaten only from there
  float hoveringTime = 0.5f;          // seconds between two bites
  bool respawnFull = true;            // a note for designers: it always comes back whole
  bool stopOnLastState = false;       // what is left in the end stays, such as an apple core
  bool recursiveCookColoring = true;  // all of it gets another colour, or only these parts:
  std::vector<Ref<Transform>> colorWhenCookedTransforms;
  std::vector<Condiment> condiments;
  ActionModuleSpriteTint foodTintModule;
  MAYBE Ref<ParticleSystemEntity> eatPSEntity, cookedPSEntity, overcookedPSEntity;
  ConsumeSounds consumeSound = ConsumeSounds::Default;
  Ref<AudioClip> customConsumeSound;
  Color cookTint{210 / 255.0f, 125 / 255.0f, 108 / 255.0f};
  Color overcookTint{104 / 255.0f, 47 / 255.0f, 36 / 255.0f};
  FrameworkEvent cookingStarted, cookingEnded, consuming, consumed, overcooked;
  FrameworkEventTransform sendConsumeTarget;  // with the mouth, when it comes and goes
  bool isCooked = false;
  bool isBurned = false;

  Event<> OnCookingStarted, OnCookingEnded, OnConsuming, OnConsumed, OnOvercooked;
  Event<Transform*> OnSendConsumingTarget;  // with the mouth that it comes to

  void FillReferences();  // in content: of loaf.svg loaf_1, loaf_2 and so on are left, then loaf_crumbs

  // --- cooking ---

  void StartCooking();
  void StopCooking();  // it stays as it is by then
  void EndCooking();
  void Overcook();
  bool IsCooking();

  // --- eating ---

  bool IsFull() const { return _animator && _animator->currentIndex == 0; }  // nobody has bitten into it
  void Consume();                                                            // bite after bite
  void Consume(bool automatic);                                              // shows one bite less
  void Discard();  // off its plate, unless it belongs there

  // --- what is on it ---

  void EnableCondiment(KeyTag* keyTag) { SetCondiment(keyTag, true); }
  void DisableCondiment(KeyTag* keyTag) { SetCondiment(keyTag, false); }
  void EnableAllCondiments();
  void SetCondiment(KeyTag* keyTag, bool enable);

 private:
  void OnCreate() override;
  void OnStart() override;
  void OnSocketEnter(Socket* socket) override;
  void OnSocketExit(Socket* socket) override;
  void OnSocketReceived(Socket* socket) override;
  void LeaveSocket(Socket* socket);

  void Tint();
  void RestTint();
  void PlayOnTint();
  template <class Act>
  void ForTints(Act&& act);

  Routine EatUp();
  void Bite();
  void PlayBite();
  void EndEating();
  void Remove();
  void ShowWhole();
  void TurnRaw();
  void BeginAnew();

  void Show(Condiment& condiment, bool on);
  void PlaceCondiments(int state);

  STORED Ref<Socket> _plateSocket;  // in which it lies

  Ref<ActionBaseAnimator> _animator;
  std::vector<ActionModuleSpriteTint> _partTints;  // one for each part that is named
  bool _isOverSocket = false;                      // it is at a mouth
  bool _ate = false;
  RoutineHandle _consuming;
  Ref<AudioClip> _bite;  // it sounds the same each time
  float _biteVolume = 1;
};
