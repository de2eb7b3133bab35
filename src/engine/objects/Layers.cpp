/*
 * Keeps the names of 32 layers and, for each, a bit mask of the layers it meets. Set builds a
 * whole new state from a table, names first and then masks, and puts it in place only at the end;
 * the other functions read it.
 */
#include "engine/objects/Layers.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "engine/time/PerGame.h"

namespace {

struct State {
  std::array<std::string, Layers::kCount> names{"Default"};
  std::array<int, Layers::kCount> masks;
  State() { masks.fill(-1); }

  // Unnamed layers have empty names, which must not be found.
  int Find(std::string_view name) const { return name.empty() ? -1 : IndexOf(names, name); }
};
PerGame<State> state;

}  // namespace

int Layers::Find(std::string_view name) { return state->Find(name); }
std::string_view Layers::NameOf(int layer) { return state->names.at(layer); }
int Layers::Mask(int layer) { return state->masks.at(layer); }

// The views point into the current names, so they last until the next Set.
std::vector<std::string_view> Layers::AllNames() {
  std::vector<std::string_view> all(state->names.begin(), state->names.end());
  std::erase(all, std::string_view());
  return all;
}

void Layers::Set(const Table& table) {
  State next;
  for (const Table::Layer& layer : table.layers) {
    if (layer.number < 0 || layer.number >= kCount) {
      throw std::invalid_argument(layer.name + " has the number " + std::to_string(layer.number) +
                                  ", but layers go from 0 to 31");
    }
    std::string& name = next.names[layer.number];
    // Layer 0 starts out with a name, so the table may give it a new one.
    if ((layer.number > 0 && !name.empty()) || next.Find(layer.name) > 0) {
      throw std::invalid_argument("the layer " + layer.name + " is there twice");
    }
    name = layer.name;
  }
  for (const Table::Layer& layer : table.layers) {
    for (const std::string& ignored : layer.ignores) {
      const int other = next.Find(ignored);
      if (other < 0) throw std::invalid_argument(layer.name + " ignores " + ignored + ", which is no layer");
      // If 3 ignores 5, layer 3 loses bit 5 and layer 5 loses bit 3.
      next.masks[layer.number] &= ~(1 << other);
      next.masks[other] &= ~(1 << layer.number);
    }
  }
  *state = std::move(next);
}
