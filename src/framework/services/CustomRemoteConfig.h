#pragma once

#include <string>
#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"

// A setting that comes from the net. Each kind knows its key there and how to read its text.
class CustomRemoteConfig : public DataAsset {
 public:
  virtual const std::string& JsonKey() const { return _jsonKey; }
  virtual void FromJson(const std::string& jsonData) = 0;  // empty when the net does not know the key

 private:
  STORED std::string _jsonKey;
};

// All settings that are fed together, in this order.
class RemoteConfigParameters : public DataAsset {
 public:
  std::vector<Ref<CustomRemoteConfig>> configParams;
};
