#include "framework/identity/StaticReference.h"

#include <map>

#include "engine/objects/Ref.h"
#include "engine/time/PerGame.h"
#include "framework/utility/Debug.h"

namespace Framework::Core {
namespace {

PerGame<std::map<StaticReference::Guid, Ref<StaticReference>>> references;

// All zeros for one that has none.
StaticReference::Guid GuidOf(const StaticReference& reference) {
  StaticReference::Guid guid{};
  if (reference.serializedGuid.size() == guid.size())
    std::ranges::copy(reference.serializedGuid, guid.begin());
  return guid;
}

}  // namespace

StaticReference* StaticReference::Find(const Guid& guid) {
  const auto found = references->find(guid);
  return found == references->end() ? nullptr : found->second.Get();
}

void StaticReference::OnCreate() {
  Ref<StaticReference>& entry = (*references)[GuidOf(*this)];
  if (entry) {
    Debug::LogErrorCat("StaticReference already contains a reference with the key of <b>", Name(),
                       "</b>. It will be overvritten!");
  }
  entry = this;
}

// Another one may have taken its place.
void StaticReference::OnDestroy() {
  const auto entry = references->find(GuidOf(*this));
  if (entry == references->end()) {
    Debug::LogErrorCat("StaticReference doesn't contain a reference with the key of <b>", Name(),
                       "</b>. Still someone tries to unassign it!");
  } else if (entry->second.InstanceId() == InstanceId()) {
    references->erase(entry);
  }
}

}  // namespace Framework::Core
