#include "backstage/ConsolesHandler.h"

#include "engine/time/MainThread.h"

ConsolesHandler::ConsolesHandler(std::function<void()> onErrorLogged)
    : _onErrorLogged(std::make_shared<std::function<void()>>(std::move(onErrorLogged))),
      _before(Log::SetListener({})) {
  // Workers log too, and may still do so when nobody wants to know any more.
  const std::weak_ptr heard = _onErrorLogged;
  Log::SetListener([heard, before = _before](const Log::Entry& entry) {
    if (before) before(entry);
    if (entry.kind < Log::Kind::Error) return;
    MainThread::Post([heard] {
      if (const auto tell = heard.lock()) (*tell)();
    });
  });
}
