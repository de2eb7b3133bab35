#include "town/components/HidingGroup.h"

#include <algorithm>

#include "engine/maths/Lists.h"

// Something inactive that gets a group needs it before its OnCreate.
void HidingGroup::FindTargets() {
  if (targets.empty()) targets = {object};
}

void HidingGroup::Add(Transform* member) {
  FindTargets();
  if (!Contains(members, Ref<Transform>(member))) members.emplace_back(member);
  Refresh();
}

void HidingGroup::Remove(Transform* member) {
  std::erase(members, Ref<Transform>(member));
  Refresh();
}

void HidingGroup::RemoveAll() {
  members.clear();
  targets.clear();
  Refresh();
}

void HidingGroup::Refresh() {
  std::erase(members, nullptr);  // they went without leaving
  const bool isVisible = members.empty();
  for (SceneObject* target : Existing(std::vector(targets))) target->SetActive(isVisible);
  if (!isVisible || !autoDestroy) return;
  targets.clear();
  Destroy(this);
}

HidingGroup* HidingGroup::AddTransformToHidingGroup(Transform* groupTarget, Transform* memberTarget) {
  HidingGroup* group = nullptr;
  groupTarget->object->Visit<HidingGroup>([&group](HidingGroup* found) {
    if (!IsBeingDestroyed(found)) group = found;  // the last member may have left a moment ago
    return group != nullptr;
  });
  if (!group) group = groupTarget->object->Add<HidingGroup>();
  group->Add(memberTarget);
  return group;
}
