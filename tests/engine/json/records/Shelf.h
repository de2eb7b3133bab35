#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/objects/Ref.h"

// One of each kind of value.
struct STORED Shelf {
  enum class Wood : std::uint8_t { Oak = 1, Beech = 200 };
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

  void OnAfterDeserialize() { ++reads; }
  RUNTIME int reads = 0;
};
