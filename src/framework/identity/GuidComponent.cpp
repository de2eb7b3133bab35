#include "framework/identity/GuidComponent.h"

#include <map>

#include "engine/time/PerGame.h"

namespace {

PerGame<std::map<Guid, std::vector<GuidComponent*>>> components;  // the first ones first

std::vector<std::uint8_t> BytesOf(const std::string& word) {
  const Guid guid = GuidOf(word);
  return {guid.begin(), guid.end()};
}

}  // namespace

void GuidComponent::FillReferences() {
  if (!word.empty()) serializedGuid = BytesOf(word);
}

SceneObject* GuidComponent::Find(const Guid& guid) {
  const auto found = components->find(guid);
  return found == components->end() ? nullptr : found->second.front()->object;
}

void GuidComponent::OnCreate() {
  const Guid guid = GuidOf(serializedGuid);
  if (guid != Guid{}) (*components)[guid].push_back(this);
}

void GuidComponent::OnDestroy() {
  const auto entry = components->find(GuidOf(serializedGuid));
  if (entry == components->end()) return;
  std::erase(entry->second, this);
  if (entry->second.empty()) components->erase(entry);
}

void GuidReference::Parse(const std::string& word) { serializedGuid = BytesOf(word); }
