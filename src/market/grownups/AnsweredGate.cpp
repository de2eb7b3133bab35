#include "market/grownups/AnsweredGate.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ScreenManagerBase.h"

void AnsweredGate::OnStart() {
  *ScreenManagerBase::OnBack += {this, [this] { return End(false), true; }};
  if (auto* rooms = Find<RoomManager>()) rooms->OnLoadingScreenShow += {this, [this] { End(false); }};
}

void AnsweredGate::End(bool isPassed) {
  if (std::exchange(_hasEnded, true)) return;
  _answer.SetResult(isPassed);
  Destroy(object);
}
