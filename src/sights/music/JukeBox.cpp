#include "sights/music/JukeBox.h"

#include "engine/physics/BoxCollider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

constexpr float kTurnTime = 1;  // seconds

}  // namespace

// Before the action starts: music that played when the child left goes on with the chosen record.
void JukeBox::OnCreate() {
  if (AudioClip* record = Record()) actionAudioControl->control.clip = record;
}

void JukeBox::OnStart() {
  leftArrow->onPointerTap += {this, &JukeBox::TurnLeft};
  rightArrow->onPointerTap += {this, &JukeBox::TurnRight};
  buttonToggle->onPointerTap += {this, &JukeBox::Toggle};
}

// --- paying ---

void JukeBox::TransformExecuteEnd() {
  const std::vector<SocketHandlerBase*> coins = GuestsOf(*coinSocket);
  if (coins.empty()) return;
  SocketHandlerBase* handler = coins.front();
  coinSocket->TryToRemove(handler, false, true);
  if (auto* coin = handler->Get<Draggable>()) {
    coin->DestroyMe(false, false, true);
    // A coin that has no place to come back to is not destroyed, and falls out again.
    if (!coin->isRespawning && !IsBeingDestroyed(coin->object)) handler->DropInFront(coinSocket->zone);
  }
  SetPaid(true);
}

void JukeBox::SetPaid(bool isPaid) {
  isCanPlay = isPaid;
  ComponentSetActive<BoxCollider2D>(coinSocket, !isPaid);
}

// --- music ---

void JukeBox::Toggle() {
  if (!_taps.IsFirst() || !isCanPlay) return;
  actionAudioControl->IsOn() ? StopMusic() : StartMusic();
}

void JukeBox::StartMusic() {
  actionAudioControl->Execute();
  isOn.Invoke();
}

void JukeBox::StopMusic() {
  if (!actionAudioControl->IsOn()) return;
  actionAudioControl->Revert();
  SetPaid(false);
  isOff.Invoke();
}

// --- records ---

void JukeBox::Turn(int step, float degrees) {
  StopMusic();
  if (audioClips.empty()) return;
  _turn->Kill(true);  // or they would stop between two records
  _turn = Tweens::RotateLocal(cdsTransform, {0, 0, degrees}, kTurnTime, RotateMode::AddToOwn);
  audioIndex = Around(audioIndex + step, audioClips.size());
  if (AudioClip* record = Record()) actionAudioControl->SetAudioClip(record);
}

AudioClip* JukeBox::Record() const {
  const Ref<AudioClip>* record = At(audioClips, audioIndex);
  return record ? record->Get() : nullptr;
}
