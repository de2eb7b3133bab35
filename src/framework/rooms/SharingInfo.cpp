#include "framework/rooms/SharingInfo.h"

#include "engine/maths/Lists.h"

const SharingInfo::SaveInfo* SharingInfo::GetSaveInfoWithIndex(int index) const {
  return index >= 0 && index < Count(GamesData) ? &GamesData[index] : nullptr;
}
