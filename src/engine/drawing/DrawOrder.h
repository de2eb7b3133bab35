#pragma once

#include <span>
#include <vector>

#include "engine/drawing/SortingLayer.h"

class Renderer;
class SceneObject;
class SpriteMask;
class Transform;

// In which order all that is visible is drawn. It is kept from frame to frame: only what changed is sorted
// anew.
class DrawOrder {
 public:
  struct Item {
    Renderer* renderer;
    int node;
  };

  static DrawOrder& Get();

  // A renderer, group or mask came or went.
  void MarkChanged() { _isStale = true; }

  std::span<const Item> BackToFront();
  std::size_t CountBelow(SortingLayer layer) const;  // of these, as they were last sorted
  // Those that reach it.
  std::span<const SpriteMask* const> MasksOf(const Item& item);

 private:
  // A renderer, or a sorting group with all that is drawn in it.
  struct Node {
    int group;     // the number of the one that it is drawn in; 0 is the world
    int ownGroup;  // 0 for a renderer
    Renderer* renderer;
    const Transform* transform;
    const SortingLayer* layer;  // where the component keeps them
    const int* order;

    // As they were when it was last sorted.
    SortingLayer sortedLayer{};
    int sortedOrder = 0;
    float sortedZ = 0;
    int layerPlace = 0;

    bool TakeChanges();
  };
  struct Mask {
    int group;
    const SpriteMask* mask;
  };

  void Collect();
  void Collect(const SceneObject* object, int group);
  void Sort();
  void Flatten(int group);
  // The node, or the group around it, that lies directly in this group, or else in the world.
  const Node& PartOf(int group, int node) const;

  bool _isStale = true;
  unsigned _hierarchy = 0;   // World::hierarchyChanges at that time
  std::vector<Node> _nodes;  // in order of the hierarchy
  std::vector<int> _groups;  // the node of each group; none for the world
  std::vector<Mask> _masks;
  std::vector<int> _sorted;      // nodes by group, then back to front
  std::vector<int> _groupStart;  // in _sorted
  std::vector<Item> _items;
  std::vector<const SpriteMask*> _masksOfOne;  // kept for its memory
};
