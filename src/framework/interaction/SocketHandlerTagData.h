#pragma once

#include <optional>
#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"
#include "framework/interaction/SocketTag.h"

class Transform;

// Something that is different about an item while it is in a certain kind of place.
struct SocketHandlerReceiveEffectModule {
  // Files store the numbers. Single numbers stand in x.
  enum class Type {
    Offset = 0,           // from where the socket would put it
    Rotation = 1,         // degrees
    Scale = 2,            // otherwise 1
    ReceiveDuration = 3,  // seconds, in place of the socket's
    SnapOverride = 4,     // where its preview shows, in place of the computed one
    InstantSnap = 5,      // its preview jumps there
    DetectionRadius = 6,  // diameter of the circle that has to touch the socket
    DetectionOffset = 7,  // of that circle
    ColliderSize = 8,
    ColliderOffset = 9,
    SupportOffset = 10,
    IgnoreDetection = 11,  // 1: only a full socket takes it, 0: only one with room
  };

  Vector2 value;
  Type type = Type::Offset;
  Ref<Transform> transform;

  SocketHandlerReceiveEffectModule() = default;
  SocketHandlerReceiveEffectModule(Vector2 much, Type ofWhat) : value(much), type(ofWhat) {}
};

// A kind of place that an item fits.
struct SocketHandlerTagData {
  Ref<SocketTag> tag;
  std::vector<SocketHandlerReceiveEffectModule> effects;
  bool hoverOnly = false;  // it may show itself there, but not stay
  bool enabled = true;

  SocketHandlerTagData() = default;
  SocketHandlerTagData(SocketTag* kind) : tag(kind) {}

  std::optional<Vector2> GetEffectValue(SocketHandlerReceiveEffectModule::Type type) const;
};
