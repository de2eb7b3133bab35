#pragma once

#include "framework/identity/CharacterAge.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/SerializableDictionary.h"
#include "town/characters/MermaidManagerData.h"

class ManagerRunner;

// For games that play under water: whoever is in a room has a fish tail in place of her legs, and keeps it
// wherever she goes. No save of a room has them.
class MermaidManager : public ManagerBase {
 public:
  class STORED TailDictionary : public SerializableDictionary<std::string, std::string> {};

  MAYBE NOT_STORED Ref<MermaidManagerData> mermaidManagerData;
  NOT_STORED bool enableFishTails = true;  // or they are only handed out

  RUNTIME TailDictionary usedFishTails;  // whose is which, by name

  int Order() const override { return 246; }  // after all others
  void HandleAwake(ManagerRunner* runner) override;

  void EquipTail(CharacterController* character);  // hers, or any
  void EquipTail(CharacterController* character, const std::string& tailName);
  void EquipTail(CharacterController* character, const CharacterFishTail* fishTail);
  static void TakeOffTail(const CharacterController* character);  // she has legs again, and it is still hers

 private:
  static constexpr const char* kSaveKey = "UsedTails";

  const std::vector<Ref<CharacterFishTail>>& TailsFor(CharacterAge age) const;
  void Remember(const CharacterController* character, const std::string& tailName);

  void Recall();
  void DressEverybody();
  void UndressEverybody(Room* room) const;
  void EquipThoseWhoCame(SceneObject* arrived);
};
