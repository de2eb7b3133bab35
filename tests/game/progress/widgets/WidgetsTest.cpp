#include "game/progress/widgets/AnimationDelyTrigger.h"
#include "game/progress/widgets/ArrayMove.h"
#include "game/progress/widgets/BackgroundFader.h"
#include "game/progress/widgets/ProgressBar.h"
#include "game/progress/widgets/ScreenRatioBehaviour.h"
#include "game/progress/widgets/ScrollRectButton.h"
#include "game/progress/widgets/ScrollRectEvents.h"
#include "game/progress/widgets/ScrollSnapController.h"
#include "game/progress/widgets/UIGainRewards.h"
#include "tests/engine/controls/Fingers.h"

namespace {

constexpr float kFrame = 1.0f / 30;

class WidgetsTest : public Fingers {
 protected:
  static void Wait(float seconds) {
    for (float left = seconds; left > kFrame / 2; left -= kFrame) FrameLoop::Step();
  }
  template <class T>
  T* AddNew(const char* name) {
    return SceneObject::Create(name, canvas->transform)->template Add<T>();
  }
};

TEST_F(WidgetsTest, IconsFlyOneAfterTheOther) {
  auto* gain = AddNew<UIGainRewards>("gain");
  gain->rewardTemplate = SceneObject::CreateTemplate("icon")->Add<Image>();
  gain->startPoint = Put("start", {-21, -1, 2, 2})->Rectangle();
  gain->endPoint = Put("end", {19, -1, 2, 2})->Rectangle();
  gain->xCurve = gain->yCurve = AnimationCurve::Linear();
  int arrived = 0;
  gain->OnFlyComplet += {canvas, [&] { ++arrived; }};
  gain->Settings(3, 0.2f, 1);
  const auto place = [&](int icon) { return gain->transform->Child(icon)->Position().x; };

  for (int flight = 1; flight <= 2; ++flight) {
    gain->StartFlying();
    Wait(0.5f);
    EXPECT_NEAR(place(0), 50, 1);
    EXPECT_NEAR(place(1), 34, 1);
    Wait(0.8f);
    EXPECT_EQ(arrived, flight - 1);
    Wait(0.2f);
    EXPECT_EQ(arrived, flight);
    EXPECT_EQ(gain->transform->Child(2)->LocalScale().x, 0) << "it is gone";
  }
}

TEST_F(WidgetsTest, BarsFillUpAtAnEvenSpeed) {
  auto* bar = AddNew<ProgressBar>("bar");
  bar->progressBarFill = Put("fill", {0, 0, 380, 10})->Rectangle();
  const auto percent = [&] { return 100 + bar->progressBarFill->OffsetMax().x / 3.8f; };
  int filled = 0;
  bar->OnPercentBarFilled += {canvas, [&] { ++filled; }};
  bar->SetProgressBar(50);
  EXPECT_NEAR(percent(), 50, 0.1f);
  bar->FillProgressBar(75);
  Wait(0.2f);
  EXPECT_NEAR(percent(), 70, 0.1f);
  Wait(0.2f);
  EXPECT_NEAR(percent(), 75, 0.1f);
  bar->FillProgressBar(40);
  Wait(0.5f);
  EXPECT_NEAR(percent(), 75, 0.1f) << "never backwards";
  bar->FillProgressBar(90);
  bar->FillProgressBar(100);
  Wait(0.5f);
  EXPECT_NEAR(percent(), 100, 0.1f);
  EXPECT_EQ(filled, 1);
}

TEST_F(WidgetsTest, ADimScreenTakesNoFingers) {
  Image* room = Put("room", {-25, -25, 50, 50});
  auto* fader = AddNew<BackgroundFader>("fader");
  fader->fadeImage = Put("shade", {-25, -25, 50, 50});
  const auto hit = [] { return Canvas::At(Pixels({0, 0})); };
  fader->SetColor(true);
  EXPECT_EQ(hit(), room);
  fader->Fade(true);
  Wait(0.2f);
  EXPECT_NEAR(fader->fadeImage->color.a, 0.25f, 0.02f);
  EXPECT_EQ(hit(), fader->fadeImage);
  fader->Fade(false);  // closed while it opens
  EXPECT_NEAR(fader->fadeImage->color.a, 0.25f, 0.02f);
  fader->Fade(true);
  Wait(0.5f);
  EXPECT_FLOAT_EQ(fader->fadeImage->color.a, 0.5f);
  EXPECT_EQ(hit(), fader->fadeImage);
  const Task<> clearing = fader->Fade(false);
  Wait(0.5f);
  EXPECT_TRUE(clearing.IsOver());
  EXPECT_EQ(fader->fadeImage->color.a, 0);
  EXPECT_EQ(hit(), room);
}

TEST_F(WidgetsTest, AViewIsMovedByAButtonAndRestsAtAPage) {
  auto* view = Put("view", {-10, -10, 20, 20})->object->Add<ScrollViewControl>();
  view->content = Put("pages", {-10, -10, 80, 20}, Color::kWhite, view)->Rectangle();
  view->vertical = false;
  view->inertia = false;
  auto* ends = view->object->Add<ScrollRectEvents>();
  SceneObject* later = Put("later", {10, -20, 5, 5})->object;
  auto* button = later->Add<ScrollRectButton>();
  button->scrollRect = view;
  button->scrollValue = 0.05f;
  const std::array<Value, 1> no{false}, yes{true};
  ends->onReachedRight.listeners = {{later, "SetActive", no}};
  ends->onInBetween.listeners = {{later, "SetActive", yes}};
  FrameLoop::Step();
  Press({12, -18});
  Wait(10 * kFrame);
  EXPECT_NEAR(view->NormalizedPosition().x, 0.5f, 0.06f);
  Wait(20 * kFrame);
  EXPECT_EQ(view->NormalizedPosition().x, 1);
  EXPECT_FALSE(later->IsActive());
  Release();

  auto* snap = AddNew<ScrollSnapController>("snap");
  snap->ScrollRect = view;
  for (const char* page : {"a", "b", "c", "d"}) snap->elements.push_back(Put(page, {0, 0, 1, 1})->transform);
  snap->scrollPosition = 0.3f;
  Wait(2);
  EXPECT_NEAR(view->NormalizedPosition().x, 0.25f, 0.01f);
  EXPECT_TRUE(later->IsActive());
  EXPECT_NEAR(snap->elements[1]->LocalScale().x, 1, 0.01f);
  EXPECT_NEAR(snap->elements[2]->LocalScale().x, 0.8f, 0.01f);
}

TEST_F(WidgetsTest, ThingsMoveToOnePlaceAndSnapBackTogether) {
  SceneObject* page = SceneObject::Create("page", canvas->transform);
  page->SetActive(false);  // until all is set up
  auto* shine = page->Add<ArrayMove>();
  for (int i = 0; i < 3; ++i) {
    Transform* ray = SceneObject::Create("ray", shine->transform)->transform;
    ray->SetLocalPosition({10.0f + i, 0, 0});
    shine->moveTargets.push_back(ray);
  }
  const auto place = [&](int ray) { return shine->moveTargets[ray]->LocalPosition().x; };
  page->SetActive(true);
  shine->StartMove();
  Wait(1.3f);
  EXPECT_NEAR(place(0), 5, 0.4f);
  EXPECT_GT(place(1), place(0) + 1);
  Wait(0.9f);
  EXPECT_LT(place(1), 3);
  Wait(0.1f + kFrame);
  EXPECT_EQ(place(0), 10);
}

TEST_F(WidgetsTest, IdleAnimationsWaitForARest) {
  auto* controller = MakeAsset<AnimatorController>("wheel");
  controller->triggers = {"show", "hide", "blink"};
  controller->states.resize(2);
  controller->states[0].name = "Rest";
  controller->states[1].name = "Blink";
  controller->states[1].length = 0.5f;
  controller->states[1].transitions.resize(1);
  controller->states[1].transitions[0].to = "Rest";
  controller->transitions.resize(1);
  controller->transitions[0].to = "Blink";
  controller->transitions[0].when = {"blink"};
  auto* buttons = AddNew<AnimationDelyTrigger>("buttons");
  buttons->animator = buttons->object->Add<Animator>();
  buttons->animator->controller = controller;
  buttons->triggerNames = {"blink"};
  buttons->timeIntervals = {1, 1};
  int shown = 0;
  buttons->onShow += {canvas, [&] { ++shown; }};
  Wait(2);
  EXPECT_EQ(buttons->animator->StateName(), "Rest");
  buttons->PlayShowAnimation();
  Wait(2 * kFrame);
  EXPECT_EQ(buttons->animator->StateName(), "Blink");
  Wait(0.8f);
  EXPECT_EQ(buttons->animator->StateName(), "Rest");
  Wait(0.3f);
  EXPECT_EQ(buttons->animator->StateName(), "Blink") << "again and again";
  buttons->PlayHideAnimation();
  Wait(3);
  EXPECT_EQ(buttons->animator->StateName(), "Rest");
  EXPECT_EQ(shown, 1);
}

TEST_F(WidgetsTest, WideScreensMakeThingsLarger) {
  auto* picture = AddNew<ScreenRatioBehaviour>("picture");
  picture->minimum = 1;
  picture->maximum = 1.2f;
  for (const auto& [width, size] : {std::pair(200, 1.134f), {100, 1.0f}, {300, 1.2f}}) {
    Screen::SetSize(width, 100);
    EXPECT_NEAR(picture->GetScreenScaleNormalizedValue(), size, 1e-3f) << width;
  }
}

}  // namespace
