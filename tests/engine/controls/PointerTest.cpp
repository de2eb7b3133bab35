/*
 * Sends fingers at controls and reads from diaries what they were told. Reading empties a diary,
 * so an expectation covers just what happened since the last Read. A press goes to an enabled
 * handler on the control that was hit or above it, and a drag or a cancel ends it without a click.
 * Taps that follow each other quickly at one place form a series, and what appears there meanwhile
 * gets no answer at first, so tests call Wait(0.5f) to begin afresh.
 */
#include "engine/controls/Button.h"
#include "tests/engine/controls/Fingers.h"

namespace {

class PointerTest : public Fingers {};

TEST_F(PointerTest, APressGoesToWhoTakesItAndNeverReachesTheRoom) {
  Image* panel = Put("panel", {-10, -10, 20, 20});
  Image* label = Put("label", {-5, -5, 10, 10}, Color::kWhite, panel);
  auto* diary = panel->object->Add<PressDiary>();
  // The label has no handler of its own, so the press climbs to the panel.
  Press({0, 0});
  EXPECT_TRUE(Touches::All().front().isTaken);
  Press({20, 20}, 1);
  EXPECT_FALSE(Touches::All().back().isTaken) << "nothing is there";
  Move({1, 20}, 1);
  EXPECT_FALSE(Touches::All().back().isTaken) << "it began in the room";
  Release(1);
  EXPECT_EQ(diary->Read(), "down0 ");
  Move({8, 8});
  Release();
  EXPECT_EQ(diary->Read(), "up click ") << "still on the panel";
  Press({0, 0});
  Move({20, 0});
  // The finger is off the panel by now, so lifting it brings no click.
  Release();
  EXPECT_EQ(diary->Read(), "down0 up ");
  Press({0, 0});
  Touches::CancelAll();
  FrameLoop::Step();
  EXPECT_EQ(diary->Read(), "down0 cancelled ");

  // The pause keeps the next tap from counting as one of the quick ones before it.
  Wait(0.5f);
  auto* own = label->object->Add<PressDiary>();
  Tap({0, 0});
  EXPECT_EQ(own->Read(), "down0 up click ");
  // A disabled handler is passed over, and the panel above it answers.
  own->SetEnabled(false);
  Wait(0.5f);
  Tap({0, 0});
  EXPECT_EQ(diary->Read(), "down0 up click ");
  label->isTouchable = panel->isTouchable = false;
  Press({0, 0});
  EXPECT_FALSE(Touches::All().front().isTaken);
}

TEST_F(PointerTest, AListIsDraggedByItsButtonsWhileAnotherFingerTaps) {
  Image* list = Put("list", {-20, -20, 40, 20});
  auto* drags = list->object->Add<DragDiary>();
  auto* button = Put("button", {-5, -5, 10, 10}, Color::kWhite, list)->object->Add<PressDiary>();
  auto* other = Put("other", {0, 10, 10, 10})->object->Add<PressDiary>();
  Press({0, -10});
  // Half a unit is one pixel, too little to begin a drag. The next move is enough: it takes the
  // press from the button and reports the 2.5 units since the last frame as 5 pixels.
  Move({0.5f, -10});
  EXPECT_EQ(drags->Read(), "") << "a finger trembles";
  Move({3, -10});
  EXPECT_EQ(button->Read(), "down0 cancelled ");
  EXPECT_EQ(drags->Read(), "begin:button 5.00 ");
  Press({5, 15}, 1);
  Move({5, -10});
  Release(1);
  EXPECT_EQ(other->Read(), "down1 up click ");
  Release();
  EXPECT_EQ(button->Read(), "");
  // From 3 to 5 units is 4 pixels; the other finger's tap in between neither adds to the drag nor
  // ends it.
  EXPECT_EQ(drags->Read(), "4.00 end ");
}

TEST_F(PointerTest, QuickTapsAtOnePlaceAreMeantForWhatLayThereFirst) {
  const auto put = [&](const char* name, const Rect& area) {
    return Put(name, area)->object->Add<PressDiary>();
  };
  PressDiary* opener = put("opener", {-2, -2, 4, 4});
  Tap({0, 0});
  PressDiary* window = put("window", {-15, -15, 30, 30});
  // This press follows the tap on the opener at once, so it is taken but the window is not told.
  Press({1, 0});
  EXPECT_TRUE(Touches::All().front().isTaken) << "nothing behind it gets the finger either";
  Release();
  EXPECT_EQ(window->Read(), "");
  Tap({10, 10});
  EXPECT_EQ(window->Read(), "down0 up click ") << "a quick hand is elsewhere already";
  Wait(0.5f);
  Tap({0, 0});
  EXPECT_EQ(window->Read(), "down0 up click ");

  opener->Read();
  window->object->SetActive(false);
  // The window lay here at the last tap, so the opener counts as new.
  Tap({0, 0});
  EXPECT_EQ(opener->Read(), "") << "it was uncovered";
  Press({4, 0});
  EXPECT_TRUE(Touches::All().front().isLate) << "so was the room";
  Release();
  // Pauses of 0.3 seconds are too short to end a series, but after these taps the room answers
  // within it.
  for (int i = 0; i < 4; ++i) {
    Wait(0.3f);
    Tap({4, 0});
  }
  Press({4, 0});
  EXPECT_FALSE(Touches::All().front().isLate) << "who taps on plays there";
  Release();
  Wait(0.5f);

  PressDiary* neighbour = put("neighbour", {2, -2, 4, 4});
  // Both were there before the first of these taps, so going back and forth between them loses
  // none.
  for (const float x : {1, 3, 1, 3}) Tap({x, 0});
  EXPECT_EQ(opener->Read() + neighbour->Read(),
            "down0 up click down0 up click down0 up click down0 up click ");
  // It now covers 1 to 5 both ways, so (1.5, 1.5) meets it and not the neighbour, which starts at
  // x = 2.
  opener->transform->SetLocalPosition({3, 3, 0});
  Tap({1.5f, 1.5f});
  EXPECT_EQ(opener->Read(), "down0 up click ") << "it moves below the finger";

  // Whoever drums on gets an answer from what has appeared, too.
  Wait(0.5f);
  Tap({0, -8});
  PressDiary* late = put("late", {-2, -10, 4, 4});
  // Taps on with short pauses and returns what late has heard since it was last read.
  const auto drum = [&](int times) {
    for (; times > 0; --times) {
      Wait(0.3f);
      Tap({0, -8});
    }
    return late->Read();
  };
  EXPECT_EQ(drum(9), "");
  // What these two taps bring is read and dropped, so the answers may start with the tenth,
  // eleventh or twelfth tap.
  drum(2);
  EXPECT_EQ(drum(1), "down0 up click ");

  // Who drags has not tapped.
  Press({0, -10});
  EXPECT_FALSE(Touches::All().front().isLate);
  // A drag leaves no tap behind, so what appears here afterwards answers the very first one.
  Move({10, -10});
  Release();
  put("new", {-2, -12, 4, 4});
  Tap({0, -10});
  EXPECT_EQ(Scenes::FindObject("new")->Get<PressDiary>()->Read(), "down0 up click ");
}

TEST_F(PointerTest, ButtonsAnswer) {
  Image* picture = Put("button", {-10, -10, 20, 20});
  auto* button = picture->object->Add<Button>();
  auto* diary = Put("diary", {20, 20, 5, 5})->object->Add<Diary>();
  button->colors.pressed = Color::kGreen;
  button->colors.disabled = Color::kBlue;
  // Without a fade the colour has changed by the time the next screenshot is taken.
  button->colors.fadeDuration = 0;
  // A wired call is kept in the event's list of calls, apart from the handlers added with +=, and
  // so RemoveAll spares it.
  WiredCall wired{diary, "WriteName", {}};
  wired.arguments.emplace_back().type = &valueType<SceneObject*>;
  wired.arguments.front().object = button->object;
  button->onClick.calls.push_back(wired);
  // It clears the handlers while they are being run; the one after it is still called this time
  // and is gone the next.
  const Handler<void()> handler{diary, [&] {
                                  diary->Write("code");
                                  button->onClick.RemoveAll();
                                }};
  button->onClick += handler;
  button->onClick += {diary, [&] { diary->Write("more"); }};

  Press({0, 0});
  EXPECT_EQ(ColorAt({0, 0}), kGreen);
  EXPECT_EQ(diary->Read(), "");
  Release();
  EXPECT_EQ(ColorAt({0, 0}), kWhite);
  EXPECT_EQ(diary->Read(), "button code more ") << "the designer's first";
  Tap({0, 0});
  EXPECT_EQ(diary->Read(), "button ") << "which no code removes";

  // As the last child the copy lies over the button and gets the tap; in its wired call the button
  // has been exchanged for the copy.
  SceneObject* copy = Copy(button->object, canvas->transform);
  copy->name = "copy";
  Wait(0.5f);
  Tap({0, 0});
  EXPECT_EQ(diary->Read(), "copy ") << "its wiring leads to itself";
  DestroyNow(copy);

  button->interactable = false;
  Tap({0, 0});
  EXPECT_EQ(diary->Read(), "");
  EXPECT_EQ(ColorAt({0, 0}), kBlue);
}

TEST_F(PointerTest, SelectablesShowTheirState) {
  using enum Selectable::State;
  auto* one = Put("one", {-20, -10, 10, 10})->object->Add<Selectable>();
  auto* other = Put("other", {10, -10, 10, 10})->object->Add<Selectable>();
  other->transition = Selectable::Transition::SpriteSwap;
  other->spriteState.highlighted = Square(kRed, kRed);
  Press({-15, -5});
  EXPECT_EQ(one->CurrentState(), Pressed);
  // The press stays with the control where it began, while the one now under the finger only
  // lights up.
  Move({15, -5});
  EXPECT_EQ(one->CurrentState(), Pressed);
  EXPECT_EQ(other->CurrentState(), Highlighted);
  EXPECT_EQ(ColorAt({15, -5}), kRed);
  Release();
  EXPECT_EQ(one->CurrentState(), Selected);
  EXPECT_EQ(other->CurrentState(), Normal);
  EXPECT_EQ(ColorAt({15, -5}), kWhite);
  Tap({0, 20});
  EXPECT_EQ(one->CurrentState(), Normal);
}

}  // namespace
