/*
 * Checks the tables written for components: their bases, fields, methods, hooks and events. The
 * tests find a member by name in the table, reach it in a real object through an untyped pointer,
 * and compare the result with the same member used directly.
 */
#include <gmock/gmock.h>

#include "tests/engine/reflection/room/Things.h"

using Samples::Lamp;
using testing::ElementsAre;

namespace {

const ClassInfo& info = ClassOf<Lamp>::info;

// The lamp comes from MakeObject, and each test gets a new one.
class ObjectTable : public testing::Test {
 protected:
  std::unique_ptr<Lamp> lamp{MakeObject<Lamp>()};
};

TEST_F(ObjectTable, KnowsAllBases) {
  EXPECT_EQ(info.bases[0]->name, "Samples.Shade<int>");
  EXPECT_EQ(info.bases[0]->SimpleName(), "Shade<int>");
  for (const ClassInfo* base :
       {&ClassOf<Component>::info, &ClassOf<Object>::info, &ClassOf<Samples::Glow<int>>::info,
        &ClassOf<Samples::Ringing>::info, &ClassOf<Samples::Holding<int>>::info}) {
    EXPECT_TRUE(info.Is(*base)) << base->name;
  }
  // Ringing is not the first base of Lamp, so its part lies at another address than the lamp
  // itself. A plain cast of the untyped pointer would miss it.
  EXPECT_EQ(ClassOf<Samples::Ringing>::info.fromObject(lamp.get()),
            static_cast<Samples::Ringing*>(lamp.get()));
  // Ringing is abstract, so there is nothing to make.
  EXPECT_EQ(ClassOf<Samples::Ringing>::info.make, nullptr);
}

TEST_F(ObjectTable, FindsFieldsOfClosedTemplates) {
  EXPECT_EQ(info.FindField("strength")->In(lamp.get()), &lamp->strength);
  EXPECT_EQ(info.FindField("shade")->type, &valueType<int>);
  EXPECT_FALSE(info.FindField("_colour")->IsPublic());
  EXPECT_FALSE(info.FindField("_colour")->IsPrivate());
  // "rings" is marked RUNTIME; the others have types that are not stored as fields. "onLit" is
  // listed among the events instead.
  for (const char* runtime : {"rings", "seen", "mayRing", "blinking", "onLit"}) {
    EXPECT_EQ(info.FindField(runtime), nullptr) << runtime;
  }
}

TEST(ObjectTableOf, ATemplateMayAddToAnyClass) {
  const ClassInfo& horn = ClassOf<Samples::Horn>::info;
  EXPECT_EQ(horn.bases[0]->name, "Samples.Loud<Samples.Lamp>");
  EXPECT_EQ(horn.bases[0]->bases[0], &info);
  EXPECT_TRUE(horn.Has(Hook::OnEnable));
  EXPECT_TRUE(horn.Has(Hook::OnUpdate));
  const std::unique_ptr<Samples::Horn> made{MakeObject<Samples::Horn>()};
  EXPECT_EQ(horn.FindField("volume")->In(made.get()), &made->volume);
  EXPECT_EQ(horn.FindField("shade")->In(made.get()), &made->shade);
  // Shout comes from the template and doubles the volume from 3 to 6; Ring comes from Lamp,
  // further down the bases.
  horn.FindMethod("Shout", {})(made.get(), {});
  horn.FindMethod("Ring", {})(made.get(), {});
  EXPECT_EQ(made->volume, 6);
  EXPECT_EQ(made->rings, 1);
}

TEST_F(ObjectTable, CallsMethodsOfBases) {
  int light = 4;
  const ValueType* number[] = {&valueType<int>};
  void* withLight[] = {&light};
  info.FindMethod("AddLight", number)(lamp.get(), withLight);
  EXPECT_THAT(lamp->lights, ElementsAre(4));

  Lamp* other = lamp.get();
  const ValueType* aLamp[] = {&valueType<Lamp*>};
  // Arguments are passed as addresses of values, so for a pointer parameter this is the address of
  // the pointer.
  void* withOther[] = {&other};
  info.FindMethod("Follow", aLamp)(lamp.get(), withOther);
  EXPECT_EQ(lamp->next, other);
}

TEST_F(ObjectTable, KnowsWhichHooksAreOverridden) {
  EXPECT_TRUE(info.Has(Hook::OnCreate));
  EXPECT_TRUE(info.Has(Hook::OnUpdate));
  EXPECT_FALSE(info.Has(Hook::OnLateUpdate));
  EXPECT_EQ(ClassOf<Component>::info.hooks, 0u);
}

TEST_F(ObjectTable, ReferencesKnowWhereTheyMayLead) {
  EXPECT_EQ(info.FindField("next")->type->record, &info);
  EXPECT_EQ(info.FindField("bell")->type->record, &ClassOf<Samples::Ringing>::info);
}

TEST_F(ObjectTable, EventsAreHeardByName) {
  // Lamp has two events, but onCounted carries a std::set and is left out.
  EXPECT_EQ(info.events.size(), 1u) << "a set cannot be passed on";
  // Static, because the handler below is a plain function pointer and cannot capture anything.
  static float heard;
  const EventField& onLit = *info.FindEvent("onLit");
  void* event = reinterpret_cast<char*>(lamp.get()) + onLit.offset;
  // The arguments stand in the event's order: 0 is the lamp, 1 is the strength.
  const auto hear = [](Object*, void* const* arguments) { heard = *static_cast<float*>(arguments[1]); };
  onLit.type->subscribe(event, lamp.get(), hear);
  lamp->onLit(lamp.get(), 0.5f);
  EXPECT_EQ(heard, 0.5f);
  // Unsubscribing takes the same owner and function as subscribing. The 2 raised afterwards must
  // not arrive, so 0.5 remains.
  onLit.type->unsubscribe(event, lamp.get(), hear);
  lamp->onLit(lamp.get(), 2);
  EXPECT_EQ(heard, 0.5f);
}

}  // namespace
