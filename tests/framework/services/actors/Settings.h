#pragma once

#include <stdexcept>

#include "framework/services/RemoteConfigHandler.h"

// Keeps what it is fed, unless it cannot read it. One that is told to puts others in place of the list.
class TextSetting : public CustomRemoteConfig {
 public:
  std::string key;
  std::string text = "designer's";
  Ref<RemoteConfigParameters> next;

  const std::string& JsonKey() const override { return key; }
  void FromJson(const std::string& jsonData) override {
    if (jsonData == "broken") throw std::runtime_error("cannot read " + key);
    text = jsonData;
    if (next) RemoteConfigHandler::Instance()->SetRemoteConfigParameters(next);
  }
};
