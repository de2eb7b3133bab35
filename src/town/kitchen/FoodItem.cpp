/*
 * Runs two timed courses for a piece of food, cooking and eating. Cooking is a chain of delayed
 * calls: StartCooking schedules EndCooking, which schedules Overcook, and StopCooking drops both.
 * Eating begins when a mouth's socket comes near: after a short wait a routine calls Bite again
 * and again, and whoever listens to consuming steps the animator, whose end leads to EndEating and
 * Remove. The animator's current index tells how much is eaten, and condiments are placed by it. A
 * respawn undoes both courses through ShowWhole, TurnRaw and BeginAnew.
 */
#include "town/kitchen/FoodItem.h"

#include <filesystem>

#include "engine/audio/AudioSource.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/scenes/Resources.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

bool IsShown(const FoodItem::Condiment& condiment) { return condiment.spriteRenderer->IsEnabled(); }

const ConditionWords<FoodItem> foodWords{
    {"is_fooditem"},
    {"food_full", &FoodItem::IsFull},
    {"food_burned", &FoodItem::isBurned},
    {"food_cooked", &FoodItem::isCooked},
    {"food_plated", &FoodItem::isPlated},
    {"food_has_condiments", [](const FoodItem& food) { return !food.condiments.empty(); }},
    {"food_condimented", [](const FoodItem& food) { return std::ranges::any_of(food.condiments, &IsShown); }},
};

void Play(ParticleSystemEntity* effect) {
  if (effect) effect->Play();
}

}  // namespace

// --- life ---

void FoodItem::FillReferences() {
  auto* animator = Get<ActionSpriteAnimator>();
  auto* shown = animator && animator->target ? animator->target->Get<SpriteRenderer>() : nullptr;
  // A list that has sprites already is left alone, so pictures set by hand are kept.
  if (!shown || !shown->sprite || !animator->sprites.empty()) return;
  const std::filesystem::path whole = Resources::PathOf(shown->sprite);
  const auto left = [&](const std::string& rest) {
    auto* sprite =
        Resources::Load<Sprite>((whole.parent_path() / whole.stem()).string() + "_" + rest + ".svg");
    if (sprite) animator->sprites.push_back(sprite);
    return sprite;
  };
  animator->sprites.push_back(shown->sprite);
  // The condition itself loads and appends each picture. The first gap ends it: with _1, _2 and _4
  // there, _4 is left out.
  for (int bite = 1; left(std::to_string(bite)); ++bite) {
  }
  left("crumbs");
}

void FoodItem::OnCreate() {
  DraggableEventSubscriber::OnCreate();
  foodTintModule.Introduce(this);
  foodTintModule.executeValue = cookTint;  // before sockets start, which may be hot
  foodTintModule.recursive = recursiveCookColoring;
  // Copied only after colour and recursion are set, so that each part starts with the same
  // settings but runs a tint of its own.
  _partTints.assign(colorWhenCookedTransforms.size(), foodTintModule);
  for (ActionModuleSpriteTint& tint : _partTints) tint.Introduce(this);
  // Each of these early returns leaves _animator null, which is why the methods below test it
  // before use.
  if (!Handler())
    return Debug::LogError(std::string(Class().name) + " Requires DraggableSocketHandler!", object);
  if (!Get<BoxCollider2D>())
    return Debug::LogError(std::string(Class().name) + " Requires BoxCollider2D!", object);
  Handler()->onRemovedFromSocket += {this, &FoodItem::LeaveSocket};  // also while it is disabled
  if (Draggable* item = Owner()) {
    item->onDestroyed += {this, &FoodItem::ShowWhole};
    item->onBeforeRespawned += {this, &FoodItem::TurnRaw};
    item->onRespawned += {this, &FoodItem::BeginAnew};
  }
  _animator = Get<ActionSpriteAnimator>();
  if (!_animator) _animator = Get<ActionSceneObjectAnimator>();
  if (!_animator) {
    return Debug::LogError(
        std::string(Class().name) + " Requires ActionSpriteAnimator or ActionSceneObjectAnimator!", object);
  }
  _animator->OnAnimationEnd += {this, &FoodItem::EndEating};
  // Comes last, since Show places a condiment by the current state of the animator.
  for (Condiment& condiment : condiments) Show(condiment, condiment.wasActivated);
}

void FoodItem::OnStart() {
  for (const Condiment& condiment : condiments) condiment.spriteRenderer->object->SetActive(true);
  BeforeSave({this, &FoodItem::RestTint}, {this, &FoodItem::PlayOnTint});
}

void FoodItem::ShowWhole() {
  if (_animator) _animator->ResetAnimation(true);
  CancelInvoke(&FoodItem::Remove);  // that may have been its end
}

void FoodItem::TurnRaw() {
  // StopCooking halts the running tints before they are reverted, and the revert takes no time.
  isCooked = isBurned = false;
  StopCooking();
  ForTints([](ActionModuleSpriteTint& tint, Transform* part) { tint.Revert(part, 0, 0); });
}

void FoodItem::BeginAnew() {
  if (_animator && _animator->updateColliders) _animator->UpdateColliders();
  _ate = false;
  for (Condiment& condiment : condiments) Show(condiment, false);
}

// --- cooking ---

template <class Act>
void FoodItem::ForTints(Act&& act) {
  // Either one module colours the whole food, or each named part has its own. The index pairs the
  // two lists, so colorWhenCookedTransforms must not get shorter after OnCreate.
  if (recursiveCookColoring) return act(foodTintModule, transform);
  for (std::size_t i = 0; i < _partTints.size(); ++i) act(_partTints[i], colorWhenCookedTransforms[i].Get());
}

void FoodItem::Tint() {
  ForTints([this](ActionModuleSpriteTint& tint, Transform* part) {
    // The modules of the parts are copies, so a colour that is set later on foodTintModule has to
    // be handed on before each run.
    tint.executeValue = foodTintModule.executeValue;
    tint.Execute(part, cookingTime, 0);
  });
}

// A save shows each change of colour as it will end: a raw egg would be brown.
void FoodItem::RestTint() {
  ForTints([](ActionModuleSpriteTint& tint, Transform*) { tint.Halt(); });
}

void FoodItem::PlayOnTint() {
  if (IsCooking()) Tint();
}

// Still true for food that is cooked but not yet burnt, as it waits for Overcook then.
bool FoodItem::IsCooking() { return IsInvoking(&FoodItem::EndCooking) || IsInvoking(&FoodItem::Overcook); }

void FoodItem::StartCooking() {
  if (!IsEnabled()) return;
  // Cooked food goes straight on to burning. Raw food is cooked after 4 seconds and burnt after 8.
  // Time from an earlier try does not count: taken out at 3 seconds, it needs the full 4 again.
  if (isCooked) return EndCooking();
  Tell(OnCookingStarted, cookingStarted);
  Tint();
  Invoke(&FoodItem::EndCooking, cookingTime);
}

void FoodItem::EndCooking() {
  if (!IsEnabled()) return;
  // StartCooking also comes here with food that was cooked before, and that is not told again. So
  // isCooked may be set only after this test.
  if (!isCooked) Tell(OnCookingEnded, cookingEnded);
  foodTintModule.executeValue = overcookTint;
  Tint();
  Play(cookedPSEntity);
  Invoke(&FoodItem::Overcook, cookingTime);
  isCooked = true;
}

void FoodItem::Overcook() {
  // Overcook can be called directly as well, and then the waiting call must not burn the food a
  // second time.
  CancelInvoke(&FoodItem::Overcook);
  Play(overcookedPSEntity);
  Tell(OnOvercooked, overcooked);
  isBurned = true;
}

void FoodItem::StopCooking() {
  CancelInvoke(&FoodItem::EndCooking);
  CancelInvoke(&FoodItem::Overcook);
  RestTint();
}

// --- eating ---

void FoodItem::OnSocketEnter(Socket* socket) {
  // Plated food counts only while it lies on its plate. Finished food is ignored, and so is
  // another mouth while the first still has it.
  if ((isPlated && !_plateSocket) || _ate || _isOverSocket) return;
  if (!socket->HasTag(SocketTagValues::CHARACTER_MOUTH())) return;
  Play(eatPSEntity);
  _isOverSocket = true;
  Tell(sendConsumeTarget, OnSendConsumingTarget, socket->transform);
  // The first bite comes sooner: with a hoveringTime of 0.5, whole food waits 0.25 seconds and
  // bitten food 0.5.
  Invoke<FoodItem>(&FoodItem::Consume, IsFull() ? hoveringTime / 2 : hoveringTime);
}

void FoodItem::OnSocketExit(Socket* socket) {
  if (!socket->HasTag(SocketTagValues::CHARACTER_MOUTH())) return;
  // Both stages have to end here: the wait for the first bite, and below it the routine that
  // bites.
  CancelInvoke<FoodItem>(&FoodItem::Consume);
  sendConsumeTarget.Invoke(socket->transform);
  _consuming.Stop();
  _isOverSocket = false;
}

void FoodItem::Consume() {
  if (_consuming.IsRunning()) return;
  // A direct call has passed no socket, and without this flag EatUp would end before its first
  // bite.
  _isOverSocket = true;
  _consuming = Start(EatUp());
}

void FoodItem::Consume(bool) {
  // Only steps the animator. Sound, effect and condiments belong to Bite, whose consuming event is
  // meant to lead here.
  if (_animator) _animator->Execute();
}

Routine FoodItem::EatUp() {
  while (!_ate && _isOverSocket) {
    Bite();
    co_await Seconds{hoveringTime};
  }
}

void FoodItem::Bite() {
  if (!IsEnabled() || !_animator) return;
  const int state = _animator->currentIndex;
  PlaceCondiments(state);
  // With four states and stopOnLastState, bites are taken at states 0, 1 and 2. At 3 the rest
  // stays, and eating ends without a sound or an event.
  if (stopOnLastState && state + 1 == _animator->AnimationStatesCount()) {
    _ate = true;
    return;
  }
  PlayBite();
  // The picture moves on only when the event below is told, so the condiments are placed for the
  // coming state and not for currentIndex.
  PlaceCondiments(state + 1);
  Tell(OnConsuming, consuming);
  Play(eatPSEntity);
}

void FoodItem::PlayBite() {
  const AudioController* player = nullptr;
  // The first sound that plays leaves its clip and volume behind, and later bites repeat these
  // whatever consumeSound says. With None there is no player, and nothing is remembered.
  if (_bite || consumeSound == ConsumeSounds::Custom) {
    player =
        SoundManager::Play(_bite ? _bite : customConsumeSound, {.volume = _biteVolume, .target = transform});
  } else if (consumeSound != ConsumeSounds::None) {
    player = SoundManager::Play(consumeSound, {.volume = -1, .target = transform});
  }
  if (!player) return;
  _bite = player->source->clip;
  _biteVolume = player->Volume();
}

void FoodItem::EndEating() {
  // Ends the loop in EatUp and keeps a mouth from starting it again until BeginAnew.
  _ate = true;
  if (!stopOnLastState) Invoke(&FoodItem::Remove, destroyDelay);
}

void FoodItem::Remove() {
  // Told before the item is destroyed, so that listeners still find it whole.
  Tell(OnConsumed, consumed);
  if (Draggable* item = Owner()) item->DestroyMe(!object->IsSaved(), true, true);
}

// --- plates and ovens ---

void FoodItem::OnSocketReceived(Socket* socket) {
  if (!socket->HasTag(SocketTagValues::KITCHEN_PLATE())) return;
  // Plated food goes where its plate goes, so its own dragging is off until LeaveSocket turns it
  // on again.
  if (isPlated) Owner()->SetEnabled(false);
  _plateSocket = socket;
}

// Out of the oven it does not burn any more.
void FoodItem::LeaveSocket(Socket* socket) {
  if (isPlated && _plateSocket) Owner()->SetEnabled(true);  // the next dish may have pushed it off
  _plateSocket = nullptr;
  if (socket->HasTag(SocketTagValues::KITCHEN_OVEN())) CancelInvoke(&FoodItem::Overcook);
}

void FoodItem::Discard() {
  if (isPlated) return;
  if (auto* box = Get<BoxCollider2D>()) box->SetEnabled(true);
  if (_plateSocket) _plateSocket->TryToRemove(Handler(), true, false);
}

// --- condiments ---

void FoodItem::SetCondiment(KeyTag* keyTag, bool enable) {
  for (Condiment& condiment : condiments) {
    if (KeyTag::AreEqual(condiment.keyTag, keyTag)) Show(condiment, enable);
  }
}

void FoodItem::EnableAllCondiments() {
  for (Condiment& condiment : condiments) Show(condiment, true);
}

void FoodItem::Show(Condiment& condiment, bool on) {
  // Written even when the renderer already agrees, since PlaceCondiments goes by this flag and not
  // by the renderer.
  condiment.wasActivated = on;
  if (IsShown(condiment) == on) return;
  SetSpriteColor(condiment.spriteRenderer, condiment.color);
  condiment.spriteRenderer->SetEnabled(on);
  if (on && _animator) PlaceCondiments(_animator->currentIndex);
}

void FoodItem::PlaceCondiments(int state) {
  for (const Condiment& condiment : condiments) {
    if (!condiment.wasActivated) continue;
    const auto* place = At(condiment.positionAndScale, state);
    // A state without an entry leaves the condiment where it is, so Bite may ask for one state
    // past the last.
    if (!place) continue;
    Transform* sprite = condiment.spriteRenderer->transform;
    sprite->SetLocalPosition(place->localPosition);
    sprite->SetLocalScale({place->localScale.x, place->localScale.y, 1});
  }
}
