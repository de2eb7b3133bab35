#include "framework/identity/StaticReference.h"

#include <map>

#include "engine/objects/Ref.h"
#include "engine/time/PerGame.h"
#include "framework/utility/Debug.h"

namespace {

PerGame<std::map<Guid, Ref<StaticReference>>> references;

}  // namespace

StaticReference* StaticReference::Find(const Guid& guid) {
  const auto found = references->find(guid);
  return found == references->end() ? nullptr : found->second.Get();
}

void StaticReference::OnCreate() {
  Ref<StaticReference>& entry = (*references)[GuidOf(serializedGuid)];
  if (entry) {
    Debug::LogErrorCat("StaticReference already contains a reference with the key of <b>", Name(),
                       "</b>. It will be overvritten!");
  }
  entry = this;
}

// Another one may have taken its place.
void StaticReference::OnDestroy() {
  const auto entry = references->find(GuidOf(serializedGuid));
  if (entry == references->end()) {
    Debug::LogErrorCat("StaticReference doesn't contain a reference with the key of <b>", Name(),
                       "</b>. Still someone tries to unassign it!");
  } else if (entry->second.InstanceId() == InstanceId()) {
    references->erase(entry);
  }
}
