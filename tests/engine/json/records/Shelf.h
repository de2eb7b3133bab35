/*
 * Records for the JSON tests, with fields of many kinds and defaults that differ enough to show
 * what a text has changed. Members marked RUNTIME stay out of the text. The two callbacks of
 * PaintedShelf carry a map across: it is copied into two lists before writing and rebuilt from
 * them after reading.
 */
#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"

// One of each kind of value.
struct STORED Shelf {
  enum class Wood : std::uint8_t { Oak = 1, Beech = 200 };
  // Each value is a bit of its own, so Books and Shoes together make 5.
  enum class Uses { Books = 1, Toys = 2, Shoes = 4 };  // several at a time
  struct Jar {
    std::string label = "jam";
    float fill = 1;
  };

  bool isFull = false;
  unsigned char dust = 0;
  signed char warmth = 0;
  int jars = 0;
  unsigned serial = 0;
  std::int64_t made = 0;
  float length = 1;
  double weight = 1;
  std::string owner = "Nobody";
  Wood wood = Wood::Oak;
  Jar first;
  std::vector<Jar> others;
  std::vector<bool> places;
  std::optional<int> price;
  std::shared_ptr<Jar> oldest;
  Ref<Object> room;
  std::vector<int> nails{1, 2};
  Uses uses = Uses::Books;

  void OnAfterDeserialize() { ++reads; }
  RUNTIME int reads = 0;
};

class Paint : public DataAsset {};

// A record with a base, and a table that is stored as two lists.
struct STORED PaintedShelf : Shelf {
  Ref<Paint> paint;
  std::vector<std::string> m_keys;
  std::vector<int> m_values;

  void OnBeforeSerialize() {
    // Emptied first, or a second write would append the guests again.
    m_keys.clear();
    m_values.clear();
    for (const auto& [name, count] : guests) {
      m_keys.push_back(name);
      m_values.push_back(count);
    }
  }
  void OnAfterDeserialize() {
    guests.clear();
    // The lists belong together by index, so both need the same length. If a name occurs twice,
    // the later count wins.
    for (std::size_t i = 0; i < m_keys.size(); ++i) guests[m_keys[i]] = m_values[i];
  }
  RUNTIME std::map<std::string, int> guests;
};
