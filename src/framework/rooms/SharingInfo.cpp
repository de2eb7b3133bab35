#include "framework/rooms/SharingInfo.h"

#include "engine/maths/Lists.h"

namespace Framework::Core {

const SharingInfo::SaveInfo* SharingInfo::GetSaveInfoWithIndex(int index) const {
  return index >= 0 && index < Count(GamesData) ? &GamesData[index] : nullptr;
}

}  // namespace Framework::Core
