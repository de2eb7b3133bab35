/*
 * Waits for a room to load, puts the newest saved copy of one character into it and then removes
 * itself. It also goes when she was loaded before or is in the scene already, but keeps waiting
 * when no copy is found. The chosen copy is placed and then seated, laid to rest or dropped, and
 * listeners hear of her before the component goes.
 */
#include "town/characters/CharacterHolder.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/ShareableClone.h"

void CharacterHolder::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &CharacterHolder::BringCharacter};
}

void CharacterHolder::BringCharacter(Room* room) {
  const auto* rooms = Find<RoomManager>();
  if (rooms->CharacterWasLoaded(characterTag) || IsCharacterOnScene(room)) return DestroyNow(this);
  std::vector<SceneObject*> copies = room->RoomSaver().LoadCharacters(characterTag);
  if (copies.empty()) return;  // she may come another time
  // Oldest first, so the newest ends up at the back; among equal dates the later one in the list
  // wins. A copy without a ShareableClone counts with a default Date.
  std::ranges::stable_sort(copies, {}, [](const SceneObject* copy) {
    const auto* clone = copy->Get<ShareableClone>();
    return clone ? clone->LastSaved() : Date();
  });
  for (SceneObject* copy : copies) {
    if (copy != copies.back()) DestroyNow(copy);
  }
  SetCharacterDefaultProperties(copies.back());
}

bool CharacterHolder::IsCharacterOnScene(Room* room) const {
  const std::vector<Shareable*> travellers = room->SaveScene()->All<Shareable>(Inactive::Include);
  return std::ranges::any_of(travellers, [this](const Shareable* one) {
    return ShareableTag::AreEqual(one->shareableTag, characterTag);
  });
}

void CharacterHolder::SetCharacterDefaultProperties(SceneObject* character) {
  character->transform->SetParent(transform);
  character->transform->SetPosition(transform->Position());
  character->SetActive(true);
  auto* draggable = character->Get<Draggable>();
  const auto sitsDown = [&] {
    auto* socket = setAsParent ? Get<Socket>() : nullptr;
    if (!socket) return false;
    ZoneEventData zone = ZoneEventData::CreateZoneEventData(socket->zone);
    DraggableEventData event{draggable, {}, {}};
    return socket->TryToReceive(character, &zone, &event);
  };
  // The socket is tried first, even with setTokinematic; she falls only if neither holds her.
  if (sitsDown() || setTokinematic) {
    draggable->Rest();
  } else {
    draggable->BeginFall();
  }
  OnCharacterLoaded(character);
  DestroyNow(this);
}
