#pragma once

#include "framework/shell/ManagerBase.h"

// The rooms, as the floors below them know them.
class RoomManagerBase : public ManagerBase {
 public:
  int Order() const override { return ManagerOrder::ROOM_MANAGER; }

  virtual bool IsInMainMenu() const = 0;
};
