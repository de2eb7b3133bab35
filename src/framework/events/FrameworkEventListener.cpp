// Late binding of one call: finds the method by name and types; a call that does not fit does nothing.
// Assumes that the twelve arrays of constants change only through this class or a load.
// Steps: sort the constants by position, resolve the overload, marshal arguments into place, call. With plain
// constants alone, the second call skips all but the last.
// The arrays own the constants and are the stored form; the plan is a cache that points into them.

#include "framework/events/FrameworkEventListener.h"

#include <algorithm>
#include <array>

namespace {

constexpr std::size_t kMostPositions = 255;  // a holder keeps its position in a byte
constexpr std::size_t kMostArguments = 16;   // more than any method takes

// Arguments are handed over by address, so a null object needs a place that holds a null pointer.
Object* const kNoObject = nullptr;

}  // namespace

FrameworkEventListener::FrameworkEventListener() = default;
FrameworkEventListener::FrameworkEventListener(const FrameworkEventListener&) = default;
FrameworkEventListener::FrameworkEventListener(FrameworkEventListener&&) noexcept = default;
FrameworkEventListener& FrameworkEventListener::operator=(const FrameworkEventListener&) = default;
FrameworkEventListener& FrameworkEventListener::operator=(FrameworkEventListener&&) noexcept = default;
FrameworkEventListener::~FrameworkEventListener() = default;

FrameworkEventListener::FrameworkEventListener(Object* target, std::string method,
                                               std::span<const Value> constants)
    : targetObject(target), methodName(std::move(method)) {
  if (!constants.empty()) CreateFromValues(constants);
}

// Starts from a fresh listener, which also drops the event's types, so SetDynamicTypes has to come
// afterwards. A holder is made for arguments from the event as well, to keep the positions without
// gaps: for (event's first, constant 5), holder 0 has its default, holder 1 has 5 and remap is {0,
// 0}.
void FrameworkEventListener::Wire(const WiredCall& call) {
  *this = {call.target, call.method};
  useDynamicParameter = !call.isForStandIn;
  std::vector<std::unique_ptr<ParameterBase>> holders;
  for (const WiredCall::Argument& argument : call.arguments) {
    auto& holder = holders.emplace_back(MakeHolder(*argument.type));
    if (!holder) throw std::invalid_argument(call.method + " takes a value that nobody can set here");
    holder->SetSerializedType(argument.type);
    // The supplier itself is stored rather than its present object, which is asked for when the
    // value is read.
    if (argument.fromEvent < 0 && argument.Supplier()) {
      static_cast<ObjectValueHolder&>(*holder).valueProvider =
          As<DynamicEventParameter>(argument.object.Get());
    } else if (argument.fromEvent < 0) {
      holder->SetValue(argument.Get());
      // An object holder without a value reports plain Object*, which a parameter of a derived
      // class does not accept. The lookup would then fail at each call, so the content is refused
      // here.
      if (!Accepts(*argument.type, *holder->GetSerializedType())) {
        throw std::invalid_argument(call.method + " is never called without an object");
      }
    } else {
      SetRemap(std::uint8_t(holders.size() - 1), std::uint8_t(argument.fromEvent));
    }
  }
  Take(std::move(holders));
}

// Without a method name nothing would be called, so a null target or constant does not count as a
// loss then.
bool FrameworkEventListener::IsLost() const {
  const auto isMissing = [](const ObjectValueHolder& one) { return !one.value && !one.valueProvider; };
  return methodName && !methodName->empty() &&
         (!targetObject || std::ranges::any_of(objectParameters, isMissing));
}

// Fills gaps and leaves whatever is still there. Object constants are paired by their index in the
// array, which fits as long as both listeners are wired alike; the method name is the one sign of
// that checked here.
void FrameworkEventListener::Mend(const FrameworkEventListener& original,
                                  const std::function<Object*(Object*)>& find) {
  if (methodName != original.methodName) return;
  if (!targetObject) targetObject = find(original.targetObject);
  for (std::size_t i = 0; i < std::min(objectParameters.size(), original.objectParameters.size()); ++i) {
    ObjectValueHolder& holder = objectParameters[i];
    if (holder.value || holder.valueProvider) continue;
    holder.value = find(original.objectParameters[i].value);
    holder.valueProvider = As<DynamicEventParameter>(find(original.objectParameters[i].valueProvider));
  }
  // The plan may hold constants gathered while the objects were still missing.
  _plan = {};
}

// Goes array by array, so the order is by type and not by position; MakePlan sorts by Index() for
// that reason.
template <class Visit>
void FrameworkEventListener::VisitHolders(Visit&& visit) {
  const auto all = [&](auto&... lists) {
    const auto each = [&](auto& list) {
      for (auto& holder : list) visit(holder);
    };
    (each(lists), ...);
  };
  all(boolParameters, byteParameters, floatParameters, intParameters, stringParameters, objectParameters,
      vector2Parameters, vector3Parameters, vector4Parameters, colorParameters, enumParameters,
      typeParameters);
}

// Positions run from 0 to the number of holders less one. Holders at 0 and 2 give a count of 2:
// position 1 stays nullptr and the one at 2 is left out. The plan points into the arrays, so
// whatever changes them must reset it.
void FrameworkEventListener::MakePlan() {
  if (_plan.isMade) return;
  std::size_t count = 0;
  VisitHolders([&](const ParameterBase&) { ++count; });
  count = std::min(count, kMostPositions);
  _plan.holders.assign(count, nullptr);
  _plan.dynamic.clear();
  VisitHolders([&](ParameterBase& holder) {
    // When two holders claim the same position, the first one visited keeps it.
    if (holder.Index() < count && !_plan.holders[holder.Index()]) _plan.holders[holder.Index()] = &holder;
  });
  for (std::size_t i = 0; i < count; ++i) _plan.dynamic.push_back(TryGetDynamicParameterIndex(int(i)));
  // Stays true for a method without arguments, and otherwise while each position has a constant
  // that can be passed by address and none is taken from the event.
  _plan.isConstant = true;
  for (std::size_t i = 0; i < count; ++i) {
    const void* constant = _plan.holders[i] ? _plan.holders[i]->Constant() : nullptr;
    _plan.constants.push_back(const_cast<void*>(constant));
    _plan.isConstant = _plan.isConstant && constant && _plan.dynamic[i] < 0;
  }
  _plan.isMade = true;
}

const ValueType* FrameworkEventListener::TypeAt(std::size_t position) const {
  // The -1 of a constant becomes the largest size_t, so this one comparison sends both constants
  // and numbers beyond the event's types on to the holder. Needs MakePlan first.
  const auto dynamic = std::size_t(_plan.dynamic[position]);
  if (dynamic < _dynamicTypes.size()) return _dynamicTypes[dynamic];
  const ParameterBase* holder = _plan.holders[position];
  return holder ? holder->GetSerializedType() : nullptr;
}

// Remembers the last lookup, a failed one too. The name is part of the key because methodName is
// public and can be changed without resetting the plan. The result refers into the plan and lasts
// until the next lookup or reset.
const ClassInfo::Call& FrameworkEventListener::FindMethod(const ClassInfo& type,
                                                          std::span<const ValueType* const> types) {
  if (_plan.lookedIn != &type || _plan.lookedFor != methodName ||
      !std::ranges::equal(_plan.lookedWith, types)) {
    _plan.lookedIn = &type;
    // quickIn vouches for the method found for that class, which is about to be replaced.
    _plan.quickIn = nullptr;
    _plan.lookedFor = *methodName;
    _plan.lookedWith.assign(types.begin(), types.end());
    _plan.method = ::FindMethod(type, *methodName, types);
  }
  return _plan.method;
}

Value FrameworkEventListener::Invoke(std::span<const Value> arguments) {
  Object* target = targetObject;
  if (!target) return {};
  // What nearly every listener is, from its second call on.
  if (_plan.quickIn == &target->Class() && _plan.lookedFor == methodName) {
    return CallMethod(target, _plan.method, _plan.constants);
  }
  if (!methodName || methodName->empty()) return {};
  MakePlan();
  const std::size_t count = _plan.holders.size();
  // The arrays below have room for this many and no more.
  if (count > kMostArguments) return {};

  bool isSupplied = false;
  // The supplier is asked anew at each call, so the object and even its class may differ from the
  // last time. With none to supply, nothing is called.
  if (useDynamicParameter) {
    if (auto* supplier = As<DynamicEventParameter>(target)) {
      isSupplied = true;
      target = supplier->GetObject().GetObject();
      if (!target) return {};
    }
  }
  std::array<const ValueType*, kMostArguments> types;
  for (std::size_t i = 0; i < count; ++i) types[i] = TypeAt(i);
  // A copy, because the called method may change this listener and with it the plan that the
  // reference points into.
  const ClassInfo::Call method = FindMethod(target->Class(), {types.data(), count});
  if (!method) return {};
  // A supplied target must go the long way each time, or the call would reach the supplier instead
  // of its object.
  if (_plan.isConstant && !isSupplied) _plan.quickIn = &target->Class();

  std::array<void*, kMostArguments> values;
  // Keeps fetched values alive until the call is over, as `values` has only their addresses.
  // Growing would move them, hence the single reserve.
  Values copies;
  // Checks the value itself, since the lookup went by declared types. A none becomes a null
  // pointer where the parameter is an object; for another parameter, a value without a fitting
  // type cancels the call.
  const auto hand = [&](std::size_t position, const Value& value) {
    const ValueType& parameter = *method->parameters[position];
    if (value.IsNone() && Accepts(valueType<Object*>, parameter)) {
      values[position] = const_cast<Object**>(&kNoObject);
      return true;
    }
    values[position] = value.Data();
    return value.Type() && Accepts(parameter, *value.Type());
  };
  for (std::size_t i = 0; i < count; ++i) {
    // With remap {1, 0}, position 1 gets the event's first argument and position 0 its constant.
    // If the event brings fewer arguments than remap names, the constant stands in.
    const auto dynamic = std::size_t(_plan.dynamic[i]);
    if (dynamic < arguments.size()) {
      if (!hand(i, arguments[dynamic])) return {};
    } else if (const void* constant = _plan.holders[i]->Constant()) {
      values[i] = const_cast<void*>(constant);
    } else {
      if (copies.empty()) copies.reserve(count);  // they stay where they are
      copies.push_back(_plan.holders[i]->GetValue());
      if (!hand(i, copies.back())) return {};
    }
  }
  return CallMethod(target, method, {values.data(), count});
}

// For a supplier this is the type it declares, found without asking for an object. Invoke goes by
// the class of the actual object, which may be a more derived one.
const ValueType* FrameworkEventListener::GetTargetObjectType() const {
  const Object* target = targetObject;
  if (!target) return nullptr;
  const auto* supplier = useDynamicParameter ? As<const DynamicEventParameter>(target) : nullptr;
  return supplier ? supplier->GetObjectType() : target->Class().value;
}

const ValueType* FrameworkEventListener::GetReturnType() {
  const ValueType* type = GetTargetObjectType();
  if (!type || !type->record || !methodName || methodName->empty()) return nullptr;
  const Types types = GetInvokeTypes();
  const ClassInfo::Call& method = FindMethod(*type->record, types);
  return method ? method->result : nullptr;
}

// Accepts a listener without target or method name, as Invoke does nothing for it.
void FrameworkEventListener::CheckTypes() {
  const ValueType* type = GetTargetObjectType();
  if (!type || !type->record || !methodName) return;
  for (std::size_t i = 0; remap && i + 1 < remap->size(); i += 2) {
    // The message counts from 1: the pair {0, 1} on an event with one argument is refused as "$2".
    // On an event without arguments any pair is refused.
    if ((*remap)[i + 1] < _dynamicTypes.size()) continue;
    throw std::invalid_argument("this event has no \"$" + std::to_string((*remap)[i + 1] + 1) + '"');
  }
  const ClassInfo::Call& method = FindMethod(*type->record, GetInvokeTypes());
  if (!method) throw std::invalid_argument(*methodName + " takes no such argument of this event");
  const bool isSupplied = useDynamicParameter && As<DynamicEventParameter>(targetObject.Get());
  // An element can be checked ahead of the call only if both the target and the constant are known
  // now.
  if (method->list.empty() || isSupplied || _plan.dynamic[method->index] >= 0) return;
  RefuseMissingElement(targetObject, *method, _plan.holders[method->index]->GetValue());
}

Types FrameworkEventListener::GetInvokeTypes() {
  MakePlan();
  Types types;
  for (std::size_t i = 0; i < _plan.holders.size(); ++i) types.push_back(TypeAt(i));
  return types;
}

// Picks between argument and constant as Invoke does, but copies the values and checks no types. A
// position without a holder gives a none.
Values FrameworkEventListener::GetInvokeValues(std::span<const Value> arguments) {
  MakePlan();
  Values values;
  for (std::size_t i = 0; i < _plan.holders.size(); ++i) {
    const auto dynamic = std::size_t(_plan.dynamic[i]);
    if (dynamic < arguments.size()) {
      values.push_back(arguments[dynamic]);
    } else {
      values.push_back(_plan.holders[i] ? _plan.holders[i]->GetValue() : Value());
    }
  }
  return values;
}

// --- making constants ---

bool FrameworkEventListener::CreateMethodFromValues(std::string method, std::span<const Value> values) {
  // The new name stays even when the constants are refused.
  methodName = std::move(method);
  return CreateFromValues(values);
}

bool FrameworkEventListener::CreateMethodFromTypes(std::string method,
                                                   std::span<const ValueType* const> types) {
  methodName = std::move(method);
  return CreateFromTypes(types);
}

// Builds all holders before touching the arrays, so that a value without a holder leaves the old
// constants whole.
bool FrameworkEventListener::CreateFromValues(std::span<const Value> values) {
  std::vector<std::unique_ptr<ParameterBase>> holders;
  for (const Value& value : values) {
    auto holder = value.Type() ? MakeHolder(*value.Type()) : nullptr;
    if (!holder) return false;
    holder->SetSerializedType(value.Type());
    holder->SetValue(value);
    holders.push_back(std::move(holder));
  }
  // The old pairs belonged to the positions of the old arguments.
  remap.emplace();
  return Take(std::move(holders));
}

bool FrameworkEventListener::CreateFromTypes(std::span<const ValueType* const> types) {
  std::vector<std::unique_ptr<ParameterBase>> holders;
  for (const ValueType* type : types) {
    auto holder = type ? MakeHolder(*type) : nullptr;
    if (!holder) return false;
    holder->SetSerializedType(type);
    holders.push_back(std::move(holder));
  }
  remap.emplace();
  return Take(std::move(holders));
}

bool FrameworkEventListener::CanCreateFromTypes(std::span<const ValueType* const> types) {
  return std::ranges::all_of(types, [](const ValueType* type) { return type && MakeHolder(*type); });
}

// Spreads the holders over the arrays by class and notes the position in each: (int, bool, int)
// puts 0 and 2 into intParameters and 1 into boolParameters. Arrays that get nothing are emptied.
bool FrameworkEventListener::Take(std::vector<std::unique_ptr<ParameterBase>> holders) {
  if (holders.size() > kMostPositions) return false;
  const auto sort = [&](auto&... lists) {
    const auto fill = [&]<class Holder>(std::vector<Holder>& list) {
      list.clear();
      for (std::size_t i = 0; i < holders.size(); ++i) {
        auto* holder = dynamic_cast<Holder*>(holders[i].get());
        if (!holder) continue;
        holder->SetIndex(std::uint8_t(i));
        list.push_back(*holder);
      }
    };
    (fill(lists), ...);
  };
  sort(boolParameters, byteParameters, floatParameters, intParameters, stringParameters, objectParameters,
       vector2Parameters, vector3Parameters, vector4Parameters, colorParameters, enumParameters,
       typeParameters);
  // The old plan points at holders that have just been cleared.
  _plan = {};
  return true;
}

// --- which positions take the event's arguments ---

int FrameworkEventListener::TryGetDynamicParameterIndex(int position) const {
  if (!remap) return -1;
  for (std::size_t i = 0; i + 1 < remap->size(); i += 2) {
    if ((*remap)[i] == position) return (*remap)[i + 1];
  }
  return -1;
}

void FrameworkEventListener::SetRemap(std::uint8_t outputIndex, std::uint8_t dynamicIndex) {
  // Keeps one pair for each position and resets the plan: {0, 0, 1, 1} becomes {1, 1, 0, 2} after
  // SetRemap(0, 2).
  RemoveRemap(outputIndex);
  if (!remap) remap.emplace();
  remap->insert(remap->end(), {outputIndex, dynamicIndex});
}

void FrameworkEventListener::RemoveRemap(std::uint8_t outputIndex) {
  // Comes before the early return because SetRemap relies on the reset even when there is no remap
  // yet.
  _plan = {};
  if (!remap) return;
  for (std::size_t i = 0; i + 1 < remap->size(); i += 2) {
    if ((*remap)[i] != outputIndex) continue;
    remap->erase(remap->begin() + std::ptrdiff_t(i), remap->begin() + std::ptrdiff_t(i) + 2);
    return;
  }
}
