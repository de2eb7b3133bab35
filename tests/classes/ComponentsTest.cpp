// Every component of the game, on an object that has nothing else. New ones join by themselves.

#include <gmock/gmock.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/objects/Copy.h"
#include "framework/actions/ActionAudioControls.h"
#include "framework/actions/ActionRandomIntervalAudioPlay.h"
#include "framework/serializer/SerializationMappings.h"
#include "framework/serializer/StoredFields.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/SoundManager.h"
#include "tests/TestGame.h"
#include "tests/driver/Written.h"
#include "tests/framework/serializer/SavedRoom.h"
#include "town/components/EventDelayer.h"
#include "town/kitchen/ShampooReceiver.h"

namespace {

// Takes the types that can be made and derive from Component. Transform is left out because an
// object comes with one of its own.
std::vector<const ClassInfo*> Components() {
  std::vector<const ClassInfo*> components;
  for (const ClassInfo* type : Classes::All()) {
    if (type->make && type->Is(ClassOf<Component>::info) && !type->Is(ClassOf<Transform>::info)) {
      components.push_back(type);
    }
  }
  return components;
}

// Leads one component through its life: first frames, switching off and on, being copied, being
// destroyed. References are used instead of plain pointers because a component may destroy itself
// or its object during a step, and they are asked again after it.
void LetLive(const ClassInfo& type, TestGame& game) {
  const Ref<SceneObject> object = SceneObject::Create(std::string(type.SimpleName()));
  const Ref<Component> component = object->Add(type);
  game.Step(2);
  if (component) {
    component->SetEnabled(false);
    component->SetEnabled(true);
    object->SetActive(false);
    object->SetActive(true);
    game.Step();
  }
  if (object) {  // some end what they are on
    const Ref<SceneObject> copy = Copy(object.Get());
    game.Step();
    if (copy) Destroy(copy);  // and some put up with no second one
    Destroy(object);
  }
  game.Step();
}

// A crash ends the process, so they live in another one; the next one goes on behind who crashed.
TEST(EveryComponent, LivesAlone) {
#ifdef __SANITIZE_ADDRESS__
  GTEST_SKIP() << "whoever looks into a list of a missing object ends the process there";
#endif
  const std::vector<const ClassInfo*> components = Components();
  const int access = PROT_READ | PROT_WRITE;
  // The counter lies in memory shared with the forked processes, so this one learns how far a
  // child came before it crashed. Anonymous memory starts out zeroed, hence with the first
  // component.
  auto* begun = static_cast<std::size_t*>(
      mmap(nullptr, sizeof(std::size_t), access, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
  ASSERT_NE(begun, MAP_FAILED);
  // A child raises the counter before it tries a component. If the one at index 7 crashes, the
  // counter already says 8: the message names index 7, and the next child begins at 8.
  while (*begun < components.size()) {
    const pid_t process = fork();
    ASSERT_GE(process, 0);
    if (process == 0) {
      {
        TestGame game({.survives = true});
        Log::SetListener([](const Log::Entry&) {});  // many say what they miss
        while (*begun < components.size()) LetLive(*components[(*begun)++], game);
      }
      // Leaves without the exit handlers and static destructors inherited from the test process.
      // The block above has ended the game by then, as nothing would destroy it here.
      _exit(0);
    }
    int end = 0;
    // The status is zero only if the child ended by itself with code 0; a signal such as a
    // segmentation fault makes it something else.
    waitpid(process, &end, 0);
    EXPECT_EQ(end, 0) << components[*begun - 1]->name << " crashes on an object that has nothing else";
  }
  munmap(begun, sizeof *begun);
}

// --- copies ---

// What is in the middle of something hears nothing of a copy, which looks after its own.
TEST(BusyComponents, GoOnWhileCopiesComeAndGo) {
  TestGame game;
  SceneObject* managers = SceneObject::CreateTemplate("managers");
  managers->Add<ManagerRunner>()->uniqueManagers = {MakeAsset<SoundManager>()};
  BringToLife(managers);
  SceneObject* thing = SceneObject::Create("thing");
  const auto clip = AudioClip::Create(100, 1, 100);  // a second

  auto* musicBox = thing->Add<ActionAudioControls>();
  musicBox->audioClipModules = {{clip, nullptr, true, 1, 30}};
  auto* snoring = thing->Add<ActionRandomIntervalAudioPlay>();
  snoring->audioClip = clip;
  snoring->module.playPercentage = 101;
  snoring->module.playSoundInterval = 1.5f;
  SceneObject* lamps[] = {SceneObject::Create("lamp"), SceneObject::Create("lamp")};
  auto* delayer = thing->Add<EventDelayer>();
  delayer->modules.resize(1);
  delayer->modules[0].minimumDelay = 3;
  delayer->modules[0].events.listeners = {{lamps[0], "SetActive", std::array<Value, 1>{false}}};
  auto* foaming = thing->Add<ShampooReceiver>();
  ShapedParticleSystemPlayer& foam = foaming->shampooHandler;
  foam.particleEntity = SceneObject::Create("foam")->Add<ParticleSystemEntity>();
  // Ten times the length of the clip above, so ten seconds. It has to be still playing at the end,
  // after waits of 5.1 seconds in all.
  foam.audioClip = AudioClip::Create(1000, 1, 100);
  auto* shape = thing->Add<PolygonCollider2D>();
  shape->SetPoints({{0, 0}, {2, 0}, {2, 1}, {0, 1}});
  game.Step(2);
  musicBox->Execute();
  snoring->Execute();
  delayer->StartDelay(0);
  foam.PlayParticle(shape);
  game.Wait(2);
  int snores = 0;
  // Counting begins after 2 seconds and ends after 5.1. With one start every 1.5 seconds, those at
  // 3.0 and 4.5 fall in between, which makes the two expected below.
  snoring->module.OnExecuteStarted += {thing, [&] { ++snores; }};

  SceneObject* copy = Copy(thing);
  // The copy's event gets a lamp of its own, so that its delay can be told from that of the
  // original.
  copy->Get<EventDelayer>()->modules[0].events.listeners[0].targetObject = lamps[1];
  ShapedParticleSystemPlayer& copiedFoam = copy->Get<ShampooReceiver>()->shampooHandler;
  // Silencing the copy must not silence the original, whose foam is expected to be still playing
  // at the end.
  copiedFoam.StopAudio();
  copiedFoam.PlayParticle(copy->Get<PolygonCollider2D>());
  // The delay of 3 seconds had run for 2 when it was copied. The copy's lamp is therefore still on
  // at 2.5 and off at 3.1; a delay begun anew would have kept it on until 5.
  game.Wait(0.5f);
  EXPECT_TRUE(lamps[1]->IsActive());
  game.Wait(0.6f);
  EXPECT_FALSE(lamps[1]->IsActive()) << "it waits for what was left";
  EXPECT_FALSE(lamps[0]->IsActive());
  // Stops the copy's work by name, on whichever components have such a method without parameters.
  // The original's sounds and foam must go on all the same, also after the copy is destroyed.
  for (const char* method : {"Revert", "StopDelay"}) {
    for (Component* one : copy->Components()) {
      if (one->Class().FindMethod(method, {})) CallByName(one, method);
    }
  }
  DestroyNow(copy);
  game.Wait(2);
  EXPECT_TRUE(musicBox->actionAudioControl.Player()->IsPlaying());
  EXPECT_EQ(snores, 2);
  EXPECT_TRUE(foam.AudioController->IsPlaying());
  EXPECT_TRUE(foam.particleEntity->GeneratedParticleSystem()->shape.mesh);
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

// --- saves ---

// Gives a value that its constructor would not. References lead to the object itself.
void Change(void* value, const ValueType& type, SceneObject* object, int depth = 0) {
  // Numbers move on from what they were instead of being set, so they differ from the default
  // whatever it is. A quarter is exact in binary, which keeps small values free of rounding.
  switch (type.kind) {
    case Kind::Bool:
      *static_cast<bool*>(value) ^= true;
      break;
    case Kind::Byte:
      *static_cast<std::uint8_t*>(value) += 3;
      break;
    case Kind::Int:
    case Kind::UInt:
      *static_cast<std::uint32_t*>(value) += 3;
      break;
    case Kind::Long:
      *static_cast<std::int64_t*>(value) += 3;
      break;
    case Kind::Float:
      *static_cast<float*>(value) += 0.25f;
      break;
    case Kind::Double:
      *static_cast<double*>(value) += 0.25;
      break;
    case Kind::String:
      *static_cast<std::string*>(value) += "changed";
      break;
    case Kind::Enum: {
      // Takes the last value listed and copies as many bytes as the enum has. Where the number is
      // wider than that, this relies on its low bytes coming first.
      const auto last = type.enumeration->values.back().number;
      std::memcpy(value, &last, type.size);
      break;
    }
    case Kind::Record: {
      // A lambda cannot name itself, so it is handed itself as self to climb to the first base,
      // whose fields are changed before the record's own.
      const auto changeFields = [&](auto&& self, const ClassInfo& record) -> void {
        if (!record.bases.empty()) self(self, *record.bases.front());
        for (const Field& field : record.fields) {
          // These two serve as names and not as content, so they keep their values.
          const bool isName = field.name == "typeID" || field.name == "_runtimeIdentifier";
          if (field.IsStored() && !isName) Change(field.In(value), *field.type, object, depth + 1);
        }
      };
      changeFields(changeFields, *type.record);
      break;
    }
    case Kind::List:
      // Depth grows by one with each element and each field. For a list of records that hold such
      // a list, the outer list is at 0, its record at 1, the inner list at 2, its record at 3, and
      // the list at 4 stays as it is.
      if (depth > 3) break;  // records may hold others of their own kind
      if (type.count(value) == 0) type.resize(value, 1);
      // Like std::vector<bool>, a list of bools may have no element to point at, so it is set
      // through a function of its own. In other lists the first element is changed in place.
      if (type.setBool) type.setBool(value, 0, true);
      if (type.at) Change(type.at(value, 0), *type.element, object, depth + 1);
      break;
    case Kind::Optional:
    case Kind::Shared:
      if (depth > 3) break;
      // An empty one is filled first, since left empty it would show nothing about how its content
      // is saved.
      Change(type.get(value) ? type.get(value) : type.emplace(value), *type.element, object, depth + 1);
      break;
    case Kind::Reference:
      // Tries the object first. If the field does not take it, each component is offered in turn,
      // and the last that fits stays.
      if (!References::Set(value, *type.record, object)) {
        for (Component* component : object->Components()) References::Set(value, *type.record, component);
      }
      break;
    case Kind::Other:
      break;
  }
}

// Calls visit with each stored field and the address of its value in this component, so filling,
// noting and comparing all go over the same fields.
template <class Visit>
void VisitStored(Component* component, Visit&& visit) {
  const ClassInfo& type = component->Class();
  const auto& stored = StoredClass::Of(type);
  for (const auto* fields : {&stored.fields, &stored.additions}) {
    for (const auto& one : *fields) visit(*one.field, one.field->In(type.fromObject(component)));
  }
}

using EverySavedComponent = SavedRoom;

// But for those of the engine, whose records are older than their fields: they have a test of their own.
TEST_F(EverySavedComponent, ComesBackAsItWas) {
  SceneObject* all = SceneObject::Create("all");
  all->SetActive(false);  // what they do with their fields is no matter here
  // By the name of the object, which is that of its component's type, and then by field: the value
  // as text. Text can be compared after the reload, when the objects themselves are different
  // ones.
  std::map<std::string, std::map<std::string, std::string>> left;
  for (const ClassInfo* type : Components()) {
    const bool isEngines = Classes::RoomOf(*type).starts_with("engine_");
    // A type without a serializer is skipped, as there is nothing that would write it into a save.
    if (isEngines || !SerializationMappings::GetObjectSerializer(*type)) continue;
    SceneObject* object = SceneObject::Create(std::string(type->name), all->transform);
    Component* component = object->Add(*type);
    VisitStored(component, [&](const Field& field, void* value) {
      if (field.name != "png") Change(value, *field.type, object);  // what is no picture is damaged
    });
  }
  const int count = all->transform->ChildCount();
  Save({all});  // before which some put their fields in order
  for (const Transform* place : all->transform->Children()) {
    // The component under test was added after the Transform, so it is the last one.
    VisitStored(place->object->Components().back(), [&](const Field& field, void* value) {
      left[place->object->name][std::string(field.name)] = Written(value, *field.type);
    });
  }
  const auto roots = Reload({all});
  ASSERT_EQ(roots.size(), 1u);
  EXPECT_EQ(roots.front()->transform->ChildCount(), count);
  // Saved a second time so that the reloaded components put their fields in order as well, before
  // they are compared with values noted after a save.
  Save(roots);
  for (const Transform* place : roots.front()->transform->Children()) {
    SceneObject* object = place->object;
    // The Transform and the component itself. With fewer, the last one would be the Transform, and
    // the comparison would look at the wrong fields.
    ASSERT_EQ(object->Components().size(), 2u) << object->name << " did not come back";
    VisitStored(object->Components().back(), [&](const Field& field, void* value) {
      EXPECT_EQ(Written(value, *field.type), left[object->name][std::string(field.name)])
          << object->name << "." << field.name << " came back changed";
    });
  }
  EXPECT_THAT(errors, testing::IsEmpty());
}

}  // namespace
