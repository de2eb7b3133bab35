/*
 * Lets BoilingKettle decide whether a guest is ready and drives steam and whistle by two delayed
 * calls. Play schedules Steam and Stop schedules FallSilent; both cancel what is pending first, so
 * the later event wins. SetSteam works on the kettle kept in draggable and not on the socket's
 * guest, so one that was taken away can still fall silent.
 */
#include "sights/cookers/StoveKettle.h"

#include "framework/actions/ActionParticleSystemControl.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "town/kitchen/LiquidItem.h"

void StoveKettle::OnStart() {
  if (auto* socket = Get<Socket>()) {
    socket->onReceivedHandlerBase += {this, &StoveKettle::Play};
    socket->onRemovedHandlerBase += {this, &StoveKettle::Stop};
  }
  GoOn();
}

// The child may have left while a kettle whistled, or right after it was taken away.
void StoveKettle::GoOn() { BoilingKettle() ? Play() : FallSilent(); }

Draggable* StoveKettle::BoilingKettle() const {
  auto* heat = Get<DataHolderBool>();
  auto* socket = Get<Socket>();
  if (!socket || !heat || !heat->CheckAnyTrue()) return nullptr;
  for (SocketHandlerBase* guest : GuestsOf(*socket)) {
    auto* words = guest->object->GetBelow<DataHolderString>();
    auto* water = guest->object->GetBelow<LiquidItem>();
    // The amount has to be above the limit: at exactly 0.35, with the default, the kettle stays
    // quiet.
    if (words && words->ValueExists("kettle", true) && water && water->Amount() > amountValue) {
      return guest->Get<Draggable>();
    }
  }
  return nullptr;
}

void StoveKettle::Play() {
  Draggable* kettle = BoilingKettle();
  // Leaves before anything is cancelled, so another guest does not stop the last kettle from
  // falling silent.
  if (!kettle) return;
  draggable = kettle;
  CancelInvoke(&StoveKettle::FallSilent);
  CancelInvoke(&StoveKettle::Steam);
  Invoke(&StoveKettle::Steam, kUntilSteam);
}

void StoveKettle::Stop() {
  // Until Play has found a kettle there is nothing to silence.
  if (!draggable) return;
  CancelInvoke(&StoveKettle::Steam);
  CancelInvoke(&StoveKettle::FallSilent);
  Invoke(&StoveKettle::FallSilent, kUntilQuiet);
}

void StoveKettle::Steam() { SetSteam(true); }
void StoveKettle::FallSilent() { SetSteam(false); }

void StoveKettle::SetSteam(bool on) {
  auto* steam = draggable ? draggable->Get<ActionParticleSystemControl>() : nullptr;
  for (ActionBase* action : {static_cast<ActionBase*>(steam), static_cast<ActionBase*>(whistleSound)}) {
    // ExecuteRevert flips the action, so it is called only when the state differs; a second call
    // for the same state would undo the first.
    if (action && action->IsOn() != on) action->ExecuteRevert();
  }
}
