/*
 * Keeps a flat list of renderers from back to front, with sorting groups drawn as one block. The
 * hierarchy is walked again only when it changed or somebody marked a change; otherwise the nodes
 * are compared with the values they were last sorted by. Sorting puts nodes side by side by group,
 * and flattening replaces each group's node with its contents. The node number in an item leads
 * back up through the groups, which is how masks and layer counts find the part that matters to
 * them.
 */
#include "engine/drawing/DrawOrder.h"

#include <algorithm>
#include <numeric>
#include <tuple>

#include "engine/drawing/Renderer.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteMask.h"
#include "engine/maths/Lists.h"
#include "engine/objects/World.h"

namespace {

PerGame<DrawOrder> order;

// Layers are declared in the order in which they are drawn.
int PlaceOf(SortingLayer layer) {
  const auto& layers = EnumOf<SortingLayer>::info.values;
  // A negative index becomes 0, so a layer that is not found counts as the first.
  return std::max(IndexOf(layers, std::int64_t(layer), &EnumInfo::Value::number), 0);
}

}  // namespace

DrawOrder& DrawOrder::Get() { return *order; }

std::span<const DrawOrder::Item> DrawOrder::BackToFront() {
  const bool isNew = _isStale || _hierarchy != World::Get().hierarchyChanges;
  if (isNew) Collect();
  bool isChanged = false;
  // All nodes have to be asked, even after the first change, because asking also stores the new
  // values for the sort.
  for (Node& node : _nodes) isChanged |= node.TakeChanges();
  if (isNew || isChanged) Sort();
  return _items;
}

std::size_t DrawOrder::CountBelow(SortingLayer layer) const {
  const auto isBelow = [this, place = PlaceOf(layer)](const Item& item) {
    return PartOf(0, item.node).layerPlace < place;
  };
  // The binary search works because the outermost parts are in order of layer, and what is in a
  // group counts by the group's layer, not its own.
  return std::size_t(std::ranges::partition_point(_items, isBelow) - _items.begin());
}

void DrawOrder::Collect() {
  _isStale = false;
  _hierarchy = World::Get().hierarchyChanges;
  _nodes.clear();
  _masks.clear();
  // The world takes number 0, so real groups start at 1.
  _groups.assign(1, 0);
  const auto collect = [this](const Scene* scene) {
    for (const SceneObject* root : scene->Roots()) Collect(root, 0);
  };
  for (const Scene* scene : Scenes::All()) collect(scene);
  collect(Scenes::Survivors());
}

void DrawOrder::Collect(const SceneObject* object, int group) {
  if (!object->IsActive()) return;
  const auto components = object->Components();
  // Groups are looked for first, so that renderers and masks on the same object belong to its
  // group wherever they stand among the components. The first enabled one counts.
  for (Component* component : components) {
    const auto* opened = As<SortingGroup>(component);
    if (!opened || !opened->IsEnabled()) continue;
    const int ownGroup = Count(_groups);
    _groups.push_back(Count(_nodes));
    _nodes.push_back(
        {group, ownGroup, nullptr, object->transform, &opened->sortingLayer, &opened->sortingOrder});
    group = ownGroup;
    break;
  }
  for (Component* component : components) {
    if (!component->IsEnabled()) continue;
    if (auto* renderer = As<Renderer>(component)) {
      if (!renderer->IsInWorld()) continue;
      _nodes.push_back(
          {group, 0, renderer, object->transform, &renderer->sortingLayer, &renderer->sortingOrder});
    } else if (const auto* mask = As<SpriteMask>(component)) {
      _masks.push_back({group, mask});
    }
  }
  for (const Transform* child : object->transform->Children()) Collect(child->object, group);
}

bool DrawOrder::Node::TakeChanges() {
  const float z = transform->World().origin.z;
  // Layer and order are read through pointers into the components, so a new value needs no report.
  // A component that goes does, or its node would point to nothing.
  if (sortedLayer == *layer && sortedOrder == *order && sortedZ == z) return false;
  sortedLayer = *layer;
  sortedOrder = *order;
  sortedZ = z;
  layerPlace = PlaceOf(sortedLayer);
  return true;
}

void DrawOrder::Sort() {
  _sorted.resize(_nodes.size());
  std::iota(_sorted.begin(), _sorted.end(), 0);
  const auto key = [this](int index) {
    const Node& node = _nodes[index];
    // A greater z is farther away and comes first: -3 sorts before -1. The index settles ties in
    // order of the hierarchy.
    return std::tuple(node.group, node.layerPlace, node.sortedOrder, -node.sortedZ, index);
  };
  std::ranges::sort(_sorted, {}, key);
  _groupStart.assign(_groups.size(), Count(_sorted));
  // Walking backwards leaves the first place of each group. An empty group keeps the end of the
  // list, where Flatten stops at once.
  for (std::size_t i = _sorted.size(); i-- > 0;) _groupStart[_nodes[_sorted[i]].group] = int(i);
  _items.clear();
  Flatten(0);
}

void DrawOrder::Flatten(int group) {
  for (std::size_t i = std::size_t(_groupStart[group]); i < _sorted.size(); ++i) {
    const Node& node = _nodes[_sorted[i]];
    if (node.group != group) return;
    if (node.renderer) {
      _items.push_back({node.renderer, _sorted[i]});
    } else {
      Flatten(node.ownGroup);
    }
  }
}

const DrawOrder::Node& DrawOrder::PartOf(int group, int node) const {
  while (_nodes[node].group != group && _nodes[node].group != 0) node = _groups[_nodes[node].group];
  // For a renderer in group 2, itself in group 1, asking for group 1 gives the node of group 2.
  // Asking for a group that is not around it ends at the node of group 1, which MasksOf then turns
  // down.
  return _nodes[node];
}

std::span<const SpriteMask* const> DrawOrder::MasksOf(const Item& item) {
  _masksOfOne.clear();
  for (const auto& [group, mask] : _masks) {
    const Node& node = PartOf(group, item.node);
    if (node.group != group) continue;
    const auto place = std::pair(node.layerPlace, node.sortedOrder);
    // The back end is left out and the front end included: within one layer, from 0 to 5 reaches
    // orders 1 to 5.
    const bool isInRange = place > std::pair(PlaceOf(mask->backSortingLayer), mask->backSortingOrder) &&
                           place <= std::pair(PlaceOf(mask->frontSortingLayer), mask->frontSortingOrder);
    if (isInRange || !mask->isCustomRangeActive) _masksOfOne.push_back(mask);
  }
  return _masksOfOne;
}
