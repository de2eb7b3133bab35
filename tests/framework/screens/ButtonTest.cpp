#include "engine/controls/Button.h"
#include "engine/device/Device.h"
#include "engine/objects/World.h"
#include "framework/screens/ButtonCustomAnimation.h"
#include "framework/screens/UIObject.h"
#include "framework/screens/WideScreens.h"
#include "tests/engine/controls/Fingers.h"

namespace {

class ButtonTest : public Fingers {
 protected:
  ButtonEffect* PutButton(const char* name, float x) {
    auto* button = Put(name, {x, -5, 10, 10})->object->Add<ButtonEffect>();
    button->OnTap += {canvas, [this, name](ButtonBase*) { told += std::string(name) + " pressed "; }};
    button->OnTapped += {canvas, [this, name](ButtonBase*) { told += std::string(name) + " tapped "; }};
    return button;
  }
  std::string Told() { return std::exchange(told, {}); }
  static float Size(const Component* one) { return one->transform->LocalScale().x; }

  std::string told;
};

TEST_F(ButtonTest, ShrinksBelowAFingerAndSpringsBack) {
  const ButtonEffect* button = PutButton("bell", 0);
  Press({5, 0});
  Wait(0.15f);
  EXPECT_FLOAT_EQ(Size(button), 0.7f);
  EXPECT_EQ(Told(), "bell pressed ");
  Release();
  Wait(0.15f);
  EXPECT_FLOAT_EQ(Size(button), 1);
  EXPECT_EQ(Told(), "bell tapped ");
  Tap({5, 0});
  EXPECT_EQ(Told(), "") << "it rests for a second";
  Wait(1);
  Tap({5, 0});
  EXPECT_EQ(Told(), "bell pressed bell tapped ");
  Wait(0.3f);
  EXPECT_FLOAT_EQ(Size(button), 1) << "however quick the tap was";
  Wait(1);
  Press({5, 0});
  Move({5, 20});
  Release();
  Wait(0.15f);
  EXPECT_EQ(Told(), "bell pressed ") << "let go beside it";
  EXPECT_FLOAT_EQ(Size(button), 1);
}

TEST_F(ButtonTest, AnswersAFingerThatStaysOnIt) {
  auto* plain = PutButton("bell", 0)->object->Add<Button>();
  plain->onClick += {canvas, [this] { told += "plain "; }};
  Press({0.5f, 0});
  Wait(0.15f);
  Release();
  EXPECT_EQ(Told(), "bell pressed bell tapped plain ") << "though it has shrunk away from it, and rests now";
  Wait(1);
  Press({5, 0});
  Image* cover = Put("cover", {-20, -20, 40, 40});
  Release();
  EXPECT_EQ(Told(), "bell pressed ") << "something has come in between";
  DestroyNow(cover->object);
}

TEST_F(ButtonTest, OnlyOneIsPressedAtATime) {
  const ButtonEffect* one = PutButton("one", -20);
  PutButton("other", 10);
  Press({-15, 0});
  Told();
  Press({15, 0}, 1);
  EXPECT_EQ(Told(), "") << "the first press has put it to rest";
  Release(1);
  Wait(1.1f);
  Press({15, 0}, 1);
  Release();
  Release(1);
  EXPECT_EQ(Told(), "other pressed other tapped ");
  Wait(0.2f);
  EXPECT_FLOAT_EQ(Size(one), 1);
  Tap({-15, 0});
  EXPECT_EQ(Told(), "");
  Wait(1);
  Tap({-15, 0});
  EXPECT_EQ(Told(), "one pressed one tapped ");
}

TEST_F(ButtonTest, APauseEndsOnlyAPress) {
  PutButton("bell", 0);
  World::Get().TellFocus(false);
  Tap({5, 0});
  EXPECT_EQ(Told(), "bell pressed bell tapped ");
  Wait(1.1f);
  Press({5, 0});
  World::Get().TellFocus(false);
  Release();
  EXPECT_EQ(Told(), "bell pressed ");
}

TEST_F(ButtonTest, PopUpsHideAndClose) {
  auto* popup = Put("popup", {-20, -20, 40, 40})->object->Add<UIPopupMessage>();
  auto* close = Put("close", {0, 0, 10, 10}, Color::kWhite, popup)->object->Add<UICloseButton>();
  close->Target = popup;
  int hidden = 0, shown = 0;
  popup->HideEvent += {canvas, [&] { ++hidden; }};
  popup->ShowEvent += {canvas, [&] { ++shown; }};
  popup->transform->SetLocalScale({0.5f, 0.5f, 1});
  popup->Show();
  EXPECT_EQ(shown, 0) << "it can be seen already";
  popup->Hide();
  popup->Hide();
  popup->Show();
  EXPECT_EQ(hidden * 10 + shown, 11);
  EXPECT_EQ(popup->transform->LocalScale(), Vector3::kOne);
  Tap({5, 5});
  EXPECT_FALSE(popup->IsHidden()) << "the cross wobbles first";
  Wait(0.05f);
  Tap({5, 5});
  Wait(0.2f);
  EXPECT_TRUE(popup->IsHidden());
  EXPECT_EQ(hidden, 2);
  EXPECT_EQ(close->transform->LocalScale(), Vector3::kOne);
}

// The screen is 50 layout units wide.
TEST_F(ButtonTest, GivesWayToACameraAtTheEdge) {
  auto* corner = Put("corner", {0, 15, 10, 10})->object->Add<SafeAreaPivot>();
  corner->_distance = 2;
  const auto placeFor = [&](const std::vector<Rect>& cutouts) {
    Device::Get().cutouts = cutouts;
    Wait(0.1f);
    return corner->transform->LocalPosition().XY();
  };
  const Rect left{0, 80, 8, 10}, right{92, 80, 8, 10}, below{90, 10, 10, 10};
  EXPECT_EQ(placeFor({}), Vector2(18, 20));
  EXPECT_EQ(placeFor({left, below}), Vector2(18, 20));
  EXPECT_EQ(placeFor({right}), Vector2(14, 20));
  corner->_pivotDirection = SafeAreaPivot::PivotDirection::AnchorLeft;
  EXPECT_EQ(placeFor({right}), Vector2(-18, 20));
  EXPECT_EQ(placeFor({left}), Vector2(-14, 20));
}

}  // namespace
