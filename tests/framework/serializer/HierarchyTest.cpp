/*
 * Saves whole hierarchies of objects, loads them and checks that structure, references, identities
 * and order come back. Save writes the room file and Bytes returns its content; End and Begin
 * replace the room and its database in between, so loaded objects cannot lean on the saved ones.
 * Later tests build or damage the bytes themselves. They rely on one layout: the list of roots, a
 * count, then records made of number, type id, length and content. Damage may cost the part it
 * hits or end in std::out_of_range, but it must not spread.
 */
#include <gmock/gmock.h>

#include <fstream>

#include "engine/scenes/Resources.h"
#include "framework/serializer/StoredFields.h"
#include "tests/framework/serializer/SavedRoom.h"
#include "tests/framework/serializer/actors/Actors.h"

using testing::ElementsAre;

namespace {

using Hierarchy = SavedRoom;

TEST_F(Hierarchy, ComesBackAsItWasLeft) {
  SceneObject* box = SceneObject::Create("box");
  box->tag = "furniture";
  box->layer = 8;
  box->transform->SetPosition({1, 2, 0});
  SceneObject* lid = SceneObject::Create("lid", box->transform);
  lid->transform->SetLocalAngle(30);
  lid->SetActive(false);
  SceneObject* crumb = SceneObject::Create("crumb", box->transform);
  // An object with this flag is skipped on saving. It is still put among the plates below, to see
  // what becomes of a reference to it.
  crumb->hideFlags = kNeverSaved;
  auto* cake = box->Add<Cake>();
  auto* other = lid->Add<Cake>();
  other->SetEnabled(false);
  cake->isBaked = true;
  cake->slices = 8;
  cake->label = "Happy birthday, \xD7\xA9\xD7\x9C\xD7\x95\xD7\x9D!";
  cake->size = {2, 3};
  cake->icing = Color(1, 0.5f, 0.25f, 0.75f);
  cake->taste = Taste::Sour;
  cake->tastes = {Taste::Sweet, Taste::Sour};
  cake->candles = {true, false, true};
  cake->layers = {0.5f, 1.5f};
  cake->sprinkles = {Color(1, 0, 0), Color(0, 1, 0, 0.5f)};
  cake->guests = {"Ann", "", "Ben"};
  // The two cakes refer to each other, so whichever is read first points to one that does not
  // exist yet.
  cake->twin = other;
  other->twin = cake;
  cake->plates = {lid, nullptr, crumb, box};
  cake->filling = {"cream", 100, {{"cherry", 5, {}}}};
  cake->fillings = {{"jam", 1, {}}, {"nuts", 2, {}}};
  cake->secret = std::make_shared<Filling>(Filling{"coin", 3, {}});
  cake->rise = AnimationCurve::EaseInOut();
  // The listener names a method and carries the argument 4. Invoking the event after loading
  // proves that target, name and argument all arrived, as the other cake then has 4 slices.
  cake->eaten.listeners = {{other, "Cut", std::array<Value, 1>{4}}};
  Save({box});

  // The bytes are fetched before End, and all pointers from before are set anew below.
  const std::vector<std::uint8_t> bytes = Bytes();
  End();
  Begin();
  const auto roots = Load(bytes);
  ASSERT_EQ(roots.size(), 1u);
  box = roots.front();
  EXPECT_EQ(box->name, "box");
  EXPECT_EQ(box->tag, "furniture");
  EXPECT_EQ(box->layer, 8);
  EXPECT_TRUE(box->IsActive());
  EXPECT_EQ(box->transform->Position(), Vector3(1, 2, 0));
  ASSERT_EQ(box->transform->ChildCount(), 1) << "what is never saved has no place";
  lid = box->transform->Child(0)->object;
  EXPECT_FALSE(lid->IsActive());
  // Angles may be off by rounding after the round trip, unlike the plain floats, which are
  // compared exactly.
  EXPECT_NEAR(lid->transform->LocalAngle(), 30, 1e-3f);
  cake = box->Get<Cake>();
  other = lid->Get<Cake>();
  EXPECT_FALSE(other->IsEnabled());
  EXPECT_TRUE(cake->isBaked);
  EXPECT_EQ(cake->slices, 8);
  EXPECT_EQ(cake->label, "Happy birthday, \xD7\xA9\xD7\x9C\xD7\x95\xD7\x9D!");
  // It was never set, and that must not turn into an empty text.
  EXPECT_EQ(cake->greeting, std::nullopt);
  EXPECT_EQ(cake->size, Vector2(2, 3));
  EXPECT_EQ(cake->icing, Color(1, 0.5f, 0.25f, 0.75f));
  EXPECT_EQ(cake->taste, Taste::Sour);
  EXPECT_THAT(cake->tastes, ElementsAre(Taste::Sweet, Taste::Sour));
  EXPECT_THAT(cake->candles, ElementsAre(true, false, true));
  EXPECT_THAT(cake->layers, ElementsAre(0.5f, 1.5f));
  EXPECT_THAT(cake->sprinkles, ElementsAre(Color(1, 0, 0), Color(0, 1, 0, 0.5f)));
  EXPECT_THAT(cake->guests, ElementsAre("Ann", "", "Ben"));
  EXPECT_EQ(cake->twin, other);
  EXPECT_EQ(other->twin, cake);
  // The crumb was not saved, so its place holds null. It is not dropped, because the box behind it
  // would then move up.
  EXPECT_THAT(cake->plates, ElementsAre(lid, nullptr, nullptr, box));
  EXPECT_EQ(cake->filling.inside.at(0).name, "cherry");
  EXPECT_EQ(cake->fillings.at(1).grams, 2);
  EXPECT_EQ(cake->secret->name, "coin");
  EXPECT_EQ(cake->rise.keyframes.size(), 2u);
  cake->eaten.Invoke();
  EXPECT_EQ(other->slices, 4);
  EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(Hierarchy, KeepsIdentities) {
  SceneObject* cup = SceneObject::Create("cup");
  const int identifier = database->GetIdentifier(cup->InstanceId());
  Save({cup});
  const auto bytes = Bytes();
  End();  // without a word, as when the process is killed
  Begin();
  SceneObject* newToy = SceneObject::Create("new");
  // The room is not loaded yet when the new object gets its number. If the database began again
  // from the start, that number could collide with one that is still in the file.
  EXPECT_GT(database->GetIdentifier(newToy->InstanceId()), identifier + 1);
  const auto roots = Load(bytes);
  EXPECT_EQ(database->GetIdentifier(roots.at(0)->InstanceId()), identifier);
}

TEST_F(Hierarchy, TakesInWhatWasAppendedAndForgetsWhatWasRemoved) {
  SceneObject* shelf = SceneObject::Create("shelf");
  SceneObject* ball = SceneObject::Create("ball");
  SceneObject* toy = SceneObject::Create("toy");
  SceneObject::Create("hat", toy->transform)->Add<Plate>();
  Save({shelf, ball});
  {
    const auto stream = AppFileInterface::FileInterface()->OpenFile(RoomFile());
    // Without this the toy's records would overwrite the start of the room. The list of roots and
    // the count in front stay as they were and know nothing of the toy.
    stream->Seek(0, SeekOrigin::End);
    SerializationWriter writer;
    SerializationTree(writer, *database).WriteObject(*stream, toy, false);
  }
  auto bytes = Bytes();
  const int removed = database->GetIdentifier(ball->InstanceId());
  SerializationReader reader(bytes);
  // Works on the bytes in place, so the same vector can be loaded afterwards.
  EXPECT_TRUE(
      HierarchySerializer::RemoveIdentifiersFromSceneObjects(reader, [&](int id) { return id == removed; }));
  End();
  Begin();
  std::vector<SceneObject*> unlinked;
  const auto roots = Load(bytes, &unlinked);
  EXPECT_EQ(roots.at(0)->name, "shelf");
  // The removed ball leaves a null in its place among the roots, which keeps the positions of the
  // others.
  EXPECT_EQ(roots.at(1), nullptr);
  // Only the toy is reported. The hat was appended too, but it has a parent and comes along as its
  // child.
  ASSERT_EQ(unlinked.size(), 1u);
  EXPECT_EQ(unlinked.front()->name, "toy");
  EXPECT_TRUE(unlinked.front()->GetBelow<Plate>());
}

TEST_F(Hierarchy, ToysKnowTheirHomesInOtherRooms) {
  auto* toy = SceneObject::Create("toy")->Add<Toy>();
  auto* shelf = SceneObject::Create("shelf")->Add<Plate>();
  auto* box = SceneObject::Create("box", toy->transform)->Add<Plate>();
  toy->home = RComponent(shelf);
  toy->otherHomes = {{}, RComponent(box)};
  // The toy is saved with the box below it, but without the shelf. One of its references leads out
  // of the file and one stays inside.
  Save({toy->object});
  const int identifier = database->GetIdentifier(shelf->InstanceId());
  const auto bytes = Bytes();
  End();
  Begin();
  toy = Load(bytes).at(0)->Get<Toy>();
  EXPECT_EQ(toy->home.RuntimeIdentifier(), identifier);
  EXPECT_EQ(toy->home.FindStoredComponent(database.get()), nullptr) << "its room is not loaded";
  EXPECT_FALSE(toy->otherHomes.at(0).HasIdentifier());
  // The box was loaded together with the toy, so this reference is already resolved and needs no
  // database.
  EXPECT_EQ(toy->otherHomes.at(1).FindStoredComponent(nullptr), toy->object->GetBelow<Plate>());

  shelf = SceneObject::Create("shelf")->Add<Plate>();
  // Gives the new shelf the number of the old one, as loading its room would. The toy's stored
  // number then leads to it without the toy being touched.
  database->AddExistingIdentifier(shelf->InstanceId(), identifier);
  EXPECT_EQ(toy->home.FindStoredComponent(database.get()), shelf);
  toy->home.SetStoredComponent(nullptr);
  EXPECT_FALSE(toy->home.HasIdentifier());
}

TEST_F(Hierarchy, DataAssetsTravelAlong) {
  auto* cook = SceneObject::Create("cook")->Add<Cook>();
  cook->recipe = MakeAsset<Recipe>("soup");
  cook->recipe->minutes = 20;
  // An asset that refers to itself has to be known before its fields are read, or reading it would
  // never end or would make a second copy.
  cook->recipe->next = cook->recipe;
  Save({cook->object});
  const auto bytes = Bytes();
  End();
  Begin();
  cook = Load(bytes).at(0)->Get<Cook>();
  EXPECT_EQ(cook->recipe->name, "soup");
  EXPECT_EQ(cook->recipe->minutes, 20);
  EXPECT_EQ(cook->recipe->next, cook->recipe);
}

TEST_F(Hierarchy, WhatComesFromContentIsThereOnce) {
  std::filesystem::create_directories(folder + "/content/assets");
  std::filesystem::create_directories(folder + "/content/templates");
  std::ofstream(folder + "/content/assets/plum.json") << R"({ "class": "Recipe", "minutes": 30 })";
  std::ofstream(folder + "/content/templates/cake.json") << R"({ "components": [{ "class": "Cake" }] })";
  // The folder has to be open again before Load as well, since the saved references are found
  // through it.
  Resources::Open(folder + "/content");
  SceneObject* cook = SceneObject::Create("cook");
  cook->Add<Cook>()->recipe = Resources::Load<Recipe>("plum");
  auto* cake = cook->Add<Cake>();
  cake->twin = Resources::Load<Cake>("cake");
  cake->plates = {Resources::Load<SceneObject>("cake")};
  Save({cook});

  const std::vector<std::uint8_t> bytes = Bytes();
  End();
  Begin();
  Resources::Open(folder + "/content");
  cook = Load(bytes).at(0);
  // Comparing pointers shows that the room refers to the shared asset. A copy with equal fields
  // would not pass.
  EXPECT_EQ(cook->Get<Cook>()->recipe, Resources::Load<Recipe>("plum"));
  cake = cook->Get<Cake>();
  ASSERT_TRUE(cake->twin);
  EXPECT_EQ(cake->twin, Resources::Load<Cake>("cake"));
  EXPECT_THAT(cake->plates, ElementsAre(Resources::Load<SceneObject>("cake")));
  EXPECT_THAT(errors, testing::IsEmpty());
}

// Games that are older or newer have other fields.
TEST_F(Hierarchy, SkipsFieldsThatItDoesNotKnow) {
  SerializationWriter writer;
  SerializationTree tree(writer, *database);
  const Filling jam{"jam", 1, {}}, nuts{"nuts", 2, {{"almond", 3, {}}}};
  // Writes two fillings one behind the other into the same stretch, with two unknown keys between
  // them. Reading goes on to the end, so the values of the second one win, but only if both
  // unknown fields were passed over by their exact length.
  WriteFields(&jam, ClassOf<Filling>::info, tree);
  writer.WriteStringField(40, "what is this?");
  // A null has the length -1, which must not be taken for a step back.
  writer.WriteNullField(41);
  WriteFields(&nuts, ClassOf<Filling>::info, tree);
  std::vector<std::uint8_t> bytes(writer.Content().begin(), writer.Content().end());
  SerializationReader reader(bytes);
  DeserializationTree from(reader, *database);
  Filling read;
  ReadFields(&read, ClassOf<Filling>::info, from, reader.Size());
  EXPECT_EQ(read.name, "nuts");
  EXPECT_EQ(read.inside.at(0).grams, 3);
}

// Whoever is created finds everybody else as they were left, and nobody is seen before that.
TEST_F(Hierarchy, ComesToLifeAtOnce) {
  SceneObject* first = SceneObject::Create("first");
  SceneObject* second = SceneObject::Create("second");
  auto* guest = SceneObject::Create("guest", first->transform)->Add<Guest>();
  // The host lies below a later root than the guest that refers to it. A guest that came to life
  // as soon as it was read would not see the 8 slices.
  guest->host = SceneObject::Create("host", second->transform)->Add<Cake>();
  guest->host->slices = 8;

  guest = Reload({first, second}).at(0)->GetBelow<Guest>();
  ASSERT_TRUE(guest);
  EXPECT_EQ(guest->seenSlices, 8);
  EXPECT_THAT(errors, testing::IsEmpty());
}

// Whoever asks for a component gets the first one, and that must not depend on who else refers to them.
TEST_F(Hierarchy, KeepsTheOrderOfComponents) {
  auto* guest = SceneObject::Create("guest")->Add<Guest>();
  SceneObject* table = SceneObject::Create("table");
  table->Add<Cake>()->slices = 1;
  // The guest comes first and refers to the table's second cake. If following that reference added
  // the cake to the table at once, it would end up in front of the one with a single slice.
  guest->host = table->Add<Cake>();
  guest->host->slices = 2;

  const auto roots = Reload({guest->object, table});
  EXPECT_EQ(roots.at(0)->Get<Guest>()->host->slices, 2);
  EXPECT_EQ(roots.at(1)->Get<Cake>()->slices, 1);
  const auto first = Bytes();
  Save(roots);
  // Saving what was just loaded has to give identical bytes, which also pins down the order of the
  // records and their numbers.
  EXPECT_EQ(Bytes(), first) << "a room that nobody has touched";
}

// A damaged file can give an object a second transform while the first one is being read: its children go
// over to the one that stays.
TEST_F(Hierarchy, KeepsChildrenWhenATransformIsReplaced) {
  SerializationWriter file;
  // Writes one record by hand: number, type id, a length that is filled in at the end, a marker
  // byte and then the values one after another without keys or lengths of their own.
  const auto record = [&file](std::int32_t identifier, const char* type, auto&&... values) {
    file.Write(identifier);
    file.Write(SerializationMappings::GetObjectSerializer(*Classes::Find(type))->typeId);
    const std::int32_t start = file.BeginLengthTracker();
    file.Write(std::uint8_t{0});  // all of it follows
    (file.Write(values), ...);
    file.EndLengthTracker(start);
  };
  constexpr std::int32_t kBox = 1, kBoxTransform = 2, kOther = 3, kLid = 4, kLidTransform = 5;
  constexpr std::int32_t kNameless = -1, kTransformKey = 7;
  constexpr std::array<float, 10> kPlace = {0, 0, 0, 1, 1, 1, 0, 0, 0, 1};
  file.WriteArray<std::int32_t>(std::array{kBox});
  file.Write(5);
  record(kBox, "SceneObject", 1, kNameless, kTransformKey, 4, kBoxTransform);
  // This transform belongs to the box and lists two children. The first of them, kOther, turns out
  // to be another transform of the same box, and reading it replaces the present one while its
  // list is still being worked through. The lid comes after that and must hang on the replacement.
  record(kBoxTransform, "Transform", kBox, 2, kOther, kLidTransform, kPlace);
  record(kOther, "RectTransform", kBox);
  record(kLid, "SceneObject", 1, kNameless, kTransformKey, 4, kLidTransform);
  record(kLidTransform, "Transform", kLid, 0, kPlace);

  const SceneObject* box = Load({file.Content().begin(), file.Content().end()}).at(0);
  EXPECT_EQ(box->transform->Class().name, "RectTransform");
  EXPECT_EQ(box->transform->ChildCount(), 1);
}

// A length that leads back would be read for ever, one that leads out of the file would be anything.
TEST_F(Hierarchy, GoesOnBehindARecordOfImpossibleLength) {
  Save({SceneObject::Create("cup"), SceneObject::Create("plate")});
  const auto bytes = Bytes();
  // The first 12 bytes are the length of the root list and two numbers, then come 4 for the count
  // and 16 for the record's head. The result, 32, is where the first record's content starts, and
  // its length stands 4 bytes before.
  constexpr std::size_t kSecondLength =
      12 + 4 + 16;  // behind the roots, the count and the first record's head
  std::int32_t length;
  std::memcpy(&length, &bytes[kSecondLength - 4], sizeof length);
  End();
  Begin();
  // -16 leads exactly back to the start of the record, as its head is 16 bytes long. The largest
  // value overflows if it is simply added to the position.
  for (const std::int32_t wrong : {-16, -1, 1'000'000, std::numeric_limits<std::int32_t>::max()}) {
    auto changed = bytes;
    // Adding the first record's length gives the start of the second one, and its own length
    // stands behind a 4 byte number and an 8 byte type id.
    std::memcpy(&changed[kSecondLength + std::size_t(length) + 12], &wrong, sizeof wrong);
    const auto roots = Load(changed);
    ASSERT_EQ(roots.size(), 2u) << wrong;
    EXPECT_EQ(roots[0]->name, "cup");
    EXPECT_EQ(roots[1]->name, "plate");
    // The next round loads the same numbers again, so the objects of this one have to be gone.
    for (SceneObject* root : roots) DestroyNow(root);
    SerializationReader reader(changed);
    EXPECT_TRUE(HierarchySerializer::RemoveIdentifiersFromSceneObjects(reader, [](int) { return true; }));
    EXPECT_EQ(reader.Position(), reader.Size());
  }
}

// What a single flipped bit may cost: a name, or one value, but nothing that stands on the same floor.
TEST_F(Hierarchy, AFlippedBitCostsNoMoreThanWhatItIsIn) {
  SceneObject* floor = SceneObject::Create("floor");
  SceneObject* table = SceneObject::Create("table", floor->transform);
  SceneObject::Create("cup", table->transform)->Add<Cake>()->slices = 3;
  Save({floor});
  const auto bytes = Bytes();
  End();
  const auto damage = [&](std::size_t byte) {
    auto damaged = bytes;
    // Flips the bit worth 16: a number 1 becomes 17, and a length grows or shrinks by 16, which is
    // still believable.
    damaged[byte] ^= 0x10;
    return damaged;
  };
  std::vector<std::size_t> flips = {4};  // the floor's number in the list of roots
  // The reader wants bytes that it may change, but here it only collects positions.
  SerializationReader reader(const_cast<std::vector<std::uint8_t>&>(bytes));
  reader.IgnoreField();
  reader.ReadInt();
  while (reader.Position() < reader.Size()) {
    const auto record = std::size_t(reader.Position());
    reader.Skip(12);
    reader.SetPosition(reader.EndOf(reader.ReadInt()));
    // The last position is 17 because the head takes 16 bytes and the marker one more, so it hits
    // the first byte of the actual content.
    flips.insert(flips.end(),
                 {record, record + 4, record + 12, record + 17});  // number, type, length, content
  }
  for (const std::size_t flip : flips) {
    SCOPED_TRACE(flip);
    Begin();
    auto damaged = damage(flip);
    SerializationReader room(damaged);
    HierarchySerializer::DeserializeSceneObjects(room, *database, nullptr);
    const std::vector<Transform*> all = Scenes::All<Transform>();
    const std::set<std::string> known = {"floor", "table", "cup"};
    // Two of the three names are enough, as the flip may have spoiled one. All transforms are
    // searched and not only the floor's children, so an object that lost its parent still counts.
    EXPECT_GE(std::ranges::count_if(all, [&](auto* one) { return known.contains(one->object->name); }), 2);
    End();
  }
  // The test began with an open room and leaves one open.
  Begin();
}

TEST_F(Hierarchy, WhereTheEndIsMissingTheRestIsThere) {
  std::vector<SceneObject*> cups;
  for (int i = 0; i < 20; ++i) cups.push_back(SceneObject::Create("cup"));
  Save(cups);
  const auto bytes = Bytes();
  End();
  const auto count = [&](std::vector<std::uint8_t> damaged) {
    Begin();
    SerializationReader room(damaged);
    std::vector<SceneObject*> unlinked;
    HierarchySerializer::DeserializeSceneObjects(room, *database, &unlinked);
    const auto found = Scenes::Active()->Roots().size();
    End();
    return found;
  };
  for (std::size_t missing = 1; missing < 40; ++missing) {
    // Up to 39 missing bytes may cost the last cup, but none of the 19 before it. Roots are
    // counted in the scene, so those that were not linked count as well.
    EXPECT_GE(count({bytes.begin(), bytes.end() - std::ptrdiff_t(missing)}), 19u) << missing;
  }
  // The list of roots is one length and 20 numbers of four bytes, so the count stands at 4 * 21 =
  // 84.
  const std::size_t countAt = sizeof(std::int32_t) * (cups.size() + 1);
  for (std::size_t bit = 0; bit < 32; ++bit) {
    auto damaged = bytes;
    // Bit 10, for example, is bit 2 of the second byte. Each of the 32 flips makes the count
    // wrong, and still all cups are found, so the count cannot be what ends the reading.
    damaged[countAt + bit / 8] ^= std::uint8_t(1 << bit % 8);
    EXPECT_EQ(count(damaged), 20u) << bit;
  }
  Begin();
  EXPECT_THROW(Load({bytes.begin(), bytes.begin() + std::ptrdiff_t(bytes.size() / 2)}), std::out_of_range)
      << "rather a new room than half of one";
}

TEST_F(Hierarchy, WhatHadNoPlaceOrSizeAnyMoreIsThereAgain) {
  SceneObject* table = SceneObject::Create("table");
  SceneObject::Create("cup", table->transform)->transform->SetLocalPosition({0, 1});
  constexpr float kNothing = std::numeric_limits<float>::quiet_NaN();
  // One coordinate that is not a number costs the whole position: the cup ends at (0, 1), so the
  // table's y is 0 and not 2. Its infinite scale has to become 1 for the same result.
  table->transform->SetLocalPosition({kNothing, 2});
  table->transform->SetLocalScale({std::numeric_limits<float>::infinity(), 1, 1});
  EXPECT_EQ(Reload({table}).at(0)->transform->Children()[0]->Position(), Vector3(0, 1));
}

// A chain of references as long as the file wants, and a file that ends anywhere.
TEST_F(Hierarchy, SurvivesDeepAndDamagedFiles) {
  std::vector<SceneObject*> cakes;
  for (int i = 0; i < 20'000; ++i) {
    cakes.push_back(SceneObject::Create("cake"));
    cakes.back()->Add<Cake>();
    // Each cake refers to the next one. A reader that followed references by recursion would be
    // 20'000 calls deep before the first cake was done.
    if (i > 0) cakes[i - 1]->Get<Cake>()->twin = cakes.back()->Get<Cake>();
  }
  Save(cakes);
  auto bytes = Bytes();
  End();
  Begin();
  const auto roots = Load(bytes);
  EXPECT_EQ(roots.at(19'998)->Get<Cake>()->twin, roots.at(19'999)->Get<Cake>());
  EXPECT_THAT(errors, testing::IsEmpty());

  for (SceneObject* root : roots) DestroyNow(root);
  SceneObject* tower = SceneObject::Create("tower");
  Transform* top = tower->transform;
  // Nesting, unlike references, has a limit. What lies too deep is reported as an error, but the
  // tower itself is still loaded.
  for (int i = 0; i < 2'000; ++i) top = SceneObject::Create("floor", top)->transform;
  Save({tower});
  bytes = Bytes();
  End();
  Begin();
  EXPECT_EQ(Load(bytes).at(0)->name, "tower");
  EXPECT_THAT(errors, testing::Contains("too many objects lie in each other"));

  SceneObject* box = SceneObject::Create("box");
  box->Add<Cake>()->fillings = {{"jam", 1, {}}};
  Save({box});
  bytes = Bytes();
  // Tries the file cut at each length and with the upper four bits of each byte flipped. Loading
  // may succeed or throw std::out_of_range, and what it yields is not compared. Any other
  // exception, a crash or an endless loop fails the test.
  for (std::size_t length = 0; length < bytes.size(); ++length) {
    auto cut = bytes;
    cut.resize(length);
    try {
      Load(cut);
    } catch (const std::out_of_range&) {
    }
    auto changed = bytes;
    changed[length] ^= 0xF0;
    try {
      Load(changed);
    } catch (const std::out_of_range&) {
    }
  }
}

}  // namespace
