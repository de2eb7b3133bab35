#pragma once

#include <map>
#include <memory>

#include "engine/objects/Event.h"
#include "framework/files/hosted/IFileClient.h"
#include "framework/services/CrossPromoConfiguration.h"

// Holds the configuration of the family's games, and tells who wants to know of a group when it arrives. Held
// by a shared pointer.
class AppConfigTracker : public std::enable_shared_from_this<AppConfigTracker> {
 public:
  using ConfigurationPointer = std::shared_ptr<const CrossPromoConfiguration>;
  using GroupPointer = std::shared_ptr<const GamesGroup>;
  using GroupCallback = Event<GroupPointer>::Entry;

  explicit AppConfigTracker(std::shared_ptr<IFileClient> fileClient) : _fileClient(std::move(fileClient)) {}

  ConfigurationPointer Configuration;  // the last one that arrived
  Event<ConfigurationPointer> ConfigurationChanged;

  // Answers none when there is no such file now.
  Task<ConfigurationPointer> UpdateConfigAsync(std::string configurationKey, CancellationToken cancellation);

  // A group that has arrived already is told at once.
  void SubscribeGroupChange(const GroupCallback& callback, const std::string& key);
  void UnsubscribeGroupChange(const GroupCallback& callback, const std::string& key);

 private:
  struct StateData {
    Event<GroupPointer> Callbacks;
    GroupPointer CurrentValue;
  };
  void UpdateGroups(ConfigurationPointer configuration);

  std::shared_ptr<IFileClient> _fileClient;
  std::map<std::string, StateData> _dataListeners;  // by the group's key
};
