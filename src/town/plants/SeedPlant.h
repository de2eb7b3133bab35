#pragma once

#include "framework/actions/ActionBaseAnimator.h"
#include "framework/input/IInput.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "town/plants/SeedBase.h"
#include "town/things/ToolEffect.h"

class Draggable;
class Socket;

// A place where plants grow, on the socket for their seeds. A plant goes from picture to picture, then hangs
// its fruit below the first child of this object; what is picked grows again. A tap pulls it out.
class SeedPlant : public Component {
 public:
  using FruitSetup = SeedBase::FruitSetup;

  MAYBE Ref<Draggable> draggable;    // the pot, if it can be carried
  float stateChangeInterval = 2;     // seconds
  float generateItemsInterval = 10;  // seconds until a picked fruit has grown again
  Ref<SpriteRenderer> plantSpriteRenderer;
  Ref<ActionBaseAnimator> animator;  // step by step: the plant counts the time
  Ref<AudioClip> growSound;
  bool destroyOnTap = true;
  bool autoGrowFruits = true;  // what was picked has grown again when the room is opened
  MAYBE Ref<ParticleSystemEntity> destroyParticleEntity;

  // --- what grows here ---
  bool isGrowing = false;  // or has grown
  bool grown = false;
  bool hasBeenSetup = false;
  bool hasStartedGrowing = false;
  std::vector<Ref<Sprite>> plantSpriteStates;
  std::vector<Ref<SceneObject>> plantSceneObjectStates;  // in place of pictures
  MAYBE Ref<SceneObject> fruit;
  std::vector<FruitSetup> fruitPositions;
  std::vector<FruitSetup> queuedPositions;  // of picked fruit

  FrameworkEvent StartGrowing, StateChange, StopGrowing, Destroyed, FruitCreated, FruitRemoved;
  Event<> OnStartGrowing, OnStateChange, OnStopGrowing, OnDestroyed, OnFruitCreated, OnFruitRemoved;

  // Each kind of picture needs its kind of animator. Without a fruit the place keeps the one that it has.
  void SetupPlant(const std::vector<Ref<Sprite>>& sprites, SceneObject* newFruit,
                  const std::vector<FruitSetup>& positions);
  void SetupPlant(const std::vector<Ref<SceneObject>>& sceneObjects, SceneObject* newFruit,
                  const std::vector<FruitSetup>& positions);
  void StartGrowth();  // or goes on with it
  void StopGrowth();   // for a while
  void ChangeState();
  void PlaySound() { _growing.Begin(this, {.sound = growSound}); }  // unless it plays
  void StopSound() { _growing.End(); }
  void CreateFruits(const std::vector<FruitSetup>& positions);
  void CreateFruit(const FruitSetup& setup);
  void ResetPlant();  // the place is empty, and its seeds go home

 private:
  void OnStart() override;

  void SetupFruit(SceneObject* newFruit, const std::vector<FruitSetup>& positions, bool hasAnimator);
  void ShowPlant(bool isShown);
  void GrowOn();
  void StopSteps();
  void BearFruits();
  void GoOn();
  void PullOut();
  void SendSeedsHome();

  std::vector<Draggable*> Fruits() const;
  void Pick(DownInputData touch);
  void CreateFruitInvoke();

  void ReceivingBySocket(Socket* socket);
  void RemovedFromSocket(Socket* socket);

  bool _isPaused = false;
  ToolEffect _growing;
};
