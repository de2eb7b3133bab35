#pragma once

#include <string>
#include <vector>

#include "engine/reflection/Markers.h"

class SaveManager;
class SkinsManagerData;

// What older versions kept as settings of the app, and games of the family share by now.
namespace OldSettings {

struct SkinSaveData {
  std::string key;           // a thing
  std::vector<int> indexes;  // of its looks, among all
};
struct STORED SkinSaveDataSet {
  int version = 1;
  std::vector<SkinSaveData> data;
};

void TakeOverGifts(SaveManager& saves);
void TakeOverSkins(SaveManager& saves, const SkinsManagerData& looks);

}  // namespace OldSettings
