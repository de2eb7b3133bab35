/*
 * Writes the version label once the managers are ready, and shows it only while the room loaded
 * last is a main menu. The label survives changes of rooms, so a new beginning of the game makes a
 * second one. That one removes itself in Write.
 */
#include "framework/screens/UIVersion.h"

#include <fmt/format.h>

#include "engine/objects/Scene.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/GameInformations.h"
#include "framework/shell/ManagerRunner.h"

namespace {

constexpr std::string_view kOperatingSystem = "a";

// Of "0.0.1" the last one, by which saves of the family fit together.
std::string_view ThirdPart(std::string_view version) {
  // Each round cuts off one part: 1.4.12 becomes 4.12 and then 12. With fewer than two dots the
  // result is empty.
  for (int part = 0; part < 2; ++part) {
    const std::size_t dot = version.find('.');
    if (dot == version.npos) return {};
    version.remove_prefix(dot + 1);
  }
  return version.substr(0, version.find('.'));
}

}  // namespace

// The label with its background.
SceneObject* UIVersion::Label() const {
  const Transform* background = transform->Parent();
  return background ? background->object : object;
}

void UIVersion::OnCreate() { Scenes::Survive(Label()); }

void UIVersion::OnStart() { *ManagerRunner::OnManagersReady += {this, &UIVersion::Write}; }

void UIVersion::Write() {
  const auto* saves = Find<SaveManager>();
  auto* rooms = Find<RoomManager>();
  if (!saves || !rooms) return;
  rooms->OnRoomLoaded += {this, &UIVersion::ShowAtTitle};
  if (Text) {
    Text->text =
        fmt::format("v{}-s{}-{}-{}", GameInformations::PlayersVersion(),
                    ThirdPart(saves->GetRuntimeSharingVersion()), saves->BuildVersion(), kOperatingSystem);
  }
  // The game began anew, and the first label is still there.
  const std::vector<UIVersion*> labels = Scenes::Survivors()->All<UIVersion>(Inactive::Include);
  // This label is counted too, so more than one means that another was there before.
  if (labels.size() > 1) DestroyNow(Label());
}

void UIVersion::ShowAtTitle(Room* room) { ToggleVersion(room->RoomType == Room::RoomTypes::MainMenu); }
