#include "game/progress/screens/UIRewardScreen.h"

#include "engine/controls/LayoutElementControl.h"
#include "engine/maths/Lists.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr int kFirstRow = 3;                             // cards
constexpr float kButtonWidth = 107, kButtonHeight = 32;  // layout units, as the next ones
constexpr int kSparksWidth = 514, kSparksHeight = 355;

}  // namespace

void UIRewardScreen::SetRewards(const OrvelPassRewardData* rewardData) {
  const bool isFirstRow = popupHolder->ChildCount() < kFirstRow;
  const Ref<Room> room = rewardData->WhereToTry();
  secondPopupHolder->object->SetActive(!isFirstRow);
  NotificationPopup* card = _cards.Add(room ? notificationPopupButton : notificationPopup,
                                       isFirstRow ? popupHolder : secondPopupHolder, rewardData->Icon);
  // A card has a layout for each row: the one for the first row has minimum sizes, the other preferred ones.
  for (auto* layout : card->object->AllBelow<LayoutElementControl>(Inactive::Include)) {
    layout->SetEnabled(isFirstRow ? layout->minWidth > 0 || layout->minHeight > 0
                                  : layout->preferredWidth > 0 || layout->preferredHeight > 0);
  }
  if (room) card->SetButtonAction({this, [room] { Find<NewFeaturesManager>()->LoadCustomRoom(room); }});
  ShowSparks();
}

// The more cards there are, the smaller is the space that each may fill with sparks.
void UIRewardScreen::ShowSparks() {
  const int count = Count(_cards.All());
  for (NotificationPopup* card : _cards.All()) {
    card->PlayParticle();
    card->SetParticleEmisionSize(float(kSparksWidth / count), float(kSparksHeight / count));
    count > 1 ? card->SetParticleStartSize(5, 10) : card->SetParticleStartSize(30, 70);
  }
}

void UIRewardScreen::ForceSetSizeNotificationPopupButton() {
  for (NotificationPopup* card : _cards.All()) card->SetButtonSize(kButtonWidth, kButtonHeight);
}

Task<> UIRewardScreen::Hide() {
  co_await UIContentScreen::Hide();
  if (auto* features = Find<NewFeaturesManager>()) features->RewardIcons.clear();
  _cards.DestroyAll();
}
