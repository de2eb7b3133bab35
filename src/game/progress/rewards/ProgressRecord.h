#pragma once

#include "framework/rooms/SaveManager.h"

// What a player has earned, as the save has it.
namespace ProgressRecord {

inline const SaveManager::FreemiumFeatureData& Get() { return Find<SaveManager>()->freemiumFeatureJsonData; }

// To be changed, and saved.
inline SaveManager::FreemiumFeatureData& Change() {
  auto* saves = Find<SaveManager>();
  saves->SaveFreemiumFeatureJson();
  return saves->freemiumFeatureJsonData;
}

}  // namespace ProgressRecord
