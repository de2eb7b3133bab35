/*
 * Records which calls a ManagerRunner makes to its managers and in what order. Each Handle method
 * of Reporter appends one entry to the shared list calls, such as "awake 2" for order 2.
 */
#pragma once

#include "framework/shell/ManagerRunner.h"
#include "framework/shell/MenuManagerBase.h"
#include "framework/shell/RoomManagerBase.h"

inline PerGame<std::vector<std::string>> calls;

// Writes down what it is told.
class Reporter : public ManagerBase {
 public:
  int order = 0;
  bool fails = false;
  RUNTIME bool foundAll = false;

  int Order() const override { return order; }
  void HandleAwake(ManagerRunner* runner) override {
    // True only if the runner holds exactly four runtime managers and the global lookup finds this
    // same runner.
    foundAll = runner->RuntimeManagers().size() == 4 && ManagerRunner::FindManagerRunner() == runner;
    Report("awake");
  }
  void HandleStart(ManagerRunner*) override { Report("start"); }
  void HandleUpdate(ManagerRunner*) override { Report("update"); }
  void HandleLateUpdate(ManagerRunner*) override { Report("late"); }
  void HandleReloadGame() override { Report("reload"); }

 private:
  void Report(const std::string& what) {
    calls->push_back(what + " " + std::to_string(order));
    // Thrown after the entry is written, so a failing call is still recorded.
    if (fails) throw std::runtime_error("a manager fails");
  }
};

class Places : public RoomManagerBase {
 public:
  bool isInMainMenu = false;
  bool IsInMainMenu() const override { return isInMainMenu; }
};
