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
  struct Known {
    std::string name;
    Date lastSaved;
  };
  std::map<std::string, Known> present;  // by tag
  for (ShareableClone* clone : Existing(std::vector<Ref<ShareableClone>>(found.begin(), found.end()))) {
    const auto [known, isNew] =
        present.try_emplace(clone->ShareableTag()->name, Known{clone->object->name, clone->LastSaved()});
    if (isNew) continue;
    // Content has given two people one name, or one person two places.
    if (known->second.name != clone->object->name || known->second.lastSaved == clone->LastSaved()) {
      Debug::LogWarningFormat("{0} vanishes: {1} has the same \"shareableTag\", {2}", clone->object->name,
                              known->second.name, known->first);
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
