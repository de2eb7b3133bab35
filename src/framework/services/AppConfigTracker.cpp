/*
 * Loads the configuration and hands each of its groups to the callbacks kept under that group's
 * key. The same map entry holds the callbacks and the last group, so it does not matter whether a
 * subscriber or the group comes first.
 */
#include "framework/services/AppConfigTracker.h"

#include "framework/files/hosted/FileClientExtensions.h"

Task<AppConfigTracker::ConfigurationPointer> AppConfigTracker::UpdateConfigAsync(
    std::string configurationKey, CancellationToken cancellation) {
  // Keeps the tracker alive while the loading is suspended, even if its owner replaces it
  // meanwhile.
  const auto self = shared_from_this();
  using FileClientExtensions::LoadObjectFromJsonAsync;
  auto loaded =
      co_await LoadObjectFromJsonAsync<CrossPromoConfiguration>(*_fileClient, configurationKey, cancellation);
  if (!loaded) co_return nullptr;
  auto configuration = std::make_shared<const CrossPromoConfiguration>(std::move(*loaded));
  UpdateGroups(configuration);
  co_return configuration;
}

void AppConfigTracker::UpdateGroups(ConfigurationPointer configuration) {
  // Set before the callbacks run, so that they can already read the new configuration.
  Configuration = configuration;
  for (const GamesGroup& group : configuration->Groups) {
    StateData& state = _dataListeners[group.GroupKey];
    // Points at the group but shares ownership of the whole configuration, so the group stays
    // valid for as long as somebody holds it.
    state.CurrentValue = GroupPointer(configuration, &group);
    state.Callbacks(state.CurrentValue);
  }
  ConfigurationChanged(configuration);
}

void AppConfigTracker::SubscribeGroupChange(const GroupCallback& callback, const std::string& key) {
  StateData& state = _dataListeners[key];
  state.Callbacks += callback;
  if (state.CurrentValue) callback(state.CurrentValue);
}

void AppConfigTracker::UnsubscribeGroupChange(const GroupCallback& callback, const std::string& key) {
  _dataListeners[key].Callbacks -= callback;
}
