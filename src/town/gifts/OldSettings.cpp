/*
 * Moves gifts and looks from the settings of the app into SaveManager, one key at a time, and
 * deletes each key afterwards, so that a later start finds nothing to move.
 */
#include "town/gifts/OldSettings.h"

#include <sstream>

#include "engine/device/Settings.h"
#include "engine/json/Json.h"
#include "engine/log/Border.h"
#include "framework/rooms/SaveManager.h"
#include "framework/utility/ListExtensions.h"
#include "town/gifts/SkinsManagerData.h"

namespace {

constexpr const char* kGiftIndexKey = "dailygiftindex";
constexpr const char* kGiftTimerKey = "dailygifttimer";
constexpr const char* kSkinReceivedKey = "skinreceived";
constexpr const char* kSkinTruckKey = "skintruckcollected";  // games with commas in between

// Once, whatever comes of it.
template <class Take>
void TakeOver(const char* key, Take&& take) {
  if (!Settings::Has(key)) return;
  // It reads the setting itself, so the key may go only after it.
  Guarded("an old setting", nullptr, take);
  Settings::Delete(key);
}

}  // namespace

void OldSettings::TakeOverGifts(SaveManager& saves) {
  saves.DailyGiftIndex();  // the record exists from now on
  TakeOver(kGiftIndexKey, [&] { saves.SetDailyGiftIndex(Settings::GetInt(kGiftIndexKey)); });
  TakeOver(kGiftTimerKey, [&] { saves.SetDailyGiftTimer(Settings::GetInt(kGiftTimerKey)); });
}

void OldSettings::TakeOverSkins(SaveManager& saves, const SkinsManagerData& looks) {
  TakeOver(kSkinReceivedKey, [&] {
    SkinSaveDataSet received;
    Json::Read(Settings::GetText(kSkinReceivedKey), received);
    for (const SkinSaveData& thing : received.data) {
      for (const int index : thing.indexes) {
        // The old record names a look by its position in the whole list, the new one by the name
        // of its tag. With 10 looks an index of 12 finds none and is dropped.
        if (const auto* look = At(looks.skins, index)) saves.AddSkin(thing.key, look->skinTag->name);
      }
    }
  });
  TakeOver(kSkinTruckKey, [&] {
    std::istringstream games(Settings::GetText(kSkinTruckKey));
    // A text of a,b gives two games, a and b.
    for (std::string game; std::getline(games, game, ',');) saves.AddBundleIdForReceivedGifts(game);
  });
}
