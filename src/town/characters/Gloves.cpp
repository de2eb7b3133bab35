#include "town/characters/Gloves.h"

#include "framework/interaction/Socket.h"
#include "framework/utility/Debug.h"
#include "town/characters/CharacterBase.h"

void Gloves::FindSocketAndInstantiate(Socket* socket) {
  if (object->GetAbove<CharacterBase>(Inactive::Include)) {
    return DraggableTwins::FindSocketAndInstantiate(socket);
  }
  Debug::LogWarning("You should use the Gloves script only on gloves which are used on characters", object);
}

bool Gloves::MayGetTwin(const Socket* socket) const {
  return socket->object->GetAbove<CharacterBase>(Inactive::Include) ==
         object->GetAbove<CharacterBase>(Inactive::Include);
}
