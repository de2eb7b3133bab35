#include "sights/music/DJStand.h"

#include "engine/maths/Lists.h"

void DJStand::OnStart() {
  clickable->onPointerTap += {this, &DJStand::ChooseSong};
  audioController->OnSoundStop += {this, &DJStand::EndDance};
  audioController->OnLoudnessReachedInterval += {this, &DJStand::PassOn};
  TryStartingDance();
}

void DJStand::ChooseSong() {
  if (audioClips.empty()) return;
  if (!isOn) {
    isOn = true;
    TryStartingDance();
    Play(0);
    return;
  }
  audioController->StopSound();
  if (currentClipIndex + 1 < Count(audioClips)) return Play(currentClipIndex + 1);
  isOn = false;
  currentClipIndex = 0;
}

void DJStand::Play(int index) {
  currentClipIndex = index;
  audioController->SetAudioClip(audioClips[index]);
  audioController->StartSound();
}

void DJStand::TryStartingDance() {
  if (isOn && characterDanceMoves) characterDanceMoves->StartDancing();
}

void DJStand::EndDance() {
  if (characterDanceMoves) characterDanceMoves->StopDancing();
}

void DJStand::PassOn(int interval) {
  if (isOn && characterDanceMoves) characterDanceMoves->PlayMoveByIndex(interval);
}
