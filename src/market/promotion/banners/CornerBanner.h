#pragma once

#include "engine/controls/Button.h"
#include "market/promotion/banners/BaseBanner.h"
#include "market/promotion/catalogue/GameCycle.h"
#include "market/promotion/catalogue/PictureSlots.h"

// A badge with one game after the other, which grows and shrinks with their pictures.
class CornerBanner : public BaseBanner {
 public:
  NOT_STORED Ref<Animator> _animator;  // of the whole badge
  NOT_STORED std::string _isVisibleAnimatorKey = "IsVisible";
  NOT_STORED Ref<Button> _bufferOneButton;
  MAYBE NOT_STORED Ref<Button> _bufferTwoButton;  // none if the first one covers the whole badge
  NOT_STORED std::string _abTextureProperty = "corner_icon";
  NOT_STORED std::vector<AnimationEntry> _entries;
  NOT_STORED Ref<RectTransform> _rectToScale;
  // A picture of that many pixels leaves the badge its own size.
  NOT_STORED float _defaultRezolutionWidth = 300, _defaultRezolutionHeight = 300;
  NOT_STORED float _maxWidth = 1000, _maxHeight = 1000;

 protected:
  void OnStart() override;
  bool ShouldShow(const GamesGroup& group) override;
  bool ShouldShowGame(const ResolvedGameInfo& game) override;
  Task<> PrepareAsync(AppConfigTracker::GroupPointer group, std::vector<ResolvedGameInfo> games,
                      CancellationToken token) override;

  virtual const char* AnalyticsKey() const { return "cornerbanner"; }
  virtual void HandleClicked(const ResolvedGameInfo& game);

 private:
  void OnUpdate() override;
  void UseShownGames() override;
  void Activate() override;
  void Deactivate() override;
  Task<bool> ShowGame(std::string key);
  void OpenGame();
  std::optional<ABTexture> GetIconTexture(const GameInfo& game) const;
  Customizer Place(const GameInfo& game) const;

  GameCycle _cycle;
  PictureSlots _slots{_entries};
  Vector2 _defaultSize;
  Vector2 _size;  // that it grows or shrinks to
};
