#pragma once

#include "market/promotion/banners/BaseBanner.h"
#include "market/promotion/banners/VerticalBannerElement.h"

// A panel that unfolds, with all games of its group below a picture that leads to still more.
class VerticalBanner : public BaseBanner {
 public:
  NOT_STORED Ref<RectTransform> _parent;  // the panel
  NOT_STORED Ref<VerticalBannerElement> _elementTemplate;
  NOT_STORED Ref<VerticalBannerPart> _webViewElementTemplate;      // its top
  NOT_STORED std::string _webViewTextureKey = "web_icon";          // option of the group: the top's picture
  NOT_STORED float TopSpace = 30, Spacing = 20, BottomSpace = 30;  // layout units

  Event<> ClickedOnWebViewElement;

 private:
  void OnStart() override;
  bool ShouldShow(const GamesGroup& group) override;
  bool ShouldShowGame(const ResolvedGameInfo& game) override;
  Task<> PrepareAsync(AppConfigTracker::GroupPointer group, std::vector<ResolvedGameInfo> games,
                      CancellationToken token) override;
  void Activate() override;
  void Deactivate() override;
  VerticalBannerElement* ElementAt(std::size_t number);
  Routine Unfold(float height);

  std::string _topPicture;  // its key
  Ref<VerticalBannerPart> _top;
  std::vector<Ref<VerticalBannerElement>> _elements;  // for as many games as there ever were
};
