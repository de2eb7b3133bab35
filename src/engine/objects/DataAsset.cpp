/*
 * Makes data assets in two steps, MakeAsset and then BeginAsset, so that CloneAsset can fill in
 * the fields between them and OnCreate finds them in place.
 */
#include "engine/objects/DataAsset.h"

#include "engine/objects/Copy.h"
#include "engine/objects/World.h"

DataAsset* World::MakeAsset(const ClassInfo& type, std::string name) {
  if (!type.Is(ClassOf<DataAsset>::info)) {
    throw std::invalid_argument("a " + std::string(type.name) + " is no data asset");
  }
  auto* asset = static_cast<DataAsset*>(MakeObject(type));
  asset->name = std::move(name);
  return asset;
}

void World::BeginAsset(DataAsset* asset) {
  // Set before the call, so an OnCreate that throws still counts as having run.
  asset->_isCreated = true;
  Guarded("OnCreate", asset, [&] { asset->OnCreate(); });
}

DataAsset* MakeAsset(const ClassInfo& type, std::string name) {
  DataAsset* asset = World::Get().MakeAsset(type, std::move(name));
  World::Get().BeginAsset(asset);
  return asset;
}

DataAsset* CloneAsset(const DataAsset* original) {
  DataAsset* clone = World::Get().MakeAsset(original->Class(), original->name + "(Clone)");
  CopyFields(clone, original);
  World::Get().BeginAsset(clone);
  return clone;
}
