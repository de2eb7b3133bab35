/*
 * Plays one cup through a whole life in the test kitchen and compares the events it raises with a
 * written page. HearAll hooks a callback onto events of the cup, its zone, its socket and its
 * handler; the callbacks gather lines in step. After each piece of play, Step moves those lines
 * under a heading into all. At the end the docs page must contain that text word for word, so a
 * changed order of events fails the test until the page is changed too.
 */
#include <gmock/gmock.h>

#include <fstream>
#include <sstream>

#include "framework/interaction/Zone.h"
#include "tests/framework/interaction/Kitchen.h"

namespace {

// Writes down what a thing and its place tell, each once a step.
class Events : public testing::Test {
 protected:
  template <class Event>
  void Hear(const char* name, Event& event) {
    // The line carries its indent and its line end, so find matches whole lines only and one name
    // inside a longer one is not taken for a repeat. An event that fires on many frames thus
    // stands once, at the place where it first came.
    event += {Scenes::Active()->Roots().front(), [this, line = std::string("    ") + name + "\n"] {
                if (step.find(line) == step.npos) step += line;
              }};
  }
  void HearAll(Draggable* item, Zone* zone, Socket* socket);
  // The exchange empties step as it is read, so the next heading starts with no lines of the one
  // before.
  void Step(const char* what) { all += std::string(what) + "\n" + std::exchange(step, {}); }

  // Both strings stand before game and are therefore destroyed after it: a callback that fires
  // while the kitchen is torn down still finds them alive.
  std::string step, all;
  Kitchen game;
};

void Events::HearAll(Draggable* item, Zone* zone, Socket* socket) {
  Hear("Draggable.onPointerDown", item->onPointerDown);
  Hear("Draggable.onPointerMoved", item->onPointerMoved);
  Hear("Draggable.onPointerDrag", item->onPointerDrag);
  Hear("Draggable.onPointerUp", item->onPointerUp);
  Hear("Draggable.onZoneEnter", item->onZoneEnter);
  Hear("Draggable.onZoneStay", item->onZoneStay);
  Hear("Draggable.onZoneDrag", item->onZoneDrag);
  Hear("Draggable.onZoneExit", item->onZoneExit);
  Hear("Draggable.onZoneDrop", item->onZoneDrop);
  Hear("Draggable.OnDroppedInAir", item->OnDroppedInAir);
  Hear("Draggable.OnBeginFall", item->OnBeginFall);
  Hear("Draggable.OnFellDown", item->OnFellDown);
  Hear("Draggable.OnEndFall", item->OnEndFall);
  Hear("Draggable.onDestroyed", item->onDestroyed);
  Hear("Draggable.onBeforeRespawned", item->onBeforeRespawned);
  Hear("Draggable.onRespawned", item->onRespawned);

  Hear("Zone.onDraggableEnter", zone->onDraggableEnter);
  Hear("Zone.onDraggableStay", zone->onDraggableStay);
  Hear("Zone.onDraggableDrag", zone->onDraggableDrag);
  Hear("Zone.onDraggableExit", zone->onDraggableExit);
  Hear("Zone.onDraggableDrop", zone->onDraggableDrop);

  Hear("Socket.onEnteringOverSocket", socket->onEnteringOverSocket);
  Hear("Socket.onStayingOverSocket", socket->onStayingOverSocket);
  Hear("Socket.onExitingFromSocket", socket->onExitingFromSocket);
  Hear("Socket.onBeforeRecevingTry", socket->onBeforeRecevingTry);
  Hear("Socket.onReceivingHandlerBase", socket->onReceivingHandlerBase);
  Hear("Socket.onAfterRecevingTry", socket->onAfterRecevingTry);
  Hear("Socket.onReceivedHandlerBase", socket->onReceivedHandlerBase);
  Hear("Socket.onRemovedHandlerBase", socket->onRemovedHandlerBase);

  // The item must carry a handler already, as things from AddThing do.
  DraggableSocketHandler* handler = HandlerOf(item);
  Hear("DraggableSocketHandler.onOverSocketEnter", handler->onOverSocketEnter);
  Hear("DraggableSocketHandler.onSnappedToSocket", handler->onSnappedToSocket);
  Hear("DraggableSocketHandler.onUnsnappedFromSocket", handler->onUnsnappedFromSocket);
  Hear("DraggableSocketHandler.onOverSocketExit", handler->onOverSocketExit);
  Hear("DraggableSocketHandler.onBeforeRecevingTry", handler->onBeforeRecevingTry);
  Hear("DraggableSocketHandler.onReceivingBySocket", handler->onReceivingBySocket);
  Hear("DraggableSocketHandler.onAfterRecevingTry", handler->onAfterRecevingTry);
  Hear("DraggableSocketHandler.onReceivedBySocket", handler->onReceivedBySocket);
  Hear("DraggableSocketHandler.onRemovedFromSocket", handler->onRemovedFromSocket);
}

TEST_F(Events, ComeInTheOrderOfTheirPage) {
  auto* hook = game.AddSocket("hook", "hook", {4, 5});
  auto* cup = game.AddThing("cup", "hook");
  game.Wait(0.5f);
  // Listening starts only after half a second, so what happens while cup and hook settle is not on
  // record.
  HearAll(cup, hook->Get<Zone>(), hook);

  game.Press("cup");
  game.Move({1, 5}, 0.2f);
  Step("a finger takes the cup from the floor");
  game.Move({4.5f, 5}, 0.2f);
  game.Wait(0.5f);
  Step("the cup comes over the hook");
  game.Move({1, 5}, 0.2f);
  game.Wait(0.5f);
  Step("it goes on");
  game.Move({4.5f, 5}, 0.2f);
  game.Wait(0.5f);
  // The way back over the hook was told in an earlier step; dropping it leaves only what the
  // release itself raises.
  step.clear();
  game.Release();
  Step("it is let go over the hook");
  EXPECT_EQ(HandlerOf(cup)->CurrentSocket, hook);
  // The socket owns the cup at once, but the cup is still on its way; only after the next wait do
  // the two places agree.
  EXPECT_NE(PlaceOf(cup), PlaceOf(hook));
  game.Wait(0.2f);
  Step("it has slid to its place");
  EXPECT_EQ(PlaceOf(cup), PlaceOf(hook));
  game.Tap("cup");
  game.Wait(0.2f);
  Step("it is only touched there");
  game.Press("cup");
  game.Move({1, 5}, 0.2f);
  Step("a finger takes it out again");
  game.Release();
  game.Wait(1);
  Step("let go in the air, it falls to the floor");
  cup->originalParent.SetStoredComponent(hook);
  // The wait of 1.5 seconds below must stay longer than this interval, or the return is not yet on
  // record.
  cup->respawnInterval = 0.5f;
  cup->DestroyMe(false, true, true);
  Step("it is eaten or thrown away");
  game.Wait(1.5f);
  Step("it comes back to its place");

  std::ostringstream page;
  // A page that cannot be opened leaves the stream empty, and the comparison then fails.
  page << std::ifstream(EVENTS_PAGE).rdbuf();
  EXPECT_THAT(page.str(), testing::HasSubstr(all)) << "docs/events.md is old. This is what happens:\n" << all;
}

}  // namespace
