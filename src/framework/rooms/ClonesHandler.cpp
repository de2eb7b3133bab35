#include "framework/rooms/ClonesHandler.h"

#include <algorithm>
#include <functional>
#include <set>

#include "framework/rooms/Room.h"
#include "framework/rooms/ShareableClone.h"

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
  std::set<std::string> present;
  for (ShareableClone* clone : std::vector<Ref<ShareableClone>>(found.begin(), found.end())) {
    if (!clone || present.insert(clone->ShareableTag()->name).second) continue;
    // What others hold, who came for their picture only, is still with them in their own room.
    if (room && clone->object->scene == room->SaveScene()) {
      clone->LetGo();
    } else {
      LeaveCarried(clone);
    }
    DestroyNow(clone->object);
  }
}
