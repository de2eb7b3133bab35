/*
 * Names the files of things that travel, and finds the tag of an object.
 */
#include "framework/rooms/Shareable.h"

#include "engine/objects/SceneObject.h"
#include "framework/rooms/ShareableFiles.h"

std::string Shareable::NameAndExtensionOnDisk(std::int32_t identifier) const {
  return std::to_string(identifier) + ShareableFiles::ShareableExtension;
}

const ShareableTag* Shareable::TagOf(const SceneObject* object) {
  const auto* shareable = object->Get<Shareable>();
  return shareable ? shareable->shareableTag.Get() : nullptr;
}

// The number plays no part, so tasks whose objects share a name share a file.
std::string ShareableTask::NameAndExtensionOnDisk(std::int32_t) const {
  return object->name + ShareableFiles::TaskExtension;
}
