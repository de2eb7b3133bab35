/*
 * Logs a line for each frame, change of focus, pause and its own end, so tests can compare the
 * order of these calls.
 */
#pragma once

#include "engine/log/Log.h"
#include "engine/objects/Component.h"

// Tells what it hears of the app.
class Visitor : public Component {
 private:
  void OnUpdate() override { Log::Information("frame"); }
  void OnFocus(bool focused) override { Log::Information(focused ? "focus gained" : "focus lost"); }
  void OnPause(bool paused) override { Log::Information(paused ? "paused" : "resumed"); }
  void OnDestroy() override { Log::Information("gone"); }
};
