#pragma once

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"
#include "engine/time/PerGame.h"
#include "framework/services/CustomRemoteConfig.h"

// Fetches the settings from the net, once, and feeds them to their assets.
class RemoteConfigHandler : public Component {
 public:
  // The one that started last, or, when that has gone with its scene, another one.
  static RemoteConfigHandler* Instance();

  Event<> OnDataSet;  // comes before HasValidRemoteData is true: who subscribes late asks that
  RUNTIME bool HasValidRemoteData = false;

  void FetchData() { Fetch(); }
  void SetRemoteConfigParameters(RemoteConfigParameters* config) { _remoteConfigGame = config; }
  void UpdateLocalValues();

 private:
  void OnStart() override;
  Task<> FetchWhenReady();
  Task<> Fetch();

  STORED Ref<RemoteConfigParameters> _remoteConfigGame;
  STORED bool _autoFetchData = false;

  static inline PerGame<Ref<RemoteConfigHandler>> _instance;
};
