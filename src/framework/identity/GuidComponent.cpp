/*
 * Keeps a register from guid to components, filled in OnCreate and emptied in OnDestroy, and looks
 * there first when a reference asks for its object. Components that are not registered are
 * searched for in the loaded scenes. Words become guids by hashing, so equal words meet without a
 * shared list.
 */
#include "framework/identity/GuidComponent.h"

#include <map>

#include "engine/objects/Scene.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<std::map<Guid, std::vector<GuidComponent*>>> components;  // the first ones first

std::vector<std::uint8_t> BytesOf(const std::string& word) {
  const Guid guid = GuidOf(word);
  return {guid.begin(), guid.end()};
}

// What has never been active has not made itself known.
SceneObject* FindHidden(const Guid& guid) {
  SceneObject* found = nullptr;
  const auto isIt = [&](const GuidComponent* one) {
    if (GuidOf(one->serializedGuid) == guid) found = one->object;
    // True ends the visit at the first match.
    return found != nullptr;
  };
  for (const Scene* scene : Scenes::All()) {
    if (scene->Visit<GuidComponent>(isIt, Inactive::Include)) break;
  }
  return found;
}

}  // namespace

void GuidComponent::FillReferences() {
  // Without a word the stored guid stays.
  if (!word.empty()) serializedGuid = BytesOf(word);
}

SceneObject* GuidComponent::Find(const Guid& guid) {
  const auto found = components->find(guid);
  if (found != components->end()) return found->second.front()->object;
  // Zeros mean none, and would otherwise match hidden components that have no guid.
  return guid == Guid{} ? nullptr : FindHidden(guid);
}

void GuidComponent::OnCreate() {
  const Guid guid = GuidOf(serializedGuid);
  if (guid != Guid{}) (*components)[guid].push_back(this);
}

void GuidComponent::OnDestroy() {
  // Looks under the guid of this moment, so it must not change after OnCreate.
  const auto entry = components->find(GuidOf(serializedGuid));
  if (entry == components->end()) return;
  std::erase(entry->second, this);
  // Find takes the front of a list unchecked, so no empty one may stay.
  if (entry->second.empty()) components->erase(entry);
}

void GuidReference::Parse(const std::string& word) { serializedGuid = BytesOf(word); }
