#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "engine/maths/Color.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/objects/StandIn.h"
#include "framework/utility/SerializableType.h"

// The constant arguments that designers give to the methods they wire.

// Supplies an object, or any other value, at the moment of the call.
class DynamicEventParameter : public Component, public StandIn {};

class ParameterBase {
 public:
  virtual ~ParameterBase() = default;

  virtual const ValueType* GetSerializedType() const = 0;
  virtual Value GetValue() const = 0;
  virtual void SetValue(const Value& newValue) = 0;
  // Tells the exact argument type that it stands for.
  virtual void SetSerializedType(const ValueType*) {}
  virtual std::uint8_t Index() const = 0;
  virtual void SetIndex(std::uint8_t newIndex) = 0;

  // The constant as a method takes it, without a detour over a Value. nullptr while a provider supplies it,
  // and for what a method may take by reference: the listener can go while it is called.
  virtual const void* Constant() const { return nullptr; }
};

template <class T>
class ParameterGenericBase : public ParameterBase {
 public:
  T value{};
  Ref<DynamicEventParameter> valueProvider;
  std::uint8_t index = 0;

  const ValueType* GetSerializedType() const override { return &valueType<T>; }
  Value GetValue() const override { return IsProvided() ? valueProvider->GetObject() : Value(value); }
  void SetValue(const Value& newValue) override {
    if (const T* taken = newValue.Get<T>()) value = *taken;
  }
  std::uint8_t Index() const override { return index; }
  void SetIndex(std::uint8_t newIndex) override { index = newIndex; }
  const void* Constant() const override {
    return std::is_arithmetic_v<T> && !valueProvider ? &value : nullptr;
  }

 protected:
  bool IsProvided() const {
    if (!valueProvider) return false;
    const ValueType* provided = valueProvider->GetObjectType();
    return provided && Accepts(*GetSerializedType(), *provided);
  }
};

class STORED BoolValueHolder : public ParameterGenericBase<bool> {};
class STORED ByteValueHolder : public ParameterGenericBase<std::uint8_t> {};
class STORED FloatValueHolder : public ParameterGenericBase<float> {};
class STORED IntValueHolder : public ParameterGenericBase<std::int32_t> {};
class STORED StringValueHolder : public ParameterGenericBase<std::string> {};
class STORED Vector2ValueHolder : public ParameterGenericBase<Vector2> {
 public:
  void Add(Vector2 other) { value += other; }
  void Substract(Vector2 other) { value -= other; }
};
class STORED Vector3ValueHolder : public ParameterGenericBase<Vector3> {};
class STORED Vector4ValueHolder : public ParameterGenericBase<Vector4> {};
class STORED ColorValueHolder : public ParameterGenericBase<Color> {};

class STORED ObjectValueHolder : public ParameterGenericBase<Ref<Object>> {
 public:
  // What the provider offers, else the object's own class.
  const ValueType* GetSerializedType() const override;
  Value GetValue() const override;
  void SetValue(const Value& newValue) override { value = newValue.GetObject(); }
};

// A value of any enumeration, stored by its name, or by its number when it has none.
class STORED EnumValueHolder : public ParameterBase {
 public:
  std::int64_t typeID = 0;
  std::string stringValue;
  Ref<DynamicEventParameter> valueProvider;
  std::uint8_t index = 0;
  RUNTIME Value value;

  const ValueType* GetSerializedType() const override;
  Value GetValue() const override;
  void SetValue(const Value& newValue) override { value = newValue; }
  // Without a value yet it takes the enumeration's first.
  void SetSerializedType(const ValueType* type) override;
  std::uint8_t Index() const override { return index; }
  void SetIndex(std::uint8_t newIndex) override { index = newIndex; }

  void OnBeforeSerialize();
  void OnAfterDeserialize();
};

// A type, handed over as a SerializableType.
class STORED TypeValueHolder : public ParameterBase {
 public:
  std::int64_t typeID = 0;
  Ref<DynamicEventParameter> valueProvider;
  std::uint8_t index = 0;
  RUNTIME SerializableType value;

  const ValueType* GetSerializedType() const override { return &valueType<SerializableType>; }
  Value GetValue() const override;
  void SetValue(const Value& newValue) override;
  std::uint8_t Index() const override { return index; }
  void SetIndex(std::uint8_t newIndex) override { index = newIndex; }

  void OnBeforeSerialize();
  void OnAfterDeserialize();
};

// A new holder for arguments of a type, or nullptr when there is none for them.
std::unique_ptr<ParameterBase> MakeHolder(const ValueType& type);
