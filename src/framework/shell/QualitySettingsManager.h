#pragma once

#include "framework/shell/ManagerBase.h"

class ManagerRunner;

// How smoothly the game runs. The screen never goes dark while a child looks at it.
class QualitySettingsManager : public ManagerBase {
 public:
  // Frames a second that a player sees, unless the screen shows fewer. Where a device is too slow for it, it
  // shows half as many, and so does a game without a window.
  NOT_STORED int TargetFramerate = 30;

  int Order() const override { return ManagerOrder::QUALITY_MANAGER; }
  void HandleAwake(ManagerRunner*) override;
  void HandleUpdate(ManagerRunner*) override;

 private:
  int FullRate() const;
  void SlowDown();
  void EnterRoom();

  int _lateFrames = 0;
  bool _isRoomOpening = false;
  int _roomsToWait = 0;  // until the full rate is tried again; 0 while it runs
  int _lastWait = 0;
};
