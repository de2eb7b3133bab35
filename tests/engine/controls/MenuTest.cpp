/*
 * Loads a menu scene from the content folder beside this source file and checks its layout, its
 * colours and its wired calls without adding a handler in code. A frame runs after the load before
 * the controls are looked up.
 */
#include <filesystem>

#include "engine/controls/Button.h"
#include "engine/controls/ScrollViewControl.h"
#include "engine/controls/Text.h"
#include "engine/scenes/Resources.h"
#include "tests/engine/controls/Fingers.h"

namespace {

class MenuTest : public Fingers {};

TEST_F(MenuTest, DesignersBuildAndWireIt) {
  Resources::Open(std::filesystem::path(__FILE__).parent_path() / "content");
  const auto load = Scenes::Load("Menu", Scenes::Mode::Added);
  FrameLoop::Step();
  ASSERT_TRUE(load->scene);
  auto* button = Scenes::Get<Button>();
  auto* label = static_cast<RectTransform*>(Scenes::Get<Text>()->transform);
  EXPECT_EQ(label->Size(), Vector2(18, 10)) << "known before the first frame is drawn";
  EXPECT_EQ(label->Position(), Vector3(Pixels({0, -10})));
  EXPECT_EQ(ColorAt({9, -10}), Color32(255, 255, 0));
  Press({9, -10});
  EXPECT_EQ(ColorAt({9, -10}), kRed);
  Release();
  auto* diary = Scenes::Get<Diary>();
  EXPECT_EQ(diary->Read(), button->object->name + " ");
  // Raised by hand, with no scrolling: both numbers in the diary show that the wiring passes on
  // the event's own value.
  Scenes::Get<ScrollViewControl>()->onValueChanged({1, 0.5f});
  EXPECT_EQ(diary->Read(), "1.00 0.50 ");
}

}  // namespace
