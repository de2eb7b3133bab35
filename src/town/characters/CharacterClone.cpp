#include "town/characters/CharacterClone.h"

#include "framework/interaction/Draggable.h"
#include "town/characters/CharacterController.h"

void CharacterClone::FillReferences() {
  const auto* shareable = Get<Shareable>();
  if (shareable && !characterTag) characterTag = As<CharacterTag>(shareable->shareableTag.Get());
}

void CharacterClone::LetGo() {
  if (auto* character = Get<CharacterController>()) character->DiscardElementsFromHands(true, true);
  const auto items = object->AllBelow<Draggable>(Inactive::Include);
  for (const Ref<Draggable> item : std::vector<Ref<Draggable>>(items.begin(), items.end())) {
    if (item && item->object != object && !IsHerOwn(item)) Leave(item);
  }
}

// Each copy of her comes with clothes of its own. What hangs on something else goes with that.
bool CharacterClone::IsHerOwn(Draggable* item) const {
  const Component* home = item->Home();
  return !item->transform->IsBelow(transform) || (home && home->transform->IsBelow(transform));
}

void CharacterClone::Leave(Draggable* item) const {
  if (auto* handler = item->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(true);
  if (!item->transform->IsBelow(transform)) return;
  item->transform->SetParent(nullptr);
  item->BeginFall();
}
