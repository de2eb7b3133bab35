#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "engine/objects/Object.h"
#include "framework/serializer/DeserializationTree.h"

class SerializationTree;

// Decides for one kind of object what its records begin with, and where the object comes from that a record
// fills: made anew, found, or shipped with the game.
class InstanceProvider {
 public:
  virtual ~InstanceProvider() = default;

  virtual bool CanProvide(const ClassInfo& type) const = 0;
  // Lower ones are asked first.
  virtual int Order() const = 0;

  // False leaves the object out of the file.
  virtual bool ShouldWrite(Object*, std::int32_t /*identifier*/, SerializationTree&, bool /*isRoot*/) const {
    return true;
  }
  // Writes the head of a record and answers whether its fields follow.
  virtual bool SetupInstance(Object* object, std::int32_t identifier, SerializationTree& tree,
                             bool isRoot) const = 0;

  struct Instance {
    Object* object = nullptr;
    bool hasFields = false;  // that are to be read into it
  };
  // Reads what SetupInstance wrote.
  virtual Instance GetInstance(DeserializationTree& tree, const ClassInfo& type, std::int32_t identifier,
                               DeserializeLoadFlags flags) const = 0;
};

// All that the program has, sorted by order.
const std::vector<std::unique_ptr<InstanceProvider>>& InstanceProviders();
