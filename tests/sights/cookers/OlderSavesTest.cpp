#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "sights/cookers/VendingMachine.h"
#include "tests/Visits.h"

namespace {

class OlderSaves : public VisitTest {
 protected:
  OlderSaves() : VisitTest("Diner") {}
};

// Machines once kept things for ever when two fingers were at work.
TEST_F(OlderSaves, GiveBackWhatMachinesKept) {
  auto& items = game.Get<VendingMachine>("snackMachine")->machineItems.front().items;
  items.erase(items.begin());
  GoTo(game, "Square");
  GoTo(game, "Diner");
  EXPECT_EQ(game.HolderOf("biscuit"), "snackTray");
}

}  // namespace
