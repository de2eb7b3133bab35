#pragma once

#include "framework/rooms/SaveManager.h"

// What a player has earned, as the save has it.
namespace ProgressRecord {

inline const SaveManager::FreemiumFeatureData& Get() { return Find<SaveManager>()->freemiumFeatureJsonData; }

// To be changed: it is written at the end of the frame.
inline SaveManager::FreemiumFeatureData& Change() {
  auto* saves = Find<SaveManager>();
  saves->SaveFreemiumFeatureJsonSoon();
  return saves->freemiumFeatureJsonData;
}

}  // namespace ProgressRecord
