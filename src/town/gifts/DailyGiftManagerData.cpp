#include "town/gifts/DailyGiftManagerData.h"

#include "framework/utility/Debug.h"
#include "town/gifts/DailyGift.h"

const DailyGiftManagerData::Gift* DailyGiftManagerData::GetDailyGift(int day) const {
  if (day >= 0 && day < int(dailyGifts.size())) return &dailyGifts[day];
  Debug::LogErrorCat(Class().name, " did not find a Gift for day ", day, "!");
  return nullptr;
}

DailyGiftBase* DailyGiftManagerData::GetDailyGiftBase(int day) const {
  const Gift* gift = GetDailyGift(day);
  if (!gift) return nullptr;
  const SceneObject* object = gift->reference.SceneObject();
  if (!object) {
    Debug::LogErrorCat(Class().name, " did not find a Gift reference for day ", day, " in this scene!");
    return nullptr;
  }
  return object->Get<DailyGiftBase>();
}

int DailyGiftManagerData::GetDailyGiftIndex(const DailyGiftBase* gift) const {
  const auto found = std::ranges::find_if(
      dailyGifts, [&](const Gift& one) { return one.reference.SceneObject() == gift->object; });
  return found == dailyGifts.end() ? -1 : int(found - dailyGifts.begin());
}
