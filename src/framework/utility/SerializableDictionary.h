#pragma once

#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/maths/Color.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

// A map that designers fill and files hold, as two lists. Fields have a named class of their own, such as
// StringStringDictionary.
template <class TKey, class TValue>
class SerializableDictionary : public std::unordered_map<TKey, TValue> {
 public:
  // Filled only while the map is written or read: entry i of one belongs to entry i of the other.
  std::optional<std::vector<TKey>> m_keys;
  std::optional<std::vector<TValue>> m_values;

  void OnBeforeSerialize() {
    m_keys.emplace();
    m_values.emplace();
    for (const auto& [key, value] : *this) {
      m_keys->push_back(key);
      m_values->push_back(value);
    }
  }
  // Lists of different lengths change nothing. Of a key that occurs twice the last value counts.
  void OnAfterDeserialize() {
    if (!m_keys || !m_values || m_keys->size() != m_values->size()) return;
    this->clear();
    for (std::size_t i = 0; i < m_keys->size(); ++i) (*this)[(*m_keys)[i]] = (*m_values)[i];
    m_keys.reset();
    m_values.reset();
  }
};

class STORED StringStringDictionary : public SerializableDictionary<std::string, std::string> {};
class STORED ObjectColorDictionary : public SerializableDictionary<Ref<Object>, Color> {};

// For trying out how they are written and saved.
class SerializableDictionaryExample : public Component {
 public:
  StringStringDictionary m_stringStringDictionary;
  ObjectColorDictionary m_objectColorDictionary;
};
