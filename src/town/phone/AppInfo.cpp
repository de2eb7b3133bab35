/*
 * Looks up a game's bundle id in the catalogue by GameId.
 */
#include "town/phone/AppInfo.h"

#include "framework/services/GamesData.h"

std::string AppInfoData::BundleId() const { return GamesData::Start()->GetIdentifierFromGameId(GameId); }
