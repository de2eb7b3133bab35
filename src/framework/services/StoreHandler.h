#pragma once

#include "engine/objects/Task.h"
#include "framework/services/BaseManager.h"

// Shows a page of the store, if a grown-up agrees.
class StoreHandler : public BaseManager<StoreHandler> {
 public:
  void OpenStore(const std::string& appId) { AskAndOpen(appId); }

 private:
  Task<> AskAndOpen(std::string appId);
};
