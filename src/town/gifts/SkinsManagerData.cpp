#include "town/gifts/SkinsManagerData.h"

#include <algorithm>

#include "framework/utility/ListExtensions.h"

const SkinData* SkinsManagerData::GetSkin(const std::string& tag) const {
  return First(skins, [&](const SkinData& skin) { return skin.skinTag && skin.skinTag->name == tag; });
}

const SkinData* SkinsManagerData::GetSkin(const SkinTag* tag) const {
  return GetSkin(ShareableTag::ToString(tag));
}

std::vector<SkinData*> SkinsManagerData::GetSkinDataByGameBundleID(const std::string& id) {
  std::vector<SkinData*> found;
  for (SkinData& skin : skins) {
    if (skin.gameBundleID == id) found.push_back(&skin);
  }
  return found;
}
