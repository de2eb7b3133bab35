#pragma once

#include <vector>

#include "engine/objects/Component.h"
#include "framework/identity/Guid.h"

// Lets any scene find this object by 16 bytes that nothing else has.
class StaticReference : public Component {
 public:
  std::vector<std::uint8_t> serializedGuid;  // none, or 16

  static StaticReference* Find(const Guid& guid);  // nullptr when there is none

 private:
  void OnCreate() override;
  void OnDestroy() override;
};
