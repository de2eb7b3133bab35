#include "framework/rooms/SharingInfo.h"

namespace Framework::Core {

const SharingInfo::SaveInfo* SharingInfo::GetSaveInfoWithIndex(int index) const {
  return index >= 0 && index < std::ssize(GamesData) ? &GamesData[index] : nullptr;
}

}  // namespace Framework::Core
