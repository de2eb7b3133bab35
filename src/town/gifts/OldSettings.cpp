#include "town/gifts/OldSettings.h"

#include <sstream>

#include "engine/device/Settings.h"
#include "engine/json/Json.h"
#include "engine/log/Border.h"
#include "framework/rooms/SaveManager.h"
#include "framework/utility/ListExtensions.h"
#include "town/gifts/SkinsManagerData.h"

namespace {

constexpr const char* KEY_GIFT_INDEX = "dailygiftindex";
constexpr const char* KEY_GIFT_TIMER = "dailygifttimer";
constexpr const char* KEY_SKIN_RECEIVED = "skinreceived";
constexpr const char* KEY_SKIN_TRUCK = "skintruckcollected";  // games with commas in between

// Once, whatever comes of it.
template <class Take>
void TakeOver(const char* key, Take&& take) {
  if (!Settings::Has(key)) return;
  Guarded("an old setting", nullptr, take);
  Settings::Delete(key);
}

}  // namespace

void OldSettings::TakeOverGifts(SaveManager& saves) {
  saves.DailyGiftIndex();  // the record exists from now on
  TakeOver(KEY_GIFT_INDEX, [&] { saves.SetDailyGiftIndex(Settings::GetInt(KEY_GIFT_INDEX)); });
  TakeOver(KEY_GIFT_TIMER, [&] { saves.SetDailyGiftTimer(Settings::GetInt(KEY_GIFT_TIMER)); });
}

void OldSettings::TakeOverSkins(SaveManager& saves, const SkinsManagerData& looks) {
  TakeOver(KEY_SKIN_RECEIVED, [&] {
    SkinSaveDataSet received;
    Json::Read(Settings::GetText(KEY_SKIN_RECEIVED), received);
    for (const SkinSaveData& thing : received.data) {
      for (const int index : thing.indexes) {
        if (const auto* look = At(looks.skins, index)) saves.AddSkin(thing.key, look->skinTag->name);
      }
    }
  });
  TakeOver(KEY_SKIN_TRUCK, [&] {
    std::istringstream games(Settings::GetText(KEY_SKIN_TRUCK));
    for (std::string game; std::getline(games, game, ',');) saves.AddBundleIdForReceivedGifts(game);
  });
}
