/*
 * Pours a plant into the place that the bag is held over. The start of an interaction finds the
 * place and schedules the pour, the end cancels it, and the pour itself goes through SeedBase.
 * Being destroyed fills the bag again.
 */
#include "town/plants/SeedBag.h"

#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"
#include "town/plants/SeedPlant.h"

void SeedBag::OnCreate() {
  if (!interactionsCustomizer) interactionsCustomizer = object->GetOrAdd<DraggableInteractionsCustomizer>();
  interactionsCustomizer->onStart += {this, &SeedBag::BeginPouring};
  interactionsCustomizer->onEnd += {this, &SeedBag::EndPouring};
  if (auto* item = Get<Draggable>()) {
    item->onDestroyed += {this, &SeedBag::Refill};
  } else {
    Debug::LogErrorCat(Class().name, " no draggable on ", Name());
  }
}

void SeedBag::BeginPouring(Component* target) {
  if (!IsEnabled()) return;
  seedPlant = target ? target->object->GetBelow<SeedPlant>() : nullptr;
  if (seedPlant && usedCount < seedsCount) {
    Invoke(&SeedBag::ChangeState, pourDuration);
  } else {
    interactionsCustomizer->RevertModules();
  }
}

void SeedBag::EndPouring() { CancelInvoke(&SeedBag::ChangeState); }

void SeedBag::ChangeState() {
  if (!IsEnabled()) return;
  Switch(animator, true);
  SetupPlant();
  interactionsCustomizer->RevertModules();
  // The count goes up even if the bag is to stay. With 5 seeds the fifth pour makes it 5, and
  // BeginPouring refuses from then on until Refill.
  if (++usedCount == seedsCount && destroyWhenFinished) {
    if (auto* item = Get<Draggable>()) item->DestroyMe(false, true, true);
  }
}

void SeedBag::Refill() {
  usedCount = 0;
  if (animator) animator->ResetAnimation(true);
}
