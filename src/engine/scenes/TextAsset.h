#pragma once

#include "engine/objects/DataAsset.h"

// A text that lies in content as a file of its own.
class TextAsset : public Asset {
 public:
  RUNTIME std::string text;

  static TextAsset* Load(const std::string& file);
};
