/*
 * Drops one visible item of a group, hides it after a wait and lets its EventDelayer bring it
 * back. StartItemDrop picks the item and starts Drop, which runs as a routine and spends both
 * waits there. Whether an item is active is the state they share: a hidden one is never picked,
 * and before a save BringAllBack triggers each hidden one that has a module.
 */
#include "sights/cookers/VendingMachineItemAnimator.h"

#include "engine/time/Random.h"
#include "framework/actions/ActionTransformCurves.h"
#include "framework/actions/DataHolders.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "town/components/EventDelayer.h"

void VendingMachineItemAnimator::OnStart() { BeforeSave({this, &VendingMachineItemAnimator::BringAllBack}); }

void VendingMachineItemAnimator::StartItemDrop(DataHolderInt* groupId) {
  if (groupId) StartItemDrop(groupId->GetValue());
}

void VendingMachineItemAnimator::StartItemDrop(int groupId) {
  const ItemGroup* group = At(itemGroups, groupId);
  if (!group) return;
  for (const Ref<Transform>& item : group->items) {
    if (item->object->IsActive()) return void(Start(Drop(item)));
  }
}

// An EventDelayer does not count while it is hidden, so the wait is counted here.
Routine VendingMachineItemAnimator::Drop(Ref<Transform> item) {
  auto* fall = item->Get<ActionTransformCurves>();
  if (fall) fall->Execute();
  co_await Seconds{itemRevertPositionDelay};
  if (!item) co_return;
  item->object->SetActive(false);
  // Done while the item is hidden, so that nobody sees it move back up.
  if (fall) fall->Revert();

  auto* delayer = item->Get<EventDelayer>();
  if (!delayer) co_return Debug::LogError("Please add an EventDelayer with at least 1 module");
  if (delayer->modules.empty()) co_return Debug::LogError("No modules in EventDelayer");
  const EventDelayer::Module& wait = delayer->modules.front();
  co_await Seconds{Random::Delay(wait.minimumDelay, wait.maximumDelay)};
  // A save may have brought it back during the wait; it must not be triggered twice.
  if (item && !item->object->IsActive()) delayer->modules.front().Trigger();
}

void VendingMachineItemAnimator::BringAllBack() {
  for (const ItemGroup& group : itemGroups) {
    for (const Ref<Transform>& item : group.items) {
      auto* delayer = !item->object->IsActive() ? item->Get<EventDelayer>() : nullptr;
      if (delayer && !delayer->modules.empty()) delayer->modules.front().Trigger();
    }
  }
}
