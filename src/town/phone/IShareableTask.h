#pragma once

#include "framework/identity/ShareableTag.h"

// What the phone calls: a vehicle, or a little game. The name of its tag is the task id, by which all games
// of the family know it.
class IShareableTask {
 public:
  virtual ~IShareableTask() = default;

  virtual void Execute(int gameId) = 0;  // for that game of the family; 0 for this one
  virtual void Revert() = 0;
  virtual void Stop(bool playSound) = 0;
  virtual void End() = 0;
  virtual const ShareableTag* TaskId() const = 0;
};
