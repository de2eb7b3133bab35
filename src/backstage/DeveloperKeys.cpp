/*
 * Watches two keys at the end of each frame, whatever room is open. Listen adds a new callback
 * with each call, so it is meant to be called once; a second call would answer each key twice.
 */
#include "backstage/DeveloperKeys.h"

#include "backstage/Rooms.h"
#include "engine/audio/AudioClip.h"
#include "engine/input/Keys.h"
#include "engine/scenes/Resources.h"
#include "engine/time/FrameLoop.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/SoundManager.h"

namespace DeveloperKeys {
namespace {

void RingBell() { SoundManager::Play(Resources::Load<AudioClip>("bell")); }

void Reload() {
  ManagerRunner* runner = ManagerRunner::FindManagerRunner();
  if (!runner) return;
  runner->OnUnfocus();  // or all that was done in this room would be lost
  // Without a played room StartRoom keeps its value. It has to be set before the reload begins.
  if (Room* room = PlayedRoom()) Find<RoomManager>()->StartRoom = room;
  runner->ReloadGame();
}

}  // namespace

void Listen() {
  FrameLoop::Add(Phase::LateUpdate, [] {
    if (Keys::WentDown(Key::Bell)) Guarded("the bell key", nullptr, RingBell);
    if (Keys::WentDown(Key::Reload)) Guarded("the reload key", nullptr, Reload);
  });
}

}  // namespace DeveloperKeys
