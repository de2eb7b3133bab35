#include "town/characters/Gloves.h"

#include "framework/interaction/Socket.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/characters/CharacterBase.h"

void Gloves::FindSocketAndInstantiate(Socket* socket) {
  const Transform* root = GetNthParent(socket, nthSocketParent);
  if (!root) return Debug::LogErrorCat(Name(), " socket has no parent");
  DestroyClones(true);
  const auto* wearer = object->GetAbove<CharacterBase>(Inactive::Include);
  if (!wearer) {
    return Debug::LogWarning("You should use the Gloves script only on gloves which are used on characters",
                             object);
  }
  std::vector<Socket*> found;
  root->object->GetAllBelow(found, Inactive::Include);
  for (Socket* other : found) {
    if (other == socket || !other->HasTag(cloneSockets)) continue;
    if (other->object->GetAbove<CharacterBase>(Inactive::Include) != wearer) continue;
    if (InstantiateTwinInSocket(other)) continue;
    Debug::LogWarningCat(Description(), " unable to add clone to ", other->Name());
  }
}
