#include "framework/rooms/ClonesHandler.h"

#include <algorithm>
#include <functional>
#include <map>

#include "framework/rooms/Room.h"
#include "framework/rooms/ShareableClone.h"
#include "framework/utility/Debug.h"

namespace {

// Whoever is in her arms may be there only once, and has a picture too.
void LeaveCarried(const ShareableClone* clone) {
  for (const ShareableClone* carried : clone->object->AllBelow<ShareableClone>(Inactive::Include)) {
    if (carried != clone) carried->transform->SetParent(clone->transform->Parent());
  }
}

}  // namespace

void ClonesHandler::HandleClones() {
  std::vector<ShareableClone*> found = Scenes::All<ShareableClone>(Inactive::Include);
  std::erase_if(found, [](const ShareableClone* clone) { return !clone->ShareableTag(); });
  std::ranges::stable_sort(found, std::greater(), &ShareableClone::LastSaved);
  const Room* room = CurrentRoom();
  std::map<std::string, std::string> present;  // names, by tag
  for (ShareableClone* clone : Existing(std::vector<Ref<ShareableClone>>(found.begin(), found.end()))) {
    const auto [known, isNew] = present.emplace(clone->ShareableTag()->name, clone->object->name);
    if (isNew) continue;
    if (known->second != clone->object->name) {
      Debug::LogWarningFormat("{0} vanishes: {1} has the same \"shareableTag\", {2}", clone->object->name,
                              known->second, known->first);
    }
    // What others hold, who came for their picture only, is still with them in their own room.
    if (room && clone->object->scene == room->SaveScene()) {
      clone->LetGo();
    } else {
      LeaveCarried(clone);
    }
    DestroyNow(clone->object);
  }
}
