/*
 * Gives the people in a room fish tails in place of legs, and remembers by name who has which. The
 * map of names is read back before a room loads; once the loading screen goes, the people there
 * are dressed, and they are undressed again before the room is saved. The three EquipTail calls
 * narrow down from a person to a tail name to a tail, and the last one does the work. That one
 * records the choice first, so the map grows even while tails are switched off.
 */
#include "town/characters/MermaidManager.h"

#include "engine/objects/NamedCopy.h"
#include "engine/time/Random.h"
#include "framework/navigation/IntergameRoomTransferHandler.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "town/characters/CharacterHolder.h"

namespace {

// With all that is worn on them.
void ShowLegs(const CharacterController* character, bool areShown) {
  for (SpriteRenderer* leg : {character->LegRight(), character->LegLeft()}) {
    if (leg) leg->object->SetActive(areShown);
  }
}

std::vector<CharacterController*> PeopleIn(const Room* room) {
  std::vector<CharacterController*> people;
  // Includes inactive people, so that hidden ones are dressed and undressed too. A room without a
  // save scene gives an empty list.
  if (room->SaveScene()) people = room->SaveScene()->All<CharacterController>(Inactive::Include);
  return people;
}

}  // namespace

void MermaidManager::HandleAwake(ManagerRunner* runner) {
  if (!mermaidManagerData) Debug::LogError("No MermaidManagerData found in the MermaidManager!");
  auto* rooms = runner->GetManager<RoomManager>();
  if (!rooms) return;
  rooms->OnBeforeRoomLoaded += {this, &MermaidManager::Recall};
  rooms->OnRoomBeforeSave += {this, &MermaidManager::UndressEverybody};
  // Also after a pause.
  rooms->OnLoadingScreenHide += {this, &MermaidManager::DressEverybody};
}

// Another game of the family may have handed out others.
void MermaidManager::Recall() {
  if (const auto* saves = Find<SaveManager>()) saves->LoadCustomJson(kSaveKey, usedFishTails);
}

// --- everybody in a room ---

void MermaidManager::DressEverybody() {
  const auto* rooms = Find<RoomManager>();
  const Room* room = rooms->CurrentRoom();
  if (!room || rooms->IsInMainMenu()) return;
  // Running this again does not stack tails, as EquipTail takes the old one off first.
  for (CharacterController* character : PeopleIn(room)) EquipTail(character);
  // These bring others in later.
  for (CharacterHolder* holder : Scenes::All<CharacterHolder>()) {
    holder->OnCharacterLoaded += {this, &MermaidManager::EquipThoseWhoCame};
  }
  for (IntergameRoomTransferHandler* traveller : Scenes::All<IntergameRoomTransferHandler>()) {
    traveller->OnShareableFound += {this, &MermaidManager::EquipThoseWhoCame};
  }
}

void MermaidManager::EquipThoseWhoCame(SceneObject* arrived) {
  for (auto* character : arrived->AllBelow<CharacterController>()) EquipTail(character);
}

// Rooms keep people as they are on land.
void MermaidManager::UndressEverybody(Room* room) const {
  for (const CharacterController* character : PeopleIn(room)) TakeOffTail(character);
}

// --- one tail ---

const std::vector<Ref<CharacterFishTail>>& MermaidManager::TailsFor(CharacterAge age) const {
  // Static, because the caller gets a reference that must outlive this call.
  static const std::vector<Ref<CharacterFishTail>> none;
  if (!mermaidManagerData) return none;
  return age == CharacterAge::Baby ? mermaidManagerData->babyFishTails : mermaidManagerData->normalFishTails;
}

void MermaidManager::EquipTail(CharacterController* character) {
  if (!character) return;
  // The key is the object's name, so two characters whose objects share a name share one tail
  // entry.
  const auto hers = usedFishTails.find(character->object->name);
  EquipTail(character, hers == usedFishTails.end() ? "" : hers->second);
}

void MermaidManager::EquipTail(CharacterController* character, const std::string& tailName) {
  const auto& tails = TailsFor(character->Age());
  const auto found = std::ranges::find_if(
      tails, [&](const CharacterFishTail* tail) { return tail && tail->object->name == tailName; });
  // The search covers only the list for her age. A remembered tail that is not in it is replaced
  // by a random one, and that one is then remembered instead.
  EquipTail(character, found == tails.end() ? Random::Pick(tails) : found->Get());
}

void MermaidManager::EquipTail(CharacterController* character, const CharacterFishTail* fishTail) {
  if (!fishTail) {
    return Debug::LogWarningCat(Class().name, " Could not equip null fish tale on ", character->Name());
  }
  Remember(character, fishTail->object->name);
  if (!enableFishTails) return;
  // This must come before the copy and before the legs are hidden: it looks up one tail below her,
  // which has to be the old one, and it shows her legs again.
  TakeOffTail(character);
  CharacterFishTail* tail = NamedCopy(fishTail, character->transform->Child(0));
  ShowLegs(character, false);
  tail->EquipAndSetup(character, mermaidManagerData->underwaterGravity);
}

void MermaidManager::Remember(const CharacterController* character, const std::string& tailName) {
  std::string& known = usedFishTails[character->object->name];
  // The new name is stored and compared with the old one in one step, so dressing her in the same
  // tail again writes no save.
  if (std::exchange(known, tailName) == tailName) return;
  const auto* saves = Find<SaveManager>();
  if (saves && !saves->SaveCustomJson(kSaveKey, usedFishTails).empty()) {
    Debug::LogError("Couldn't save the used tails of MermadeManager!");
  }
}

void MermaidManager::TakeOffTail(const CharacterController* character) {
  auto* worn = character->object->GetBelow<CharacterFishTail>(Inactive::Include);
  // Only the worn tail goes. Her entry in usedFishTails stays, so the next EquipTail finds it
  // again.
  if (worn && worn->Equiped()) worn->UnequipAndDestroy();
  ShowLegs(character, true);
}
