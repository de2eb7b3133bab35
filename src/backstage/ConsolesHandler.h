#pragma once

#include <functional>
#include <memory>

#include "engine/log/Log.h"
#include "engine/reflection/Markers.h"

// Watches the log for errors as long as it lives. Whoever listened before goes on hearing all of it.
class RUNTIME ConsolesHandler {
 public:
  explicit ConsolesHandler(std::function<void()> onErrorLogged);  // in the next frame, whoever has logged it
  ~ConsolesHandler() { Log::SetListener(_before); }
  ConsolesHandler(const ConsolesHandler&) = delete;
  ConsolesHandler& operator=(const ConsolesHandler&) = delete;

 private:
  std::shared_ptr<std::function<void()>> _onErrorLogged;
  Log::Listener _before;
};
