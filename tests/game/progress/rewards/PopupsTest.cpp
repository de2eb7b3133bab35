/*
 * Tests the queue of prize cards, a single card and the windows, on a controller put together by
 * hand. The queue is filled with pictures and actions and then started; a card slides in, waits
 * for its tap and leaves, and the next one follows. Tests let game time pass up to some point of
 * these movements and look at position, picture and shade. Actions write into one shared list,
 * which shows their order.
 */
#include "game/progress/rewards/NotificationPopupController.h"
#include "tests/game/progress/Player.h"

using testing::ElementsAre;

namespace {

constexpr float kRest = -1000;  // where cards wait

class PopupsTest : public Player {
 protected:
  PopupsTest() {
    SceneObject* object = SceneObject::Create("popups");
    fader = object->Add<BackgroundFader>();
    fader->fadeImage = SceneObject::Create("shade")->Add<Image>();
    fader->SetColor(true);
    popups = object->Add<NotificationPopupController>();
    for (int i = 0; i < 2; ++i) popups->notifications.push_back(MakeCard());
    // Prizes appear on the second card, so this is the one that the tests watch and press.
    card = popups->notifications[1];
  }
  static NotificationPopup* MakeCard() {
    SceneObject* object = SceneObject::Create("card");
    object->SetActive(false);
    object->transform->SetLocalPosition({kRest, 0, 0});
    auto* made = object->Add<NotificationPopup>();
    made->popupButton = object->Add<Button>();
    made->image = object->Add<Image>();
    object->SetActive(true);
    return made;
  }
  Sprite* Picture(const char* name) {
    Sprite* sprite = Sprite::Create(Texture2D::Create(2, 2));
    sprite->name = name;
    return sprite;
  }
  // Only a card that stands exactly in the middle counts; one still on its way does not.
  bool IsThere() const { return card->transform->LocalPosition().x == 0; }
  bool IsDim() const { return fader->fadeImage->isTouchable; }
  // Empty while the card is moving or waiting outside, whatever picture it carries.
  std::string Shown() const { return IsThere() ? card->image->sprite->name : ""; }
  void Press() { card->popupButton->OnPointerClick({}); }

  NotificationPopupController* popups;
  BackgroundFader* fader;
  NotificationPopup* card;
  std::vector<std::string> done;
};

TEST_F(PopupsTest, PrizesWaitForATapEach) {
  for (const char* prize : {"car", "tree"}) {
    popups->AddToList(Picture(prize));
    popups->AddAction({popups, [this, prize] { done.push_back(prize); }});
  }
  popups->StartShowPrizes({popups, [this] { done.push_back("end"); }});
  game.Wait(1.5f);
  EXPECT_EQ(Shown(), "") << "it slides in";
  // The card is still sliding in, so this tap must not count: the list is empty even after the car
  // has arrived.
  Press();
  game.Wait(0.3f);
  EXPECT_EQ(Shown(), "car");
  EXPECT_THAT(done, ElementsAre());
  // Two taps on one card count once. The action runs at once, and the second tap must not skip the
  // tree.
  Press();
  Press();
  EXPECT_THAT(done, ElementsAre("car"));
  game.Wait(0.6f);
  EXPECT_GT(card->transform->LocalPosition().x, 0) << "it leaves on the other side";
  game.Wait(1.5f);
  EXPECT_EQ(Shown(), "tree");
  EXPECT_TRUE(IsDim());
  Press();
  game.Wait(2.5f);
  EXPECT_THAT(done, ElementsAre("car", "tree", "end"));
  EXPECT_FALSE(IsDim());

  // A single one is not followed by the others again.
  fader->Fade(true);
  popups->ShowPrizeArray(1, Picture("sun"));
  game.Wait(0.5f);
  EXPECT_EQ(Shown(), "sun");
  Press();
  game.Wait(3);
  EXPECT_EQ(Shown(), "");
  EXPECT_FALSE(IsDim());
  // Still three entries: the single card has run neither the old actions nor the old end again.
  EXPECT_EQ(done.size(), 3u);
}

TEST_F(PopupsTest, TheEndMayBeginAnotherQueue) {
  // Nothing was added, so the end comes without a tap. It starts the next queue from inside its
  // own call, and whatever the first queue still clears up must not take away the bell or the
  // shade.
  popups->StartShowPrizes({popups, [this] {
                             popups->AddToList(Picture("bell"));
                             popups->StartShowPrizes();
                           }});
  game.Wait(4);
  EXPECT_EQ(Shown(), "bell");
  EXPECT_TRUE(IsDim());
}

TEST_F(PopupsTest, AWindowCanBeClosedWhileItGrows) {
  auto* window = SceneObject::Create("window")->Add<NotificationPopupWindow>();
  window->oKButton = window->object->Add<Button>();
  // The first place is empty on purpose: asking for window 0 must do nothing, and window 1 has to
  // open all the same.
  popups->notificationsWindows = {nullptr, window};
  game.Step();
  const auto size = [&] { return window->transform->LocalScale().x; };
  EXPECT_EQ(size(), 0);
  popups->ShowWindowPopup(0);
  popups->ShowWindowPopup(1);
  game.Wait(1);
  EXPECT_EQ(size(), 1);
  window->oKButton->OnPointerClick({});
  game.Wait(1);
  EXPECT_EQ(size(), 1) << "nobody has set its button";
  // The button is pressed before the window starts to grow, while it grows, and when it is fully
  // open. In each case it has to end closed, and each round begins by checking that the shade is
  // gone too.
  for (const float soon : {0.2f, 0.7f, 2.0f}) {
    window->Close();
    game.Wait(1.5f);
    EXPECT_EQ(size(), 0);
    EXPECT_FALSE(IsDim());
    popups->SetWindowButtonAction(1);
    popups->ShowWindowPopup(1);
    game.Wait(soon);
    EXPECT_EQ(size() > 0, soon > 0.5f) << "the screen grows dark first";
    window->oKButton->OnPointerClick({});
    game.Wait(1.5f);
    EXPECT_EQ(size(), 0) << soon;
  }
}

}  // namespace
