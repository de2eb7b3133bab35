/*
 * Runs the panel for manual checks and lends its templates to them: other checks call it to add
 * room buttons and to write coloured lines into its log. Room buttons are made once at the start,
 * from the manager's list. Each time a room has loaded, the open page and the log are cleared,
 * while the panel itself stays as it is.
 */
#include "backstage/ManualTest.h"

#include "engine/objects/NamedCopy.h"
#include "framework/rooms/RoomManager.h"
#include "town/gifts/DailyGiftManager.h"

namespace {

constexpr float kDoubleClick = 0.5f;  // seconds

}  // namespace

void ManualTest::OnStart() {
  auto* rooms = Find<RoomManager>();
  for (const Ref<Room>& room : rooms->Rooms) {
    // The list may have empty places, which get no button.
    if (room) AddRoomButton(roomButtonsParent, room, [this, room] { OpenRoom(room); });
  }
  // A listener that writes to the log for the same event must be called after this one, or its
  // lines are cleared with the old ones.
  rooms->OnRoomLoaded += {this, &ManualTest::CloseAll};
}

void ManualTest::CloseAll() {
  // No page equals null, so all of them are hidden.
  SwitchToPanel(nullptr);
  ClearLogContent();
}

void ManualTest::HandleToggleCLicked() {
  if (mainPanel->IsActive()) return mainPanel->SetActive(false);
  // Stops the timer of the click before. A click 0.4 seconds after the first opens the panel;
  // after 0.6 seconds the count is back at 0 and the click is a first one again. Closing takes a
  // single click.
  CancelInvoke(&ManualTest::ForgetClicks);
  if (++_toggleClickCount == 1) return Invoke(&ManualTest::ForgetClicks, kDoubleClick);
  ForgetClicks();
  mainPanel->SetActive(true);
}

void ManualTest::SwitchToPanel(SceneObject* page) {
  for (int i = 0; i < pages->ChildCount(); ++i) {
    SceneObject* one = pages->Child(i)->object;
    one->SetActive(one == page);
  }
}

void ManualTest::AddRoomButton(Transform* parent, Room* room, std::function<void()> onClick) const {
  Button* button = NamedCopy(roomButtonTemplate.Get(), parent);
  button->object->GetBelow<Text>()->text = room->name;
  button->onClick += {button, std::move(onClick)};
}

void ManualTest::OpenRoom(Room* room) {
  Find<RoomManager>()->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart);
}

void ManualTest::ShowNextDailyGiftClicked() { Find<DailyGiftManager>()->TryToCollectGift(); }

// --- what checks have found ---

void ManualTest::WriteLog(const std::string& text, const Color& color) const {
  Text* line = NamedCopy(logTextTemplate.Get(), logContentParent);
  line->text = text;
  line->color = color;
}

// The loop ends by the number of children, so each must be gone at once and not at the end of the
// frame.
void ManualTest::ClearLogContent() {
  while (logContentParent->ChildCount() > 0) DestroyNow(logContentParent->Child(0)->object);
}
