#pragma once

#include <string>
#include <vector>

#include "engine/objects/DataAsset.h"

// The games that share one save.
class SharingInfo : public DataAsset {
 public:
  // Part of the name of the save's folder.
  enum class GameGroups { Nimbra = 0, Sibling = 1 };  // the other family of games

  struct SaveInfo {
    std::string Identifier;          // for designers
    std::string BuildVersion = "1";  // decimal; a higher one than before begins the save anew
    std::string UniqueSaveFileName = "GameData.json";
    std::string GameName = "TempName";  // of the game's own folder in the save
  };

  NOT_STORED GameGroups GameGroup = GameGroups::Nimbra;
  NOT_STORED std::string SharingVersion = "0.0.1";  // a new one begins with an empty save
  NOT_STORED std::vector<SaveInfo> GamesData;

  const SaveInfo* GetSaveInfoWithIndex(int index) const;  // nullptr when there is none
};
