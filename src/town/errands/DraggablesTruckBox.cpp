#include "town/errands/DraggablesTruckBox.h"

#include "engine/log/Border.h"
#include "engine/objects/Copy.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/SaveManager.h"

namespace {

constexpr float kUnpackDelay = 1;  // seconds

}  // namespace

void DraggablesTruckBox::ShakeComplete() {
  InvokeOpenEvent();
  Invoke(&DraggablesTruckBox::Unpack, kUnpackDelay);
}

// One that cannot be made keeps none of the others. The box itself waits unseen for the next save.
void DraggablesTruckBox::Unpack() {
  CancelInvokes();
  for (const SceneObject* item : items) {
    if (item) Guarded("unpacking a thing", nullptr, [&] { InstantiateItem(item); });
  }
  object->SetActive(false);
}

void DraggablesTruckBox::InstantiateItem(const SceneObject* item) const {
  SceneObject* made = Copy(item, transform->Position(), Quaternion(), transform->Parent());
  made->name = item->name;
  if (!transform->Parent()) made->Get<Draggable>()->BeginFall();
}

void DraggablesTruckBox::Vanish() {
  if (!IsOnTruck()) {
    if (object->IsActive()) Unpack();
    for (const SceneObject* item : items) {
      const auto* thing = item ? item->Get<Draggable>() : nullptr;
      if (thing && thing->keyTag) Find<SaveManager>()->SetDeliveredStatus(thing->keyTag->name, true);
    }
  }
  StreetTruckBox::Vanish();
}
