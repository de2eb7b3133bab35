#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/DataAsset.h"

// One game of the family, as screens show it. The catalogue knows it by the id, see GamesData.
struct AppInfoData {
  std::string nameLocalizationKey;
  std::vector<Ref<Sprite>> SampleImages;
  Ref<Sprite> Icon;
  int GameId = 0;

  std::string BundleId() const;  // "" for a game that the catalogue does not know
};

// The games that a screen may show.
class AppInfo : public DataAsset {
 public:
  std::vector<AppInfoData> appInfo;
};
