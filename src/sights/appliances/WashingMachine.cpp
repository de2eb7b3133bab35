#include "sights/appliances/WashingMachine.h"

#include "engine/physics/Collider2D.h"
#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/characters/Outfit.h"
#include "town/places/SocketGuests.h"
#include "town/things/DraggablePreview.h"

namespace {

constexpr float kDoorSeconds = 0.4f;  // until the wash begins
constexpr float kTickSeconds = 1;
constexpr const char* kWiperTowel = "WiperTowel";

template <class T>
T* PartOf(const SceneObject* body, int child) {
  const bool isThere = child >= 0 && child < body->transform->ChildCount();
  return isThere ? body->transform->Child(child)->object->GetBelow<T>(Inactive::Include) : nullptr;
}

}  // namespace

void WashingMachine::OnStart() {
  if (!FindParts()) {
    return Debug::LogWarning("The washing machine misses its socket, or parts of its body", this);
  }
  _timerTime = timerStartsX0Minutes + 1;
  socket->onReceivedHandlerBase += OfGuests(this, &WashingMachine::Receive);
  socket->onRemovedHandlerBase += OfGuests(this, &WashingMachine::Remove);
  socket->onEnteringOverSocket += {this, &WashingMachine::HidePreview};
  socket->onExitingFromSocket += {this, &WashingMachine::ShowPreview};
  socket->shouldReceiveSocketHandler += {this, &WashingMachine::Takes};
  _button->onPointerDown += {this, &WashingMachine::PressButton};
  _takeOut->onPointerDown += {this, &WashingMachine::TakeOut};
  _door->OnAnimationExecute += {this, &WashingMachine::OpenDoor};
  _door->OnAnimationRevert += {this, &WashingMachine::ShutDoor};
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &WashingMachine::OnRoomLoaded};

  colorsClothesFromMachine.clear();
  for (SocketHandlerBase* item : GuestsOf(*socket)) Receive(item);
  UpdateTakeOut();
  ShutDoor();
}

bool WashingMachine::FindParts() {
  const SceneObject* body = staticGO ? staticGO->crossSceneReference.SceneObject() : nullptr;
  if (!body || !socket || !socket->zone) return false;
  _door = body->GetBelow<ActionSpriteAnimator>();
  _shake = body->Get<ActionTransform>();
  _drum = PartOf<ActionTransform>(body, rotatingThingyIndex);
  _splashes = PartOf<ParticleSystem>(body, rotatingThingyIndex);
  _button = PartOf<Clickable>(body, buttonIndex);
  _tray = PartOf<Clickable>(body, trayIndex);
  _hasSoap = PartOf<DataHolderBool>(body, trayIndex);
  _timer = PartOf<TextMesh>(body, timerIndex);
  _takeOut = PartOf<Clickable>(body, getClothesOutIndex);
  _lamp = PartOf<SpriteRenderer>(body, onOffLightIndex);
  if (!_door || !_shake || !_drum || !_splashes || !_button || !_tray || !_hasSoap || !_timer || !_takeOut ||
      !_lamp || _drum->transform->ChildCount() == 0) {
    return false;
  }
  _cloths.Find(_drum->transform->Child(0));
  return true;
}

// Sounds go on after a load, and this one has nothing to tell of.
void WashingMachine::OnRoomLoaded() {
  if (_isWashing) return;
  StopTumbling();
  if (workingSound) workingSound->Revert();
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

void WashingMachine::Remove(SocketHandlerBase*) {
  if (_cloths.TakeLast() && !colorsClothesFromMachine.empty()) colorsClothesFromMachine.pop_back();
  UpdateTakeOut();
}

void WashingMachine::TakeOut() {
  const std::vector<SocketHandlerBase*> clothes = GuestsOf(*socket);
  if (!_isWashing && !clothes.empty()) socket->TryToRemove(clothes.back(), true, false);
}

void WashingMachine::UpdateTakeOut() { _takeOut->clickableCollider->SetEnabled(!_cloths.IsEmpty()); }

// --- the body ---

void WashingMachine::OpenDoor() {
  _isOpen = true;
  StopTumbling();
  socket->zone->zoneCollider->SetEnabled(true);
  UpdateTakeOut();
}

void WashingMachine::ShutDoor() {
  _isOpen = false;
  socket->zone->zoneCollider->SetEnabled(false);
}

void WashingMachine::LockBody(bool locked) {
  ComponentSetActive<Collider2D>(_door, !locked);
  if (_tray->clickableCollider) _tray->clickableCollider->SetEnabled(!locked);
}

void WashingMachine::PressButton() {
  LockBody(true);
  if (_isOpen) _door->Revert();
  if (auto* tray = _tray->Get<ActionSceneObjectSwap>()) tray->Revert();
  if (_isWashing) return Stop();
  if (!IsInvoking(&WashingMachine::Wash)) Invoke(&WashingMachine::Wash, kDoorSeconds);
}

// --- a wash ---

void WashingMachine::Wash() {
  _isWashing = true;
  if (washingClothesAnimation && !GuestsOf(*socket).empty()) {
    washingClothesAnimation->object->SetActive(true);
    washingClothesAnimation->ResetAnimation(true);
    washingClothesAnimation->Execute();
  }
  _shake->Execute();
  _drum->Execute();
  if (workingSound) workingSound->Execute();
  _lamp->sprite = onSprite;
  const Transform* splashes = _splashes->transform;
  if (splashes->ChildCount() > 0) splashes->Child(0)->object->SetActive(_hasSoap->GetValue(0));
  _splashes->Play();
  Invoke(&WashingMachine::Tick, kTickSeconds, kTickSeconds);
}

void WashingMachine::Tick() {
  if (_timerTime < 1) return Stop();
  --_timerTime;
  _timer->text = std::to_string(_timerTime) + "0:00";
}

void WashingMachine::Stop() {
  _isWashing = false;
  CancelInvoke(&WashingMachine::Tick);
  _timerTime = timerStartsX0Minutes + 1;
  _timer->text.clear();
  StopTumbling();
  _splashes->Stop();
  if (workingSound) workingSound->Revert();
  if (dingSound) dingSound->Execute();
  _lamp->sprite = offSprite;
  _hasSoap->SetValue(false, 0, false);
  for (ActionTransform* motion : {_drum.Get(), _shake.Get()}) {
    motion->Halt(false);  // one that goes there and back would begin anew at its end
    motion->transform->SetLocalAngle(0);
  }
  LockBody(false);
}

void WashingMachine::StopTumbling() {
  if (!washingClothesAnimation || GuestsOf(*socket).empty()) return;
  washingClothesAnimation->Revert();
  washingClothesAnimation->object->SetActive(false);
}
