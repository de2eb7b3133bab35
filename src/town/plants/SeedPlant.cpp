/*
 * Takes a plant through setup, growth, fruit and removal, with isGrowing and grown telling how far
 * it is. StartGrowth arms a timer, each tick moves the animator one step, and the animator's end
 * brings the fruit. A picked fruit leaves its position in queuedPositions, from which a delayed
 * call grows it again. ResetPlant stops all this, clears the state and sends the seeds home.
 */
#include "town/plants/SeedPlant.h"

#include "engine/objects/Copy.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/utility/Debug.h"
#include "town/plants/Seed.h"

namespace {

const ConditionWords<SeedPlant> plantWords{{"is_plant", ConditionWord::Where::Below},
                                           {"plant_growing", &SeedPlant::isGrowing},
                                           {"plant_grown", &SeedPlant::grown},
                                           {"plant_set", &SeedPlant::hasBeenSetup}};

}  // namespace

void SeedPlant::OnStart() {
  if (!draggable) draggable = Get<Draggable>();
  if (draggable) draggable->onDestroyed += {this, &SeedPlant::ResetPlant};
  if (auto* handler = Get<DraggableSocketHandler>()) {
    handler->onReceivingBySocket += {this, &SeedPlant::ReceivingBySocket};
    handler->onRemovedFromSocket += {this, &SeedPlant::RemovedFromSocket};
  }
  if (destroyOnTap) {
    if (draggable) {
      draggable->onPointerTap += {this, &SeedPlant::PullOut};
    } else if (auto* clickable = Get<Clickable>()) {
      clickable->onPointerTap += {this, &SeedPlant::PullOut};
    } else {
      Debug::LogWarningCat(Class().name, " Destroy on tap checked but no draggable!");
    }
  }
  // A paused plant stays visible, because StopGrowth leaves hasStartedGrowing set.
  if (!hasStartedGrowing) ShowPlant(false);
  GoOn();
}

// After a load.
void SeedPlant::GoOn() {
  if (!grown) {
    // The flag alone moves nothing: the timer and the handler on the animator have to be set up
    // again.
    if (isGrowing) GrowOn();
    return;
  }
  for (Draggable* hanging : Fruits()) hanging->onPointerDown += {this, &SeedPlant::Pick};
  if (autoGrowFruits) {
    // The queue is emptied before the copies are made, so no position is grown twice.
    CreateFruits(std::exchange(queuedPositions, {}));
  } else {
    for (std::size_t i = 0; i < queuedPositions.size(); ++i) {
      // Three waiting positions give three calls, all due after the same interval, and each takes
      // one position from the queue.
      Invoke(&SeedPlant::CreateFruitInvoke, generateItemsInterval);
    }
  }
}

// --- the pot ---

void SeedPlant::ReceivingBySocket(Socket* socket) {
  // While disabled, the plant refuses SetupPlant and StartGrowth, so nothing new can be sown in a
  // pot that lies there.
  if (socket->HasTag(SocketTagValues::SANITARY_TRASHCAN())) SetEnabled(false);
}

void SeedPlant::RemovedFromSocket(Socket* socket) {
  if (socket->HasTag(SocketTagValues::SANITARY_TRASHCAN())) SetEnabled(true);
}

// --- growing ---

void SeedPlant::SetupPlant(const std::vector<Ref<Sprite>>& sprites, SceneObject* newFruit,
                           const std::vector<FruitSetup>& positions) {
  if (!IsEnabled()) return;
  plantSpriteStates = sprites;
  // With an animator of the other kind this is null. The sprites are still stored, and SetupFruit
  // gets false for hasAnimator and warns.
  auto* shown = As<ActionSpriteAnimator>(animator.Get());
  if (shown) shown->sprites = sprites;
  SetupFruit(newFruit, positions, shown);
}

void SeedPlant::SetupPlant(const std::vector<Ref<SceneObject>>& sceneObjects, SceneObject* newFruit,
                           const std::vector<FruitSetup>& positions) {
  if (!IsEnabled()) return;
  plantSceneObjectStates = sceneObjects;
  auto* shown = As<ActionSceneObjectAnimator>(animator.Get());
  if (shown) shown->sceneObjects = sceneObjects;
  SetupFruit(newFruit, positions, shown);
}

void SeedPlant::SetupFruit(SceneObject* newFruit, const std::vector<FruitSetup>& positions,
                           bool hasAnimator) {
  if (!hasAnimator) Debug::LogWarningCat(Class().name, " wrong parameter type for current animator.");
  if (newFruit) fruit = newFruit;
  fruitPositions = positions;
  hasBeenSetup = true;
}

void SeedPlant::StartGrowth() {
  if (!IsEnabled() || isGrowing || grown) return;
  ShowPlant(true);
  // Only a fresh start calls Display. After StopGrowth the flag is still set, so the plant goes on
  // from the step that it had reached.
  if (!std::exchange(_isPaused, false)) animator->Display(0, 1);
  hasStartedGrowing = true;
  isGrowing = true;
  GrowOn();
  Tell(OnStartGrowing, StartGrowing);
}

void SeedPlant::ShowPlant(bool isShown) { plantSpriteRenderer->object->SetActive(isShown); }

void SeedPlant::GrowOn() {
  animator->OnAnimationEnd += {this, &SeedPlant::BearFruits};
  // The first step comes after one interval and the others follow at the same distance: at 2, 4
  // and 6 seconds with an interval of 2, until StopSteps.
  Invoke(&SeedPlant::ChangeState, stateChangeInterval, stateChangeInterval);
  PlaySound();
}

void SeedPlant::StopSteps() {
  // This takes every pending call of the component, the regrowth of picked fruit as well as the
  // growth steps.
  CancelInvokes();
  StopSound();
  animator->OnAnimationEnd -= {this, &SeedPlant::BearFruits};
}

void SeedPlant::ChangeState() {
  animator->Execute();
  Tell(OnStateChange, StateChange);
}

void SeedPlant::StopGrowth() {
  StopSteps();
  _isPaused = true;
  isGrowing = false;
}

void SeedPlant::BearFruits() {
  StopSteps();
  // isGrowing stays true beside it. Either flag makes StartGrowth do nothing and Seed::PlantIn
  // turn a new seed away, until ResetPlant clears both.
  grown = true;
  CreateFruits(fruitPositions);
  Tell(OnStopGrowing, StopGrowing);
}

// --- fruit ---

std::vector<Draggable*> SeedPlant::Fruits() const {
  // The fruit hangs below the first child, so the order of the children matters. Hidden fruit is
  // included, and ResetPlant removes it too.
  const Transform* branches = transform->FirstChild();
  return branches ? branches->object->AllBelow<Draggable>(Inactive::Include) : std::vector<Draggable*>{};
}

void SeedPlant::CreateFruits(const std::vector<FruitSetup>& positions) {
  for (const FruitSetup& setup : positions) CreateFruit(setup);
}

void SeedPlant::CreateFruit(const FruitSetup& setup) {
  Transform* branches = transform->FirstChild();
  if (!fruit || !branches) return;
  // The template may itself lie in a socket; it leaves that before it is copied.
  if (auto* handler = fruit->Get<DraggableSocketHandler>()) handler->DiscardFromCurrentSocket(false);
  SceneObject* hanging = Copy(fruit, branches);
  hanging->transform->SetLocalPosition(Vector3(setup.fruitPosition));
  hanging->transform->SetLocalAngle(setup.fruitRotation);
  hanging->transform->SetLocalScale({setup.fruitMaxScale.x, setup.fruitMaxScale.y, 1});
  hanging->SetActive(true);
  if (auto* item = hanging->Get<Draggable>()) {
    // It hangs still until Pick gives it its weight back.
    item->ignoreGravity = true;
    item->destroyForever = true;
    item->onPointerDown += {this, &SeedPlant::Pick};
    item->draggableRigidbody2D->simulated = true;
  } else {
    Debug::LogWarningCat(Class().name, " no draggable on fruit from plant: ", Name());
  }
  Tell(OnFruitCreated, FruitCreated);
}

void SeedPlant::Pick(DownInputData touch) {
  // The cast is unchecked. It relies on Pick being subscribed to nothing but Draggables, as in
  // GoOn and CreateFruit.
  auto* item = static_cast<Draggable*>(touch.target.Get());
  // Each fruit is picked once. A second touch would queue its position again, and one fruit too
  // many would grow.
  item->onPointerDown -= {this, &SeedPlant::Pick};
  item->ignoreGravity = false;
  item->skipNextTap = true;  // a touch is enough to make it fall
  const Transform* place = item->transform;
  // Measured at the touch, while the fruit still hangs on its branch: the copy later gets the same
  // local position, scale and angle.
  queuedPositions.push_back({place->LocalPosition().XY(), place->LocalScale().XY(), place->LocalAngle()});
  Invoke(&SeedPlant::CreateFruitInvoke, generateItemsInterval);
  Tell(OnFruitRemoved, FruitRemoved);
}

// Last picked, first grown again.
void SeedPlant::CreateFruitInvoke() {
  if (queuedPositions.empty()) return;
  const FruitSetup last = queuedPositions.back();
  // The entry goes before the copy is made, so whoever hears of the new fruit finds a queue
  // without it.
  queuedPositions.pop_back();
  CreateFruit(last);
}

// --- the end ---

void SeedPlant::PullOut() {
  if (destroyParticleEntity) destroyParticleEntity->Play();
  ResetPlant();
}

void SeedPlant::ResetPlant() {
  StopSteps();  // the animator tells an end when it is interrupted
  for (Draggable* hanging : Fruits()) DestroyNow(hanging->object);
  queuedPositions.clear();
  animator->ResetAnimation(true);
  ShowPlant(false);
  plantSpriteStates.clear();
  // The flags have to be cleared before the seeds go home: one that belongs in this very place may
  // be planted here again, and PlantIn would refuse it while isGrowing or grown is set.
  _isPaused = isGrowing = grown = hasBeenSetup = hasStartedGrowing = false;
  SendSeedsHome();
  Tell(OnDestroyed, Destroyed);
}

// Those that are hidden hear of nothing after a load.
void SeedPlant::SendSeedsHome() {
  const auto* socket = Get<Socket>();
  if (!socket) return;
  // A copy, because GoHome takes each seed out of its socket and may change the list during the
  // loop.
  const auto planted = socket->elements;
  for (const SocketHandlerBase* item : planted) {
    if (auto* seed = item ? item->Get<Seed>() : nullptr) seed->GoHome();
  }
}
