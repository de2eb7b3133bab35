#include "framework/interaction/SocketBase.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/Debug.h"

bool SocketBase::IsFull() const {
  const auto takesRoom = [](const SocketHandlerBase* element) { return !element || element->takesRoom; };
  return maxAcceptedItems > 0 && std::ranges::count_if(elements, takesRoom) >= maxAcceptedItems;
}

SocketHandlerBase* SocketBase::ElementAt(int index) const {
  if (index >= 0 && index < Count()) return elements[index];
  Debug::LogWarningCat(Class().name, " No element found @ ", index, " in socket ", Name());
  return nullptr;
}

bool SocketBase::HasElement(const SocketHandlerBase* element) const { return Contains(elements, element); }

// --- tags ---

bool SocketBase::HasTag(const SocketTag* socketTag) const { return socketTag && socketTag->IsAmong(tags); }

bool SocketBase::HasTag(std::span<const Ref<SocketTag>> socketTags) const {
  return std::ranges::any_of(socketTags, [&](const SocketTag* tag) { return HasTag(tag); });
}

bool SocketBase::HasTag(std::string_view socketTagName, bool exactComparison) const {
  return std::ranges::any_of(
      tags, [&](const SocketTag* tag) { return tag && tag->IsCalled(socketTagName, exactComparison); });
}

// --- its items as a group ---

void SocketBase::SetElementsSimulated(bool simulated) {
  disableElements = !simulated;
  for (const SocketHandlerBase* element : Existing(elements)) SetSimulated(element, simulated);
}

void SocketBase::SetSimulated(const SocketHandlerBase* element, bool simulated) {
  if (auto* body = element->Get<Rigidbody2D>()) body->simulated = simulated;
}

void SocketBase::SetElementsActive(bool active, const SocketHandlerBase* ignored) {
  for (std::size_t i = 0; i < elements.size(); ++i) {
    if (elements[i] && elements[i] != ignored) elements[i]->object->SetActive(active);
  }
}

void SocketBase::SetSpritesActive(bool active) {
  for (const auto* picture : object->AllBelow<SpriteRenderer>(Inactive::Include)) {
    picture->object->SetActive(active);
  }
  (active ? showContent : hideContent).Invoke();
}

void SocketBase::UpdateSorting() {
  for (int i = 0; i < Count(); ++i) {
    if (auto* group = elements[i] ? elements[i]->Get<SortingGroup>() : nullptr) group->sortingOrder = i;
  }
}

void SocketBase::UpdateSortingByYPosition() {
  std::vector<Draggable*> items;
  for (const SocketHandlerBase* element : Existing(elements)) {
    if (auto* item = element->Get<Draggable>()) items.push_back(item);
  }
  std::ranges::stable_sort(items, std::greater(), &Draggable::GetLowestPoint);
  for (std::size_t i = 0; i < items.size(); ++i) {
    if (items[i]->sortingGroup) items[i]->sortingGroup->sortingOrder = int(i);
  }
}

// --- on and off ---

void SocketBase::OnEnable() {
  for (Rigidbody2D* body : Existing(nonsimulatedElements)) body->simulated = true;
  nonsimulatedElements.clear();
  OnEnabled(static_cast<Socket*>(this));
}

void SocketBase::OnDisable() {
  for (const SocketHandlerBase* element : Existing(elements)) {
    auto* body = element->Get<Rigidbody2D>();
    if (!body || !body->simulated) continue;
    body->simulated = false;
    nonsimulatedElements.push_back(body);
  }
  OnDisabled(static_cast<Socket*>(this));
}
