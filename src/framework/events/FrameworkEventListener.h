#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "engine/objects/WiredCall.h"
#include "framework/events/ParameterHolders.h"

using Types = std::vector<const ValueType*>;
using Values = std::vector<Value>;

// One call that a designer wired to an event: a method of an object, found by its name and the types of its
// arguments.
//
// Each argument position has a holder with a constant; where `remap` names the position, the event's own
// argument of that number takes its place. Only public methods can be reached, since others stand in no class
// table.
class STORED FrameworkEventListener {
 public:
  bool useDynamicParameter = true;  // a DynamicEventParameter as target means the object that it supplies
  Ref<Object> targetObject;
  std::optional<std::string> methodName;

  FrameworkEventListener();
  FrameworkEventListener(Object* target, std::string method, std::span<const Value> constants = {});
  // Written once, in the source, for every class with events copies and destroys these.
  FrameworkEventListener(const FrameworkEventListener& other);
  FrameworkEventListener(FrameworkEventListener&& other) noexcept;
  FrameworkEventListener& operator=(const FrameworkEventListener& other);
  FrameworkEventListener& operator=(FrameworkEventListener&& other) noexcept;
  ~FrameworkEventListener();

  void Wire(const WiredCall& call);  // as written in content

  // Whether somebody is missing whom it needs. Takes her from another one that is wired in the same way:
  // `find` answers who she is here.
  bool IsLost() const;
  void Mend(const FrameworkEventListener& original, const std::function<Object*(Object*)>& find);

  void CheckTypes();  // throws when the method does not take what it is called with

  // Calls the method and answers its result; none when there is nothing to call.
  Value Invoke(std::span<const Value> arguments = {});

  const ValueType* GetReturnType();
  const ValueType* GetTargetObjectType() const;
  Types GetInvokeTypes();
  Values GetInvokeValues(std::span<const Value> arguments);

  // The types of the event's arguments, known once the event has been loaded. They outlive the listener.
  void SetDynamicTypes(std::span<const ValueType* const> types) { _dynamicTypes = types; }

  // Make new constants. False, and the old ones stay, when one is of a type that designers cannot set.
  bool CreateMethodFromValues(std::string method, std::span<const Value> values);
  bool CreateMethodFromTypes(std::string method, std::span<const ValueType* const> types);
  bool CreateFromValues(std::span<const Value> values);
  bool CreateFromTypes(std::span<const ValueType* const> types);
  static bool CanCreateFromTypes(std::span<const ValueType* const> types);

  int TryGetDynamicParameterIndex(int position) const;  // -1 for a constant
  void SetRemap(std::uint8_t outputIndex, std::uint8_t dynamicIndex);
  void RemoveRemap(std::uint8_t outputIndex);

  void OnAfterDeserialize() { _plan = {}; }

 private:
  // What the arrays below come to, made at the first call. A copy makes its own.
  struct Plan {
    Plan() = default;
    Plan(const Plan&) {}
    Plan& operator=(const Plan&) {
      *this = Plan();
      return *this;
    }
    Plan(Plan&&) = default;
    Plan& operator=(Plan&&) = default;

    bool isMade = false;
    std::vector<ParameterBase*> holders;  // by position; nullptr where none has it
    std::vector<int> dynamic;             // by position; -1 for a constant
    std::vector<void*> constants;         // by position, while every one is a plain constant
    bool isConstant = false;

    const ClassInfo* quickIn = nullptr;  // the class of a target that only needs the constants
    const ClassInfo* lookedIn = nullptr;
    std::string lookedFor;
    Types lookedWith;
    ClassInfo::Call method;
  };

  template <class Visit>
  void VisitHolders(Visit&& visit);
  void MakePlan();
  const ValueType* TypeAt(std::size_t position) const;
  const ClassInfo::Call& FindMethod(const ClassInfo& type, std::span<const ValueType* const> types);
  bool Take(std::vector<std::unique_ptr<ParameterBase>> holders);

  STORED std::vector<BoolValueHolder> boolParameters;
  STORED std::vector<ByteValueHolder> byteParameters;
  STORED std::vector<FloatValueHolder> floatParameters;
  STORED std::vector<IntValueHolder> intParameters;
  STORED std::vector<StringValueHolder> stringParameters;
  STORED std::vector<ObjectValueHolder> objectParameters;
  STORED std::vector<Vector2ValueHolder> vector2Parameters;
  STORED std::vector<Vector3ValueHolder> vector3Parameters;
  STORED std::vector<Vector4ValueHolder> vector4Parameters;
  STORED std::vector<ColorValueHolder> colorParameters;
  STORED std::vector<EnumValueHolder> enumParameters;
  STORED std::vector<TypeValueHolder> typeParameters;
  STORED std::optional<std::vector<std::uint8_t>> remap;  // pairs: position, number of the event's argument

  std::span<const ValueType* const> _dynamicTypes;
  Plan _plan;
};
