#include <gmock/gmock.h>

#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionSceneObjectActivator.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/reactions/ActionConditions.h"
#include "framework/reactions/ActionReaction.h"
#include "framework/reactions/ActionTransmitters.h"
#include "framework/reactions/ComponentLifecycleEvents.h"
#include "framework/reactions/DraggableActions.h"
#include "framework/reactions/TriggerEvents.h"
#include "tests/TestGame.h"
#include "tests/framework/reactions/actors/Notebook.h"

namespace {

class Reactions : public testing::Test {
 protected:
  static SceneObject* Make(const std::string& name, Transform* parent = nullptr) {
    return SceneObject::Create(name, parent);
  }
  static RawConditions::Block If(const std::string& condition) {
    RawConditions::Block block;
    block.Parse(condition);
    return block;
  }
  TestGame game;
  Notebook* book = Make("book")->Add<Notebook>();
};

TEST_F(Reactions, ThingsCallEachOtherByAWord) {
  SceneObject* house = Make("house");
  auto* bell = Make("bell", house->transform)->Add<ActionReaction>();
  auto* door = Make("door", house->transform)->Add<ActionReaction>();
  auto* cat = Make("cat", door->transform)->Add<ActionReaction>();
  for (ActionReaction* receiver : {door, cat}) {
    ActionReaction::Module& module = receiver->receivers.emplace_back();
    module.key = "DoorOpen";
    module.delay = receiver == cat ? 1 : 0.5f;
    book->Listen(module.events, receiver->object->name);
  }
  cat->receivers[0].conditions = If("target name has bell");
  bell->senders.resize(1);
  bell->senders[0].key = "DoorOpen";
  book->Listen(bell->senders[0].events, "heard");
  game.Step();

  struct Case {
    const char* key;
    bool strict;
    int above;
    const char *atOnce, *later;
  };
  const Case cases[] = {{"DoorOpen", true, 1, "heard heard ", "door cat "},
                        {"OPEN", false, 1, "", "door cat "},
                        {"open", true, 1, "", ""},
                        {"", false, 1, "", "door cat "},
                        {"DoorOpen", false, 0, "", ""},
                        {"DoorOpen", false, 2, "", ""}};
  for (const Case& c : cases) {
    bell->SendReaction(bell->transform, c.key, c.strict, c.above);
    EXPECT_EQ(book->Take(), c.atOnce);
    game.Wait(1.2f);
    EXPECT_EQ(book->Take(), c.later);
  }
  door->receivers[0].enabled = false;
  cat->object->name = "cat";
  bell->object->name = "gong";
  bell->SendReaction(house, "DoorOpen", false, 0);
  game.Wait(1.2f);
  EXPECT_EQ(book->Take(), "");
}

TEST_F(Reactions, ConditionsChooseWhatHappens) {
  auto* action = Make("mouth")->Add<ActionConditions>();
  action->modules.resize(3);
  using enum ActionConditions::ModuleType;
  const std::pair<ActionConditions::ModuleType, const char*> modules[] = {
      {Execute, "target name is fly"}, {ExecuteAndRevert, "target name is brick"}, {Revert, ""}};
  for (std::size_t i = 0; i < 3; ++i) {
    action->modules[i].type = modules[i].first;
    if (*modules[i].second) action->modules[i].block = If(modules[i].second);
    book->Listen(action->modules[i].executeEvents, "do" + std::to_string(i));
    book->Listen(action->modules[i].revertEvents, "undo" + std::to_string(i));
  }
  SceneObject *fly = Make("fly"), *brick = Make("brick");
  action->Execute(fly->transform);
  EXPECT_EQ(book->Take(), "do0 ");
  action->Execute(brick->transform);
  action->Revert();
  EXPECT_EQ(book->Take(), "do1 undo1 undo2 ");
  action->ModuleExclusiveActive(7);
  action->ModuleToggleActive(1, true);
  action->Execute();
  EXPECT_EQ(book->Take(), "");
  action->ModuleSetActiveAll(false);
  action->Execute();
  EXPECT_EQ(book->Take(), "do1 ");
}

TEST_F(Reactions, RefuseConditionsAboutASourceThatIsNobody) {
  ActionConditions::Module choice;
  TriggerEvents::Module area;
  choice.block = area.conditions = If("Source name is fly");
  EXPECT_THROW(choice.CheckContent(), std::invalid_argument);
  EXPECT_THROW(area.CheckContent(), std::invalid_argument);
  choice.sourceType = ActionConditions::SourceType::Self;
  area.conditions = If("target name is fly");
  EXPECT_NO_THROW(choice.CheckContent());
  EXPECT_NO_THROW(area.CheckContent());
}

TEST_F(Reactions, AreasTellWhoComesAndGoes) {
  auto* area = Make("area")->Add<TriggerEvents>();
  area->raycastMask = LayerMask{-1};
  area->modules.resize(2);
  area->modules[1].conditions = If("target name is cup");
  for (std::size_t i = 0; i < 2; ++i) {
    book->Listen(area->modules[i].enterEvents, "in" + std::to_string(i));
    book->Listen(area->modules[i].exitEvents, "out" + std::to_string(i));
  }
  SceneObject *cup = Make("cup"), *hat = Make("hat");
  for (SceneObject* thing : {cup, hat}) {
    thing->transform->SetPosition({9, 0});
    thing->Add<Rigidbody2D>()->bodyType = BodyType::Kinematic;
    thing->Add<BoxCollider2D>();
    thing->Add<BoxCollider2D>();  // one thing all the same
  }
  const auto after = [&] {
    game.Wait(0.2f);
    return book->Take();
  };
  EXPECT_EQ(after(), "");
  cup->transform->SetPosition({});
  EXPECT_EQ(after(), "in0 in1 ");
  hat->transform->SetPosition({});
  EXPECT_EQ(after(), "in0 ");
  area->ActivateModule(0, false);
  cup->name = "glass";
  cup->Get<Rigidbody2D>()->simulated = false;  // in a hand
  EXPECT_EQ(after(), "out0 out1 ");            // as it came in
  area->Clear();
  area->ToggleModule(0);
  area->ToggleModule(5);
  EXPECT_EQ(after(), "in0 ");
  Destroy(hat);
  EXPECT_EQ(after(), "");
}

// Each kind of trigger, driven as the item tells.
TEST_F(Reactions, ItemsActWhenSomethingHappensToThem) {
  SceneObject* thing = SceneObject::CreateTemplate("thing");
  thing->Add<BoxCollider2D>();
  auto* item = thing->Add<Draggable>();
  auto* handler = thing->Add<DraggableSocketHandler>();
  auto* action = thing->Add<DraggableAction>();
  SceneObject::CreateTemplate("picture", thing->transform);
  BringToLife(thing);
  book->Listen(action->Executed, "on");
  book->Listen(action->Reverted, "off");
  auto* hook = Make("hook")->Add<Socket>();
  auto* tag = MakeAsset<SocketTag>("HOOK");
  hook->tags = {tag};
  EXPECT_EQ(action->Target()->object->name, "picture");

  using enum DraggableActionBase::TriggerType;
  struct Case {
    DraggableActionBase::TriggerType type;
    bool isTagged, isMet;
    const char* told;
  };
  const Case cases[] = {
      {PointerDownUp, false, true, "on off "},   {SimpleTap, false, true, "on "},
      {TapToggle, false, true, "on "},           {SocketEnterExit, false, true, "on off "},
      {SocketSnapUnsnap, false, true, "off "},  // no tags, no socket
      {SocketSnapUnsnap, true, true, "on off "}, {SocketReceiveRemove, true, true, "on off "},
      {SocketReceiveRemove, true, false, ""}};
  for (const Case& c : cases) {
    action->triggerType = c.type;
    action->triggeringSocketTags.clear();
    if (c.isTagged) action->triggeringSocketTags = {tag};
    action->rawConditions = If(c.isMet ? "target name is hook" : "target name is shelf");
    action->isOn = false;
    item->onPointerDown({});
    UpInputData up{};
    up.isTap = true;
    item->onPointerTap(up);
    item->onPointerUp(up);
    handler->onOverSocketEnter(hook, nullptr, nullptr);
    handler->onSnappedToSocket(hook->transform);
    handler->onOverSocketExit(hook, nullptr, nullptr);
    handler->onReceivedBySocket(hook);
    handler->onRemovedFromSocket(hook);
    EXPECT_EQ(book->Take(), c.told) << int(c.type);
  }
}

TEST_F(Reactions, ItemsAreOnBeforeTheirActionBegins) {
  const auto isOnAtStart = [](auto* action) {
    bool wasOn = false;
    action->m_transform.OnExecuteStart += {action, [&] { wasOn = action->IsOn(); }};
    action->Execute();
    EXPECT_TRUE(action->IsOn());
    return wasOn;
  };
  EXPECT_TRUE(isOnAtStart(Make("toy")->Add<DraggableActionTransform>()));
  EXPECT_FALSE(isOnAtStart(Make("door")->Add<ActionTransform>()));
}

// The first action among the listeners is aimed at the item; without one nobody is told.
TEST_F(Reactions, PlacesAimActionsAtTheirItems) {
  const auto addItem = [&](const std::string& name) {
    SceneObject* thing = SceneObject::CreateTemplate(name);
    thing->Add<BoxCollider2D>();
    thing->Add<Draggable>();
    thing->Add<DraggableSocketHandler>();
    BringToLife(thing);
    return thing->Get<DraggableSocketHandler>();
  };
  DraggableSocketHandler *cup = addItem("cup"), *hat = addItem("hat");
  auto* first = Make("first")->Add<ActionSceneObjectActivator>();
  auto* second = Make("second")->Add<ActionSceneObjectActivator>();
  const auto wire = [&](FrameworkEvent& event, const std::string& note) {
    book->Listen(event, note);
    event.listeners.emplace_back(first, "Execute");
    event.listeners.emplace_back(second, "Execute");
  };

  auto* hook = Make("hook")->Add<Socket>();
  auto* atHook = hook->object->Add<SocketActionTransmiter>();
  wire(atHook->OnSocketReceived, "received");
  book->Listen(atHook->OnSocketRemoved, "removed");
  game.Step();
  hook->DispatchReceivedEvent(cup);
  hook->onRemovedHandlerBase(hook, cup);
  EXPECT_EQ(book->Take(), "received ");
  EXPECT_FALSE(cup->object->IsActive());
  EXPECT_FALSE(second->object->IsActive());  // works on itself
  cup->object->SetActive(true);
  cup->takesRoom = false;  // it only shows where another would hang
  hook->DispatchReceivedEvent(cup);
  EXPECT_EQ(book->Take(), "");
  cup->takesRoom = true;
  atHook->tags = {MakeAsset<SocketTag>("HOOK")};
  hook->DispatchReceivedEvent(cup);  // the hook has no such tag
  EXPECT_EQ(book->Take(), "");

  auto* rug = Make("rug")->Add<Zone>();
  auto* atRug = rug->object->Add<ZoneActionTransmiter>();
  wire(atRug->OnZoneEnter, "enter");
  wire(atRug->OnZoneExit, "exit");
  game.Step();
  DraggableEventData cupData{}, hatData{};
  cupData.draggable = cup->Get<Draggable>();
  hatData.draggable = hat->Get<Draggable>();
  cup->CurrentSocket = hook;  // which stands on the rug
  rug->onDraggableEnter(nullptr, &cupData);
  cup->CurrentSocket = nullptr;  // the finger takes it along
  rug->onDraggableExit(nullptr, &cupData);
  rug->onDraggableEnter(nullptr, &hatData);
  EXPECT_EQ(book->Take(), "exit enter ");
  hat->CurrentSocket = hook;  // it is put onto the hook
  rug->onDraggableExit(nullptr, &hatData);
  EXPECT_EQ(book->Take(), "exit ");
  EXPECT_EQ(first->target, hat->transform);
}

TEST_F(Reactions, ObjectsTellWhenTheyComeAndGo) {
  for (const bool isLate : {false, true}) {
    auto* thing = Make("thing")->Add<ComponentLifecycleEvents>();
    thing->waitAFrameAfterOnEnable = isLate;
    book->Listen(thing->onEnable, "on");
    book->Listen(thing->onDisable, "off");
    book->Listen(thing->onDestroy, "gone");
    EXPECT_EQ(book->Take(), "");
    game.Step();
    thing->object->SetActive(false);
    thing->object->SetActive(true);
    game.Step();
    Destroy(thing->object);
    game.Step();
    EXPECT_EQ(book->Take(), "on off on off gone ");
  }
}

}  // namespace
