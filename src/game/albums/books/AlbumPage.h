#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/albums/books/StickerPlace.h"
#include "game/progress/cards/OrvelPassRewardData.h"
#include "game/progress/widgets/ArrayMove.h"

class AlbumController;

// A page of an album. When it is full it shines, and gives a prize.
class AlbumPage : public Component {
 public:
  std::vector<Ref<StickerPlace>> stickerPlaces;
  int localPageIndex = 0, globalPageIndex = 0;  // in its album, and among all; the album sets them
  Ref<SceneObject> checkMark;                   // seen on a full page
  Ref<Button> ShowPageNotification;             // shows the prize beforehand
  Ref<Text> pageNumberText;
  Ref<Image> Glow;
  Ref<ArrayMove> shineMove;
  std::vector<Ref<OrvelPassRewardData>> rewards;
  FrameworkEvent PageCompleted;

  void FillReferences();  // its places are those below
  void Init(AlbumController* book, int index);
  AlbumController* Book() const { return _book; }
  bool IsPageFinished() const;
  void ShowCheckMark() const;

  bool ClaimReward();  // false when the page is not full, or has given its prize before
  Task<> WonReward();  // celebrates the full page, then shows its prize

  void Report(AnalyticsEventPipe& analytics, const char* event) const;

 private:
  void ShowRewards();

  Ref<AlbumController> _book;
  AnalyticsEventPipe _analytics;
};
