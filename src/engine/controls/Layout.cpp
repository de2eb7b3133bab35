/*
 * Keeps a list of the enabled layout components and has them arrange their controls, all of them
 * in Update or those below one control in Rebuild. Both go through Run, which repeats its rounds
 * while rectangles still change. WantedSize merges what the elements of one control ask for, and
 * is what layout components measure with.
 */
#include "engine/controls/Layout.h"

#include <algorithm>
#include <limits>
#include <vector>

#include "engine/objects/World.h"

namespace {

// Some sizes follow from others that come out later: each round gets one step further.
constexpr int kMostRounds = 8;

struct Layouts {
  Layouts();
  void Run(const Transform* top);

  std::vector<LayoutComponent*> all;  // the outermost first
  bool isSorted = true;
  unsigned hierarchy = 0;  // World::hierarchyChanges when it was sorted
};

PerGame<Layouts> layouts;

Layouts::Layouts() { FrameLoop::Add(Phase::Layout, Layout::Update); }

void Layouts::Run(const Transform* top) {
  const unsigned changes = World::Get().hierarchyChanges;
  if (!isSorted || hierarchy != changes) {
    // Stable, so that components at the same depth keep their order from one sort to the next.
    std::ranges::stable_sort(all, {}, [](const Component* one) { return one->transform->Depth(); });
  }
  isSorted = true;
  hierarchy = changes;
  // A round that changes nothing ends the work; the limit stops sizes that keep changing each
  // other.
  for (int round = 0; round < kMostRounds; ++round) {
    const unsigned before = RectTransform::changes;
    for (const Axis axis : {Axis::Horizontal, Axis::Vertical}) {
      // Arrange must not enable or disable a layout component: that would change this list while
      // it is walked.
      for (LayoutComponent* component : all) {
        if (!top || component->transform->IsBelow(top)) component->Arrange(axis);
      }
    }
    if (RectTransform::changes == before) return;
  }
}

}  // namespace

void Layout::Update() { layouts->Run(nullptr); }

LayoutSize Layout::WantedSize(const RectTransform* control, Axis axis) {
  LayoutSize wanted{0, 0, 0};
  int priority[3] = {};
  std::ranges::fill(priority, std::numeric_limits<int>::min());
  control->object->Visit<ILayoutElement>([&](const ILayoutElement* element) {
    if (!dynamic_cast<const Component*>(element)->IsEnabled()) return false;
    const LayoutSize size = element->WantedSize(axis);
    const int own = element->LayoutPriority();
    int number = 0;
    for (float LayoutSize::*part : {&LayoutSize::min, &LayoutSize::preferred, &LayoutSize::flexible}) {
      int& heard = priority[number++];
      // Each part is settled by itself. A preferred 50 of priority 1 beats 200 of priority 0,
      // while a min of -1 beside it leaves that part to the others. Equal priorities keep the
      // larger one.
      if (size.*part < 0 || own < heard) continue;
      wanted.*part = own > heard ? size.*part : std::max(wanted.*part, size.*part);
      heard = own;
    }
    return false;
  });
  wanted.preferred = std::max(wanted.preferred, wanted.min);
  return wanted;
}

void Layout::Rebuild(const RectTransform* top) {
  for (LayoutComponent* component : layouts->all) {
    // Otherwise a group would find its places unchanged and leave alone the controls that were
    // moved since.
    if (component->transform->IsBelow(top)) component->Forget();
  }
  layouts->Run(top);
}

void LayoutComponent::OnCreate() { object->GetOrAdd<RectTransform>(); }

void LayoutComponent::OnEnable() {
  layouts->all.push_back(this);
  layouts->isSorted = false;
}

void LayoutComponent::OnDisable() { std::erase(layouts->all, this); }
