#include "sights/creatures/MouseHole.h"

#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "sights/creatures/Flight.h"

void MouseHole::OnStart() {
  if (!animator) animator = Get<Animator>();
  if (!clickable) clickable = Get<Clickable>();
  if (clickable) clickable->onPointerTap += {this, &MouseHole::Dance};
  if (!mouseSocket) return;
  mouseSocket->onReceivedHandlerBase += {this, &MouseHole::GoBack};
  mouseSocket->onRemovedHandlerBase += {this, &MouseHole::Leave};
}

void MouseHole::GoBack() {
  UpdateSocketSortingOrder();
  animator->Play(goBackAnimationName);
}

void MouseHole::PlayJumpSound() {
  SoundManager::Play(jumpingAudioClip, {.target = transform});
  UpdateSocketSortingOrder();
}

void MouseHole::UpdateSocketSortingOrder() {
  if (!mouseSocket) return;
  auto* group = mouseSocket->Get<SortingGroup>();
  const auto* box = mouseSocket->Get<BoxCollider2D>();
  if (group && box) group->sortingOrder = GetOrderByY(box->WorldBounds().Max().y);
}

void MouseHole::TurnMouse(bool toTheRight) {
  const auto* mouse = mouseSocket ? mouseSocket->object->GetBelow<Draggable>() : nullptr;
  if (mouse) LookAhead(mouse->transform, toTheRight);
}
