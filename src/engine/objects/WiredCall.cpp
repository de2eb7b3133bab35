#include "engine/objects/WiredCall.h"

#include "engine/log/Log.h"
#include "engine/objects/StandIn.h"

StandIn* WiredCall::Argument::Supplier() const {
  Object* target = object;
  return target && !Accepts(*type, *target->Class().value) ? As<StandIn>(target) : nullptr;
}

Value WiredCall::Argument::Get() const {
  if (StandIn* standIn = Supplier()) return standIn->GetObject();
  return object ? Value(object.Get()) : constant;
}

void WiredCall::CheckContent() const {
  if (!target || (As<StandIn>(target.Get()) && !isForStandIn)) return;
  std::vector<const ValueType*> types;
  for (const Argument& argument : arguments) types.push_back(argument.type);
  const ClassInfo::Call called = FindMethod(target->Class(), method, types);
  if (called && !called->list.empty())
    RefuseMissingElement(target, *called, arguments[called->index].constant);
}

void WiredCall::Call(std::span<const Value> eventArguments) const {
  Object* receiver = target;
  if (auto* standIn = isForStandIn ? nullptr : As<StandIn>(receiver))
    receiver = standIn->GetObject().GetObject();
  if (!receiver) return;
  static Object* const kNone = nullptr;
  std::vector<const ValueType*> types;
  std::vector<Value> values;
  std::vector<void*> handed;
  values.reserve(arguments.size());  // they stay where they are
  for (const Argument& argument : arguments) {
    // -1 becomes the largest size_t, so it is never below the event's count.
    const auto number = std::size_t(argument.fromEvent);
    const Value& value =
        values.emplace_back(number < eventArguments.size() ? eventArguments[number] : argument.Get());
    // None has no usable type, so the declared one chooses the method and a null pointer is handed
    // over.
    types.push_back(value.IsNone() ? argument.type : value.Type());
    handed.push_back(value.IsNone() ? const_cast<Object**>(&kNone) : value.Data());
  }
  if (const ClassInfo::Call called = FindMethod(receiver->Class(), method, types)) {
    CallMethod(receiver, called, handed);
  } else {
    Log::Error("\"" + method + "\" does not take what the event hands over", receiver);
  }
}
