#pragma once

#include "framework/shell/sound/AudioController.h"
#include "framework/shell/sound/SoundManager.h"

// The sound of what goes on until somebody ends it, such as a tap that runs. It takes the place of the one
// that the player has.
inline void StopLoop(Ref<AudioController>& player) {
  if (player) player->Stop();
  player = nullptr;
}
inline void PlayLoop(Ref<AudioController>& player, AudioClip* clip, const Component* from) {
  StopLoop(player);
  player = SoundManager::Play(clip, {.loop = true, .target = from->transform});
}
