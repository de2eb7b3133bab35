/*
 * Gives each constant of a wired call a type, a value and a form that can be stored. MakeHolder
 * picks the holder for a type; the holder's serialized type then serves the search for the method,
 * and GetValue yields the argument. A provider may take the place of a constant. Enums and types
 * cannot be stored as they are, so they are turned into an ID, and for enums a text, before saving
 * and back after loading.
 */
#include "framework/events/ParameterHolders.h"

#include <algorithm>
#include <charconv>

#include "framework/utility/TypeExtensions.h"

using TypeExtensions::GetTypeFromID;
using TypeExtensions::GetTypeID;

namespace {

Value EnumValue(const ValueType& type, std::int64_t number) {
  return Value(type, &number);  // little-endian: the first bytes are the smaller number too
}

std::int64_t NumberOf(const Value& value) {
  // A byte is read as unsigned, so 200 does not turn into -56. The value must have a type.
  if (value.Type()->size == 1) return *static_cast<const std::uint8_t*>(value.Data());
  return *static_cast<const std::int32_t*>(value.Data());
}

// Decides by the declared type alone, without fetching the object. When it does not fit, the
// callers fall back on their constant.
bool Provides(const Ref<DynamicEventParameter>& provider, const ValueType* wanted) {
  if (!provider || !wanted) return false;
  const ValueType* provided = provider->GetObjectType();
  return provided && Accepts(*wanted, *provided);
}

}  // namespace

// A provider's type goes before that of the value; one that declares no type is passed over.
const ValueType* ObjectValueHolder::GetSerializedType() const {
  if (valueProvider) {
    if (const ValueType* provided = valueProvider->GetObjectType()) return provided;
  }
  return value ? value->Class().value : &valueType<Object*>;
}

Value ObjectValueHolder::GetValue() const {
  return IsProvided() ? valueProvider->GetObject() : Value(value.Get());
}

const ValueType* EnumValueHolder::GetSerializedType() const { return value.Type(); }

Value EnumValueHolder::GetValue() const {
  return Provides(valueProvider, GetSerializedType()) ? valueProvider->GetObject() : value;
}

void EnumValueHolder::SetSerializedType(const ValueType* type) {
  typeID = GetTypeID(type);
  // A value that is already set stays, whatever the new type.
  if (!value.IsNone() || !type || !type->enumeration || type->enumeration->values.empty()) return;
  // Compared as unsigned, negative numbers come last: of -1, 0 and 1 the default is 0.
  const auto first = std::ranges::min_element(
      type->enumeration->values, {}, [](const EnumInfo::Value& one) { return std::uint64_t(one.number); });
  value = EnumValue(*type, first->number);
}

void EnumValueHolder::OnBeforeSerialize() {
  if (value.IsNone()) return;
  stringValue = value.Type()->enumeration->NameOf(NumberOf(value));
  // Flags 1 and 2 together make 3, stored as "3" if no name stands for it.
  if (stringValue.empty()) stringValue = std::to_string(NumberOf(value));  // several flags at once
  typeID = GetTypeID(value.Type());
}

void EnumValueHolder::OnAfterDeserialize() {
  const ValueType* type = typeID == 0 ? nullptr : GetTypeFromID(typeID);
  if (!type || !type->enumeration) return;
  std::int64_t number = 0;
  // Names are tried before numbers. A text that is neither leaves the value as it was, and so does
  // an unknown type.
  if (const auto named = type->enumeration->Find(stringValue)) {
    value = EnumValue(*type, *named);
  } else if (std::from_chars(stringValue.data(), stringValue.data() + stringValue.size(), number).ec ==
             std::errc()) {
    value = EnumValue(*type, number);
  }
}

Value TypeValueHolder::GetValue() const {
  return Provides(valueProvider, GetSerializedType()) ? valueProvider->GetObject() : Value(value);
}

void TypeValueHolder::SetValue(const Value& newValue) {
  if (const auto* type = newValue.Get<SerializableType>()) value = *type;
}

void TypeValueHolder::OnBeforeSerialize() { typeID = GetTypeID(value.SerializedType()); }
void TypeValueHolder::OnAfterDeserialize() { value = typeID == 0 ? nullptr : GetTypeFromID(typeID); }

// Returns a holder with its default value, or nullptr for a type that cannot be set as a constant,
// which callers must check. Kinds come first, then exact types, and objects last through Accepts,
// as they may be of any class.
std::unique_ptr<ParameterBase> MakeHolder(const ValueType& type) {
  switch (type.kind) {
    case Kind::Bool:
      return std::make_unique<BoolValueHolder>();
    case Kind::Byte:
      return std::make_unique<ByteValueHolder>();
    case Kind::Int:
      return std::make_unique<IntValueHolder>();
    case Kind::Float:
      return std::make_unique<FloatValueHolder>();
    case Kind::String:
      return std::make_unique<StringValueHolder>();
    case Kind::Enum:
      return std::make_unique<EnumValueHolder>();
    default:
      break;
  }
  if (type == valueType<Vector2>) return std::make_unique<Vector2ValueHolder>();
  if (type == valueType<Vector3>) return std::make_unique<Vector3ValueHolder>();
  if (type == valueType<Vector4>) return std::make_unique<Vector4ValueHolder>();
  if (type == valueType<Color>) return std::make_unique<ColorValueHolder>();
  if (type == valueType<SerializableType>) return std::make_unique<TypeValueHolder>();
  if (Accepts(valueType<Object*>, type)) return std::make_unique<ObjectValueHolder>();
  return nullptr;
}
