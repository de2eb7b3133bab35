#pragma once

#include "engine/drawing/Sprite.h"
#include "framework/identity/ShareableTag.h"
#include "framework/screens/ButtonBase.h"

// One look.
struct SkinData {
  MAYBE Ref<SkinTag> skinTag;
  Ref<Sprite> previewIcon;           // in the chooser, and out of its box
  std::vector<Ref<Sprite>> sprites;  // one for each renderer of a Skin, in their order
  std::string gameBundleID;          // of the game that sends it, see SkinsManager::GoToRoomAndCollectSkins
  std::string originalRoomName;      // where its truck takes it

  void CheckContent() const;
};

// All looks that there are, and the button of the menu that lets children choose among them.
class SkinsManagerData : public DataAsset {
 public:
  MAYBE NOT_STORED Ref<ButtonBase> menuButton;   // a template; its first child tells of a new look
  NOT_STORED Ref<Sprite> skinsAreHiddenSprite;   // of the button, while no brushes are to be seen
  NOT_STORED Ref<Sprite> skinsAreVisibleSprite;  // ... and while they are
  NOT_STORED std::vector<SkinData> skins;

  // nullptr for a look that this game does not have.
  const SkinData* GetSkin(const std::string& tag) const;
  const SkinData* GetSkin(const SkinTag* tag) const;
  std::vector<SkinData*> GetSkinDataByGameBundleID(const std::string& id);
};
