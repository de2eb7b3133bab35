/*
 * Fills an empty socket with a random character of the wanted ages and genders. Candidates are
 * those active in the scenes, babies in this room's strip, and babies loaded from the saved
 * category for this draw. One is picked and moved from any socket it was in; loaded babies that
 * are not used are destroyed.
 */
#include "sights/travel/TransferCharacterToSocket.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/Room.h"
#include "framework/rooms/RoomSaver.h"
#include "town/menus/MenuCharacter.h"

namespace {

// She was dropped into the strip of people in this room.
bool IsInStrip(const CharacterController* baby) {
  return baby->Age() == CharacterAge::Baby && baby->showInMenu && !baby->object->IsActive() &&
         !baby->IsInSocket();
}

}  // namespace

// Without a snap, AddToSocket can set the position right after the socket has received someone.
void TransferCharacterToSocket::OnStart() { socket->receiveData.snapDuration = 0; }

bool TransferCharacterToSocket::IsWanted(const CharacterController* character) const {
  return GetFlagFromAgeAndGender(character->Age(), character->Gender()) & selectedCharacterType;
}

bool TransferCharacterToSocket::GetRandomCharacterAndAddItToSocket() {
  if (socket->Count() > 0) return false;
  std::vector<CharacterController*> candidates = Scenes::All<CharacterController>(Inactive::Include);
  // The search includes inactive characters because babies in the strip are inactive; the other
  // inactive ones are dropped here.
  std::erase_if(candidates, [](const CharacterController* one) {
    return !one->object->IsActiveInHierarchy() && !IsInStrip(one);
  });
  std::vector<SceneObject*> babies;
  if (selectedCharacterType & (babyMale | babyFemale)) {
    babies = CurrentRoom()->RoomSaver().LoadCharactersForCategory(CharacterDataExtension::kBabies, false);
  }
  for (const SceneObject* baby : babies) candidates.push_back(baby->Get<CharacterController>());
  std::erase_if(candidates, [this](CharacterController* one) { return !one || !IsWanted(one); });

  CharacterController* chosen = candidates.empty() ? nullptr : Random::Pick(candidates);
  const bool hasCome = chosen && AddToSocket(chosen);
  for (SceneObject* baby : babies) {  // the others sleep on in their files
    // If nobody has come, every loaded baby goes, the chosen one too.
    if (!hasCome || baby != chosen->object) DestroyNow(baby);
  }
  return hasCome;
}

bool TransferCharacterToSocket::AddToSocket(CharacterController* character) {
  auto* handler = character->Get<DraggableSocketHandler>();
  const Ref<Socket> before = handler->CurrentSocket;
  if (before) before->TryToRemove(handler, false, false);
  if (!socket->CanReceive(handler)) {
    // If the new socket refuses, the character goes back to the old one without tweens.
    if (before) before->TryToReceive(handler, nullptr, nullptr, ReceivingSetting::DisableTweens());
    return false;
  }
  MenuCharacter::BringIntoRoom(character);
  character->object->SetActive(true);
  socket->TryToReceive(handler);
  // Her head is where the place is.
  Transform* place = character->transform;
  // With the head 1.5 above the character's origin, the local height becomes -1.5.
  place->SetLocalPosition({place->LocalPosition().x, -character->Head()->transform->LocalPosition().y});
  place->SetLocalAngle(0);
  auto* body = character->Get<Draggable>()->draggableRigidbody2D.Get();
  // Kinematic, so gravity does not pull the character out of the place.
  body->bodyType = BodyType::Kinematic;
  body->velocity = {};
  return true;
}
