#include "town/components/HidingGroupMember.h"

#include <algorithm>

#include "engine/maths/Lists.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/TransformExtensions.h"

HidingGroupMember* HidingGroupMember::Apply(SceneObject* item, SelectParent parent,
                                            std::vector<const ClassInfo*> hideTypes,
                                            std::vector<std::string> hideNames) {
  auto* member = item->Add<HidingGroupMember>();
  member->parent = parent;
  member->hideTypes = std::move(hideTypes);
  member->hideNames = std::move(hideNames);
  return member;
}

void HidingGroupMember::OnCreate() {
  auto* socketHandler = Get<SocketHandlerBase>();
  if (!socketHandler) return;
  socketHandler->onReceivedBySocket += {this, &HidingGroupMember::OnReceivedBySocket};
  socketHandler->onRemovedFromSocket += {this, &HidingGroupMember::OnRemovedFromSocket};
}

std::vector<Transform*> HidingGroupMember::GetTarget(Transform* origin) const {
  if (parent == SelectParent::Self) return {origin};
  if (parent == SelectParent::CurrentParent) {
    return origin->Parent() ? std::vector{origin->Parent()} : std::vector<Transform*>();
  }
  const Transform* above = GetNthParent(origin, nth);
  if (!above) return {};
  std::vector<Transform*> found = above->Children();
  const auto isSmallLetter = [](unsigned char ours, char wanted) { return std::tolower(ours) == wanted; };
  std::erase_if(found, [&](const Transform* child) {
    const std::string_view name = child->Name();
    if (!sensitiveSearch) return !HasText(name, byName);
    return name != byName && !byName.empty() && std::ranges::search(name, byName, isSmallLetter).empty();
  });
  return found;
}

bool HidingGroupMember::IsToHide(const SceneObject* thing) const {
  const auto hasOne = [thing](const ClassInfo* type) { return thing->Get(*type); };
  const auto isCalled = [thing](const std::string& part) { return HasText(thing->name, part); };
  return (hideTypes.empty() || std::ranges::any_of(hideTypes, hasOne)) &&
         (hideNames.empty() || std::ranges::any_of(hideNames, isCalled));
}

void HidingGroupMember::OnReceivedBySocket(Socket* socket) {
  for (const Transform* target : GetTarget(socket->transform)) {
    for (Transform* child : std::vector(target->Children())) {
      if (!IsToHide(child->object)) continue;
      const Ref<HidingGroup> group = HidingGroup::AddTransformToHidingGroup(child, transform);
      if (!Contains(hidingGroups, group)) hidingGroups.push_back(group);
    }
  }
}

void HidingGroupMember::OnRemovedFromSocket(Socket*) {
  for (HidingGroup* group : Existing(std::exchange(hidingGroups, {}))) group->Remove(transform);
}
