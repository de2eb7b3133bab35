#pragma once

#include "framework/services/CustomRemoteConfig.h"

// Where the hosted files of the game are: {"url": "https://..."}
class CDNRemoteConfig : public CustomRemoteConfig {
 public:
  struct STORED RemoteConfigCDN {
    std::string url;  // of the hosting configuration
  };

  const std::string& JsonKey() const override { return _releaseValue; }
  void FromJson(const std::string& jsonData) override;

  bool IsReady() const { return _isReady; }
  const std::string& GetURL() const { return _remoteConfigCdn.url; }  // empty until it is known

 private:
  STORED std::string _releaseValue;      // the key
  STORED std::string _developmentValue;  // for designers to keep a second one at hand

  RemoteConfigCDN _remoteConfigCdn;
  bool _isReady = false;
};
