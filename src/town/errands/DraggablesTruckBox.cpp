#include "town/errands/DraggablesTruckBox.h"

#include "engine/log/Border.h"
#include "engine/objects/Copy.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"

namespace {

constexpr float kUnpackDelay = 1;  // seconds
constexpr float kNextToIt = 0.9f;  // world units from one thing to the next

}  // namespace

void DraggablesTruckBox::OnStart() {
  StreetTruckBox::OnStart();
  Find<RoomManager>()->OnRoomSaved += {this, &DraggablesTruckBox::CountAsDelivered};
}

void DraggablesTruckBox::ShakeComplete() {
  InvokeOpenEvent();
  Invoke(&DraggablesTruckBox::Unpack, kUnpackDelay);
}

// One that cannot be made keeps none of the others. The box itself waits unseen for the next save.
void DraggablesTruckBox::Unpack() {
  CancelInvokes();
  float place = -kNextToIt * float(items.size() - 1) / 2;
  for (const SceneObject* item : items) {
    if (item) Guarded("unpacking a thing", nullptr, [&] { InstantiateItem(item, place); });
    place += kNextToIt;
  }
  object->SetActive(false);
}

// It stands where the box does, which may still be in the air, or in somebody's hand: there it would be too
// large.
void DraggablesTruckBox::InstantiateItem(const SceneObject* item, float place) const {
  SceneObject* made = Copy(item, transform->Position() + Vector3{place, 0, 0}, Quaternion());
  made->name = item->name;
  auto* thing = made->Get<Draggable>();
  thing->transform->Move({0, draggable->GetLowestPoint() - thing->GetLowestPoint(), 0});
  thing->BeginFall();
}

void DraggablesTruckBox::Vanish() {
  if (IsOnTruck()) return StreetTruckBox::Vanish();
  if (object->IsActive()) Unpack();
}

// Not before: a save that the disk refuses has none of them.
void DraggablesTruckBox::CountAsDelivered() {
  if (object->IsActive()) return;  // it came while the room was being written, and is in no save
  for (const SceneObject* item : items) {
    const auto* thing = item ? item->Get<Draggable>() : nullptr;
    if (thing && thing->keyTag) Find<SaveManager>()->SetDeliveredStatus(thing->keyTag->name, true);
  }
  StreetTruckBox::Vanish();
}
