/*
 * Clothes in the socket are hidden and shown as cloths in the drum, while the button runs a wash.
 * PressButton locks the body, shuts the door and plans Wash, which starts a Tick each second until
 * the time is up or another press calls Stop. The door's own animation events call OpenDoor and
 * ShutDoor, which switch the socket's zone on and off. If FindBody fails, OnStart connects
 * nothing.
 */
#include "sights/appliances/WashingMachine.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/Debug.h"
#include "town/characters/Outfit.h"
#include "town/things/DraggablePreview.h"

namespace {

constexpr float kDoorSeconds = 0.4f;  // until the wash begins
constexpr float kTickSeconds = 1;
constexpr const char* kWiperTowel = "WiperTowel";

}  // namespace

void WashingMachine::OnStart() {
  if (!FindBody()) {
    return Debug::LogWarning("The washing machine misses its socket, or parts of its body", this);
  }
  _cloths.Find(_body.Cloths());
  // One more than is shown, as Tick counts down before it shows. From 6 this is 7: the ticks show
  // 60:00 down to 00:00, and the eighth calls Stop.
  _timerTime = timerStartsX0Minutes + 1;
  socket->onReceivedHandlerBase += {this, &WashingMachine::Receive};
  socket->onRemovedHandlerBase += {this, &WashingMachine::Remove};
  socket->onEnteringOverSocket += {this, &WashingMachine::HidePreview};
  socket->onExitingFromSocket += {this, &WashingMachine::ShowPreview};
  socket->shouldReceiveSocketHandler += {this, &WashingMachine::Takes};
  _body.Button()->onPointerDown += {this, &WashingMachine::PressButton};
  _body.TakeOut()->onPointerDown += {this, &WashingMachine::TakeOut};
  _body.Door()->OnAnimationExecute += {this, &WashingMachine::OpenDoor};
  _body.Door()->OnAnimationRevert += {this, &WashingMachine::ShutDoor};
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &WashingMachine::StandStill};

  // Receive adds a color for each thing, so a list that was kept would double if it stayed.
  colorsClothesFromMachine.clear();
  for (SocketHandlerBase* item : GuestsOf(*socket)) Receive(item);
  UpdateTakeOut();
  ShutDoor();
}

bool WashingMachine::FindBody() {
  const SceneObject* body = staticGO->crossSceneReference.SceneObject();
  return body && socket->zone &&
         _body.Find(body, {.drum = rotatingThingyIndex,
                           .button = buttonIndex,
                           .tray = trayIndex,
                           .timer = timerIndex,
                           .takeOut = getClothesOutIndex,
                           .lamp = onOffLightIndex});
}

// A sound that was saved while it played goes on after a load, but no wash does.
void WashingMachine::StandStill() {
  if (_isWashing) return;
  StopTumbling();
  Switch(workingSound, false);
}

// --- clothes ---

bool WashingMachine::Takes(SocketHandlerBase* item) const {
  if (item->Get<Outfit>()) return true;
  const auto* thing = item->Get<Draggable>();
  return thing && thing->keyTag && thing->keyTag->name == kWiperTowel;
}

void WashingMachine::SetPreview(const SocketHandlerBase* item, bool on) {
  if (auto* preview = item->Get<DraggablePreview>()) preview->SetEnabled(on);
}

void WashingMachine::Receive(SocketHandlerBase* item) {
  const Color color = ColorOfClothes(item->object);
  item->object->SetActive(false);
  colorsClothesFromMachine.push_back(color);
  _cloths.Add(color);
  UpdateTakeOut();
}

// When the room closes, the body may be gone before the clothes leave the socket.
void WashingMachine::Remove(SocketHandlerBase*) {
  if (!_body.Door()) return;
  // The last entries go, whichever thing left, which fits as TakeOut removes the last guest. The
  // color goes only if a cloth went, to keep the two in step.
  if (_cloths.TakeLast() && !colorsClothesFromMachine.empty()) colorsClothesFromMachine.pop_back();
  UpdateTakeOut();
}

void WashingMachine::TakeOut() {
  const std::vector<SocketHandlerBase*> clothes = GuestsOf(*socket);
  if (!_isWashing && !clothes.empty()) socket->TryToRemove(clothes.back(), true, false);
}

void WashingMachine::UpdateTakeOut() { Switch(_body.TakeOut()->clickableCollider, !_cloths.IsEmpty()); }

// --- the body ---

void WashingMachine::OpenDoor() {
  _isOpen = true;
  StopTumbling();
  Switch(socket->zone, true);
  UpdateTakeOut();
}

void WashingMachine::ShutDoor() {
  _isOpen = false;
  Switch(socket->zone, false);
}

void WashingMachine::Welcome(Transform* thing) {
  auto* item = thing ? thing->Get<SocketHandlerBase>() : nullptr;
  ActionSpriteAnimator* door = _body.Door();
  // The wait between the press and Wash counts as busy too, or the door could open again just
  // before the wash.
  const bool isBusy = _isWashing || IsInvoking(&WashingMachine::Wash);
  if (item && door && Takes(item) && !_isOpen && !isBusy) door->Execute();
}

void WashingMachine::PressButton() {
  if (!_taps.IsFirst()) return;
  // Stop unlocks the body again, whether it is reached below or at the end of the ticks.
  _body.Lock(true);
  if (_isOpen) _body.Door()->Revert();
  _body.ShutTray();
  if (_isWashing) return Stop();
  // A second press within these 0.4 seconds plans no second wash.
  if (!IsInvoking(&WashingMachine::Wash)) Invoke(&WashingMachine::Wash, kDoorSeconds);
}

// --- a wash ---

void WashingMachine::Wash() {
  _isWashing = true;
  // An empty machine washes too, but without this animation.
  if (washingClothesAnimation && !GuestsOf(*socket).empty()) {
    washingClothesAnimation->object->SetActive(true);
    washingClothesAnimation->ResetAnimation(true);
    washingClothesAnimation->Execute();
  }
  Switch(workingSound, true);
  _body.Begin(onSprite);
  Invoke(&WashingMachine::Tick, kTickSeconds, kTickSeconds);
}

void WashingMachine::Tick() {
  if (_timerTime < 1) return Stop();
  --_timerTime;
  _body.ShowTime(_timerTime);
}

void WashingMachine::Stop() {
  _isWashing = false;
  CancelInvoke(&WashingMachine::Tick);
  // Made ready for the next wash, also when this one was stopped early by the button.
  _timerTime = timerStartsX0Minutes + 1;
  StopTumbling();
  Switch(workingSound, false);
  Switch(dingSound, true);
  _body.End(offSprite);
  _body.Lock(false);
}

void WashingMachine::StopTumbling() {
  // Wash starts the animation only with clothes in the socket, so with an empty one there is
  // nothing to stop.
  if (!washingClothesAnimation || GuestsOf(*socket).empty()) return;
  washingClothesAnimation->Revert();
  washingClothesAnimation->object->SetActive(false);
}
