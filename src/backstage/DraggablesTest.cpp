/*
 * Follows loose things through a round trip. On the way through a door it notes their names and
 * save numbers, and in the next room they can be removed, which files the notes under the room
 * they came from. When that room loads again, the notes are compared with what lies there, and the
 * panel tells what came back and what is missing. The order matters: a transfer, then the removal
 * in the room just reached, then the way back.
 */
#include "backstage/DraggablesTest.h"

#include "backstage/RoomsToSee.h"
#include "engine/maths/Lists.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "town/characters/CharacterController.h"

namespace {

const Color kMagenta{1, 0, 1};

// What lies about in the room, hidden things too, but neither people nor what they hold.
std::vector<Draggable*> LooseThings() {
  // The engine's list is filtered by three reasons to leave a thing out: no support collider that
  // is switched on, a person somewhere below it, or a person above it, as with something held or
  // worn.
  std::vector<Draggable*> things = Scenes::All<Draggable>(Inactive::Include);
  std::erase_if(things, [](const Draggable* thing) {
    return !thing->supportCollider || !thing->supportCollider->IsEnabled() ||
           thing->object->GetBelow<CharacterController>(Inactive::Include) ||
           thing->object->GetAbove<CharacterController>(Inactive::Include);
  });
  return things;
}

std::vector<Draggable*> ThingsOnTheirWayBack() {
  auto things = LooseThings();
  std::erase_if(things, [](const Draggable* thing) { return !thing->isRespawning; });
  return things;
}

// Otherwise it is furniture, which stays where it is.
DraggableSocketHandler* IfItCanBeThrownAway(const Draggable* thing) {
  auto* handler = thing->Get<DraggableSocketHandler>();
  return handler && handler->HasTag(SocketTagValues::SANITARY_TRASHCAN()) ? handler : nullptr;
}

// What has not been unpacked yet has no place to come back to.
void Remove(const std::vector<Draggable*>& things) {
  for (Draggable* thing : things) {
    const bool hasPlace = thing->originalParent.HasIdentifier();
    if (hasPlace && IfItCanBeThrownAway(thing)) thing->DestroyMe(false, true, true);
  }
}

// The number by which saves know a thing. It is what makes a thing recognisable after its room was
// unloaded and loaded again, when pointers and names would not do.
int NumberOf(const Draggable* thing) {
  return Find<RoomManager>()->AssetDatabase().GetIdentifier(thing->object->InstanceId());
}

}  // namespace

void DraggablesTest::OnStart() {
  Find<RoomManager>()->OnRoomLoaded += {this, &DraggablesTest::ShowWhatCame};
  destroyTransferedButton->interactable = false;
}

// --- through a door ---

void DraggablesTest::ShowDoors() {
  while (doorButtonsParent->ChildCount() > 0) DestroyNow(doorButtonsParent->Child(0)->object);
  // Rooms with another menu preset get no button.
  for (const RoomNavigator* door : DoorsHere()) {
    const Ref<Room> room = door->goToRoom;
    if (room->menuPreset != MenuPreset::GamePlay) continue;  // no door takes things there
    panel->AddRoomButton(doorButtonsParent, room, [this, room] { TransferEveryDraggableAndGoToRoom(room); });
  }
}

void DraggablesTest::TransferEveryDraggableAndGoToRoom(Room* room) {
  auto* rooms = Find<RoomManager>();
  const Ref<DraggablesTest> self = this;
  // Handed to the room manager to be called during the change of rooms. It owns Refs and a copy of
  // the name, so it does not depend on this method still running.
  const auto takeAlong = [self, from = Ref<Room>(rooms->CurrentRoom()), to = room->name] {
    self->_transferred = self->TakeAlong(from, to);
    // Both name the same room but last differently: _previousRoom until the next room has loaded,
    // _origin until the next transfer, because DestroyTransferred needs it later.
    self->_previousRoom = self->_origin = from;
  };
  rooms->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart, takeAlong);
}

DraggablesTest::Identifiers DraggablesTest::TakeAlong(Room* from, const std::string& toRoomName) {
  Identifiers identifiers;
  std::vector<Ref<IInput>> things;
  for (Draggable* thing : LooseThings()) {
    auto* handler = IfItCanBeThrownAway(thing);
    // Things that were brought here from elsewhere stay behind. All that is noted is later filed
    // under this one room, and they would be missed there in vain.
    if (!handler || !thing->IsOriginallyFromThisRoom()) continue;
    identifiers.push_back({thing->object->name, NumberOf(thing)});
    // A thing leaves its socket before it is handed over for the transfer.
    handler->DiscardFromCurrentSocket(true);
    things.push_back(thing);
  }
  RoomNavigator::TransferItems(from, toRoomName, things);
  return identifiers;
}

void DraggablesTest::ShowWhatCame(Room* room) {
  // Only the load that ends a transfer enables the button. After any other change of rooms the
  // things noted last need not be here.
  destroyTransferedButton->interactable = _previousRoom;
  if (_previousRoom) {
    panel->WriteLog(std::to_string(_transferred.size()) + " Draggables transferred", Color::kBlack);
  }
  _previousRoom = nullptr;

  std::set<int> here;
  for (const Draggable* thing : LooseThings()) here.insert(NumberOf(thing));
  // A copy, so the record stays and is compared again at each later visit. If 5 were destroyed and
  // 3 of their numbers are here, the panel reports 3 that came back and writes 2 red lines. A room
  // without a record gets an empty one and reports 0.
  Identifiers missing = _destroyed[room];
  const auto found = std::erase_if(missing, [&](const auto& thing) { return here.contains(thing.id); });
  panel->WriteLog(std::to_string(found) + " Came back to respawn", Color::kGreen);
  for (const auto& thing : missing) {
    panel->WriteLog(thing.name + " was destroyed, but it's not in the scene", Color::kRed);
  }
}

void DraggablesTest::DestroyTransferred() {
  // Replaces what was filed for the same room by an earlier transfer.
  _destroyed[_origin] = _transferred;
  panel->WriteLog(std::to_string(_transferred.size()) + " Draggables destroyed", Color::kBlack);
  auto things = LooseThings();
  std::erase_if(things, [this](const Draggable* thing) {
    // Matched by number, since several things may share a name.
    return !Contains(_transferred, NumberOf(thing), &DraggableIdentifier::id);
  });
  Remove(things);
  destroyTransferedButton->interactable = false;
}

// Nothing is filed here, so ShowWhatCame will not look for these things later.
void DraggablesTest::DestroyAll() { Remove(LooseThings()); }

// --- on the way back ---

void DraggablesTest::DebugRespawnClicked() {
  const auto things = ThingsOnTheirWayBack();
  panel->WriteLog(std::to_string(things.size()) + " Draggables are respawning", Color::kBlue);
  for (const Draggable* thing : things) panel->WriteLog(thing->Description() + " is respawning", kMagenta);
}

void DraggablesTest::ForceRespawnCLicked() {
  // The list is complete before the first thing is told to respawn, so a change of its state does
  // not disturb the loop.
  for (Draggable* thing : ThingsOnTheirWayBack()) thing->TryToRespawn(true);
}
