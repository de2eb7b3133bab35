/*
 * Finds a day's present, first its entry in the list and then its object in the scene, or the day
 * of a present, with days counted from 0 and null or -1 for what is not found.
 */
#include "town/gifts/DailyGiftManagerData.h"

#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "town/gifts/DailyGift.h"

const DailyGiftManagerData::Gift* DailyGiftManagerData::GetDailyGift(int day) const {
  const Gift* gift = At(dailyGifts, day);
  if (!gift) Debug::LogErrorCat(Class().name, " did not find a Gift for day ", day, "!");
  return gift;
}

DailyGiftBase* DailyGiftManagerData::GetDailyGiftBase(int day) const {
  const Gift* gift = GetDailyGift(day);
  if (!gift) return nullptr;
  const SceneObject* object = gift->reference.SceneObject();
  if (!object) {
    Debug::LogErrorCat(Class().name, " did not find a Gift reference for day ", day, " in this scene!");
    return nullptr;
  }
  // The last object below that bears the failSafeName of any day wins. Empty names are passed
  // over, as they would match entries without a failSafeName.
  for (const GuidComponent* part : object->AllBelow<GuidComponent>(Inactive::Include)) {
    const std::string& name = part->object->name;
    if (!name.empty() && Contains(dailyGifts, name, &Gift::failSafeName)) object = part->object;
  }
  return object->Get<DailyGiftBase>();
}

int DailyGiftManagerData::GetDailyGiftIndex(const DailyGiftBase* gift) const {
  return IndexOf(dailyGifts, gift->object, [](const Gift& one) { return one.reference.SceneObject(); });
}
