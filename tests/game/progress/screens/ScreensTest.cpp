/*
 * Tests the reward screens, and the controller that changes between them, on objects put together
 * by hand. Those that need their fields on waking are built asleep and activated once they are
 * wired. The controller is asked for pages and has to swap the active content behind a white
 * image. The other tests hand prizes to a single screen, let time pass, and check cards, texts and
 * positions, and also what is put back when the screen is hidden, because it will be shown again.
 */
#include "engine/controls/Canvas.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/progress/screens/UIManualRewardScreen.h"
#include "game/progress/screens/UIRewardScreen.h"
#include "game/progress/screens/UIRewardScreen2.h"
#include "game/progress/screens/UIRewardScreenCurrency.h"
#include "game/progress/screens/UIScreenController.h"
#include "tests/game/progress/Player.h"

using testing::ElementsAre;

namespace {

class ScreensTest : public Player {
 protected:
  static SceneObject* Put(std::string name, const Component* above = nullptr) {
    return SceneObject::Create(std::move(name), above ? above->transform : nullptr);
  }
  template <class T>
  static T* Put(std::string name, const Component* above = nullptr) {
    // Calls the overload above: without an explicit type, T cannot be deduced, so this is no
    // recursion.
    return Put(std::move(name), above)->Add<T>();
  }
  // To be set up before it comes to life.
  template <class T>
  static T* PutAsleep(std::string name) {
    SceneObject* object = Put(std::move(name));
    object->SetActive(false);
    return object->Add<T>();
  }
  static NotificationPopup* CardTemplate() {
    auto* card = SceneObject::CreateTemplate("prizeCard")->Add<NotificationPopup>();
    card->popupButton = card->object->Add<Button>();
    card->image = card->object->Add<Image>();
    return card;
  }
};

// --- changing screens ---

class ControllerTest : public ScreensTest {
 protected:
  ControllerTest() {
    controller = PutAsleep<UIScreenController>("screens");
    controller->transition = Put<UITransition>("transition");
    controller->transition->whiteScreen = Put<Image>("white");
    controller->screenElements.resize(10);
    // Four of the ten places get a screen and the others stay null, as a wish for a missing screen
    // needs. Each stands apart, number 3 at x = 300, so it can be seen that the controller moves
    // the shown one to the origin.
    for (const int place : {3, 5, 6, 7}) {
      auto* screen = Put<UIManualRewardScreen>("screen " + std::to_string(place));
      Put("content", screen);
      screen->transform->SetLocalPosition({float(place) * 100, 0, 0});
      controller->screenElements[place].UiScreens = screen;
    }
  }
  // The controller sleeps until here, so a test can still add screens before it calls this.
  void Open() {
    controller->object->SetActive(true);
    game.Wait(1.5f);
  }
  std::vector<int> Shown() const {
    std::vector<int> shown;
    for (int i = 0; i < std::ssize(controller->screenElements); ++i) {
      const UIScreen* screen = controller->screenElements[i].UiScreens;
      // The first child tells whether a screen is shown, because it is the content that is
      // switched and not the screen's own object.
      if (screen && screen->transform->Child(0)->object->IsActive()) shown.push_back(i);
    }
    return shown;
  }
  bool IsWhite() const { return controller->transition->whiteScreen->isTouchable; }

  UIScreenController* controller;
};

TEST_F(ControllerTest, OneScreenIsShownAtATime) {
  // Outside the list of ten, so before waking no page counts as loaded.
  EXPECT_EQ(controller->currentLoadedPage, 999);
  Open();
  EXPECT_THAT(Shown(), ElementsAre(3)) << "nobody has asked for another one";
  EXPECT_FALSE(IsWhite());
  EXPECT_EQ(controller->screenElements[3].UiScreens->transform->LocalPosition(), Vector3());

  controller->ShowOrvelPassWheel();
  game.Wait(0.5f);
  EXPECT_TRUE(IsWhite());
  EXPECT_THAT(Shown(), ElementsAre(3)) << "until all is white";
  controller->ShowRoboWheel();
  game.Wait(2.5f);
  EXPECT_THAT(Shown(), ElementsAre(5)) << "a wish during a change is dropped";
  EXPECT_EQ(controller->currentLoadedPage, 5);
  // The call that led to place 5 before leads to place 6 once VIP has begun.
  features->StartVipNow();
  controller->ShowOrvelPassWheel();
  game.Wait(3);
  EXPECT_THAT(Shown(), ElementsAre(6));
  // Its place is null. The controller has to stay on the old page, and the white image must go
  // away again, or it would keep covering the screen.
  controller->ShowOrvelPass();
  game.Wait(3);
  EXPECT_THAT(Shown(), ElementsAre(6)) << "there is no such screen yet";
  EXPECT_FALSE(IsWhite());
}

TEST_F(ControllerTest, AScreenThatFailsIsPassedOver) {
  // None of this screen's own fields are set, so handling it raises an error. The controller has
  // to go on regardless and open place 3.
  auto* empty = PutAsleep<UIRewardScreen2>("screen 4");
  Put("content", empty);
  controller->screenElements[4].UiScreens = empty;
  Open();
  EXPECT_THAT(Shown(), ElementsAre(3));
  EXPECT_FALSE(IsWhite());
  // Only the number of errors is checked here. The texts are copied, so that the comparison in
  // TearDown holds whatever they say.
  expectedErrors = game.Errors();
  EXPECT_EQ(expectedErrors.size(), 1u);
}

// --- what they show ---

TEST_F(ScreensTest, PrizesStandInTwoRowsAndLeadToTheirRoom) {
  auto* screen = Put<UIRewardScreen>("screen");
  const SceneObject* content = Put("content", screen);
  screen->tryButton = Put<Button>("try");
  screen->notificationPopup = screen->notificationPopupButton = CardTemplate();
  screen->popupHolder = Put("first row", content->transform)->transform;
  screen->secondPopupHolder = Put("second row", content->transform)->transform;
  auto* lamp = MakeAsset<DraggableRewardData>();
  lamp->RewardType = OrvelPassRewardData::Type::DRAGGABLE;
  auto* coat = MakeAsset<SkinRewardData>();
  coat->RewardType = OrvelPassRewardData::Type::SKIN;
  // The first three prizes fill the first row and the fourth goes to the second, whatever their
  // type.
  for (OrvelPassRewardData* prize : std::initializer_list<OrvelPassRewardData*>{lamp, coat, coat, lamp}) {
    prize->Claim();
    screen->SetRewards(prize);
  }
  EXPECT_EQ(features->RewardIcons.size(), 4u);
  EXPECT_EQ(screen->popupHolder->ChildCount(), 3);
  EXPECT_EQ(screen->secondPopupHolder->ChildCount(), 1);
  EXPECT_TRUE(screen->tryButton->object->IsActive());
  // Has to empty both rows and the list of icons as well, or the next prizes would be added to
  // these.
  screen->Hide();
  game.Step(3);
  EXPECT_EQ(screen->popupHolder->ChildCount(), 0);
  EXPECT_TRUE(features->RewardIcons.empty());
}

TEST_F(ScreensTest, CopiesOfAPrizeSlideApart) {
  auto* screen = PutAsleep<UIRewardScreen2>("screen");
  screen->holder = Put<HorizontalLayoutGroup>("row", screen);
  // The row waits here, outside the middle. Show brings it to 0 and Hide has to return it.
  screen->holder->transform->SetLocalPosition({-900, 0, 0});
  screen->closeButton = Put<Button>("close");
  screen->vipIcon = Put("vip");
  screen->object->SetActive(true);
  int closed = 0;
  screen->SetCloseButton({features, [&] { closed = 1; }});
  screen->SetCloseButton({features, [&] { closed = 2; }});
  screen->closeButton->OnPointerClick({});
  EXPECT_EQ(closed, 2);
  // With one copy the spacing stays at -514, with two it opens to 0, after the row has slid in.
  // Both rounds use the same screen, so the second works only if Hide has restored position and
  // spacing.
  for (const int copies : {1, 2}) {
    screen->SetRewad(nullptr, "5", {features, [] {}}, copies);
    screen->Show();
    game.Wait(1.2f);
    EXPECT_EQ(screen->holder->transform->LocalPosition().x, 0);
    game.Wait(1);
    EXPECT_EQ(screen->holder->spacing, copies == 1 ? -514 : 0);
    screen->Hide();
    game.Step(3);
    EXPECT_EQ(screen->holder->transform->LocalPosition().x, -900);
    EXPECT_EQ(screen->holder->spacing, -514);
  }
}

TEST_F(ScreensTest, WonFuelIsMultipliedAndFlowsIntoTheCanister) {
  auto* screen = PutAsleep<UIRewardScreenCurrency>("screen");
  const SceneObject* content = Put("content", screen);
  screen->amountText = Put<TextComponent>("amount");
  screen->wonText = Put<TextComponent>("won");
  screen->wonText->Rectangle()->SetAnchoredPosition({300, 0});
  screen->backgroundFader = Put<BackgroundFader>("fader");
  auto* gain = Put<UIGainRewards>("gain");
  screen->gainRewards = gain;
  gain->rewardTemplate = SceneObject::CreateTemplate("icon")->Add<Image>();
  gain->startPoint = Put<Image>("start")->Rectangle();
  gain->endPoint = Put<Image>("end")->Rectangle();
  gain->Settings(3, 0.2f, 1);
  auto* canister = Put<FuelMiniGameButtonController>("canister");
  screen->fuelButtonController = canister;
  canister->object->Add<Image>();
  canister->isRewardScreen = true;
  canister->fuelAmount = Put<TextComponent>("canisters");
  canister->colorFill = Put<Image>("fill");
  int hidden = 0;
  screen->OnHidden += {features, [&] { ++hidden; }};
  // The content was active when it was made. Waking has to switch it off, and it stays off until
  // Show.
  screen->object->SetActive(true);
  game.Wait(1);
  EXPECT_FALSE(content->IsActive());

  // First 25 and x3 stand side by side; then the factor moves from 300 to 0 and the amount becomes
  // 25 * 3 = 75.
  screen->Setup(25, 3);
  screen->Show();
  game.Wait(1);
  EXPECT_EQ(screen->amountText->text + screen->wonText->text, "25x3");
  game.Wait(4);
  EXPECT_EQ(screen->amountText->text, "75");
  EXPECT_EQ(screen->wonText->Rectangle()->AnchoredPosition().x, 0);
  game.Wait(4);
  // 75 is split into ten equal whole parts of 7, so 70 arrive and the canister is filled to 0.7,
  // not to 0.75.
  EXPECT_FLOAT_EQ(canister->colorFill->fillAmount, 0.7f) << "ten gulps of 7";
  EXPECT_FALSE(content->IsActive());
  // Nobody has called Hide: the screen closes by itself after the fuel has flowed, and must report
  // it exactly once. The factor then stands at 300 again, ready for the next prize.
  EXPECT_EQ(hidden, 1);
  EXPECT_EQ(screen->wonText->Rectangle()->AnchoredPosition().x, 300);
}

TEST_F(ScreensTest, TheStoreShowsAllThatItGave) {
  auto* screen = Put<UIManualRewardScreen>("screen");
  for (int i = 0; i < 3; ++i) {
    // Each copy gets a button on an object of its own, so that a hidden button can be told apart
    // from a hidden card.
    NotificationPopup* card = Copy(CardTemplate());
    card->buttonText = Put<Text>("label");
    card->popupButton = Put<Button>("ok");
    screen->notificationPopups.push_back(card);
  }
  auto* packs = MakeAsset<OrvelPassPackRewardData>();
  packs->RewardType = OrvelPassRewardData::Type::PACK;
  // Two prizes for three cards: the pack's card offers to open it, the currency needs no button,
  // and the card left over is switched off.
  screen->SetRewards({packs, MakeAsset<OrvelPassCurrencyRewardData>()});
  const auto& cards = screen->notificationPopups;
  EXPECT_EQ(cards[0]->buttonText->text, "Open");
  EXPECT_FALSE(cards[1]->popupButton->object->IsActive());
  EXPECT_FALSE(cards[2]->object->IsActive());
}

}  // namespace
