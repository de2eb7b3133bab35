/*
 * Builds a list of rows about the running game, one copy of a template button for each option. An
 * option brings a function that reads its value and, where there is a choice, one that moves on to
 * the next; a tap calls the second and then the first, so the row shows what is now in force.
 */
#include "backstage/DebuggerPanel.h"

#include <filesystem>

#include "engine/objects/NamedCopy.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/GameInformations.h"
#include "framework/texts/Localization.h"

namespace {

// A build that was not made for players has no date but that of its file.
std::string DateOfBuild() {
  const GameInformations* game = GameInformations::Instance();
  auto date = game ? game->DateOfBuild.Value() : std::nullopt;
  if (!date) {
    // On Linux this path is a link to the running program, and the time read is that of the file
    // it points to.
    const auto written = std::filesystem::last_write_time("/proc/self/exe");
    // The clock of files has an epoch of its own, so its time must be converted before it can
    // count as Unix seconds.
    const auto since = std::chrono::file_clock::to_sys(written).time_since_epoch();
    date = Date::FromUnixSeconds(std::chrono::duration_cast<std::chrono::seconds>(since).count()).ToLocal();
  }
  return date->Format("%m/%d/%Y %H:%M:%S");
}

std::string SharingVersion() {
  const auto* saves = Find<SaveManager>();
  return saves->GetRuntimeSharingVersion() + " (" + saves->BuildVersion() + ")";
}

std::string SelectedLanguage() {
  const auto language = int(Localization::Instance()->SelectedLanguage());
  return std::string(EnumOf<Language>::info.NameOf(language));
}

}  // namespace

void DebuggerPanel::OnStart() {
  Add({"Version", "versionOption", &GameInformations::PlayersVersion, {}});
  Add({"Build date", "dateOption", &DateOfBuild, {}});
  Add({"Sharing", "sharingOption", &SharingVersion, {}});
  Add({"Target Language", "languageOption", &SelectedLanguage,
       [] { Localization::Instance()->SelectNextLanguage(); }});
}

void DebuggerPanel::Add(const Option& option) const {
  Button* row = Copy(optionTemplate.Get(), transform);
  row->object->name = option.name;
  const Ref<Text> label = row->object->GetBelow<Text>();
  // Holds copies of the label and the option, because taps come long after Add has returned.
  // Category and name are copied as bare pointers and must outlive the row, as literals do.
  const auto show = [label, option] { label->text = std::string(option.category) + ": " + option.read(); };
  show();
  row->interactable = bool(option.change);
  if (option.change) row->onClick += {row, [option, show] { option.change(), show(); }};
}
