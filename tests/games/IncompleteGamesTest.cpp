/*
 * Plays games in rooms from which optional references have been taken out, and fails if that
 * raises exceptions. The setup of the suite walks the scenes by reflection and deals their gaps
 * out into settings of at most sixteen. A test picks one setting, puts a reader in front of the
 * scene reader that empties those references, enters the room and uses what is there. A gap is
 * known by class, field and position alone, so OptionalParts has to meet the references in the
 * same order at each reading.
 */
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
constexpr std::size_t kGapsAtOnce = 16;
constexpr float kHigh = 3;  // units, from which people fall

using Roots = std::vector<SceneObject*>;

// The references that a scene can do without, by class and field: those that content may leave out, unless
// their class refuses that, and the entries of lists that a child can carry off.
class OptionalParts {
 public:
  explicit OptionalParts(const Roots& roots) : _roots(roots) {
    for (const SceneObject* root : roots) {
      root->VisitBelow<Component>([this](Component* one) { return Add(one), false; }, Inactive::Include);
    }
  }

  // Addresses of the fields and list entries themselves, so that they can be emptied in place.
  // They hold while the roots live and the lists in them keep their size. The order within a name
  // is what Gap::which counts.
  std::map<std::string, std::vector<void*>> references;

 private:
  void Add(Component* component) {
    _component = component;
    // Null for a part of no draggable; then entries from any draggable in the scene count as
    // loose.
    _thing = component->object->GetAbove<DraggableBase>(Inactive::Include);
    AddFields(component, component->Class());
  }
  void AddFields(void* record, const ClassInfo& type);
  void AddValue(void* value, const ValueType& type, bool mayBeEmpty, const std::string& name);
  bool CanBeCarriedOff(Object* entry) const;
  bool IsRefusedWithout(void* reference) const;

  // Not a copy, so the list has to outlive this object.
  const Roots& _roots;
  Component* _component = nullptr;  // that is looked into, and what it is a part of
  const DraggableBase* _thing = nullptr;
};

void OptionalParts::AddFields(void* record, const ClassInfo& type) {
  // Inherited fields come first and under the name of the class that declares them, so those of
  // all its heirs are gathered in one list. Bases after the first are not followed.
  if (!type.bases.empty()) AddFields(record, *type.bases.front());
  for (const Field& field : type.fields) {
    const std::string name = std::string(type.name) + "." + std::string(field.name);
    if (field.IsPublic()) AddValue(field.In(record), *field.type, field.MayBeEmpty(), name);
  }
}

// Goes down through records and lists until it comes to references. A record drops mayBeEmpty,
// because its fields answer for themselves. A reference that is null already is passed over, as
// emptying it would change nothing.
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
    if (!IsRefusedWithout(value)) references[name].push_back(value);
  }
}

// What a thing consists of goes along with it, and templates stay.
bool OptionalParts::CanBeCarriedOff(Object* entry) const {
  const auto* part = As<Component>(entry);
  const SceneObject* object = part ? part->object : As<SceneObject>(entry);
  const auto* thing = object ? object->GetAbove<DraggableBase>(Inactive::Include) : nullptr;
  return thing && thing != _thing && Contains(_roots, thing->transform->Root()->object);
}

// Tries it out: empties the reference, lets the component's own CheckContent run, and puts the old
// value back whether or not it refused. Only std::invalid_argument counts as a refusal, and a
// class without that method refuses nothing. The component is asked even for a reference that sits
// in one of its records or lists.
bool OptionalParts::IsRefusedWithout(void* reference) const {
  const auto check = _component->Class().FindMethod("CheckContent", {});
  if (!check) return false;
  Object* part = References::Get(reference);
  References::Set(reference, ClassOf<Object>::info, nullptr);
  bool isRefused = false;
  try {
    check(_component, nullptr);
  } catch (const std::invalid_argument&) {
    isRefused = true;
  }
  References::Set(reference, ClassOf<Object>::info, part);
  return isRefused;
}

struct Gap {
  std::string part;
  std::size_t which;  // of several in the scene
};
using Gaps = std::vector<Gap>;

// Found by googletest through its name, so that a failure lists the gaps as class, field and
// number.
void PrintTo(const Gap& gap, std::ostream* out) { *out << gap.part << " " << gap.which; }

// Some things in a room are incomplete, and the child notices no more of it than that.
class IncompleteGames : public testing::TestWithParam<int> {
 protected:
  struct Setting {
    std::string room, scene;
    Gaps gaps;
  };

  static void SetUpTestSuite();
  static Gaps GapsOf(const std::string& scene);
  static void LeaveOut(const Gaps& gaps, const std::string& scene);
  static Faults FaultsWithout(const Gaps& gaps, std::size_t number);
  static void PlayWithEverything(TestGame& game, std::size_t number);
  static void FillEverything();
  static void DropEverybody(std::size_t first);

  static inline std::vector<Setting> _settings;
  static inline bool _isIncomplete;
};

Gaps IncompleteGames::GapsOf(const std::string& scene) {
  Gaps gaps;
  const Roots roots = Resources::ReadScene(scene);
  // Binding to a member keeps the whole temporary alive during the loop. The addresses are only
  // counted, since these roots are destroyed below and the game reads others.
  for (const auto& [part, references] : OptionalParts(roots).references) {
    if (part.ends_with("Managers")) continue;  // no game goes on without one
    for (std::size_t i = 0; i < references.size(); ++i) gaps.push_back({part, i});
  }
  std::ranges::for_each(roots, DestroyNow);
  return gaps;
}

// Things that are missing together lie far apart, so that none hides what another one does.
void IncompleteGames::SetUpTestSuite() {
  if (!_settings.empty()) return;
  Log::ShowFrom(Log::Kind::Exception);
  TestGame game({.content = "content"});
  const auto add = [](const std::string& room, const std::string& scene) {
    const Gaps gaps = GapsOf(scene);
    // Rounded up, and then used as the stride: 40 gaps make 3 settings, the first with gaps 0, 3,
    // 6 up to 39, which are 14, and the others with 13 each. A scene without gaps adds no setting.
    const std::size_t count = (gaps.size() + kGapsAtOnce - 1) / kGapsAtOnce;
    for (std::size_t first = 0; first < count; ++first) {
      Setting& setting = _settings.emplace_back(room, scene);
      for (std::size_t i = first; i < gaps.size(); i += count) setting.gaps.push_back(gaps[i]);
    }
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
void IncompleteGames::LeaveOut(const Gaps& gaps, const std::string& scene) {
  _isIncomplete = false;
  // Runs later, when the room is loaded, and so holds copies of the gaps, the scene's name and the
  // reader that was there before. Other scenes pass through as they are.
  Scenes::SetReader([=, read = World::Get().reader](std::string_view name, Scene& made) {
    auto roots = read(name, made);
    if (!roots || !scene.ends_with(made.path)) return roots;
    OptionalParts parts(*roots);
    // Becomes true only if every reference could be emptied.
    _isIncomplete = std::ranges::all_of(gaps, [&](const Gap& gap) {
      return References::Set(parts.references[gap.part].at(gap.which), ClassOf<Object>::info, nullptr);
    });
    return roots;
  });
}

// Doors are left out at first and the buttons that may lead elsewhere come last, because the rest
// needs the room. Any step can destroy things, so the lists hold Refs that are asked again before
// use.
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
  // Runs on from place to place: if the first takes things 0 and 1, the second begins with 2. A
  // place is offered each thing once at most, and without things the inner loop never gets to the
  // division.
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
  // Leaves those that have a hook for contacts or triggers and are not draggable themselves.
  std::erase_if(ears, [](const Component* one) {
    const ClassInfo& type = one->Class();
    return As<const Draggable>(one) || !(type.Has(Hook::OnContactBegin) || type.Has(Hook::OnTriggerEnter));
  });
  for (const auto* person : Scenes::All<CharacterController>()) {
    if (ears.empty()) return;
    auto* thing = person->Get<Draggable>();
    if (!thing->draggableRigidbody2D) continue;  // without one nobody falls
    if (auto* handler = person->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(false);
    // Spreads people over the listeners, from another one in each setting: with three listeners
    // and first at 4, they fall on 1, 2 and 0.
    thing->transform->SetPosition(ears[first++ % ears.size()]->transform->Position() + Vector3{0, kHigh, 0});
    thing->BeginFall();
  }
}

Faults IncompleteGames::FaultsWithout(const Gaps& gaps, std::size_t number) {
  const Setting& setting = _settings[number];
  TestGame game({.content = "content", .survives = true});
  // Has to come before Enter, which reads the scene.
  LeaveOut(gaps, setting.scene);
  Enter(game, setting.room);
  // Otherwise the game was whole, and its silence would prove nothing.
  EXPECT_TRUE(_isIncomplete);
  PlayWithEverything(game, number);
  return game.Errors(Log::Kind::Exception);
}

TEST_P(IncompleteGames, GoOnWithoutWhatIsMissing) {
  const std::size_t number = TurnOf(GetParam(), _settings.size());
  const auto fails = [&](const Gaps& gaps) { return !FaultsWithout(gaps, number).empty(); };
  Gaps gaps = _settings[number].gaps;
  if (!fails(gaps)) return;
  // Each question to fails plays a whole game, in the same room but with other gaps. The message
  // below plays once more, so that its faults belong to the gaps it names.
  gaps = Shrink(gaps, fails);
  ADD_FAILURE() << "game " << GetParam() << ": " << _settings[number].room << " without "
                << testing::PrintToString(gaps) << "\n"
                << testing::PrintToString(FaultsWithout(gaps, number));
}

INSTANTIATE_TEST_SUITE_P(Seeds, IncompleteGames, Turns(10));

}  // namespace
