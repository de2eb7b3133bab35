#pragma once

#include "framework/serializer/InstanceProvider.h"

// Pictures and sounds are never saved by value. What this game ships is found by its number; what another
// game of the family has brought along is made of what the asset database keeps of it.
namespace FastSerializer {

class SpriteProvider final : public InstanceProvider {
 public:
  int Order() const override { return 10; }
  bool CanProvide(const ClassInfo& type) const override;
  bool SetupInstance(Object* object, std::int32_t identifier, SerializationTree& tree,
                     bool isRoot) const override;
  Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                       DeserializeLoadFlags flags) const override;
};

class AudioClipProvider final : public InstanceProvider {
 public:
  int Order() const override { return 10; }
  bool CanProvide(const ClassInfo& type) const override;
  bool SetupInstance(Object* object, std::int32_t identifier, SerializationTree& tree,
                     bool isRoot) const override;
  Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                       DeserializeLoadFlags flags) const override;
};

class Texture2DProvider final : public InstanceProvider {
 public:
  int Order() const override { return 10; }
  bool CanProvide(const ClassInfo& type) const override;
  bool SetupInstance(Object*, std::int32_t, SerializationTree&, bool) const override { return false; }
  Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                       DeserializeLoadFlags flags) const override;
};

}  // namespace FastSerializer
