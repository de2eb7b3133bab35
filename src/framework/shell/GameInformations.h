#pragma once

#include "engine/device/Device.h"
#include "engine/objects/DataAsset.h"
#include "engine/scenes/Resources.h"
#include "framework/shell/UITextureSelector.h"
#include "framework/utility/SerializableDateTime.h"

// What is the same for all games of the family. Content has one asset of this class, of the same name.
class GameInformations : public DataAsset {
 public:
  struct CoreAppConnectionData {
    std::string CoreAppIdentifier;  // of the hub app, which keeps the saves of the family
    int CoreAppGameId = 0;          // its number in the catalogue
    std::string BigPopupMessage;    // it is missing; a text or its key
    std::string SmallPopupMessage;  // it does not answer
  };
  NOT_STORED CoreAppConnectionData Data;
  NOT_STORED Ref<UITextureSelector> UITextures;
  NOT_STORED std::string AppGroup;
  NOT_STORED int GameId = 0;  // in the family's catalogue
  NOT_STORED SerializableDateTime DateOfBuild;
  NOT_STORED std::string Version;  // as players read it

  // nullptr when content has none: a game without a family.
  static const GameInformations* Instance() { return Resources::Load<GameInformations>("GameInformations"); }
  static std::string PlayersVersion() { return Instance() ? Instance()->Version : ""; }
};
