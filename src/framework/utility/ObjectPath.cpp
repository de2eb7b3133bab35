/*
 * Derives a resource name from an asset's path and loads the asset by it. An unassigned path
 * quietly gives nullptr, while one without the folder is logged as an error.
 */
#include "framework/utility/ObjectPath.h"

#include <filesystem>

#include "engine/log/Log.h"
#include "engine/scenes/Resources.h"

std::optional<std::string> ObjectPath::TryGetPathInResources() const {
  constexpr std::string_view kFolder = "Resources";
  const std::size_t folder = _objectPath.rfind(kFolder);
  if (folder == _objectPath.npos) return {};
  // Skips the separator after the folder; the limit keeps substr from throwing when the path ends
  // right there.
  const std::size_t rest = std::min(folder + kFolder.size() + 1, _objectPath.size());
  // Drops subfolders and extension: "Resources/texts/English.json" becomes "English".
  return std::filesystem::path(_objectPath.substr(rest)).stem();
}

Object* ObjectPath::Load(const ClassInfo& type) const {
  if (!IsAssigned()) return nullptr;
  if (const auto name = TryGetPathInResources()) return Resources::Load(type, *name);
  Log::Error(std::string(type.name) + " is not in resources folder!");
  return nullptr;
}
