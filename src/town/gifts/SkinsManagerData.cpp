/*
 * Checks the content of a look and finds looks in the skins list, by the name of their tag or by
 * the game that sends them.
 */
#include "town/gifts/SkinsManagerData.h"

#include <algorithm>

#include "framework/utility/ListExtensions.h"

void SkinData::CheckContent() const {
  if (!skinTag) throw std::invalid_argument("which \"skinTag\" does this look have?");
  if (sprites.empty()) throw std::invalid_argument(skinTag->name + " needs pictures, in \"sprites\"");
}

const SkinData* SkinsManagerData::GetSkin(const std::string& tag) const {
  return First(skins, [&](const SkinData& skin) { return skin.skinTag && skin.skinTag->name == tag; });
}

const SkinData* SkinsManagerData::GetSkin(const SkinTag* tag) const {
  return GetSkin(ShareableTag::ToString(tag));
}

// The pointers lead into skins itself, so they hold only until looks are added or removed there.
std::vector<SkinData*> SkinsManagerData::GetSkinDataByGameBundleID(const std::string& id) {
  std::vector<SkinData*> found;
  for (SkinData& skin : skins) {
    if (skin.gameBundleID == id) found.push_back(&skin);
  }
  return found;
}
