#pragma once

#include "engine/device/Device.h"
#include "framework/files/hosted/ScriptableWebFileClient.h"

// Where the games of the family find out about each other. Content has one asset of this class, of the same
// name.
class AppSettings : public DataAsset {
 public:
  static constexpr char ScriptableFileName[] = "AppSettings";

  Ref<ScriptableWebFileClient> DevelopmentFileClient;
  Ref<ScriptableWebFileClient> ReleaseFileClient;
  NOT_STORED Ref<ScriptableFileClient> LocalFileClient;  // has the same files as long as nobody hosts them
  std::string AppGroup;                                  // of this game, in the configuration on the net
  std::string UrlPropertyKey = "click_url";              // the option that leads to a game's page
  std::string UrlSchemeKey = "url_scheme";
  // The configuration, for each kind of machine and store.
  std::string FallbackConfigurationKey = "fallback/Configs/nimbra_street_data.json";
  std::string AndroidConfigurationKey = "android/Configs/nimbra_street_data.json";
  std::string AmazonConfigurationKey = "amazon/Configs/nimbra_street_data.json";
  std::string IosConfigurationKey = "ios/Configs/nimbra_street_data.json";
  std::string HuaweiConfigurationKey = "huawei/Configs/nimbra_street_data.json";
  std::string LocalPathInProvider = "AppStatus/";  // before every key

  ScriptableWebFileClient* FileClient() const {
    return Device::Get().isDevelopmentBuild ? DevelopmentFileClient : ReleaseFileClient;
  }
};
