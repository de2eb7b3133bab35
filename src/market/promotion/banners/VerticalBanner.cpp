/*
 * Fills a panel with a top picture and one element per game, then unfolds it. Preparing fetches
 * the pictures and keeps the top's key for Activate. Activate places the parts downwards, each
 * below the last one, and hands the full height to Unfold, which animates the panel before it
 * makes the parts visible. Elements are kept for reuse, so Deactivate only clears and hides them.
 */
#include "market/promotion/banners/VerticalBanner.h"

#include "engine/objects/NamedCopy.h"
#include "engine/time/Time.h"
#include "framework/utility/Debug.h"

namespace {

// Of the panel's height.
constexpr float kTooFar = 1.0f / 15;
constexpr float kGrowing = 4, kSettling = 0.5f;  // per second

constexpr float kBetweenTwo = 0.15f;  // seconds

}  // namespace

void VerticalBanner::OnStart() {
  _parent->object->SetActive(false);
  // One copy serves for all activations, so its click is wired just once.
  _top = NamedCopy(_webViewElementTemplate.Get(), _parent);
  _top->_button->onClick += {this, [this] { ClickedOnWebViewElement(); }};
  BaseBanner::OnStart();
}

// --- which games ---

bool VerticalBanner::ShouldShow(const GamesGroup& group) {
  if (group.TryGetProperty<TextureAssetDynamicProperty>(_webViewTextureKey)) return true;
  Debug::LogErrorCat("You should define ", _webViewTextureKey, " on your side banner!");
  return false;
}

bool VerticalBanner::ShouldShowGame(const ResolvedGameInfo& game) {
  if (TryGetAbTexture(*game.Info, VerticalBannerElement::kIcon)) return BaseBanner::ShouldShowGame(game);
  Debug::LogWarningCat("Game ", game.Info->PublicName, " have no GameIconKey");
  return false;
}

Task<> VerticalBanner::PrepareAsync(AppConfigTracker::GroupPointer group, std::vector<ResolvedGameInfo> games,
                                    CancellationToken token) {
  // ShouldShow refuses groups without this option and ShouldShowGame games without an icon, so
  // neither is tested here.
  const std::string top = group->TryGetProperty<TextureAssetDynamicProperty>(_webViewTextureKey)->Value;
  std::vector<std::string> keys{top};
  for (const ResolvedGameInfo& game : games)
    keys.push_back(TryGetAbTexture(*game.Info, VerticalBannerElement::kIcon)->Key);
  const auto fetching = Fetch(std::move(keys), token);
  co_await fetching;
  // Set only after the fetch; until then Activate would use the former key.
  _topPicture = top;
}

// --- the panel ---

void VerticalBanner::Activate() {
  _parent->object->SetActive(true);
  _top->Picture.Show(_top->_rawTexture, Services.Files->FileClient(), _topPicture);
  float bottom = _top->PlaceAt(TopSpace);
  // Each game brings the space above itself; without games one is still added. With the default
  // spaces and a top of 100, the height is 30 + 100 + 20 + 30 = 180; two games of 80 make it 360.
  if (ShownGames().empty()) bottom += Spacing;
  for (std::size_t i = 0; i < ShownGames().size(); ++i) {
    VerticalBannerElement* element = ElementAt(i);
    element->object->SetActive(true);
    element->Setup(ShownGames()[i], Services);
    bottom = element->PlaceAt(bottom + Spacing);
  }
  Start(Unfold(bottom + BottomSpace));
}

VerticalBannerElement* VerticalBanner::ElementAt(std::size_t number) {
  // Numbers must come in order from 0: just one element is added at a time, and a greater number
  // would read past the end.
  if (number == _elements.size()) _elements.push_back(NamedCopy(_elementTemplate.Get(), _parent));
  return _elements[number];
}

// A little too far, and back. Then one picture after the other pops up.
Routine VerticalBanner::Unfold(float height) {
  // For a height of 300 the panel grows to 320 at 1200 units a second, in about 0.27 s, then
  // shrinks by 20 at 150 a second, in about 0.13 s.
  float now = 0;
  for (const float highest = height * (1 + kTooFar); now < highest; co_await NextFrame()) {
    now = MoveTowards(now, highest, height * kGrowing * Time::Frame());
    _parent->SetHeight(now);
  }
  for (; now > height; co_await NextFrame()) {
    now = MoveTowards(now, height, height * kSettling * Time::Frame());
    _parent->SetHeight(now);
  }
  // PlaceAt made the parts invisible, so they stay unseen until the panel has settled.
  _top->SetVisible(true);
  for (std::size_t i = 0; i < ShownGames().size(); ++i) {
    _elements[i]->SetVisible(true);
    co_await Seconds{kBetweenTwo};
  }
}

void VerticalBanner::Deactivate() {
  // Otherwise Unfold could go on resizing the panel and revealing elements.
  StopRoutines();
  _parent->object->SetActive(false);
  for (VerticalBannerElement* element : _elements) {
    element->Picture.Clear();
    element->object->SetActive(false);
  }
}
