#pragma once

#include "framework/files/hosted/FileClientCore.h"
#include "framework/services/AppConfigTracker.h"

// Fetches what the family's games tell of each other, and hands each group of games to whoever shows it.
class CrossPromoCoreBehaviour : public Component {
 public:
  AppConfigTracker& Tracker();

 private:
  void OnStart() override { Update(); }
  Task<> Update();
  const std::string& KeyPattern() const;

  STORED Ref<FileClientCore> _fileClientCore;

 public:
  // The document's key on each kind of machine. "{0}" in it becomes the name of the running app.
  std::string FallbackConfigurationKey, AndroidConfigurationKey;
  std::string IosConfigurationKey;
  std::string HuaweiConfigurationKey;  // kept for files

 private:
  std::shared_ptr<AppConfigTracker> _tracker;

 public:
  // Kept for files.
  KEPT_BEFORE(IosConfigurationKey) std::string AmazonConfigurationKey;
};
