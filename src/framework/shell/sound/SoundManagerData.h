#pragma once

#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/objects/Ref.h"
#include "framework/shell/sound/SoundManager.h"

// The sounds that all of the game shares.
class SoundManagerData : public DataAsset {
 public:
  NOT_STORED Ref<AudioClip> gameStartSound;
  NOT_STORED Ref<AudioClip> gameMainMusic;
  NOT_STORED Ref<AudioClip> buttonSound;  // of buttons that have none of their own
  NOT_STORED std::vector<SoundManager::DropData> dropSounds;
  NOT_STORED std::vector<SoundManager::ConsumeData> consumingSounds;
  NOT_STORED Ref<AudioClip> dailyGiftPopup;
  NOT_STORED Ref<AudioClip> dailyGiftReveal;
  NOT_STORED Ref<AudioClip> dailyGiftCollect;
  NOT_STORED std::vector<SoundManager::SnoreSoundData> snoringSounds;
  NOT_STORED SoundManager::FartingSoundData fartingSound;
};
