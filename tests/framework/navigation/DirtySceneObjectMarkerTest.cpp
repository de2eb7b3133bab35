/*
 * Follows a marker through its life: outside development builds it removes itself, and in them it
 * shows its label on a long press and goes away on a tap.
 */
#include "framework/navigation/DirtySceneObjectMarker.h"

#include "engine/device/Device.h"
#include "tests/framework/navigation/RoomsTest.h"

namespace {

TEST_F(RoomsTest, AMarkerShowsTestersItsName) {
  const auto mark = [&] {
    SceneObject* marker = SceneObject::Create("apple_dirtyMarker");
    SceneObject::Create("label", marker->transform)->Add<TextMesh>();
    SceneObject::Create("button", marker->transform)->Add<Clickable>();
    marker->Add<DirtySceneObjectMarker>();
    game.Step();
  };
  mark();
  EXPECT_FALSE(Has("apple_dirtyMarker")) << "players never see it";

  Device::Get().isDevelopmentBuild = true;
  mark();
  const auto* text = game.Find("apple_dirtyMarker")->GetBelow<TextMesh>(Inactive::Include);
  const auto* button = game.Get<Clickable>("button");
  EXPECT_EQ(text->text, "apple");
  button->onPointerDown({});
  game.Wait(0.5f);
  button->onPointerUp({});
  game.Wait(1);
  EXPECT_FALSE(Has("label")) << "too short";

  button->onPointerDown({});
  // No release follows, so the press lasts through the waits below: the label is there after 1.5
  // seconds, black after 3.5 and gone after 5.5.
  game.Wait(1.5f);
  EXPECT_TRUE(Has("label"));
  EXPECT_EQ(text->color, Color::kWhite);
  game.Wait(2);
  EXPECT_EQ(text->color, Color::kBlack);
  game.Wait(2);
  EXPECT_FALSE(Has("label"));
  button->onPointerTap({});
  game.Step();
  EXPECT_FALSE(Has("apple_dirtyMarker"));
  // The device is shared, so later tests must find it as it was.
  Device::Get().isDevelopmentBuild = false;
}

}  // namespace
