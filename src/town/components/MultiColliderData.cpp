/*
 * Searches a list of name and collider pairs in either direction, from the front. The first match
 * wins, so with duplicate names or loose searches the order of the list decides.
 */
#include "town/components/MultiColliderData.h"

#include <algorithm>

#include "engine/physics/Collider2D.h"
#include "framework/utility/TextExtensions.h"

std::string MultiColliderData::GetNameByCollider(const Collider2D* collider) const {
  for (const Module& module : colliders) {
    if (module.collider == collider) return module.name;
  }
  return {};
}

Collider2D* MultiColliderData::GetColliderByName(std::string_view name, bool strict) const {
  for (const Module& module : colliders) {
    if (strict ? module.name == name : HasText(module.name, name)) return module.collider;
  }
  return nullptr;
}
