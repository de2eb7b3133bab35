#pragma once

#include <memory>

#include "engine/time/Random.h"
#include "framework/files/hosted/IFileClient.h"
#include "framework/services/CrossPromoConfiguration.h"
#include "framework/services/Customizer.h"

// A game as a group shows it. Whoever holds it keeps its documents, whatever arrives from the net.
struct RUNTIME ResolvedGameInfo {
  RUNTIME std::shared_ptr<const GamesGroup> Group;
  RUNTIME const GameInfoReference* Reference = nullptr;  // its entry there
  RUNTIME std::shared_ptr<const GameInfo> Info;
};

// None when the game's document cannot be had.
Task<std::optional<ResolvedGameInfo>> LoadInfoAsync(std::shared_ptr<IFileClient> client,
                                                    std::shared_ptr<const GamesGroup> group,
                                                    const GameInfoReference* reference,
                                                    CancellationToken token = {});
// The games of a group, in its order, without these.
Task<std::vector<ResolvedGameInfo>> LoadInfosAsync(std::shared_ptr<IFileClient> client,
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

// A place that shows this picture of the game, with the choice that reports tell of.
Customizer PlaceOf(std::string name, const GameInfo& game, const std::string& picture);

double ABIdentifier();  // this device's number among all, from 0 to 1, for ever

// Documents arrive at any moment. With random numbers of their own the game goes on as it would without them.
RandomNumbers& Numbers();
