/*
 * Opens an app's market page once GamesData has allowed it.
 */
#include "framework/services/StoreHandler.h"

#include "framework/services/GamesData.h"

// The id is taken by value, as it must last through the wait for the answer.
Task<> StoreHandler::AskAndOpen(std::string appId) {
  GamesData* games = GamesData::Instance();
  if (!games || !co_await games->AskGrownUp()) co_return;
  Device::Get().OpenAddress("market://details?id=" + appId);
}
