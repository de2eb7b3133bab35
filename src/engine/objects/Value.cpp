/*
 * Keeps a value together with its type, and calls methods by name with such values. CallByName
 * gathers the types and addresses of its arguments, FindMethod looks for a method that accepts
 * those types, and CallMethod brings objects into the form that each parameter wants, calls, and
 * wraps the answer. The addresses on this path are borrowed, so the arguments must outlive the
 * call. Calls nested in one another are counted across all targets, and refused once there are too
 * many.
 */
#include "engine/objects/Value.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <string>
#include <vector>

#include "engine/log/Log.h"

namespace {

// The record is needed too: Value itself is described as Kind::Other but names none, so it counts
// as plain data.
bool IsObject(const ValueType& type) {
  return type.record && (type.kind == Kind::Other || type.kind == Kind::Reference);
}

constexpr std::size_t kMostParameters = 16;
constexpr int kMostWithin = 200;

// The calls that designers wire, each of which sets off the next one before it is back. Two things that
// switch each other would do so until the process ends: then nobody is called any more until the first call
// is back.
class Chain {
 public:
  // Counted before the check, so 200 nested calls run and the 201st is refused.
  Chain() { ++_length; }
  Chain(const Chain&) = delete;
  ~Chain() {
    if (--_length == 0) _isEndless = false;
  }

  static bool IsEndless(const Object* target, std::string_view method) {
    if (_length <= kMostWithin || _isEndless) return _isEndless;
    Log::Error('"' + std::string(method) + "\" calls itself for ever, by way of what it is wired to", target);
    return _isEndless = true;
  }

 private:
  static inline int _length = 0;
  static inline bool _isEndless = false;
};

// An object as one parameter wants it: a pointer to its class, or a reference.
struct Handed {
  // Stays first: the address of the whole is handed on, and a pointer parameter reads its pointer
  // there.
  void* pointer;
  int id;
};

void Hand(Handed& handed, const ValueType& parameter, Object* object) {
  if (parameter.kind == Kind::Reference) {
    References::Set(&handed, *parameter.record, object);
  } else {
    // The conversion may shift the address, so null has to go round it.
    handed.pointer = object ? parameter.record->fromObject(object) : nullptr;
  }
}

}  // namespace

Value::Value(Object* object) {
  if (!object) return;
  _type = object->Class().value;
  _isObject = true;
  _objectId = object->InstanceId();
  // Kept as a pointer too, because Data() answers the address of an Object*, as CallMethod wants
  // it.
  std::memcpy(_place, &object, sizeof object);
}

Value::Value(const ValueType& type, const void* value) {
  if (IsObject(type)) {
    if (type.kind == Kind::Reference) {
      *this = References::Get(value);
    } else if (type.record->Is(ClassOf<Object>::info)) {  // an interface does not tell its object
      *this = *static_cast<Object* const*>(value);
    }
    return;
  }
  // assign needs a living value to write to, so Make constructs one first.
  Make(type);
  type.assign(Data(), value);
}

void Value::Make(const ValueType& type) {
  // Set before Data(), which chooses between the inner place and _far by the type's size.
  _type = &type;
  if (type.size > kInside) _far = ::operator new(type.size);
  type.construct(Data());
}

Value& Value::operator=(const Value& other) {
  if (this == &other) return *this;
  Clear();
  if (other._isObject || !other._type) {
    // An object or none owns nothing, so its bytes can be copied as they are.
    std::memcpy(static_cast<void*>(this), &other, sizeof *this);
  } else {
    new (this) Value(*other._type, other.Data());
  }
  return *this;
}

Value& Value::operator=(Value&& other) noexcept {
  if (this == &other) return *this;
  // Memory of its own changes hands by pointer, and the source forgets its type so as not to free
  // it. Small values are copied instead, since a string, for one, may point into its own bytes.
  if (!other._type || other._isObject || other._type->size > kInside) {
    Clear();
    std::memcpy(static_cast<void*>(this), &other, sizeof *this);
    other._type = nullptr;
    other._isObject = false;
    return *this;
  }
  return *this = static_cast<const Value&>(other);
}

void Value::Clear() {
  if (_type && !_isObject) {
    _type->destroy(Data());
    if (_type->size > kInside) ::operator delete(_far);
  }
  _type = nullptr;
  _isObject = false;
}

// Nothing is converted: an int does not fit a float parameter.
bool Accepts(const ValueType& parameter, const ValueType& argument) {
  if (parameter == argument) return true;
  return IsObject(parameter) && IsObject(argument) && argument.record->Is(*parameter.record);
}

ClassInfo::Call FindMethod(const ClassInfo& type, std::string_view name,
                           std::span<const ValueType* const> arguments) {
  if (arguments.size() > kMostParameters) return {};
  for (const ClassInfo* at = &type; at; at = at->Base()) {
    for (std::size_t i = 0; i < at->methods.size(); ++i) {
      const Method& method = at->methods[i];
      const auto accepts = [](const ValueType* parameter, const ValueType* argument) {
        return argument && Accepts(*parameter, *argument);
      };
      // Lengths must agree as well. The first match in order wins, not the closest, and an
      // argument without a type matches nothing.
      if (method.name == name && std::ranges::equal(method.parameters, arguments, accepts)) return {at, i};
    }
  }
  return {};
}

void RefuseMissingElement(const Object* target, const Method& method, const Value& index) {
  const Field* list = target->Class().FindField(method.list);
  const int* number = index.Get<int>();
  if (!list || !number) return;
  const auto count = list->type->count(list->In(static_cast<const void*>(target)));
  // With 3 elements 0 to 2 pass, while 3 and -1 throw.
  if (*number >= 0 && std::size_t(*number) < count) return;
  throw std::invalid_argument(std::string(method.name) + " wants number " + std::to_string(*number) +
                              " of \"" + std::string(method.list) + "\", but " + target->Description() +
                              " has " + (count ? std::to_string(count) + ", and the first is 0" : "none"));
}

Value CallMethod(Object* target, const ClassInfo::Call& called, std::span<void* const> arguments) {
  const ClassInfo::Call method = called;  // whoever keeps it may go meanwhile
  const Chain chain;
  if (chain.IsEndless(target, method->name)) return {};
  const auto parameters = method->parameters;
  std::array<void*, kMostParameters> values;
  std::array<Handed, kMostParameters> objects;
  void* const* handed = arguments.data();
  // Without object parameters the caller's array goes through untouched.
  if (std::ranges::any_of(parameters, [](const ValueType* parameter) { return IsObject(*parameter); })) {
    for (std::size_t i = 0; i < parameters.size(); ++i) {
      values[i] = arguments[i];
      if (!IsObject(*parameters[i])) continue;
      Hand(objects[i], *parameters[i], *static_cast<Object* const*>(arguments[i]));
      values[i] = &objects[i];
    }
    handed = values.data();
  }
  const ValueType* result = method->result;
  if (!result) {
    method(target, handed);
    return {};
  }
  // Filled directly, or the answer would be a Value inside a Value.
  if (result == &valueType<Value>) {
    Value any;
    method(target, handed, &any);
    return any;
  }
  alignas(std::max_align_t) std::byte near[64];
  std::vector<std::byte> far(result->size > sizeof near ? result->size : 0);
  void* answer = far.empty() ? near : far.data();
  result->construct(answer);
  method(target, handed, answer);
  // Copies the answer, which is therefore destroyed separately.
  Value value(*result, answer);
  result->destroy(answer);
  return value;
}

Value CallByName(Object* target, std::string_view method, std::span<const Value> arguments) {
  if (!target) return {};
  std::array<const ValueType*, kMostParameters> types;
  std::array<void*, kMostParameters> values;
  const std::size_t count = std::min(arguments.size(), kMostParameters);
  for (std::size_t i = 0; i < count; ++i) {
    types[i] = arguments[i].Type();
    values[i] = arguments[i].Data();
  }
  const ClassInfo::Call call = FindMethod(target->Class(), method, {types.data(), count});
  if (!call) {
    Log::Error("nothing called \"" + std::string(method) + "\" takes " + std::to_string(arguments.size()) +
                   " such arguments",
               target);
    return {};
  }
  return CallMethod(target, call, {values.data(), count});
}
