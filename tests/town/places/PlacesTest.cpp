/*
 * Checks the helpers that sit beside a socket: they pass on events, refuse guests, empty the
 * socket, destroy or hide what it holds, or hand its things out one by one. Most tests build a
 * socket, add a helper to its object while that is switched off, and then bring things in, either
 * directly with HoldMe or with a simulated finger. The waits matter, because much of the work is
 * spread over time. Where a test loops over variants, it destroys what it made before the next
 * pass, since the same names and places are used again.
 */
#include <gmock/gmock.h>

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/scenes/Resources.h"
#include "framework/actions/DataHolders.h"
#include "framework/reactions/ActionConditions.h"
#include "tests/framework/interaction/Kitchen.h"
#include "town/places/SocketAutoDiscarder.h"
#include "town/places/SocketCustomDisplay.h"
#include "town/places/SocketDestroyOnReceive.h"
#include "town/places/SocketElementsHandler.h"
#include "town/places/SocketEventTransmiter.h"
#include "town/places/SocketLimiter.h"
#include "town/places/SocketOnHoverParentDraggable.h"
#include "town/places/SocketQueueDisplay.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Names = std::vector<std::string>;

class Places : public testing::Test {
 protected:
  // A thing that others can lie on.
  Draggable* AddTray(const char* name, const std::string& kind, const std::string& takes, Vector2 center) {
    // The tray has two kinds: its own, which decides where it can be put, and the one its dish
    // takes. The dish is finished as a template before it comes to life below the tray.
    Draggable* tray = game.AddThing(name, kind, center);
    SceneObject* dish = SceneObject::CreateTemplate("dish");
    dish->Add<Zone>();
    game.AddPlace(dish, takes);
    BringToLife(dish, tray->transform);
    return tray;
  }
  // Hidden dishes are found too, as a tray may be inactive when it is asked.
  static Socket* DishOf(const Draggable* tray) { return tray->object->GetBelow<Socket>(Inactive::Include); }
  Draggable* Put(const char* name, Socket* into) {
    // The thing gets the kind of the socket's first tag, so that it fits: on a plate that takes
    // food, a cake becomes food. The socket must therefore have at least one tag.
    Draggable* thing = game.AddThing(name, std::string(into->tags.front()->Name()));
    into->HoldMe(thing->object);
    return thing;
  }
  template <class T>
  T* AddTo(SceneObject* object, const std::function<void(T*)>& setUp) {
    // Whatever the helper does on becoming active must already see the values from setUp, so the
    // object stays off until they are set. Unlike in AddBox, setUp is called without a check and
    // must not be empty.
    object->SetActive(false);
    T* made = object->Add<T>();
    setUp(made);
    object->SetActive(true);
    game.Step();
    return made;
  }

  Kitchen game;
};

// --- small things beside sockets ---

TEST_F(Places, FoodHearsOfAMouthFromItsPlate) {
  for (const bool isEnabled : {true, false}) {
    Socket* mouth = game.AddSocket("mouth", "plate", {4, 5});
    // The mouth takes plates and food, so it can notice both the plate in the hand and the cake
    // that lies on it.
    mouth->tags.emplace_back(game.Kind("food"));
    Draggable* plate = AddTray("plate", "plate", "food", {0, 1.5f});
    auto* transmiter =
        AddTo<SocketEventTransmiter>(DishOf(plate)->object, [&](auto* one) { one->SetEnabled(isEnabled); });
    transmiter->SetEnabled(true);  // too late
    Draggable* cake = Put("cake", DishOf(plate));
    HandlerOf(cake)->tagData.front().hoverOnly = true;
    Names heard;
    HandlerOf(cake)->onOverSocketEnter += {cake, [&](Socket* over, ZoneEventData*, DraggableEventData*) {
                                             heard.emplace_back("enter " + over->object->name);
                                           }};
    HandlerOf(cake)->onOverSocketExit += {cake, [&] { heard.emplace_back("exit"); }};
    // The cake is pushed to the right, so that the finger at -0.3 takes hold of the plate and the
    // cake is merely carried along.
    cake->transform->SetLocalPosition({0.9f, 0, 0});
    game.Press({-0.3f, 1.5f});
    game.Move({4, 5}, 0.3f);
    game.Move({0, 5}, 0.3f);
    EXPECT_EQ(heard, isEnabled ? Names({"enter mouth", "exit"}) : Names());
    game.Release();
    DestroyNow(plate->object);
    DestroyNow(mouth->object);
  }
}

TEST_F(Places, ALadleRidesAlongWithThePotBelowIt) {
  Socket* pot = game.AddSocket("pot", "pot", {4, 5});
  KeyTag* soup = MakeAsset<KeyTag>("soup");
  // Ladle and brush are both of the kind the pot takes; the key tag alone tells them apart.
  AddTo<SocketOnHoverParentDraggable>(pot->object, [&](auto* one) { one->keyTags = {soup}; });
  Draggable* ladle = game.AddThing("ladle", "pot");
  ladle->keyTag = soup;
  Draggable* brush = game.AddThing("brush", "pot", {-3, 1.5f});

  game.Press("ladle");
  game.Move({4.3f, 5.2f}, 0.2f);
  game.Step();
  EXPECT_EQ(ladle->transform->Parent(), pot->transform);
  // The ladle hangs below the pot already but stays at the finger, 0.3 and 0.2 away from the pot's
  // centre, because it is still in the hand.
  EXPECT_EQ(PlaceOf(ladle), Vector2(4.3f, 5.2f));
  game.Move({0, 5}, 0.2f);
  game.Step();
  EXPECT_EQ(ladle->transform->Parent(), nullptr);
  game.Move({4.3f, 5.2f}, 0.2f);
  game.Release();
  game.Wait(0.5f);
  EXPECT_EQ(pot->Count(), 1) << "it can be left there";
  EXPECT_EQ(ladle->transform->Parent(), pot->transform);

  game.Press("brush");
  game.Move({4.3f, 5.2f}, 0.2f);
  game.Step();
  // The brush has no key tag, so hovering over the same spot must leave it without a parent.
  EXPECT_EQ(brush->transform->Parent(), nullptr);
}

// --- who may come in ---

TEST_F(Places, ALimiterAdmitsByNameAgeOrValue) {
  using Limit = SocketLimiter::LimitingType;
  using Filter = SocketLimiter::FilteringType;
  using Holder = SocketLimiter::DataHolderType;
  Socket* hook = game.AddSocket("hook", "key", {4, 5});
  auto* limiter = hook->object->Add<SocketLimiter>();
  const auto* key = HandlerOf(game.AddThing("houseKey", "key"));
  const auto* monkey = HandlerOf(game.AddThing("monKEY", "key", {-3, 1.5f}));
  auto* numbers = key->object->Add<DataHolderInt>();
  numbers->values = {3};
  KeyTag* metal = MakeAsset<KeyTag>("metal");
  key->object->Add<DataHolderKeyTag>()->values = {metal};
  const auto* tom =
      Copy(Resources::Load<SceneObject>("tom"), {-6, 3}, Quaternion::kIdentity)->Get<SocketHandlerBase>();
  // Asks the question the limiter answers, without moving anything. A guest is admitted as long as
  // nobody says no. The cast is needed because the question takes a pointer that is not const.
  const auto admits = [&](const SocketHandlerBase* who) {
    return !hook->shouldReceiveSocketHandler.AnyFalse(const_cast<SocketHandlerBase*>(who), nullptr, nullptr);
  };

  limiter->limitingType = Limit::ByName;
  // An empty list admits nobody when it includes and everybody when it excludes. Strict names must
  // match whole and in the same case, so "housekey" misses "houseKey". Others may be a part in any
  // case: "key" is found in "monKEY". In the row with "hat" and "key" there is one flag for two
  // names, and the name without a flag is matched loosely.
  const struct {
    Filter filter;
    Names names;
    std::vector<bool> strict;
    bool key, monkey;
  } byName[] = {
      {Filter::Disabled, {"hat"}, {true}, true, true},
      {Filter::Include, {}, {}, false, false},
      {Filter::Exclude, {}, {}, true, true},
      {Filter::Include, {"hat", "key"}, {true}, true, true},
      {Filter::Include, {"houseKey"}, {true}, true, false},
      {Filter::Include, {"housekey"}, {true}, false, false},
      {Filter::Exclude, {"house"}, {false}, false, true},
  };
  for (const auto& [filter, names, strict, isKey, isMonkey] : byName) {
    limiter->filteringType = filter;
    limiter->nameList = names;
    limiter->nameStrict = strict;
    EXPECT_EQ(admits(key), isKey) << testing::PrintToString(names);
    EXPECT_EQ(admits(monkey), isMonkey) << testing::PrintToString(names);
  }

  limiter->limitingType = Limit::ByCharacterAge;
  limiter->ageList = {CharacterAge::Baby, CharacterAge::Child};
  for (const bool include : {true, false}) {
    limiter->filteringType = include ? Filter::Include : Filter::Exclude;
    EXPECT_EQ(admits(tom), include);
    // A key has no age, so it counts as not listed: refused when the list includes, admitted when
    // it excludes.
    EXPECT_EQ(admits(key), !include) << "nobody at all";
  }
  // The filter still excludes, left so by the last pass of the loop. Tom is admitted because he is
  // not an adult.
  limiter->ageList = {CharacterAge::Adult};
  EXPECT_TRUE(admits(tom));

  limiter->limitingType = Limit::ByDataHolder;
  // The filter for values has not been set yet, so even a thing without any values comes in.
  EXPECT_TRUE(admits(monkey)) << "it has a switch of its own";
  limiter->intList = {1, 3};
  limiter->keyTagList = {metal};
  // The key carries this word as a key tag and not as a string. The string filter must not find
  // it, which shows that each type looks at its own holder and list.
  limiter->stringList = {"metal"};
  const std::pair<Holder, bool> byValue[] = {
      {Holder::Int, true}, {Holder::KeyTag, true}, {Holder::String, false}};
  for (const auto& [holder, isListed] : byValue) {
    limiter->dataHolderType = holder;
    limiter->dhFiltering = Filter::Include;
    EXPECT_EQ(admits(key), isListed);
    EXPECT_FALSE(admits(monkey));
    limiter->dhFiltering = Filter::Exclude;
    EXPECT_EQ(admits(key), !isListed);
    EXPECT_TRUE(admits(monkey));
  }
}

// --- sockets that are empty afterwards ---

TEST_F(Places, ADiscarderEmptiesItsSocketsWhenItGoes) {
  Socket* scales = game.AddSocket("scales", "food", {4, 5});
  for (const bool isArmed : {false, true}) {
    auto* discarder = AddTo<SocketAutoDiscarder>(SceneObject::Create("discarder"), [&](auto* one) {
      one->discardOptions = SocketAutoDiscarder::DiscardOptions::OnDestroyed;
      // The empty entry comes first on purpose: it must be passed over without keeping the scales
      // from being emptied.
      one->sockets = {nullptr, scales};
    });
    discarder->ShouldDiscard(isArmed);
    const Draggable* pear = Put("pear", scales);
    DestroyNow(discarder->object);
    game.Wait(2);
    EXPECT_EQ(scales->Count(), isArmed ? 0 : 1);
    // The scales hang at height 5. A pear below 2 has really fallen, and has not just been struck
    // off the list.
    EXPECT_EQ(PlaceOf(pear).y > 2, !isArmed);
    DestroyNow(pear->object);
  }
}

// --- places that consume ---

TEST_F(Places, ABinSwallowsAPlateWithAllThatLiesOnIt) {
  for (const bool isInstant : {true, false}) {
    Socket* bin = game.AddSocket("bin", "plate", {4, 5});
    auto* eater = AddTo<SocketDestroyOnReceive>(bin->object, [&](auto* one) {
      one->destroyForever = true;
      one->destroyInstant = isInstant;
    });
    Draggable* plate = AddTray("plate", "plate", "food", {0, 1.5f});
    Draggable* cake = Put("cake", DishOf(plate));
    Put("pie", DishOf(plate));
    // The cake points at the bin from two places. Being swallowed at once has to clear both, so
    // they are read before another frame runs.
    auto* aims = cake->object->Add<ActionConditions>();
    aims->SetTarget(bin->transform);
    aims->result = bin->transform;
    Names gone;
    eater->OnItemBeforeDestroyed += {eater, [&](Draggable* item) { gone.emplace_back(item->Name()); }};
    bin->HoldMe(plate->object);
    if (!isInstant) {
      EXPECT_THAT(gone, IsEmpty());
      game.Wait(0.7f);
      // The plate goes first, while the cake and the pie on it are still waiting.
      EXPECT_THAT(gone, ElementsAre("plate"));
      // What comes now waits for its turn.
      bin->HoldMe(game.AddThing("old", "plate")->object);
      game.Wait(1);
    } else {
      EXPECT_EQ(aims->Target(), nullptr);
      EXPECT_EQ(aims->result, nullptr);
    }
    game.Wait(0.6f);
    // In the slow bin the old plate arrived before the cake and the pie were gone, but it comes
    // last: a plate is finished with all its load before the next one begins.
    EXPECT_EQ(gone, isInstant ? Names({"plate", "cake", "pie"}) : Names({"plate", "cake", "pie", "old"}));
    EXPECT_EQ(bin->Count(), 0);
    // The search includes inactive things, so the cake is gone and not merely hidden.
    EXPECT_THROW(game.Find("cake", Inactive::Include), std::exception);
    DestroyNow(bin->object);
  }
}

TEST_F(Places, WhatBelongsNowhereFallsOutOfABin) {
  Socket* bin = game.AddSocket("bin", "toy", {4, 5});
  // With the default settings the bear is not destroyed for good. It has to leave the bin, active
  // and at its full size.
  AddTo<SocketDestroyOnReceive>(bin->object, [](auto*) {});
  const Draggable* bear = Put("bear", bin);
  game.Wait(1);
  EXPECT_TRUE(bear->object->IsActive());
  EXPECT_EQ(bear->transform->LocalScale(), Vector3::kOne);
  EXPECT_LT(PlaceOf(bear).y, 2);
}

TEST_F(Places, WhatIsPulledOutOfASlowBinInTimeIsSaved) {
  Socket* bin = game.AddSocket("bin", "toy", {4, 5});
  AddTo<SocketDestroyOnReceive>(bin->object, [](auto* one) {
    one->destroyForever = true;
    one->destroyInstant = false;
    one->childrenDestroyInterval = 1;
  });
  Put("bear", bin);
  game.Press("bear");
  game.Move({0, 5}, 0.2f);
  // This is longer than the interval of one second, so a destruction that was still running would
  // have caught the bear in the hand.
  game.Wait(1.5f);
  EXPECT_TRUE(game.Get<Draggable>("bear")->IsInHand());
}

// --- what happens to the sockets of a thing that is put away ---

TEST_F(Places, ATrayInTheCupboardHidesItsMugs) {
  using Effect = SocketElementsHandlerModule::EffectType;
  for (const Effect effect : {Effect::Hide, Effect::Discard}) {
    Socket* cupboard = game.AddSocket("cupboard", "tray", {4, 5});
    AddTo<SocketElementsHandler>(cupboard->object, [&](auto* one) {
      one->context = SocketElementsHandler::ContextType::OnReceived;
      one->activatingTags = {game.Kind("tray")};
      // A mug is named in both modules, and the first one decides. In the pass with Discard it
      // therefore leaves the dish and stays active, although the second module would hide it.
      one->modules = {{{game.Kind("mug")}, effect, true},
                      {{game.Kind("mug"), game.Kind("spoon")}, Effect::Hide, true}};
    });
    Draggable* tray = AddTray("tray", "tray", "mug", {0, 1.5f});
    Draggable* mug = AddTray("mug", "mug", "spoon", {-4, 1.5f});
    Draggable* spoon = Put("spoon", DishOf(mug));
    Socket* dish = DishOf(tray);
    dish->HoldMe(mug->object);
    cupboard->HoldMe(tray->object);
    // The dish is switched off as soon as the tray is received, whatever happens to the mug.
    EXPECT_FALSE(dish->IsEnabled());
    EXPECT_EQ(mug->object->IsActive(), effect == Effect::Discard);
    EXPECT_EQ(dish->Count(), effect == Effect::Discard ? 0 : 1);

    game.Wait(1);
    game.Press("tray");
    // Taking the tray out undoes the hiding: the dish works again and the mug is active, along
    // with its own dish and the spoon on that.
    game.Move({0, 5}, 0.2f);
    EXPECT_TRUE(dish->IsEnabled());
    EXPECT_TRUE(mug->object->IsActive());
    EXPECT_TRUE(DishOf(mug)->IsEnabled()) << "hidden things have sockets too";
    EXPECT_TRUE(spoon->object->IsActiveInHierarchy());
    game.Release();
    for (const Component* one : {static_cast<Component*>(tray), static_cast<Component*>(cupboard)})
      DestroyNow(one->object);
    // A discarded mug no longer belongs to the tray and would outlive it into the next test pass.
    if (effect == Effect::Discard) DestroyNow(mug->object);
  }
}

// All of it starts in one frame, and the cupboard first.
TEST_F(Places, ACupboardHidesWhatItsRoomBringsOnATray) {
  // Cupboard, tray, dish and mug are nested in one template, so nothing starts before the whole
  // room is brought to life. The cupboard then has to find a tray whose dish may not have taken
  // its mug yet.
  SceneObject* room = SceneObject::CreateTemplate("room");
  SceneObject* cupboard = SceneObject::CreateTemplate("cupboard", room->transform);
  cupboard->Add<Zone>();
  game.AddPlace(cupboard, "tray");
  auto* hides = cupboard->Add<SocketElementsHandler>();
  hides->context = SocketElementsHandler::ContextType::OnReceived;
  hides->activatingTags = {game.Kind("tray")};
  hides->modules = {{{game.Kind("mug")}, SocketElementsHandlerModule::EffectType::Hide, true}};
  const auto addThing = [&](const char* name, Transform* in) {
    SceneObject* thing = SceneObject::CreateTemplate(name, in);
    thing->Add<Rigidbody2D>();
    thing->Add<Draggable>()->FillReferences();
    thing->Add<DraggableSocketHandler>()->tagData = {game.Kind(name)};
    return thing;
  };
  SceneObject* dish = SceneObject::CreateTemplate("dish", addThing("tray", cupboard->transform)->transform);
  dish->Add<Zone>();
  game.AddPlace(dish, "mug");
  addThing("mug", dish->transform);
  BringToLife(room);
  game.Step(3);
  const auto* inDish = game.Get<Socket>("dish");
  // The mug still has to be taken in by the dish, even though it ends up hidden and the dish
  // disabled.
  EXPECT_EQ(inDish->Count(), 1);
  EXPECT_FALSE(inDish->IsEnabled());
  EXPECT_FALSE(dish->transform->Child(0)->object->IsActive());
}

TEST_F(Places, NoMugIsHiddenInAHand) {
  Socket* cupboard = game.AddSocket("cupboard", "tray", {4, 5});
  AddTo<SocketElementsHandler>(cupboard->object, [&](auto* one) {
    one->context = SocketElementsHandler::ContextType::OnReceived;
    one->activatingTags = {game.Kind("tray")};
    one->modules = {{{game.Kind("mug")}, SocketElementsHandlerModule::EffectType::Hide, true}};
  });
  Draggable* tray = AddTray("tray", "tray", "mug", {0, 1.5f});
  Draggable* mug = Put("mug", DishOf(tray));
  game.Press("mug");
  ASSERT_TRUE(mug->IsInHand());
  // The finger took the mug out of the dish before the tray went in, so the tray no longer brings
  // a mug that could be hidden.
  cupboard->HoldMe(tray->object);
  EXPECT_TRUE(mug->object->IsActiveInHierarchy());
  EXPECT_EQ(DishOf(tray)->Count(), 0);
}

// --- boxes that give ---

class Boxes : public Places {
 protected:
  SocketCustomDisplay* AddBox(const std::function<void(SocketCustomDisplay*)>& setUp = {}) {
    Socket* socket = game.AddSocket("box", "napkin", {4, 5});
    // The order matters, since the box gives out the last one first: blue, green, red.
    for (const char* name : {"red", "green", "blue"}) Put(name, socket);
    socket->object->Add<SortingGroup>()->sortingOrder = 5;
    socket->object->Add<Clickable>()->FillReferences();
    return AddTo<SocketCustomDisplay>(socket->object, [&](auto* box) {
      box->socket = socket;
      if (setUp) setUp(box);
    });
  }
  // Counts what is still in the socket and inactive. Things that were given out are no longer
  // among the elements and do not count.
  int Hidden(const SocketCustomDisplay* box) const {
    return int(std::ranges::count_if(box->socket->elements,
                                     [](const SocketHandlerBase* one) { return !one->object->IsActive(); }));
  }
};

TEST_F(Boxes, GiveOneThingAfterTheOther) {
  SocketCustomDisplay* box =
      AddBox([](auto* one) { one->shouldReceive = SocketCustomDisplay::ShouldReceiveOptions::All; });
  EXPECT_EQ(Hidden(box), 3);
  int empty = 0, full = 0, given = 0;
  box->OnSocketEmpty += {box, [&] { ++empty; }};
  box->OnSocketFull += {box, [&] { ++full; }};
  box->OnItemGenerated += {box, [&] { ++given; }};
  Names names;
  // Three different places, so that the napkins do not end up on top of each other.
  for (const float x : {-6.0f, -4.0f, -2.0f}) {
    // The press is off the box's centre at (4, 5), which shows that the new napkin comes to the
    // finger and does not stay at the socket.
    game.Press({4.5f, 5.4f});
    const auto held = game.input->GetInputs();
    ASSERT_EQ(held.size(), 1u);
    auto* item = dynamic_cast<Draggable*>(held.front());
    ASSERT_TRUE(item);
    names.emplace_back(item->Name());
    game.Step();
    EXPECT_EQ(PlaceOf(item), Vector2(4.5f, 5.4f)) << "under the finger";
    // Coming to the finger is a jump and must not pass for a drag.
    EXPECT_FALSE(item->WasDragged());
    game.Move({x, 5}, 0.2f);
    game.Release();
    game.Wait(1);
  }
  EXPECT_THAT(names, ElementsAre("blue", "green", "red"));
  EXPECT_EQ(empty, 1);
  EXPECT_EQ(given, 3);
  game.Tap({4.5f, 5.4f});
  // The box reported being empty when the last napkin left, and it does so again for a touch that
  // finds nothing.
  EXPECT_EQ(empty, 2);
  EXPECT_EQ(box->availableItemsCount, 0);

  game.Drag(game.Get<Draggable>("red"), {4, 5});
  game.Wait(0.5f);
  EXPECT_EQ(Hidden(box), 1);
  // Red is back and hidden, but an emptied box gives nothing again until all three have returned.
  // That moment is reported once, and the count goes back to 3.
  EXPECT_EQ(box->GenerateDraggable(), nullptr) << "not before all are back";
  for (const char* name : {"green", "blue"}) box->socket->HoldMe(game.Find(name));
  EXPECT_EQ(full, 1);
  EXPECT_EQ(box->availableItemsCount, 3);
  game.Step();
  EXPECT_EQ(Hidden(box), 3);
  DestroyNow(box->object);  // it tells about that
}

TEST_F(Boxes, CountOnlyWhatCameOut) {
  SocketCustomDisplay* box = AddBox();
  // A refusal from the socket must reach the caller as null and leave the count at 3. The delegate
  // has a name so that the same one can be taken off again.
  const auto refuse = [](SocketHandlerBase*) { return false; };
  const Interogation<SocketHandlerBase*>::InterogationDelegate veto{box, refuse};
  box->socket->shouldRemoveSocketHandler += veto;
  EXPECT_EQ(box->Spawn(), nullptr);
  EXPECT_EQ(box->availableItemsCount, 3);
  box->socket->shouldRemoveSocketHandler -= veto;
  EXPECT_TRUE(box->Spawn());
  EXPECT_EQ(box->availableItemsCount, 2);
}

TEST_F(Boxes, PushOutWhatComesInAnotherWay) {
  SocketCustomDisplay* box = AddBox([](auto* one) { one->refillWhenAllDestroyed = false; });
  Draggable* blue = box->GenerateDraggable();
  Draggable* green = box->GenerateDraggable();
  game.Wait(1);
  int given = 0;
  box->OnItemGenerated += {box, [&] { ++given; }};
  // Another one passes by on a finger while this one comes back by itself.
  game.Press(green->object);
  game.Move({4.2f, 5}, 0.2f);
  box->socket->HoldMe(blue->object);
  // Blue was not brought by a finger, so it is pushed out although green hovers over the box in a
  // hand. The count stays at 1, for red.
  EXPECT_FALSE(HandlerOf(blue)->InSocket());
  EXPECT_EQ(box->availableItemsCount, 1);
  game.Release();
  game.Wait(0.5f);
  EXPECT_FALSE(green->object->IsActive());
  // Green was let go over the box and is taken back. Neither the return nor the push counts as
  // giving something out.
  EXPECT_EQ(box->availableItemsCount, 2);
  EXPECT_EQ(given, 0);
  // The handler refers to a local counter, so the box has to go while that still exists.
  DestroyNow(box->object);
}

// --- rows that show one thing ---

TEST_F(Places, ARowShowsOneThing) {
  using Type = SocketQueueDisplay::QueueType;
  for (const auto& [type, first, second] :
       {std::tuple{Type::LIFO, "c", "b"}, std::tuple{Type::FIFO, "a", "b"}}) {
    Socket* shelf = game.AddSocket("shelf", "cookie", {4, 5});
    auto* row = AddTo<SocketQueueDisplay>(shelf->object, [&, type = type](auto* one) {
      // The row takes over the zone, tags and receive data of an ordinary socket, which is then
      // switched off so that the two do not compete for the same things.
      one->zone = shelf->zone;
      one->FillReferences();
      one->tags = shelf->tags;
      one->receiveData = shelf->receiveData;
      one->type = type;
      one->nextItemDelay = 2;
    });
    shelf->SetEnabled(false);
    for (const char* name : {"a", "b", "c"}) Put(name, row);
    // A hidden cookie stays among the elements, so being seen is judged by a scale above zero
    // together with a simulated body.
    const auto seen = [&] {
      Names names;
      for (const SocketHandlerBase* one : row->elements) {
        if (one->transform->LocalScale().x > 0 && one->Get<Rigidbody2D>()->simulated)
          names.emplace_back(one->Name());
      }
      return names;
    };
    game.Wait(0.5f);
    EXPECT_THAT(seen(), ElementsAre(first));
    game.Press({4, 5});
    game.Move({0, 5}, 0.2f);
    game.Release();
    game.Wait(1);
    // One second has passed of a delay of two, so nothing is shown yet. After 1.3 more the next
    // one has appeared.
    EXPECT_THAT(seen(), IsEmpty());
    EXPECT_EQ(game.Find(first)->transform->LocalScale(), Vector3::kOne);
    game.Wait(1.3f);
    EXPECT_THAT(seen(), ElementsAre(second));

    // Taken by something else than a finger, hidden ones can be seen and touched.
    for (const SocketHandlerBase* one : std::vector(row->elements)) {
      row->TryToRemove(one->object, true, false);
      EXPECT_EQ(one->transform->LocalScale(), Vector3::kOne);
      EXPECT_TRUE(one->Get<Rigidbody2D>()->simulated);
    }
    for (const char* name : {"a", "b", "c", "shelf"}) DestroyNow(game.Find(name));
  }
}

}  // namespace
