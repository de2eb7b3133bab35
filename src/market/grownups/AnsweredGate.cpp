/*
 * Turns a question on the screen into a task with one answer. ShowAsync hands out the task, and
 * the first call of End completes it; every way out that is bound here answers false.
 */
#include "market/grownups/AnsweredGate.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/ScreenManagerBase.h"

void AnsweredGate::OnStart() {
  const auto close = [this] { End(false); };
  *ScreenManagerBase::OnBack += {this, [this] { return End(false), true; }};
  *ManagerRunner::OnManagersReady += {this, close};  // the game begins anew
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnLoadingScreenShow += {this, close};
    rooms->OnRoomLoaded += {this, close};  // it may have come behind the loading screen
  }
}

Task<bool> AnsweredGate::ShowAsync(CancellationToken token) {
  _token = token;
  return _answer.GetTask();
}

void AnsweredGate::OnUpdate() {
  if (_token.IsCancelled()) End(false);
}

void AnsweredGate::End(bool isPassed) {
  // Destroying the object leads to OnDestroy, which calls End again. Only the first call may set
  // the result.
  if (std::exchange(_hasEnded, true)) return;
  _answer.SetResult(isPassed);
  Destroy(object);
}
