#pragma once

#include <exception>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/objects/Task.h"

// The service on the net that the game reports to and takes settings from. The game plays as well without an
// answer. This one is a desktop's, which answers at once: what happens goes to the log, and the settings are
// the texts by key in `remoteConfig.json`, in the app's own folder. Other machines, and tests, derive theirs
// and hand it in.
class Cloud {
 public:
  virtual ~Cloud() = default;

  static Cloud& Get();
  static void Use(std::unique_ptr<Cloud> cloud);  // until the end of the game

  // What the machine lacks for the service; empty when nothing is missing.
  virtual Task<std::string> CheckDependencies();
  virtual Task<> StartServices(std::string environment);

  struct Parameter {
    std::string name, value;
  };
  virtual void CollectEvents(bool isCollecting) { _isCollecting = isCollecting; }
  virtual void SendEvent(const std::string& name, const std::vector<Parameter>& parameters);
  virtual void Report(const std::exception& exception);  // one that the game has survived

  // What has been fetched counts once it is activated.
  enum class FetchStatus { Success, Failure, Pending };
  virtual Task<FetchStatus> FetchConfiguration();
  virtual Task<> ActivateConfiguration();
  virtual std::string ConfigurationText(const std::string& key) const;  // empty when there is none

 private:
  bool _isCollecting = false;
  std::map<std::string, std::string> _fetched, _configuration;
};
