/*
 * Puts the parts of a body where the lists of its kind want them, and sorts people into menu
 * categories. Load() finds each part's place by the name of its object, and LoadSprites() changes
 * the arm and leg pictures for the same two poses, standing and sitting. The category is worked
 * out from gender and age, which are given as such or read from a tag's name.
 */
#include "town/characters/CharacterData.h"

#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "framework/identity/ShareableTag.h"
#include "framework/utility/Debug.h"
#include "framework/utility/TextExtensions.h"

namespace {

template <class Place>
bool Apply(const std::vector<std::string>& names, const std::vector<Place>& places, Transform* part) {
  // A name that is not listed, or has no place at its index, gives null here, and the false
  // returned for it sends Load() on to its next list.
  const Place* place = At(places, IndexOf(names, part->object->name));
  if (place) place->Apply(part);
  return place;
}

}  // namespace

// --- parts ---

void CharacterData::ValuePosition::Apply(Transform* part) const { part->SetLocalPosition(position); }

void CharacterData::ValueCollider::Apply(Transform* part) const {
  part->SetLocalPosition(position);
  part->SetLocalRotation(Quaternion::Euler(0, 0, rotation));
  if (auto* box = part->Get<BoxCollider2D>()) {
    box->SetOffset(center);
    box->SetSize(size);
  } else if (auto* circle = part->Get<CircleCollider2D>()) {
    circle->SetOffset(center);
    circle->SetRadius(size.x);
  }
}

void CharacterData::Load(std::span<const Ref<Transform>> parts, CharacterState state) const {
  const bool isSitting = IsSitting(state);
  if (!isSitting && state != CharacterState::Standing) return;
  for (Transform* part : parts) {
    if (!part) continue;
    if (isSitting) {
      // The colliders are asked only if the positions have no place for the part. A name in both
      // lists gets its position and keeps its rotation and collider.
      Apply(sittingPositionsKeys, sittingPositionsValues, part) ||
          Apply(sittingCollidersKeys, sittingCollidersValues, part);
    } else {
      Apply(standingPositionsKeys, standingPositionsValues, part) ||
          Apply(standingCollidersKeys, standingCollidersValues, part);
    }
  }
}

void CharacterData::LoadSprites(SpriteRenderer* arm, SpriteRenderer* leg, CharacterState state) const {
  const bool isSitting = IsSitting(state);
  if (!isSitting && state != CharacterState::Standing) return;
  const StateSprites& sprites = isSitting ? sittingSprites : standingSprites;
  if (arm) arm->sprite = sprites.state1;
  if (leg) leg->sprite = sprites.state2;
}

// --- categories ---

int CharacterData::GetMenuCategory() const { return CharacterDataExtension::GetMenuCategory(gender, age); }

int CharacterDataExtension::GetMenuCategory(CharacterGender gender, CharacterAge age) {
  if (gender != CharacterGender::Male && gender != CharacterGender::Female) {
    Debug::LogWarning(" can not get category for character!");
    return -1;
  }
  const int number = int(age);
  // Each age has two numbers, male first: age number 1 and Female give 2 * 1 + 1 = 3. Babies share
  // 6 whatever their gender.
  return number < 0 || number >= int(CharacterAge::Baby) ? kBabies : 2 * number + int(gender);
}

int CharacterDataExtension::GetMenuCategory(const ShareableTag* character) {
  const std::string name = ShareableTag::ToString(character);
  // "female" is the word to look for, since "male" is part of it too. Names without it count as
  // male.
  const auto gender = HasText(name, "female") ? CharacterGender::Female : CharacterGender::Male;
  const auto age = HasText(name, "child")  ? CharacterAge::Child
                   : HasText(name, "teen") ? CharacterAge::Teen
                   : HasText(name, "baby") ? CharacterAge::Baby
                                           : CharacterAge::Adult;
  return GetMenuCategory(gender, age);
}
