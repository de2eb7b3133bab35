#pragma once

#include "framework/files/hosted/ScriptableWebFileClient.h"
#include "framework/services/CDNRemoteConfig.h"

// Hosted files whose address comes from the net. Until that is known, everybody who wants one waits a while;
// then the designer's address has to do.
class ScriptableRemoteConfigWebFileClient : public ScriptableWebFileClient {
 public:
  Task<> CheckCreatedClient() override;

 private:
  STORED Ref<CDNRemoteConfig> _cdnRemoteConfig;
};
