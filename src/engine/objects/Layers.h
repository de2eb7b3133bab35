#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/reflection/Markers.h"

// Layers sort objects by what they meet and who sees them. Their names and numbers are content, in
// layers.json.
namespace Layers {

inline constexpr int kCount = 32;

int Find(std::string_view name);           // -1 when there is none
std::string_view NameOf(int layer);        // empty when it has none
int Mask(int layer);                       // the layers whose colliders its own colliders meet, one bit each
std::vector<std::string_view> AllNames();  // by number

struct STORED Table {
  struct Layer {
    std::string name;
    int number = 0;
    std::vector<std::string> ignores;  // other layers, or itself; it counts for both sides
  };
  std::vector<Layer> layers;
};
// Throws when the table contradicts itself: everything stays as it was.
void Set(const Table& table);

}  // namespace Layers
