/*
 * Leafs through the wearable things of the present room and hands out copies of them. Next and
 * NextOutfit each name a row and a test for what belongs to it; NextOf gathers the matching things
 * anew, moves the row's place and copies what it finds there. Only the places are remembered
 * between calls, so things that come or go can shift what a place means.
 */
#include "backstage/Wardrobe.h"

#include "engine/objects/NamedCopy.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/rooms/Room.h"
#include "framework/utility/ListExtensions.h"
#include "town/characters/Outfit.h"
#include "town/things/DraggableTwins.h"

namespace {

// Adds up the kinds that one piece covers: a dress marked as shirt and pants is 1 + 4 = 5. Clothes
// for babies count as nothing else.
int ClothesOf(const Outfit* outfit) {
  if (outfit->IsForBabies()) return Wardrobe::kForBabies;
  return (outfit->isShirt ? Wardrobe::kShirt : 0) | (outfit->isJacket ? Wardrobe::kJacket : 0) |
         (outfit->isPants ? Wardrobe::kPants : 0);
}

// The original may be worn by somebody in the room.
SceneObject* CopyToWear(const SceneObject* original) {
  SceneObject* copy = CopyAsTemplate(original);
  copy->name = original->name;
  copy->hideFlags |= kNeverSaved;
  copy->SetActive(true);
  // Ties to twins, socket and wearer are cut before BringToLife, so that the copy begins unworn
  // and does not act on what belongs to the original.
  if (auto* twins = copy->Get<DraggableTwins>()) twins->clones.clear();
  if (auto* handler = copy->Get<SocketHandlerBase>()) handler->CurrentSocket = nullptr;
  if (auto* outfit = copy->Get<Outfit>()) {
    outfit->character = nullptr;
    for (auto* shown : {&outfit->torsoClone, &outfit->armRightClone, &outfit->armLeftClone,
                        &outfit->legRightClone, &outfit->legLeftClone}) {
      shown->clear();
    }
  }
  BringToLife(copy);
  return copy;
}

}  // namespace

template <class Filter>
SceneObject* Wardrobe::NextOf(const std::string& row, int step, Filter&& belongs) {
  auto things = CurrentRoom()->SaveScene()->All<SocketHandlerBase>(Inactive::Include);
  std::erase_if(things, [&](SocketHandlerBase* thing) {
    const auto* twins = thing->Get<DraggableTwins>();
    // Twins that have an original are left out, or one thing would turn up several times.
    return (twins && twins->original) || !belongs(thing);
  });
  if (things.empty()) return nullptr;
  // A new row begins at 0, so its first step of 1 leads to the second thing, if there is one.
  int& place = _places[row];
  place = Around(place + step, things.size());
  return CopyToWear(things[place]->object);
}

SceneObject* Wardrobe::Next(SocketTag* place, int step) {
  return NextOf(place->name, step, [place](SocketHandlerBase* thing) { return thing->HasTag(place); });
}

SceneObject* Wardrobe::NextOutfit(int clothes) {
  return NextOf("outfit" + std::to_string(clothes), 1, [clothes](const SocketHandlerBase* thing) {
    const auto* outfit = thing->Get<Outfit>();
    // Has to match exactly: a piece of shirt and pants, 5, is not in the row of shirts, 1.
    return outfit && ClothesOf(outfit) == clothes;
  });
}
