/*
 * Keeps an amount of liquid between empty and maxVolume, and moves it by pouring and drinking.
 * Pouring is a chain of events: EnterSocket finds the other container and locks the picture to it,
 * the end of the lock calls Tip, and the end of the turn calls BeginPouring. From then on each
 * Hold pours the share of one frame, until StopPouring unlocks the picture, which makes it stand
 * up. At a mouth Hold drains the liquid instead. Amounts change through SetAmount, which also
 * tells of full and empty and feeds both liquid modules.
 */
#include "town/kitchen/LiquidItem.h"

#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/SpriteColor.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

constexpr float kEnd = 0.001f;        // units; an amount that near to empty or full is there
constexpr float kTipDuration = 0.3f;  // seconds

const ConditionWords<LiquidItem> liquidWords{{"is_liquiditem"},
                                             {"liquid_percent", &LiquidItem::Percent},
                                             {"liquid_full", &LiquidItem::IsFull},
                                             {"liquid_empty", &LiquidItem::IsEmpty}};

void TintAll(const SceneObject* below, const Color& color) {
  if (!below) return;
  below->VisitBelow<SpriteRenderer>(
      [&](SpriteRenderer* sprite) { return SetSpriteColor(sprite, color), false; }, Inactive::Include);
}

}  // namespace

// --- life ---

void LiquidItem::OnCreate() {
  // Zero means that no volume was given, and the size class decides. A class that is not listed
  // leaves it at zero.
  if (maxVolume == 0) {
    switch (contentVolume) {
      case LiquidVolume::Small:
        maxVolume = kSmallVolume;
        break;
      case LiquidVolume::Medium:
        maxVolume = kMediumVolume;
        break;
      case LiquidVolume::Large:
        maxVolume = kLargeVolume;
        break;
      default:
        Debug::LogWarningCat(Class().name, " Volume value not defined for ", int(contentVolume));
    }
  }
  _rotateModule.Introduce(this);
  _rotateModule.OnExecuteEnd += {this, &LiquidItem::BeginPouring};
  _snapModule.OnLockEnd += {this, &LiquidItem::Tip};
  _snapModule.OnUnlock += {this, &LiquidItem::StandUp};
  auto* item = Get<Draggable>();
  if (!item) return;
  item->onPointerHold += {this, &LiquidItem::Hold};
  item->onPointerTap += {this, &LiquidItem::StopPouring};
  item->onBeforeRespawned += {this, &LiquidItem::ComeBack};
  auto* handler = Get<DraggableSocketHandler>();
  if (!handler) return;
  handler->onOverSocketEnter += {this, &LiquidItem::EnterSocket};
  handler->onOverSocketExit += {this, &LiquidItem::ExitSocket};
  handler->onReceivingBySocket += {this, &LiquidItem::TakeStreamBack};  // it may leave the room from there
}

void LiquidItem::OnStart() {
  ::BeforeSave({this, &LiquidItem::TakeStreamBack});
  // An original colour with an alpha of 0 counts as not set.
  if (originalColor.a == 0) originalColor = currentColor;
  // A change of zero units adds nothing, but brings the colour and the top object up to date.
  ChangeAmountInternal(0, {}, true);
}

void LiquidItem::ComeBack() {
  currentColor = originalColor;
  SetAmount(respawnFull ? maxVolume : 0);
  ChangeAmountInternal(0, {}, true);
}

// --- how much is in it ---

void LiquidItem::SetAmount(float units) {
  // Close to an end the amount snaps to it: with a maxVolume of 5, 4.9995 becomes 5. The events
  // are told only on the way in, and before amount is written, so a listener still reads the old
  // value.
  if (units >= maxVolume - kEnd) {
    if (amount < maxVolume) Tell(OnBecameFull, BecameFull, this);
    units = maxVolume;
  } else if (units <= kEnd) {
    if (amount > 0) Tell(OnBecameEmpty, BecameEmpty, this);
    units = 0;
  }
  amount = units;
  liquidModuleTransform.amount = liqduiModuleLevels.amount = Percent();
}

float LiquidItem::Percent() const {
  // This test comes before the division, so an empty container with a maxVolume of 0 does not
  // divide by it.
  if (amount < kEnd) return 0;
  return amount > maxVolume - kEnd ? 1 : amount / maxVolume;
}

float LiquidItem::ChangeAmount(float amountPerSecond, std::optional<Color> tint, bool force) {
  return ChangeAmountInternal(amountPerSecond * Time::Frame(), tint, force);
}

float LiquidItem::ChangeAmountInternal(float units, std::optional<Color> tint, bool force) {
  SetAmount(amount);
  // The answer 0 tells callers that nothing more goes in or out, and they end their pouring or
  // drinking on it.
  if (!force && ((units > 0 && amount == maxVolume) || (units < 0 && amount == 0))) return 0;
  // Holding 9.5 of 10, a change of 1 becomes 0.5, and one of -12 becomes -9.5. What is returned is
  // this limited change.
  units = std::clamp(units, -amount, maxVolume - amount);
  SetAmount(amount + units);
  if (!constantColor && tint) {
    if (maxVolume == 0) currentColor = *tint;
    // The amount already includes the new units, so this is their share of the mixture: 1 unit
    // poured into 2 moves the colour by a third, and into an empty container all the way.
    if (units > 0) currentColor = Lerp(currentColor, *tint, units / amount);
  }
  ShowColor();
  ShowTop();
  return units;
}

// The colour is read through the pointer in each frame, so it may change on the way and has to
// outlive the routine. It ends with the first frame that changes nothing, such as when full or
// empty.
Routine LiquidItem::KeepChanging(float amountPerSecond, const Color* tint) {
  while (ChangeAmount(amountPerSecond, *tint, false) != 0) co_await NextFrame{};
}

void LiquidItem::StartAutoChange(float amountPerSecond) {
  // A rate of zero gives false here, and so stops a change that is under way. The change itself
  // happens in Refresh.
  shouldAutoChangeAmount = amountPerSecond > 0 ? !IsFull() : amountPerSecond < 0 && !IsEmpty();
  if (shouldAutoChangeAmount) autoChangeAmountBy = amountPerSecond;
}

// --- how it looks ---

void LiquidItem::Refresh() {
  // Brings an amount that was written directly into range before anything is drawn from it.
  SetAmount(amount);
  if (shouldAutoChangeAmount) shouldAutoChangeAmount = ChangeAmount(autoChangeAmountBy, {}, false) != 0;
  if (splashObject) SetLocalScale(splashObject->transform, Percent());
  if (const Transform* surface = liqduiModuleLevels.target) liqduiModuleLevels.Update(surface->Angle());
  liquidModuleTransform.Update();
}

SpriteRenderer* LiquidItem::Surface() const {
  return liqduiModuleLevels.target ? liqduiModuleLevels.target->Get<SpriteRenderer>() : nullptr;
}

void LiquidItem::ChangeColor(Color newColor) {
  if (!constantColor) currentColor = newColor;
  ShowColor();
}

void LiquidItem::ShowColor() {
  if (!constantColor) {
    if (tintEntity && pouringParticleEntity) pouringParticleEntity->ChangeColor(currentColor);
    if (tintLevels) liqduiModuleLevels.Tint(currentColor);
    if (tintTransf) liquidModuleTransform.Tint(currentColor);
  }
  // These two take the current colour even when constantColor keeps the stream and the modules as
  // they are.
  TintAll(topObject, currentColor);
  TintAll(splashObject, currentColor);
}

void LiquidItem::ShowTop() {
  if (topObject) topObject->SetActive(IsFull());
}

// --- pouring ---

void LiquidItem::EnterSocket(Socket* socket) {
  if (IsEmpty()) return;
  if (socket->HasTag(SocketTagValues::CHARACTER_MOUTH())) return StartDrinking(false);
  // One target at a time: other containers are ignored until StopPouring clears this one.
  if (_targetLiquid) return;
  auto* target = socket->object->GetAbove<LiquidItem>();
  if (!target || target->IsFull()) return;
  _targetLiquid = target;
  _snapModule.Lock(Picture(), socket, pouringSocketTags, snapPoint);
  Tell(OnPourStart, PouringStart, this, Target());
}

// It may leave the shelf behind a glass, and still be over that glass.
void LiquidItem::ExitSocket(Socket* socket) {
  if (socket->HasTag(SocketTagValues::CHARACTER_MOUTH())) return StopDrinking();
  // Leaving the socket of some other container must not end the pouring into this one.
  if (_targetLiquid && socket->object->GetAbove<LiquidItem>(Inactive::Include) == _targetLiquid)
    StopPouring();
}

void LiquidItem::Hold() {
  if (isDrinking) {
    if (ChangeAmount(-kDrinkingSpeed, {}, false) == 0) StopDrinking();
  } else if (_targetLiquid) {
    _snapModule.Update();
    // While the picture still snaps and tips, isPouring is false: the target is kept, but nothing
    // flows.
    if (isPouring && !Pour()) StopPouring();
  }
}

void LiquidItem::Tip() {
  _rotateModule.rotation = rotation;
  _rotateModule.Execute(Picture(), kTipDuration, 0);
}

void LiquidItem::StandUp() { _rotateModule.Revert(Picture(), kTipDuration, 0); }

void LiquidItem::BeginPouring() {
  // Pouring may have been stopped while the picture was tipping, and then there is no target to
  // flow into.
  if (!_targetLiquid) return;
  isPouring = true;
  _flowing.Play(pouringSound, this);
  if (!pouringParticleEntity) return;
  // The last drops of an earlier pouring may still be falling elsewhere. Without this the old
  // timer would fetch the stream home in the middle of the new pouring.
  CancelInvoke(&LiquidItem::TakeStreamBack);
  _stream.TakeBack();
  pouringParticleEntity->Play();
  _stream.Lend(this, pouringParticleEntity, _targetLiquid);
}

// What flows in this frame. False when the other one takes no more, or this one is empty.
bool LiquidItem::Pour() {
  const float accepted = _targetLiquid->ChangeAmountInternal(pourSpeed * Time::Frame(), currentColor, false);
  if (accepted == 0) return false;
  // Only what the other one accepted is taken off: with 0.04 offered and room for 0.01, this one
  // loses 0.01.
  SetAmount(amount - accepted);
  ShowTop();
  return !IsEmpty();
}

// What is in the air falls to its end in the other container.
void LiquidItem::StopPouring() {
  isPouring = false;
  _snapModule.Unlock();
  _flowing.Stop();
  if (pouringParticleEntity) pouringParticleEntity->Stop();
  if (_stream.IsLent()) {
    const ParticleSystem* stream = pouringParticleEntity->GeneratedParticleSystem();
    // The longest life of a particle in real seconds: 1.5 at a simulation speed of 2 gives 0.75.
    Invoke(&LiquidItem::TakeStreamBack, stream->lifetime.max / stream->simulationSpeed);
  }
  // Told while _targetLiquid is still set, as the event carries the target.
  Tell(OnPourEnd, PouringEnd, this, Target());
  _targetLiquid = nullptr;
}

// --- drinking ---

void LiquidItem::StartDrinking(bool silent) {
  isDrinking = true;
  if (!silent) _flowing.Play(drinkingSound, this);
  Tell(OnDrinkStart, DrinkingStart, this, Target());
}

void LiquidItem::StopDrinking() {
  isDrinking = false;
  _flowing.Stop();
  Tell(OnDrinkEnd, DrinkingEnd, this, Target());
}

// --- its parts ---

Transform* LiquidItem::Picture() const {
  // Only the first child snaps and tips, so that the dragged object itself stays where it is held.
  // Locking, tipping and standing up all ask here, so the order of the children must not change in
  // between.
  return Get<Draggable>() && transform->ChildCount() > 0 ? transform->Child(0) : transform;
}
