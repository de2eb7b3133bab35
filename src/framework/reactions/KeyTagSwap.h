#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/identity/KeyTag.h"

// Changes what kind of thing something is. Events call it with the thing.
class KeyTagSwap : public Component {
 public:
  Ref<KeyTag> swapKeyTag;     // the new one
  Ref<KeyTag> defaultKeyTag;  // the one that gives way

  void SwapKeyTag(Transform* thing);                 // the first value of its last holder
  void SwapKeyTagByDefaultKeyTag(Transform* thing);  // the first that fits, in each of its holders
};
