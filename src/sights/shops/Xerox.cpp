#include "sights/shops/Xerox.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/SocketGuests.h"

namespace {

constexpr std::string_view kPaper = "PaperKey";

bool IsPaper(const Component* item) {
  const auto* kinds = item->Get<DataHolderKeyTag>();
  return kinds && std::ranges::any_of(kinds->values, [](const KeyTag* kind) {
           return kind && kind->Name().find(kPaper) != std::string_view::npos;
         });
}

}  // namespace

void Xerox::OnStart() {
  if (socket) socket->shouldReceiveSocketHandler += {this, &Xerox::IgnoreSocket};
}

bool Xerox::IgnoreSocket(SocketHandlerBase* item, ZoneEventData*, DraggableEventData*) {
  return IsPaper(item);
}

void Xerox::CopyObject() {
  const auto papers = GuestsOf({socket});
  if (!spawner || papers.empty() || !IsPaper(papers.front())) return;
  spawner->SetItem(papers.front()->object);
  spawner->LastSpawned = nullptr;
  spawner->SpawnItem();
  SceneObject* copy = spawner->LastSpawned;
  if (copy && spawnInSocket) spawnInSocket->TryToReceive(copy);
}
