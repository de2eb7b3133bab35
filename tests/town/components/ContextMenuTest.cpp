/*
 * Opens and closes a menu of three buttons by calls and by taps, and tries a cooling button on its
 * own. The fixture builds a cart from templates, brings it to life and waits until it is folded,
 * so a test starts from a closed menu. Taps go through the room to the buttons, whose OnTap
 * handlers write name and index into a list. Opening and closing take time, so the waits are part
 * of what is tested: too short or too long a wait changes the meaning of the check after it.
 */
#include <gmock/gmock.h>

#include "engine/controls/Button.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "framework/interaction/Clickable.h"
#include "tests/framework/interaction/Nursery.h"
#include "town/contextmenus/ContextMenu.h"
#include "town/contextmenus/ContextMenuClickable.h"
#include "town/contextmenus/ContextMenuUIButton.h"

using testing::ElementsAre;

namespace {

// Three buttons around a cart, in the middle of the room.
class ContextMenuTest : public testing::Test {
 protected:
  ContextMenuTest() {
    cart = MakeCart();
    room.Wait(0.4f);  // until it has folded its buttons
  }

  // The button remains a template here; MakeCart brings it to life together with the cart it hangs
  // on.
  static SceneObject* MakeButton(const char* name, Transform* parent) {
    SceneObject* button = SceneObject::CreateTemplate(name, parent);
    Nursery::AddBox(button, {0.8f, 0.8f}, true);
    button->Add<SortingGroup>();
    button->Add<SpriteRenderer>();
    button->Add<Clickable>()->FillReferences();
    button->Add<ContextMenuClickable>();
    return button;
  }
  // The order matters: describe runs when the modules are filled but before the menu lives, so its
  // changes are in place when the menu starts.
  ContextMenu* MakeCart(const std::function<void(ContextMenu&)>& describe = {}) {
    SceneObject* object = SceneObject::CreateTemplate("cart");
    object->transform->SetLocalPosition({0, 5, 0});
    auto* menu = object->Add<ContextMenu>();
    menu->modules.resize(3);
    const char* names[] = {"mint", "plum", "lime"};
    for (int i = 0; i < 3; ++i) {
      // Places are relative to the cart. x = i - 1 gives -1, 0 and 1, so with the cart at (0, 5)
      // the open buttons stand at (-1, 6), (0, 6) and (1, 6).
      menu->modules[i].position = {float(i) - 1, 1, 0};
      if (i > 0)
        menu->modules[i].interactionBase = MakeButton(names[i], object->transform)->Get<ContextMenuBase>();
    }
    MakeButton(names[0], object->transform)->transform->SetSiblingIndex(0);  // the menu finds it
    if (describe) describe(*menu);
    BringToLife(object);
    // This has to come after BringToLife: the first module was given no button above and has one
    // only when the menu has found it.
    for (auto& module : menu->modules) {
      module.interactionBase->OnTap += {menu, [this](ContextMenuBase* button, int index) {
                                          taps.push_back(std::string(button->Name()) + std::to_string(index));
                                        }};
    }
    return menu;
  }
  Vector2 PlaceOf(int index) const {
    return cart->modules[index].interactionBase->transform->Position().XY();
  }

  Nursery room;
  ContextMenu* cart;
  std::vector<std::string> taps;
};

TEST_F(ContextMenuTest, OpensOneButtonAfterTheOther) {
  EXPECT_THROW(room.Find("mint"), std::exception) << "folded";
  cart->Open();
  // Long enough for the first button to arrive, too short for the third; at 0.62 s in all they are
  // in place and isOpen turns true.
  room.Wait(0.32f);
  EXPECT_EQ(PlaceOf(0), Vector2(-1, 6));
  EXPECT_NE(PlaceOf(2), Vector2(1, 6));
  EXPECT_FALSE(cart->isOpen);
  room.Tap(Vector2(5, 8));
  EXPECT_FALSE(cart->isOpen) << "a finger elsewhere has no effect before all have arrived";
  room.Wait(0.3f);
  EXPECT_TRUE(cart->isOpen);
  EXPECT_EQ(PlaceOf(2), Vector2(1, 6));

  room.Tap("lime");
  EXPECT_THAT(taps, ElementsAre("lime2"));
  room.Wait(1);
  EXPECT_FALSE(cart->isOpen);
  EXPECT_THROW(room.Find("lime"), std::exception);

  cart->Open();
  room.Wait(0.7f);
  room.Tap("mint");
  EXPECT_THAT(taps, ElementsAre("lime2", "mint0")) << "one that the menu found below itself";
  room.Wait(1);
  cart->Open();
  room.Wait(0.7f);
  // The same tap that had no effect during the opening closes the menu now.
  room.Tap(Vector2(5, 8));
  room.Wait(1);
  EXPECT_FALSE(cart->isOpen);
}

TEST_F(ContextMenuTest, IsFoldedThoughItIsSwitchedOff) {
  DestroyNow(cart->object);
  // MakeCart uses the first module's button right after BringToLife, so even a menu that is
  // switched off must have found it by then.
  cart = MakeCart([](ContextMenu& menu) { menu.SetEnabled(false); });
  room.Step();
  for (const auto& module : cart->modules) EXPECT_FALSE(module.interactionBase->object->IsActive());
}

TEST_F(ContextMenuTest, ShowsButDoesNotPressWhatIsNotEnabled) {
  cart->ChangeButtonDisableTint(1, Color::kRed);
  cart->ChangeButtonState(1, false, false);
  cart->Open();
  room.Wait(2);
  EXPECT_EQ(room.Get<SpriteRenderer>("plum")->color, Color::kRed);
  room.Tap("plum");
  EXPECT_THAT(taps, ElementsAre());
  // The tint goes back to white inside this call; no frame passes before the check.
  cart->ChangeButtonState(1, true, true);
  EXPECT_EQ(room.Get<SpriteRenderer>("plum")->color, Color::kWhite);
}

TEST_F(ContextMenuTest, StaysOpenIfToldTo) {
  cart->closeMode = ContextMenu::CloseMode::Toggle;
  cart->autoClose = 2;
  cart->Open();
  // With autoClose at 2, the tap at 1.2 s restarts the count. 1.5 s later the menu has been open
  // for 2.7 s but untouched for less than 2; another 0.6 s makes 2.1 and it closes.
  room.Wait(1.2f);
  room.Tap("plum");
  room.Wait(1.5f);
  EXPECT_TRUE(cart->isOpen) << "each tap begins the wait again";
  EXPECT_NEAR(room.Find("plum")->transform->LocalScale().x, 1, 1e-3f) << "it has pulsed";
  room.Wait(0.6f);
  EXPECT_FALSE(cart->isOpen);

  room.Wait(1);
  cart->Open();
  room.Wait(0.7f);
  // In Toggle mode a second Open closes the menu, and isOpen is false at once.
  cart->Open();
  EXPECT_FALSE(cart->isOpen);
  cart->Open(0, true, true);
  cart->Close(0, true, true);
  room.Wait(1);
  EXPECT_FALSE(cart->isOpen) << "the opening that was cut short does not end any more";
}

TEST_F(ContextMenuTest, MirrorsItsPlacesOnOneSide) {
  cart->flipMode = ContextMenu::FlipMode::IfOnRightSide;
  // Mirroring turns the first place from -1 to 1: 3 + 1 = 4. On the left side it stays -1, and -3
  // - 1 = -4.
  cart->transform->SetPosition({3, 5, 0});
  cart->Open();
  room.Wait(1);
  EXPECT_EQ(PlaceOf(0), Vector2(4, 6));
  cart->Close(0, true, true);
  cart->transform->SetPosition({-3, 5, 0});
  cart->Open(0, true, true);
  room.Wait(1);
  EXPECT_EQ(PlaceOf(0), Vector2(-4, 6));

  cart->flipMode = ContextMenu::FlipMode::IfOutsideScreen;
  // Unmirrored, the first button would stand at 7.5; 9.5 shows that it was mirrored.
  cart->transform->SetPosition({8.5f, 5, 0});
  cart->Open(0, true, true);
  room.Wait(1);
  EXPECT_EQ(PlaceOf(0), Vector2(9.5f, 6));
}

TEST_F(ContextMenuTest, ItsButtonsStayWithinReach) {
  // Uncorrected, the first button would go to (-9.5, 10.5), so the menu has to pull it back into
  // view.
  cart->transform->SetPosition({-8.5f, 9.5f, 0});
  cart->Open();
  room.Wait(1);
  for (const char* button : {"mint", "plum", "lime"}) EXPECT_NO_THROW(room.Pixels(button)) << button;
  room.Tap("mint");
  room.Wait(0.35f);
  cart->Open();
  room.Wait(1);
  EXPECT_TRUE(cart->isOpen) << "it has closed as quickly as it could be seen to";
  cart->Close(0, true, true);
  cart->Open();
  room.Wait(1);
  EXPECT_TRUE(cart->isOpen);

  cart->Close(0, true, true);
  cart->transform->SetPosition({100, 5, 0});  // the view has gone elsewhere
  cart->Open();
  room.Wait(1);
  // The middle button belongs at x = 100. The wide tolerance allows a small shift but not a pull
  // back to the former place.
  EXPECT_NEAR(PlaceOf(1).x, 100, 5) << "beside the cart";
}

TEST_F(ContextMenuTest, AButtonOnTheScreenCoolsDown) {
  SceneObject* object = SceneObject::CreateTemplate("button");
  object->Add<RectTransform>();
  auto* control = object->Add<Button>();
  auto* button = object->Add<ContextMenuUIButton>();
  button->coolDown = 1;
  BringToLife(object);
  int count = 0;
  button->OnTap += {button, [&count](ContextMenuBase*, int) { ++count; }};
  button->OnPointerDown({});
  // The second press comes in the same frame, within the one second of cooling, and is not
  // counted.
  button->OnPointerDown({});
  EXPECT_EQ(count, 1);
  button->SetActive(false);
  // The cooling ends while the button is switched off. That end must not make the control usable
  // again; only SetActive(true) does.
  room.Wait(1.1f);
  EXPECT_FALSE(control->interactable) << "it was switched off meanwhile";
  button->SetActive(true);
  button->OnPointerDown({});
  EXPECT_EQ(count, 2);
}

}  // namespace
