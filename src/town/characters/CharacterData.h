#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/audio/AudioClip.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/DataAsset.h"
#include "framework/identity/CharacterAge.h"

class ShareableTag;

// Saves hold the numbers of all of these.
enum class CharacterGender { Male = 0, Female = 1 };
enum class CharacterState { Standing = 0, Sitting = 1, Sleeping = 2, LayingDown = 3, SittingOnToilet = 4 };
enum class CharacterEmotionType { Laugh = 0, Smile = 1, Normal = 2, Wonder = 3, Angry = 4, Cry = 5 };

inline bool IsSitting(CharacterState state) {
  return state == CharacterState::Sitting || state == CharacterState::SittingOnToilet;
}

// A kind of person: a woman, a boy, a baby. It has the pictures and sounds that all of them share, and tells
// where their parts are while they stand and while they sit. Parts go by the names of their objects.
class CharacterData : public DataAsset {
 public:
  struct StateSprites {
    Ref<Sprite> state1;
    Ref<Sprite> state2;
  };
  struct ValuePosition {
    Vector2 position;
    void Apply(Transform* part) const;
  };
  struct ValueCollider {
    Vector2 position;
    float rotation = 0;
    Vector2 center;  // of the part's box or circle
    Vector2 size;    // a circle's radius in x
    void Apply(Transform* part) const;
  };

  CharacterGender gender = CharacterGender::Male;
  CharacterAge age = CharacterAge::Adult;
  std::vector<Ref<AudioClip>> emotionsAudio = std::vector<Ref<AudioClip>>(6);  // by CharacterEmotionType
  StateSprites standingSprites;                                                // arm and leg
  StateSprites sittingSprites;    // ... an arm that holds something
  StateSprites underwearSprites;  // the leg of somebody who stands, and who sits

  // The place of each part stands in the list behind, at the same index.
  std::vector<std::string> standingPositionsKeys;
  std::vector<ValuePosition> standingPositionsValues;
  std::vector<std::string> sittingPositionsKeys;
  std::vector<ValuePosition> sittingPositionsValues;
  std::vector<std::string> standingCollidersKeys;
  std::vector<ValueCollider> standingCollidersValues;
  std::vector<std::string> sittingCollidersKeys;
  std::vector<ValueCollider> sittingCollidersValues;

  // Who sleeps or lies stays as she was, and so do parts that no list names.
  void Load(std::span<const Ref<Transform>> parts, CharacterState state) const;
  void LoadSprites(SpriteRenderer* arm, SpriteRenderer* leg, CharacterState state) const;

  int GetMenuCategory() const;

  // Kept for files.
  KEPT_BEFORE(emotionsAudio) float bodyScale = 1;
  KEPT_BEFORE(emotionsAudio) float headScale = 1;
  KEPT_BEFORE(emotionsAudio) float nonUniformBodyY = 0;
};

// The character menu sorts people into men, women, boys and girls in their teens, boys, girls, and babies: 0
// to 6. Files hold the numbers.
namespace CharacterDataExtension {

constexpr int kBabies = 6;
int GetMenuCategory(CharacterGender gender, CharacterAge age);  // -1 for what is neither man nor woman
int GetMenuCategory(const ShareableTag* character);             // from its name, such as "FemaleTeen"

}  // namespace CharacterDataExtension
