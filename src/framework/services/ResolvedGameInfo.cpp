/*
 * Turns the entries of a games group into games with their documents loaded, and picks the picture
 * variant that this device shows. LoadInfosAsync runs LoadInfoAsync for each entry and drops those
 * without a document. The choice of a picture rests on ABIdentifier, a number drawn once and kept
 * in the settings, so a device stays with its variant while the entries stay the same.
 */
#include "framework/services/ResolvedGameInfo.h"

#include <limits>

#include "engine/device/Settings.h"
#include "engine/time/PerGame.h"
#include "framework/files/hosted/FileClientExtensions.h"
#include "framework/utility/Debug.h"

namespace {

constexpr int kMostDevices = std::numeric_limits<int>::max();
constexpr char kIdentifier[] = "CrossPromoABIdentifier";

PerGame<RandomNumbers> numbers;

}  // namespace

Task<std::optional<ResolvedGameInfo>> LoadInfoAsync(std::shared_ptr<IFileClient> client,
                                                    std::shared_ptr<const GamesGroup> group,
                                                    const GameInfoReference* reference,
                                                    CancellationToken token) {
  using FileClientExtensions::LoadObjectFromJsonAsync;
  std::optional<GameInfo> info;
  try {
    const auto loading = LoadObjectFromJsonAsync<GameInfo>(*client, reference->GameInfoKey, token);
    info = co_await loading;
  } catch (const OperationCancelled&) {
    // Passed on, so that the caller does not take a cancelled load for a missing document.
    throw;
  } catch (const std::exception& exception) {
    Debug::LogWarning(exception);
  }
  if (!info) {
    Debug::LogWarningCat("Could not get game info! ", reference->GameInfoKey);
    co_return std::nullopt;
  }
  // Not while it was read: that happened on a worker.
  for (auto& option : info->ABAssetOptions) {
    // An offset that is already set stays. The others are drawn here, before the document becomes
    // const and shared.
    if (!option.Offset) option.Offset = Numbers().Value();
  }
  co_return ResolvedGameInfo{group, reference, std::make_shared<const GameInfo>(std::move(*info))};
}

Task<std::vector<ResolvedGameInfo>> LoadInfosAsync(std::shared_ptr<IFileClient> client,
                                                   std::shared_ptr<const GamesGroup> group,
                                                   CancellationToken token) {
  std::vector<Task<std::optional<ResolvedGameInfo>>> tasks;
  for (const GameInfoReference& reference : group->Items) {
    // All loads are started before the first is awaited, so they overlap. Awaiting them in order
    // keeps the group's order, whichever ends first. The pointers to the entries stay valid
    // because each load holds the group.
    tasks.push_back(LoadInfoAsync(client, group, &reference, token));
  }
  std::vector<ResolvedGameInfo> games;
  for (const auto& task : tasks) {
    if (const auto game = co_await task) games.push_back(*game);
  }
  co_return games;
}

std::optional<ABTexture> TryGetAbTexture(const GameInfo& game, std::string_view name) {
  const auto* option = game.TryGetProperty<ABTextureAssetDynamicProperty>(name);
  const auto* entry = option ? option->GetEntry(ABIdentifier()) : nullptr;
  if (!entry) return std::nullopt;
  // The index is the entry's distance from the start of Values, so the third entry gives 2.
  return ABTexture{entry->Value, int(entry - option->Values.data()), option->Values.size() > 1};
}

Customizer PlaceOf(std::string name, const GameInfo& game, const std::string& picture) {
  Customizer place{std::move(name)};
  const auto shown = TryGetAbTexture(game, picture);
  // A picture without alternatives leaves the place without customizations, as there was no choice
  // to report.
  if (shown && shown->IsOneOfSeveral) place.Customizations = {{picture, shown->Key, shown->Index, true}};
  return place;
}

double ABIdentifier() {
  if (!Settings::Has(kIdentifier)) Settings::SetInt(kIdentifier, Numbers().Range(0, kMostDevices));
  // Converted before dividing, since whole numbers would give 0 for nearly every device; a stored
  // 1073741823 gives about 0.5.
  return double(Settings::GetInt(kIdentifier)) / kMostDevices;
}

RandomNumbers& Numbers() { return *numbers; }
