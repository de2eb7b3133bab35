#pragma once

#include "engine/maths/Color.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/identity/CharacterAge.h"
#include "framework/identity/KeyTag.h"

class SocketHandlerBase;

// Lets only some of those things into the socket beside it that its tags allow: by their names, by what their
// data holders hold, or people by their age. Include admits what is on the list, Exclude everything else.
class SocketLimiter : public Component {
 public:
  enum class LimitingType { ByDataHolder = 0, ByName = 1, ByCharacterAge = 2 };
  enum class FilteringType { Disabled = 0, Include = 1, Exclude = 2 };
  enum class DataHolderType { KeyTag = 0, String = 1, Bool = 2, Int = 3, Color = 4 };

  LimitingType limitingType = LimitingType::ByDataHolder;
  FilteringType filteringType = FilteringType::Disabled;  // of names and ages
  FilteringType dhFiltering = FilteringType::Disabled;    // of data holders
  DataHolderType dataHolderType = DataHolderType::KeyTag;
  std::vector<std::string> nameList;
  // For each name whether it has to be the whole one, with its capitals. Otherwise, and for names behind the
  // end of this list, a part will do: "key" admits a monkey.
  std::vector<bool> nameStrict;
  MAYBE std::vector<Ref<KeyTag>> keyTagList;
  std::vector<std::string> stringList;
  std::vector<bool> boolList;
  std::vector<int> intList;
  std::vector<Color> colorList;
  std::vector<CharacterAge> ageList;

  bool Filter(SocketHandlerBase* handler) const;

 private:
  void OnCreate() override;
  bool IsNamed(const SceneObject* item) const;
  bool IsOfAge(const SceneObject* item) const;
  bool HoldsValue(const SceneObject* item) const;
};
