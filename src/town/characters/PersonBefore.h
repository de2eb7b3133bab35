#pragma once

#include "framework/events/ParameterHolders.h"
#include "framework/identity/ShareableTag.h"

// Stands for the face of whoever stands before it, in designer events: a mirror is there for everybody.
class PersonBefore : public DynamicEventParameter {
 public:
  float reach = 3;                       // world units to each side
  MAYBE Ref<CharacterTag> characterTag;  // who is meant while nobody stands there, if any

  Value GetObject() override;
  const ValueType* GetObjectType() const override;
};
