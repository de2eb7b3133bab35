#pragma once

#include "framework/actions/modules/ActionModule.h"
#include "framework/shell/sound/AudioController.h"
#include "framework/utility/NotCopied.h"

// Plays a sound where its target is, and stops it. Others see the sound end, and tell: ActionAudioControl
// does.
class ActionModuleAudioControl : public ActionModule {
 public:
  Ref<AudioClip> clip;
  float volume = 1;
  bool loop = false;
  bool lockController = false;  // saves have it: each module has a player of its own
  bool is3D = true;
  bool inversed = false;        // Execute stops it
  bool fade = false;            // in and out
  float fadeDuration = 0;       // in; out takes a second
  float delay = 0;              // before a sound that does not fade in
  bool consistentPlay = false;  // stays behind when the target moves

  AudioController* Player() const { return _player; }        // nullptr before the first run
  void SetAudioClip(Transform* target, AudioClip* newClip);  // for the next time
  void SetVolume(Transform* target, float newVolume, float duration);
  void Release();  // the player, when the owner goes

 private:
  bool IsReady(Transform* target) override;
  void Play(const Run& run) override;
  void Stop(bool) override {}
  bool GoesOnBack() const override { return inversed; }

  NotCopied<Ref<AudioController>> _player;
};
