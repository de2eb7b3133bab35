/*
 * A thing put in the socket gets its number from recyclableKeys, and from then on draggables that
 * enter toolsZone are collected as tool numbers in _tools. Once there are enough, TryToy looks for
 * a recipe: a hit plans MakeToy after timeToRecicleItem, a miss empties the list. MakeToy throws
 * out the toy and destroys the thing. Removing the thing earlier ends the listening and cancels
 * the toy.
 */
#include "sights/appliances/RecyclingManufacture.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/Zone.h"
#include "town/places/LettingGo.h"

namespace {

constexpr float kSlowestAside = 1.8f, kFastestAside = 2.6f;  // units a second

int NumberOf(const KeyTag* tag, const std::vector<Ref<KeyTag>>& keys) {
  const auto found =
      std::ranges::find_if(keys, [tag](const KeyTag* key) { return KeyTag::AreEqual(key, tag); });
  return found == keys.end() ? -1 : int(found - keys.begin());
}

}  // namespace

// --- recipes ---

bool RecyclingManufacture::ManufactureTutorials::CheckIfListsCoincides(const std::vector<int>& all,
                                                                       const std::vector<int>& in) {
  return std::ranges::all_of(all, [&](int one) { return Contains(in, one); });
}

SceneObject* RecyclingManufacture::ManufactureTutorials::GetToyByToolsIndex(
    int recyclable, const std::vector<int>& tools) const {
  for (const Tutorial& recipe : tutorialsByFinalProducts) {
    if (recipe.toolsIndexes.size() != tools.size()) continue;
    // Order doesn't matter: tools {2, 0} fit a recipe {0, 2}. TakeTool keeps the numbers distinct,
    // so with equal sizes this one-way check is enough.
    if (!CheckIfListsCoincides(tools, recipe.toolsIndexes)) continue;
    // A recyclable of -1 becomes a huge number here and fails the bound, which gives null.
    const auto toy = std::size_t(recyclable);
    return toy < recipe.finalProducts.size() ? recipe.finalProducts[toy].Get() : nullptr;
  }
  return nullptr;
}

// --- the bench ---

void RecyclingManufacture::OnStart() {
  recyclablesSocket->onReceivedHandlerBase += {this, &RecyclingManufacture::Receive};
  recyclablesSocket->onRemovedHandlerBase += {this, &RecyclingManufacture::Remove};
  if (!GuestsOf(*recyclablesSocket).empty() && _recyclableObjectIndex >= 0) ListenToTools(true);
}

void RecyclingManufacture::Receive(SocketHandlerBase* item) {
  _currentRecyclableItem = item->Get<Draggable>();
  _recyclableObjectIndex = -1;
  if (!_currentRecyclableItem || !_currentRecyclableItem->keyTag) return;
  _recyclableObjectIndex = NumberOf(_currentRecyclableItem->keyTag, recyclableKeys);
  if (_recyclableObjectIndex >= 0) ListenToTools(true);
}

// Whoever takes a thing away before its toy is made keeps it.
void RecyclingManufacture::Remove(SocketHandlerBase*) {
  ListenToTools(false);
  if (!_isToySpawning) return;
  CancelInvoke(&RecyclingManufacture::MakeToy);
  ResetManufactureMachine();
}

void RecyclingManufacture::ListenToTools(bool listen) {
  // The handler is added or dropped only on a change, so repeated calls with true add it just
  // once.
  if (std::exchange(_isListening, listen) == listen) return;
  toolsZone->onDraggableEnter.Listen(listen, {this, &RecyclingManufacture::TakeTool});
}

void RecyclingManufacture::TakeTool(ZoneEventData*, DraggableEventData* event) {
  if (_isZoneCooling || event->draggable == _currentRecyclableItem) return;
  // The pause begins before the key is looked at, so a draggable without one starts it too.
  _isZoneCooling = true;
  Invoke(&RecyclingManufacture::EndCooling, zoneCoolDown);
  const Draggable* tool = event->draggable;
  if (!tool || !tool->keyTag) return;
  const int index = NumberOf(tool->keyTag, toolsKeys);
  if (!Contains(_tools, index)) _tools.push_back(index);
  // With the default of 2 the try comes at the second tool and a miss empties the list, so a
  // recipe has to be just that long to be met.
  if (Count(_tools) >= minNumberOfTools) TryToy();
}

void RecyclingManufacture::TryToy() {
  SceneObject* toy = _isToySpawning ? nullptr : tutorial.GetToyByToolsIndex(_recyclableObjectIndex, _tools);
  SoundManager::Play(toy ? goodToolClip : badToolClip, {.target = transform});
  if (!toy) {
    _tools.clear();  // a toy in the making is made all the same
    return;
  }
  _toyToSpawn = toy;
  _isToySpawning = true;
  if (recycleItemEntity) recycleItemEntity->Play();
  Invoke(&RecyclingManufacture::MakeToy, timeToRecicleItem);
}

void RecyclingManufacture::MakeToy() {
  // Done first, so that the removal below finds no toy in the making and Remove cancels nothing.
  ResetManufactureMachine();
  if (_toyToSpawn) ThrowOut(Copy(_toyToSpawn, transform)->Get<Draggable>());
  recyclablesSocket->TryToRemoveAll(false, true);
  // Remove leaves this reference alone, so the thing can still be destroyed after it has left the
  // socket.
  if (_currentRecyclableItem) _currentRecyclableItem->DestroyMe(true, true, true);
}

// In front of the bench, by turns to each side: a second one would hide the first.
void RecyclingManufacture::ThrowOut(Draggable* toy) {
  if (!toy) return;
  const float speed = Random::Range(kSlowestAside, kFastestAside);
  _isToLeft = !_isToLeft;
  Throw(toy, {_isToLeft ? -speed : speed, 0}, Push::Velocity);
}

void RecyclingManufacture::ResetManufactureMachine() {
  // This doesn't cancel a planned MakeToy; Remove does that itself before it calls here.
  _tools.clear();
  _isToySpawning = false;
}
