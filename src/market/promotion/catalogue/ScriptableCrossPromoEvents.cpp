/*
 * Handles what happens between this game and the others: installs, taps and impressions. At the
 * start it loads the short names, then looks for the record of the game that led here. A tap goes
 * from Click over ListenGameClick to Redirect, which leaves such a record for the other game.
 * Impressions are gathered under their short names and sent in batches by a timer, a redirect or a
 * pause. The Send methods only log here, and subclasses override them to report.
 */
#include "market/promotion/catalogue/ScriptableCrossPromoEvents.h"

#include "engine/device/Device.h"
#include "framework/files/hosted/FileClientExtensions.h"
#include "framework/services/GamesData.h"

namespace {

constexpr float kGathering = 6;  // seconds in which games are seen before they are reported

}  // namespace

Task<> ScriptableCrossPromoEvents::Initialize() {
  using FileClientExtensions::LoadObjectFromJsonAsync;
  if (!_fileClientCore) {
    Debug::LogError("Null file client!");
    co_return;
  }
  const auto client = _fileClientCore->FileClient();
  // Comes before the search for a record, which can take seconds, because ListenImpression refuses
  // games until the names are there.
  _identifierShortner =
      co_await LoadObjectFromJsonAsync<BundleIdentifierShortner>(*client, _identifierShortnerKey, {});
  const std::optional<InstallTrackEntry> entry = co_await TryGetInstallTrackEntry();
  if (!entry) {
    Debug::LogInfo("Null track entry ");
    co_return;
  }
  Debug::LogCat("This app installed from ", entry->SenderApplication);
  SendInstallEvent(*entry);
}

// --- somebody taps a game ---

Task<> ScriptableCrossPromoEvents::Click(ResolvedGameInfo game, Customizer place) {
  // Without GamesData, or without a grown-up's consent, the tap leads nowhere.
  GamesData* games = GamesData::Instance();
  if (games && co_await games->AskGrownUp(game.Group.get())) ListenGameClick(game, place);
}

void ScriptableCrossPromoEvents::ListenGameClick(const ResolvedGameInfo& game, const Customizer& place) {
  // A game that opens gets neither a record nor a click event, since both belong to Redirect.
  if (!Device::Get().OpenApp(game.Info->BundleIdentifier)) Redirect(game, place);
}

void ScriptableCrossPromoEvents::Redirect(const ResolvedGameInfo& game, const Customizer& place) {
  const auto configuration = _coreBehaviour->Tracker().Configuration;
  const StringDynamicProperty* address = nullptr;
  // The nearest record wins: the entry's own address goes before the group's, and that before the
  // one for the whole configuration.
  const HaveDynamicProperties* records[] = {game.Reference, game.Group.get(), configuration.get()};
  for (const HaveDynamicProperties* record : records) {
    if (!address) address = record->TryGetProperty<StringDynamicProperty>(_urlPropertyKey);
  }
  if (!address) {
    return Debug::LogErrorFormat("Group {0} and crosspromoconfig {1} is missing property: {2}",
                                 game.Group->GroupKey, configuration->PublicName, _urlPropertyKey);
  }
  const std::string sender = place.FullPath();
  Debug::LogFormat("Click sender:{0} Game:{1}", sender, game.Info->BundleIdentifier);
  // Written before the page opens, as this app may lose the screen then.
  AddInstallTrackEntry({game.Info->BundleIdentifier, place});
  const std::string page = AddressOf(*game.Info, address->Value, sender);
  Debug::LogCat("URL: ", page);
  Device::Get().OpenAddress(page);
  SendBatches();
  SendClickEvent(*game.Info, place);
}

// --- somebody sees a game ---

void ScriptableCrossPromoEvents::ListenImpression(const GameInfo& game, const Customizer& place) {
  if (!_identifierShortner) return Debug::LogError("Null identifier shortner!");
  const std::string* name = _identifierShortner->TryGetShortIdentifier(game.BundleIdentifier);
  if (!name) return Debug::LogErrorFormat("Could not get short id for: {0} !", game.BundleIdentifier);
  const std::string sender = place.FullPath();
  _impressionBatcher.AddImpression(sender, *name, GetABIndex(place.GetFullCustomizations(), sender));
  // Later games don't put the timer off: those seen after 0, 2 and 5 seconds go out together at 6,
  // and one seen at 7 goes out at 13.
  if (!IsInvoking(&ScriptableCrossPromoEvents::SendBatches)) {
    Invoke(&ScriptableCrossPromoEvents::SendBatches, kGathering);
  }
}

void ScriptableCrossPromoEvents::SendBatches() {
  // Take empties the batcher, so calls from the timer, a redirect and a pause don't report the
  // same impression twice.
  for (const BundledImpressionData& data : _impressionBatcher.Take()) SendImpression(data);
}

void ScriptableCrossPromoEvents::OnPause(bool paused) {
  if (paused) SendBatches();  // the app may be ended without another frame
}

// --- without a game that reports ---

void ScriptableCrossPromoEvents::SendClickEvent(const GameInfo&, const Customizer&) {
  Debug::LogInfo("You should send click event to analytics!");
}

void ScriptableCrossPromoEvents::SendImpression(const BundledImpressionData&) {
  Debug::LogInfo("You should send impression bunlde to analytics!");
}

void ScriptableCrossPromoEvents::SendInstallEvent(const InstallTrackEntry&) {
  Debug::LogInfo("You should send install event to analytics!");
}
