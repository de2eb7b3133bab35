/*
 * Builds piles by parenting: a stacked thing hangs below the "Stack" object of the one under it,
 * `_stackableParent` points back down, and `_inStack` marks both. A drop looks for the free top of
 * the pile that was hit, asks ShouldGoIntoStack and then calls AddToStack. Dragging, going into a
 * socket, removal and destruction all end in LeaveStack, which undoes the marks and tells both
 * sides. Sockets within a pile are off until Free turns them on again. EnterZone and ExitZone only
 * tint the possible target.
 */
#include "town/things/DraggableStackable.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketPositionHandler.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/SpriteColor.h"

namespace {

const ConditionWords<DraggableStackable> stackableWords{
    {"is_stackable"},
    {"stackable_is_in_stack", &DraggableStackable::IsInStack},
    {"stackable_has_item_in_stack", &DraggableStackable::HasItemInStack},
    {"stackable_can_stack_on_top_of_this", &DraggableStackable::canStackOnTopOfThis},
};

DraggableStackableBase* StackableOf(const ZoneEventData* zone) {
  return zone->Zone ? zone->Zone->Get<DraggableStackableBase>() : nullptr;
}

}  // namespace

DraggableStackableBase::~DraggableStackableBase() = default;

void DraggableStackableBase::OnCreate() {
  _draggable = Get<Draggable>();
  _handler = Get<DraggableSocketHandler>();
  if (!_draggable) return Debug::LogErrorCat(Class().name, " missing draggable on ", object);
  if (!_draggable->sortingGroup) return Debug::LogErrorCat(Class().name, " missing SortingGroup on ", object);
  // Returning before the listeners are added keeps a thing without a kind out of every drop.
  if (!KeyTag) {
    Debug::LogErrorCat(Class().name, " needs a unique KeyTag: ", object);
    return SetEnabled(false);
  }
  using Self = DraggableStackableBase;
  _draggable->onZoneEnter += {this, &Self::EnterZone};
  _draggable->onZoneExit += {this, &Self::ExitZone};
  _draggable->onZoneDrop += {this, &Self::Drop};
  _draggable->onPointerUp += {this, &Self::LetGo};
  _draggable->onPointerMoved += {this, &Self::DragOff};
  _draggable->onRespawned += {this, &Self::Respawned};
  _draggable->onDestroyed += {this, &Self::Removed};
  if (!_handler) return;
  _handler->shouldBeReceivedBySocket += {this, &Self::MayGoIntoSockets};
  _handler->onReceivingBySocket += {this, &Self::LeaveStack};
  _handler->onRemovedFromSocket += {this, &Self::ObeyGravity};
}

// --- what stands where ---

DraggableStackableBase* DraggableStackableBase::GetItemInStack() const {
  return stack ? stack->GetBelow<DraggableStackableBase>(Inactive::Include) : nullptr;
}

// Each thing hangs below the one under it, so going up the hierarchy means going down the pile.
std::vector<DraggableStackableBase*> DraggableStackableBase::ItemsInStackFromTop() const {
  std::vector<DraggableStackableBase*> items;
  object->GetAllAbove(items, Inactive::Include);
  return items;
}

bool DraggableStackableBase::HasDraggablesInSockets() const {
  return object->VisitBelow<Socket>([](const Socket* socket) { return socket->Count() > 0; });
}

bool DraggableStackableBase::ShouldGoIntoStack(const DraggableStackableBase* top) const {
  // A thing cannot stand on something that hangs below itself, as the hierarchy would become a
  // loop. Only the end of a pile, with nothing on it yet, can be a `top`.
  if (top->transform->IsBelow(transform) || top->HasItemInStack()) return false;
  std::vector<DraggableStackableBase*> pile;
  top->object->GetAllAbove(pile);
  // The limit is that of the newcomer, and `pile` counts `top` and what is under it. With a limit
  // of 3, a pile of 2 takes it as the third, while a pile of 3 refuses it.
  if (stackLimit != -1 && Count(pile) >= stackLimit) return false;
  if (!KeyTag::AreEqual(KeyTag, top->KeyTag) || !top->canStackOnTopOfThis) return false;
  if (!canStack || HasDraggablesInSockets()) return false;
  const Socket* socket = top->object->GetBelow<Socket>();
  return !socket || socket->Count() == 0;
}

void DraggableStackableBase::ToggleChildrenSockets(bool enable) {
  // The visitor returns false so that the walk goes on to the last socket; true would end it, as
  // in HasDraggablesInSockets.
  object->VisitBelow<Socket>([enable](Socket* socket) { return socket->SetEnabled(enable), false; },
                             Inactive::Include);
}

// --- onto a pile ---

void DraggableStackableBase::AddToStack(DraggableStackableBase* below) {
  if (!IsEnabled()) return;
  // Asked before anything is changed, so a refusal leaves both things as they were.
  if (_handler && !_handler->DiscardFromCurrentSocket(false)) return;
  _stackableParent = below;
  // The holder is made once and stays when the pile is gone, so a set `stack` does not mean that
  // something stands there; GetItemInStack looks inside it.
  if (!below->stack) {
    Transform* const own = below->transform;
    below->stack = SceneObject::Create("Stack", own->ChildCount() > 0 ? own->Child(0) : own);
  }
  transform->SetParent(below->stack->transform);
  // These values are relative to the new parent and therefore follow SetParent. They also clear
  // whatever scale and rotation the thing had before.
  transform->SetLocalPosition({0, stackHeightOffset, 0});
  transform->SetLocalScale(Vector3::kOne);
  transform->SetLocalRotation({});
  const SortingGroup* group = below->_draggable->sortingGroup;
  if (SortingGroup* own = _draggable->sortingGroup; own && group) own->sortingOrder = group->sortingOrder + 1;
  _draggable->Rest();
  // Set before the events, so that listeners asking IsInStack get true for both. On the lower one
  // the mark also makes Drop refuse, so a thing that carries others is not dropped onto another
  // pile.
  below->_inStack = _inStack = true;

  Tell(below->ChildReceived, below->OnChildReceived, this);
  Tell(ReceivedInStack, OnReceivedInStack);
  below->ToggleChildrenSockets(false);  // its own too
  SoundManager::Play(stackingSound, {.target = transform});
}

void DraggableStackableBase::OnStart() {
  if (std::exchange(firstStart, false)) BuildEditorStack();
}

// From the top down, so that each brings along what stands on it.
void DraggableStackableBase::BuildEditorStack() {
  if (editorStack.size() < 2) return;
  Component* holder = object->GetAbove<PlacementCollider>(Inactive::Include);
  if (!holder) holder = object->GetAbove<Socket>(Inactive::Include);
  // With three entries, 2 goes onto 1 and then 1 onto 0. The loop ends before 0, which has nothing
  // under it.
  for (std::size_t i = editorStack.size() - 1; i > 0; --i) {
    editorStack[i]->AddToStack(editorStack[i - 1]);
    if (holder) editorStack[i]->_draggable->originalParent.SetStoredComponent(holder);
  }
}

void DraggableStackableBase::Drop(ZoneEventData* zone) {
  const DraggableStackableBase* under = StackableOf(zone);
  if (!IsEnabled() || !under || _inStack || (_handler && _handler->InSocket())) return;
  DraggableStackableBase* top = nullptr;
  // Whichever thing of the pile was hit, the walk goes on upwards until one passes
  // ShouldGoIntoStack, which things that already carry something do not. The assignment yields a
  // pointer that is not null and so ends the walk.
  under->object->VisitBelow<DraggableStackableBase>(
      [&](DraggableStackableBase* one) { return ShouldGoIntoStack(one) && (top = one); });
  if (!top) return;
  AddToStack(top);
  _draggable->ignoreGravity = true;  // the finger that leaves it there would let it fall
  _wasJustStacked = true;
}

// --- and off again ---

void DraggableStackableBase::DragOff() {
  // Runs at each move of the pointer; after the first one there is no `_stackableParent` left and
  // LeaveStack returns at once.
  LeaveStack();
  ObeyGravity();
  // LeaveStack does nothing for a thing with nothing under it, so the former lowest one of a pile
  // is freed here.
  if (!HasItemInStack()) Free();
}

void DraggableStackableBase::ObeyGravity() { _draggable->ignoreGravity = false; }

// However it goes: whatever was under it can take the next one.
void DraggableStackableBase::LeaveStack() {
  DraggableStackableBase* below = _stackableParent;
  if (!below) return;
  // `_stackableParent` is cleared only after both sides are told, so listeners can still ask what
  // it stood on.
  Tell(below->ChildRemoved, below->OnChildRemoved, this);
  // With A under B under C, taking C away leaves B marked, since it still stands on A. Taking B
  // away frees A, while B stays marked because it carries C.
  if (!below->_stackableParent) below->Free();
  Tell(RemovedFromStack, OnRemovedFromStack);
  _stackableParent = nullptr;
  if (!HasItemInStack()) Free();
}

void DraggableStackableBase::Free() {
  _inStack = false;
  ToggleChildrenSockets(true);
}

// It comes back on its own, not with what it stood on.
void DraggableStackableBase::Removed() {
  // Has to come before LeaveStack, which clears the pointer that is tested here.
  if (_stackableParent) ObeyGravity();
  LeaveStack();
  if (transform->Parent()) transform->SetParent(transform->Root());
}

void DraggableStackableBase::Respawned() {
  if (HasItemInStack() || _stackableParent) return;
  Free();
  std::vector<DraggableStackableBase*> neighbours;
  if (const Transform* place = transform->Parent()) place->object->GetAllBelow(neighbours);
  // The thing itself is among those found below its parent, so only a second one means that there
  // is a neighbour to stand on.
  if (neighbours.size() > 1) {
    const auto top =
        std::ranges::find_if(neighbours, [this](const auto* other) { return ShouldGoIntoStack(other); });
    if (top != neighbours.end()) AddToStack(*top);
  } else if (const Socket* socket = _handler ? _handler->CurrentSocket.Get() : nullptr) {
    const Collider2D* area = socket->zone ? socket->zone->zoneCollider.Get() : nullptr;
    transform->SetLocalPosition(Vector3(
        SocketPositionHandler::CalculateDraggablePositionInSocket(_draggable, socket->receiveData, area)));
  }
}

// --- showing where it would go ---

void DraggableStackableBase::EnterZone(ZoneEventData* zone) {
  DraggableStackableBase* top = StackableOf(zone);
  if (!IsEnabled() || !addTint || !top || _inStack || !ShouldGoIntoStack(top)) return;
  top->Tint(stackTopColor);
  _tinted.push_back(top);
}

void DraggableStackableBase::ExitZone(ZoneEventData* zone) {
  DraggableStackableBase* top = StackableOf(zone);
  // Only what this thing has tinted itself is reset; zones that it entered without tinting are not
  // in the list.
  if (top && std::erase(_tinted, top) > 0) top->ResetTint();
}

// The colour before counts, however many are held over it.
void DraggableStackableBase::Tint(const Color& color) {
  auto* sprite = object->GetBelow<SpriteRenderer>();
  if (!IsEnabled() || !addTint || !sprite) return;
  // A second Tint would otherwise store the tint as the colour to go back to.
  if (!_colorBefore) _colorBefore = GetSpriteColor(sprite);
  SetSpriteColor(sprite, color);
}

void DraggableStackableBase::ResetTint() {
  auto* sprite = object->GetBelow<SpriteRenderer>();
  if (sprite && _colorBefore) SetSpriteColor(sprite, *_colorBefore);
  _colorBefore.reset();
}
