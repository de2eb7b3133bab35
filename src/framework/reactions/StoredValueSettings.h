#pragma once

#include <string>

#include "engine/objects/Component.h"

// Keeps a text or a number from one start of the game to the next. A press writes them, and events read them.
class StoredValueSettings : public Component {
 public:
  std::string key, value;
  std::string keyInt;
  int valueInt = 0;
  int defaultValue = 0;  // of a number that was never written
  bool setOnPointerDown = true;
  bool isString = true;  // a press writes the text
  bool isInt = false;    // ... the number

  void SetValue(std::string newValue);
  std::string GetValue() const;
  void SetValueInt(int newValue);
  int GetValueInt() const;

 private:
  void OnStart() override;
  void Store();
};
