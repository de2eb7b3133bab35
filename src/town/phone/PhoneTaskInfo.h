#pragma once

#include "engine/drawing/Sprite.h"
#include "engine/objects/DataAsset.h"
#include "engine/objects/SceneObject.h"
#include "framework/rooms/SaveRecords.h"

// Designers may set it, and nothing asks for it.
enum class IntermediaryScreenMode { AfterSceneUI = 0, AfterSelected = 1, None = 2 };

// Something that this game's phone offers.
struct PhoneTaskInfo {
  MAYBE NAMED("_templateAsset") Ref<SceneObject> Template;  // with a ShareableTask and an IShareableTask
  NAMED("_templateIcon") Ref<Sprite> Icon;
  NAMED("_bannerIcon") Ref<Sprite> BannerIcon;   // above the family's games while it runs
  std::string taskId;                            // the name of its template's ShareableTag
  ScreenType gotoScreenType = ScreenType::None;  // shown when the button is pressed, or once the task runs
  ScreenType screenType = ScreenType::None;      // where its button is
  int targetGameId = 0;                          // the game of the family that it belongs to; 0 for none
  bool limitToTargetGame = false;                // only that one offers it
  bool showIntermediaryScreen = true;            // the button just shows the screen
  IntermediaryScreenMode Navigate = IntermediaryScreenMode::AfterSceneUI;

  void CheckContent() const;
};

// The tasks and games of the phone.
class PhoneSystemManagerData : public DataAsset {
 public:
  NOT_STORED std::vector<PhoneTaskInfo> tasks;

  void CheckContent() const;
};
