/*
 * Checks events whose listeners are data: a target, a method name and constant arguments, resolved
 * when the event is invoked. The tests wire a lamp and a counter together, invoke the events and
 * read the effect from the counter's sum or the lamp's state. They also cover the passing on of
 * arguments, constants kept as text, events raised by code, and targets or listeners that vanish
 * during a call. Logged messages are collected, as some failures show only there.
 */
#include <gmock/gmock.h>

#include <array>

#include "engine/log/Log.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "tests/framework/utility/actors/Actors.h"

using testing::ElementsAre;

namespace {

class DesignerEvents : public testing::Test {
 protected:
  void SetUp() override {
    Log::SetListener([this](const Log::Entry& entry) { log.push_back(entry.text); });
  }
  void TearDown() override {
    // The log outlives the fixture, so the listener that captures this has to be removed, and
    // before EndGame, so that the clean-up adds no entries.
    Log::SetListener({});
    EndGame();
  }

  std::vector<std::string> log;
  // Members are built before SetUp runs, so messages from creating these two are not collected.
  Lamp* lamp = SceneObject::Create("lamp")->Add<Lamp>();
  Counter* counter = SceneObject::Create("counter")->Add<Counter>();
};

TEST_F(DesignerEvents, CallMethodsOfOtherObjects) {
  FrameworkEvent tapped;
  tapped.listeners = {{lamp, "SetOn", std::array<Value, 1>{true}}, {counter, "Add", std::array<Value, 1>{3}}};
  tapped.Invoke();
  EXPECT_TRUE(lamp->isOn);
  EXPECT_EQ(counter->sum, 3);
  DestroyNow(lamp->object);
  // The listener with the destroyed lamp is skipped and the next one is still called: 3 + 3 = 6.
  tapped.Invoke();
  EXPECT_EQ(counter->sum, 6);
  tapped.listeners.push_back({counter, "OnUpdate"});
  tapped.listeners.push_back({counter, "Add", std::array<Value, 1>{3.0f}});
  const Values results = tapped.InvokeForResults();
  // There is one result for each listener, including those that could not be called, so positions
  // match the list.
  EXPECT_EQ(results.size(), 4u);
  EXPECT_EQ(counter->sum, 9) << "neither hooks nor other types can be reached";
}

TEST_F(DesignerEvents, PassTheirArgumentsOn) {
  FrameworkEventTransform entered;
  entered.listeners = {{counter, "Follow", std::array<Value, 1>{counter->transform}}};
  entered.Invoke(lamp->transform);
  EXPECT_EQ(counter->followed, counter->transform) << "a constant until designers map the position";
  // The first number is the parameter of the method, the second the argument of the event that
  // fills it.
  entered.listeners[0].SetRemap(0, 0);
  entered.OnAfterDeserialize();
  entered.Invoke(lamp->transform);
  EXPECT_EQ(counter->followed, lamp->transform);
  // A null argument is passed on as null and does not fall back to the constant.
  entered.Invoke(nullptr);
  EXPECT_EQ(counter->followed, nullptr);

  // The second position takes the argument, the first keeps its constant.
  FrameworkEventOf<int> counted;
  // Add multiplies its two parameters and Count adds 1. With the 4 in second place that makes 10 *
  // 4 + 1 = 41. Without the mapping the constant 1 is back, and 10 * 1 + 1 more make 52.
  counted.listeners = {{counter, "Add", std::array<Value, 2>{10, 1}}, {counter, "Count"}};
  counted.listeners[0].SetRemap(1, 0);
  counted.OnAfterDeserialize();
  counted.Invoke(4);
  EXPECT_EQ(counter->sum, 41);
  counted.listeners[0].RemoveRemap(1);
  counted.Invoke(4);
  EXPECT_EQ(counter->sum, 52);
}

TEST_F(DesignerEvents, AreToldTogetherWithCode) {
  Event<Transform*, int> code;
  // A handler may take fewer arguments than the event has. A wrong transform would wipe out the
  // sum.
  code += {lamp, [&](Transform* who) { counter->sum *= who == lamp->transform ? 10 : 0; }};
  FrameworkEvent plain;
  plain.listeners = {{counter, "Add", std::array<Value, 1>{2}}};
  // The events are told in the order given: (0 + 2) * 10 = 20 here, and 20 * 10 + 2 = 202 when the
  // code event comes first.
  Tell(plain, code, lamp->transform, 1);
  EXPECT_EQ(counter->sum, 20);
  Tell(code, plain, lamp->transform, 1);
  EXPECT_EQ(counter->sum, 202);

  FrameworkEventTransform asking;
  asking.listeners = {{counter, "Follow", std::array<Value, 1>{counter->transform}}};
  asking.listeners[0].SetRemap(0, 0);
  asking.OnAfterDeserialize();
  Tell(asking, Event<Transform*>(), lamp->transform);
  EXPECT_EQ(counter->followed, lamp->transform);
}

// Each calls the other twice, which would take longer than any child waits even if only the depth had an end.
TEST_F(DesignerEvents, EndWhereThingsSwitchEachOther) {
  Lamp* other = SceneObject::Create("other")->Add<Lamp>();
  lamp->switched.listeners = {{other, "Toggle"}, {other, "Toggle"}, {counter, "Count"}};
  other->switched.listeners = {{lamp, "Toggle"}, {lamp, "Toggle"}};
  FrameworkEvent tapped;
  tapped.listeners = {{lamp, "Toggle"}};
  // Each tap leads to exactly one message, however often the calls branch. That the second tap
  // logs again shows that the first one left no lasting block.
  for (std::size_t taps = 1; taps <= 2; ++taps) {
    tapped.Invoke();
    EXPECT_THAT(log, testing::SizeIs(taps));
  }
  EXPECT_THAT(log.front(), testing::HasSubstr("\"Toggle\" calls itself for ever"));
  // This breaks the circle, and the same lamp can be toggled as before.
  lamp->switched.listeners = {{counter, "Count"}};
  const int before = counter->sum;
  tapped.Invoke();
  EXPECT_EQ(counter->sum, before + 1) << "all others go on";
}

TEST_F(DesignerEvents, HoldersKeepEveryKindOfConstant) {
  FrameworkEvent event;
  event.listeners = {
      {counter, "Look", std::array<Value, 2>{Weather::Rainy, SerializableType(&valueType<Lamp*>)}}};
  event.Invoke();
  EXPECT_EQ(counter->weather, Weather::Rainy);
  EXPECT_EQ(counter->type, &valueType<Lamp*>);
  // There is no holder for a double, so a listener cannot keep one as a constant.
  EXPECT_FALSE(FrameworkEventListener::CanCreateFromTypes(std::array{&valueType<double>}));

  EnumValueHolder holder;
  holder.SetSerializedType(&valueType<Weather>);
  EXPECT_EQ(*holder.GetValue().Get<Weather>(), Weather::Rainy) << "the smallest number comes first";
  for (const Weather weather : {Weather::Sunny, Weather(7)}) {
    holder.SetValue(weather);
    holder.OnBeforeSerialize();
    // Only the type and the text pass to the new holder, so the value has to be restored from
    // those two, even when it was made from a bare number such as 7.
    EnumValueHolder read;
    read.typeID = holder.typeID;
    read.stringValue = holder.stringValue;
    read.OnAfterDeserialize();
    ASSERT_FALSE(read.GetValue().IsNone());
    EXPECT_EQ(*read.GetValue().Get<Weather>(), weather);
  }
}

TEST_F(DesignerEvents, AListenerMayBeWiredAnew) {
  FrameworkEventListener listener(counter, "Add", std::array<Value, 1>{3});
  listener.Invoke();
  listener.Invoke();
  EXPECT_EQ(counter->sum, 6);
  // The changed name is noticed at the next call, which finds nothing to do, so the sum stays at
  // 6.
  listener.methodName = "Subtract";
  listener.Invoke();
  EXPECT_EQ(counter->sum, 6);
  // The double is refused, yet the name is back to "Add" and the old constant 3 is still there, so
  // the next call makes 6 + 3 = 9.
  EXPECT_FALSE(listener.CreateMethodFromValues("Add", std::array<Value, 1>{0.5}));
  listener.Invoke();
  EXPECT_EQ(counter->sum, 9) << "with the constant that it had";
  EXPECT_TRUE(listener.CreateMethodFromValues("Count", {}));
  listener.Invoke();
  EXPECT_EQ(counter->sum, 10);
}

TEST_F(DesignerEvents, ATargetMaySupplyAnotherOne) {
  auto* finder = counter->object->Add<LampFinder>();
  finder->lamp = lamp;
  // The finder hands the call on to its lamp. Once that is destroyed, the call has no result and
  // does not fail.
  FrameworkEventListener listener(finder, "Toggle");
  listener.Invoke();
  EXPECT_TRUE(lamp->isOn);
  DestroyNow(lamp->object);
  EXPECT_TRUE(listener.Invoke().IsNone());
}

TEST_F(DesignerEvents, AListenerMayGoWhileItIsCalled) {
  auto event = std::make_unique<FrameworkEvent>();
  event->listeners = {
      {lamp, "SetOn", std::array<Value, 1>{true}},
      {lamp, "Vanish", std::array<Value, 1>{"a text too long to be kept inside of a string"}}};
  auto* handler = SceneObject::Create("handler")->Add<Counter>();
  // Switching the lamp removes the second listener while the first is still being called. The long
  // text lies on the heap, so a late use of it would touch freed memory.
  lamp->onSwitched += {handler, [&] { event->listeners.pop_back(); }};
  event->Invoke();
  EXPECT_TRUE(lamp->isOn);
  EXPECT_EQ(lamp->lastNote, "") << "it was gone before its turn";
}

TEST_F(DesignerEvents, Questions) {
  Lamp* other = SceneObject::Create("other")->Add<Lamp>();
  other->isOn = true;
  FrameworkBoolEvent question;
  // With no listeners both "any" questions are false and both "all" questions true.
  EXPECT_FALSE(question.CheckAnyTrue() || question.CheckAnyFalse());
  EXPECT_TRUE(question.CheckAllTrue() && question.CheckAllFalse());
  question.listeners = {{lamp, "IsOn"}, {other, "IsOn"}};
  EXPECT_TRUE(question.CheckAnyTrue() && question.CheckAnyFalse());
  EXPECT_FALSE(question.CheckAllTrue() || question.CheckAllFalse());
  question.listeners.push_back({lamp, "Toggle"});
  // The lamp that is off already settles the answer, yet Toggle further down is still called. It
  // returns no bool, which is logged.
  EXPECT_FALSE(question.CheckAllTrue());
  EXPECT_THAT(log, ElementsAre("Invalid return from listener expected bool:Toggle"));

  log.clear();
  question.listeners = {{lamp, "Toggle"}, {lamp, "IsOn"}};
  // The list is emptied in the middle of the call, and the message still has to name the method.
  lamp->onSwitched += {lamp, [&] { question.listeners.clear(); }};
  EXPECT_FALSE(question.CheckAnyTrue());
  EXPECT_THAT(log, ElementsAre("Invalid return from listener expected bool:Toggle")) << "though it is gone";
}

TEST_F(DesignerEvents, ReactToCodeEvents) {
  // As a template the object stays without life until both listeners are set up.
  auto* object = SceneObject::CreateTemplate("listener");
  auto* listener = object->Add<EventListener>();
  listener->targetObject = lamp;
  listener->eventName = "onSwitched";
  FrameworkEventListener add(counter, "Add", std::array<Value, 1>{0});
  add.SetRemap(0, 1);  // what it is called with second
  listener->eventCalled.listeners = {add};
  auto* runtime = object->Add<RuntimeEventListener>();
  runtime->WhenEventCalled.listeners = {{counter, "Add", std::array<Value, 1>{10}}};
  BringToLife(object);

  listener->StartListen();
  runtime->SubscribeToEvent(lamp, "onSwitched");
  lamp->SetOn(true);
  // The event's second argument is 1, which Add receives in place of its constant 0, and the other
  // listener adds 10.
  EXPECT_EQ(counter->sum, 11);
  EXPECT_EQ(listener->ParamOne().GetObject(), lamp);
  EXPECT_EQ(*listener->ParamTwo().Get<int>(), 1);
  EXPECT_TRUE(listener->ParamThree().IsNone());
  EXPECT_EQ(*CallByName(listener, "ParamTwo").Get<int>(), 1);
  listener->EndListen();
  lamp->SetOn(false);
  // After EndListen the runtime listener is the one still subscribed: 11 + 10 = 21.
  EXPECT_EQ(counter->sum, 21);
  DestroyNow(object);
  lamp->SetOn(true);
  EXPECT_EQ(counter->sum, 21) << "nobody calls a destroyed component";
}

}  // namespace
