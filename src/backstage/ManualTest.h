#pragma once

#include <functional>

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "framework/rooms/Room.h"

// The panel for checks by hand: a way into each room, a page for each kind of check, and what they have
// found.
class ManualTest : public Component {
 public:
  NOT_STORED Ref<SceneObject> mainPanel;
  NOT_STORED Ref<Transform> pages;  // one is open at a time
  NOT_STORED Ref<Transform> roomButtonsParent, logContentParent;
  NOT_STORED Ref<Button> roomButtonTemplate;
  NOT_STORED Ref<Text> logTextTemplate;

  void HandleToggleCLicked();  // two within half a second open it, so that no finger does by chance
  void SwitchToPanel(SceneObject* page);
  void OpenRoom(Room* room);
  void ShowNextDailyGiftClicked();

  void AddRoomButton(Transform* parent, Room* room, std::function<void()> onClick) const;
  void WriteLog(const std::string& text, const Color& color) const;
  void ClearLogContent();

 private:
  void OnStart() override;
  void CloseAll();
  void ForgetClicks() { _toggleClickCount = 0; }

  int _toggleClickCount = 0;
};
