#include <gmock/gmock.h>

#include <map>

#include "engine/controls/Button.h"
#include "engine/controls/Pointers.h"
#include "engine/log/ShowFrom.h"
#include "engine/maths/Lists.h"
#include "engine/objects/World.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/navigation/RoomNavigator.h"
#include "tests/Visits.h"
#include "tests/games/Hands.h"
#include "tests/games/Scripts.h"
#include "town/characters/CharacterController.h"

namespace {

constexpr float kPlaysOn = 0.5f;  // seconds, after everybody has been dropped, and again after the last tap
constexpr int kGuests = 2;        // that each place gets
constexpr float kHigh = 3;        // units, from which people fall

using Roots = std::vector<SceneObject*>;

// The references that a scene can do without, by class and field: those that content may leave out, and the
// entries of lists that a child can carry off.
class OptionalParts {
 public:
  explicit OptionalParts(const Roots& roots) : _roots(roots) {
    for (const SceneObject* root : roots) {
      root->VisitBelow<Component>([this](Component* one) { return Add(one), false; }, Inactive::Include);
    }
  }

  std::map<std::string, std::vector<void*>> references;

 private:
  void Add(Component* component) {
    _thing = component->object->GetAbove<DraggableBase>(Inactive::Include);
    AddFields(component, component->Class());
  }
  void AddFields(void* record, const ClassInfo& type);
  void AddValue(void* value, const ValueType& type, bool mayBeEmpty, const std::string& name);
  bool CanBeCarriedOff(Object* entry) const;

  const Roots& _roots;
  const DraggableBase* _thing = nullptr;  // that is looked into
};

void OptionalParts::AddFields(void* record, const ClassInfo& type) {
  if (!type.bases.empty()) AddFields(record, *type.bases.front());
  for (const Field& field : type.fields) {
    const std::string name = std::string(type.name) + "." + std::string(field.name);
    if (field.IsPublic()) AddValue(field.In(record), *field.type, field.MayBeEmpty(), name);
  }
}

void OptionalParts::AddValue(void* value, const ValueType& type, bool mayBeEmpty, const std::string& name) {
  if (type.kind == Kind::Record) {
    AddFields(value, *type.record);
  } else if (type.kind == Kind::List && type.at) {
    for (std::size_t i = 0; i < type.count(value); ++i) {
      void* entry = type.at(value, i);
      const bool isReference = type.element->kind == Kind::Reference;
      const bool isLoose = isReference && CanBeCarriedOff(References::Get(entry));
      AddValue(entry, *type.element, mayBeEmpty || isLoose, name);
    }
  } else if (type.kind == Kind::Reference && mayBeEmpty && References::Get(value)) {
    references[name].push_back(value);
  }
}

// What a thing consists of goes along with it, and templates stay.
bool OptionalParts::CanBeCarriedOff(Object* entry) const {
  const auto* part = As<Component>(entry);
  const SceneObject* object = part ? part->object : As<SceneObject>(entry);
  const auto* thing = object ? object->GetAbove<DraggableBase>(Inactive::Include) : nullptr;
  return thing && thing != _thing && Contains(_roots, thing->transform->Root()->object);
}

// One thing in a room is incomplete, and the child notices no more of it than that.
class IncompleteGames : public testing::TestWithParam<int> {
 protected:
  static void SetUpTestSuite();
  static void LeaveOut(const std::string& scene, const std::string& part);
  static void PlayWithEverything(TestGame& game, std::size_t number);
  static void FillEverything();
  static void DropEverybody(std::size_t first);

  struct Gap {
    std::string room, scene, part;
  };
  static inline std::vector<Gap> _gaps;
  static inline bool _isIncomplete;
};

void IncompleteGames::SetUpTestSuite() {
  if (!_gaps.empty()) return;
  Log::ShowFrom(Log::Kind::Exception);
  TestGame game({.content = "content"});
  const auto add = [](const std::string& room, const std::string& scene) {
    const Roots roots = Resources::ReadScene(scene);
    for (const auto& [part, references] : OptionalParts(roots).references) {
      if (!part.ends_with("Managers")) _gaps.push_back({room, scene, part});  // no game goes on without one
    }
    std::ranges::for_each(roots, DestroyNow);
  };
  for (const std::string& name : RoomsToVisit()) {
    const auto* room = Resources::Load<Room>(name);
    for (const auto& scene : {room->StaticHierarchy, room->SaveHierarchy}) {
      if (scene.IsAssigned()) add(name, scene.GetScenePath());
    }
  }
  add("Town", "scenes/main");
}

// Before the scene comes to life.
void IncompleteGames::LeaveOut(const std::string& scene, const std::string& part) {
  _isIncomplete = false;
  Scenes::SetReader([=, read = World::Get().reader](std::string_view name, Scene& made) {
    auto roots = read(name, made);
    if (!roots || !scene.ends_with(made.path)) return roots;
    void* left = OptionalParts(*roots).references[part].at(0);
    _isIncomplete = References::Set(left, ClassOf<Object>::info, nullptr);
    return roots;
  });
}

void IncompleteGames::PlayWithEverything(TestGame& game, std::size_t number) {
  for (const Ref<Clickable>& button : Kept(Scenes::All<Clickable>())) {
    if (!button || button->Get<RoomNavigator>()) continue;
    button->SimulateTap();
    game.Step();
  }
  FillEverything();
  for (const Ref<Draggable>& thing : Kept(Scenes::All<Draggable>())) {
    if (!thing) continue;
    const Vector2 place = thing->transform->Position().XY();
    thing->PointerDown(place, 0, 0);
    game.Step();
    if (thing) thing->PointerUp(place, 0, 0, false);
  }
  DropEverybody(number);
  game.Wait(kPlaysOn);
  // Some of these lead elsewhere.
  for (const Ref<Button>& button : Kept(Scenes::All<Button>())) {
    if (button) Pointers::Tap(button->object);
    game.Step();
  }
  game.Wait(kPlaysOn);
  game.Pause();
}

// Each place takes others than the last one.
void IncompleteGames::FillEverything() {
  const auto things = Kept(Scenes::All<Draggable>());
  std::size_t next = 0;
  for (const Ref<Socket>& place : Kept(Scenes::All<Socket>())) {
    int guests = 0;
    for (std::size_t tries = 0; tries < things.size() && place && guests < kGuests; ++tries) {
      const Ref<Draggable>& thing = things[next++ % things.size()];
      if (thing && FitsInto(place, thing) && place->TryToReceive(thing->object)) ++guests;
    }
  }
}

// Onto whatever hears of it.
void IncompleteGames::DropEverybody(std::size_t first) {
  std::vector<Component*> ears = Scenes::All<Component>();
  std::erase_if(ears, [](const Component* one) {
    const ClassInfo& type = one->Class();
    return As<const Draggable>(one) || !(type.Has(Hook::OnContactBegin) || type.Has(Hook::OnTriggerEnter));
  });
  for (const auto* person : Scenes::All<CharacterController>()) {
    if (ears.empty()) return;
    auto* thing = person->Get<Draggable>();
    if (!thing->draggableRigidbody2D) continue;  // without one nobody falls
    if (auto* handler = person->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(false);
    thing->transform->SetPosition(ears[first++ % ears.size()]->transform->Position() + Vector3{0, kHigh, 0});
    thing->BeginFall();
  }
}

TEST_P(IncompleteGames, GoOnWithoutWhatIsMissing) {
  const std::size_t number = TurnOf(GetParam(), _gaps.size());
  const auto& [room, scene, part] = _gaps[number];
  TestGame game({.content = "content", .survives = true});
  LeaveOut(scene, part);
  Enter(game, room);
  EXPECT_TRUE(_isIncomplete);
  PlayWithEverything(game, number);
  EXPECT_THAT(game.Errors(Log::Kind::Exception), testing::IsEmpty())
      << "game " << GetParam() << ": " << room << " without a " << part;
}

INSTANTIATE_TEST_SUITE_P(Seeds, IncompleteGames, Turns(10));

}  // namespace
