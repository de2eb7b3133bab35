#pragma once

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/Random.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/utility/Debug.h"

// How a list holds the values: objects as references.
template <class T>
struct Held {
  using Type = T;
};
template <class T>
struct Held<T*> {
  using Type = Ref<T>;
};

// A list of values that designers fill, and that their events read one by one, at random or by number.
// Whoever gets a value moves the index there.
template <class T>
class DataHolderBase : public Component {
 public:
  ~DataHolderBase() override = 0;

  std::string actionEditorLabel = "DefaultLabel";  // saves have these two; nothing asks for them
  bool showEvents = false;
  std::vector<typename Held<T>::Type> values;
  int currentIndex = 0;  // of the value that was handed out last; -1 for the first one to come next
  FrameworkEvent ValueAdded, ValueRemoved, ValueChanged, CountChanged;
  std::vector<FrameworkEventListener> ValueRequested;    // with the value that is handed out
  std::vector<FrameworkEventListener> ValueTransferred;  // with the one that came from another holder

  // None of its kind (0, false, nothing) where there is no value.
  virtual T GetValue();  // the next one; the first follows the last
  virtual T GetValue(int index);
  virtual T GetRandomValue();  // another one than the last
  virtual std::string GetValueAsString() { return ToText(GetValue()); }
  virtual std::string GetValueAsString(int index) { return ToText(GetValue(index)); }
  virtual std::string GetRandomValueAsString() { return ToText(GetRandomValue()); }

  virtual void SetValue(T value, int index, bool add);  // one that is past the end can be added
  virtual void AddValue(T value, int index);            // -1: at the end
  virtual void RemoveValue(int index);
  virtual void RemoveCurrentValue() { RemoveValue(currentIndex); }
  virtual bool ValueExists(T value);

  // From the holder of the same kind on another object.
  virtual void TransferValue(Transform* from, int index, bool saveValue, int saveToIndex) {
    if (auto* other = Other(from)) Take(other->GetValue(index), saveValue, saveToIndex);
  }
  virtual void TransferRandomValue(Transform* from, bool saveValue, int saveToIndex) {
    if (auto* other = Other(from)) Take(other->GetRandomValue(), saveValue, saveToIndex);
  }

 protected:
  int Count() const { return ::Count(values); }
  bool Has(int index) const { return index >= 0 && index < Count(); }
  T At(int index) const { return Has(index) ? static_cast<T>(values[index]) : T(); }

 private:
  T HandOut(int index);
  void Tell(std::vector<FrameworkEventListener>& listeners, const T& value);
  void Take(const T& value, bool save, int index);
  static DataHolderBase* Other(const Transform* on) {
    return on ? on->object->template Get<DataHolderBase>() : nullptr;
  }
  static std::string ToText(const T& value);
};

template <class T>
DataHolderBase<T>::~DataHolderBase() = default;

template <class T>
T DataHolderBase<T>::GetValue() {
  const int next = currentIndex + 1;
  if (Count() == 0 || next < 0) return T();
  HandOut(next % Count());
  return At(currentIndex);
}

template <class T>
T DataHolderBase<T>::GetValue(int index) {
  return Has(index) ? HandOut(index) : T();
}

template <class T>
T DataHolderBase<T>::GetRandomValue() {
  if (Count() < 2) return GetValue(0);
  int index = Random::Range(0, Has(currentIndex) ? Count() - 1 : Count());
  if (Has(currentIndex) && index >= currentIndex) ++index;
  return HandOut(index);
}

template <class T>
T DataHolderBase<T>::HandOut(int index) {
  currentIndex = index;
  Tell(ValueRequested, At(index));
  return At(index);  // they may have changed it, or emptied the list
}

template <class T>
void DataHolderBase<T>::Tell(std::vector<FrameworkEventListener>& listeners, const T& value) {
  static constexpr const ValueType* kTypes[] = {&valueType<T>};
  const Value argument(value);
  for (std::size_t i = 0; i < listeners.size(); ++i) {
    listeners[i].SetDynamicTypes(kTypes);
    listeners[i].Invoke({&argument, 1});
  }
}

template <class T>
void DataHolderBase<T>::SetValue(T value, int index, bool add) {
  if (Has(index)) {
    values[index] = value;
    ValueChanged.Invoke();
  } else if (add && index >= Count()) {
    AddValue(value, index);
  }
}

template <class T>
void DataHolderBase<T>::AddValue(T value, int index) {
  if (index < -1 || index > Count()) return;
  values.insert(index < 0 ? values.end() : values.begin() + index, value);
  ValueAdded.Invoke();
  CountChanged.Invoke();
}

template <class T>
void DataHolderBase<T>::RemoveValue(int index) {
  if (!Has(index)) return;
  values.erase(values.begin() + index);
  ValueRemoved.Invoke();
  CountChanged.Invoke();
}

template <class T>
bool DataHolderBase<T>::ValueExists(T value) {
  if constexpr (std::is_pointer_v<T>) {
    if (!value) return false;
  }
  return Contains(values, typename Held<T>::Type(value));
}

template <class T>
void DataHolderBase<T>::Take(const T& value, bool save, int index) {
  Tell(ValueTransferred, value);
  if (save) AddValue(value, index);
}

template <class T>
std::string DataHolderBase<T>::ToText(const T& value) {
  if constexpr (std::is_same_v<T, Vector2>) {
    return Debug::Format("({0}, {1})", {value.x, value.y});
  } else if constexpr (std::is_same_v<T, Color>) {
    return Debug::Format("RGBA({0}, {1}, {2}, {3})", {value.r, value.g, value.b, value.a});
  } else {
    return Debug::Message(value).text;
  }
}
