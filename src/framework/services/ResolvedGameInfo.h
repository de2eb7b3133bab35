#pragma once

#include <memory>

#include "framework/files/hosted/IFileClient.h"
#include "framework/services/CrossPromoConfiguration.h"

namespace CrossPromo {

// A game as a group shows it. Whoever holds it keeps its documents, whatever arrives from the net.
struct RUNTIME ResolvedGameInfo {
  std::shared_ptr<const GameInfoReference> Reference;
  std::shared_ptr<const GameInfo> Info;
};

// The games of a group, in its order, without those whose document cannot be had.
Task<std::vector<ResolvedGameInfo>> LoadInfosAsync(std::shared_ptr<FileInterface::IFileClient> client,
                                                   std::shared_ptr<const GamesGroup> group,
                                                   CancellationToken token = {});

// Which of a game's pictures this device shows.
struct RUNTIME ABTexture {
  std::string Key;  // of the hosted file
  int Index = 0;
  bool IsOneOfSeveral = false;
};
// None when the game has no picture of that name.
std::optional<ABTexture> TryGetAbTexture(const GameInfo& game, std::string_view name);

double ABIdentifier();  // this device's number among all, from 0 to 1, for ever

}  // namespace CrossPromo
