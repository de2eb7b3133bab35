/*
 * Loads scenes, templates and assets from folders of JSON and other files and compares the
 * resulting objects with what was written. Resources::Open chooses the folder, Scenes::Load works
 * over several frames, and Resources::Load hands out shared assets by name. The first tests use
 * the well-formed folder beside the source; the later ones write small faulty folders and expect
 * one exact message with its place. Log entries are collected in errors, which both kinds of test
 * examine.
 */
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "engine/json/Json.h"
#include "engine/objects/Layers.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "engine/scenes/TextAsset.h"
#include "engine/time/FrameLoop.h"
#include "tests/engine/scenes/house/House.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::ThrowsMessage;

namespace {

const std::filesystem::path kContent = std::filesystem::path(__FILE__).parent_path() / "content";

class Content : public testing::Test {
 protected:
  // The listener holds this, so it must be taken away again before the fixture is gone.
  Content() {
    Log::SetListener([this](const Log::Entry& entry) { errors.push_back(entry.text); });
  }
  ~Content() override {
    // The game ends while the listener still stands. Only then can the count of living recipes be
    // checked: one that is left over would mean that something was not released.
    EndGame();
    Log::SetListener({});
    EXPECT_EQ(Recipe::alive, 0);
  }

  // Loading goes on frame by frame, so frames are stepped until it is done. A scene that cannot be
  // loaded gives null, and the reason is found in errors.
  Scene* LoadScene(std::string_view name) {
    const auto load = Scenes::Load(name);
    while (!load->isDone) FrameLoop::Step();
    return load->scene;
  }

  std::vector<std::string> errors;
};

// A timed call and an event of an animation reach a method by name, whoever stands in the scene.
TEST_F(Content, ASceneLoadsRunsCopiesEndsAndLoadsAgain) {
  Resources::Open(kContent);
  // The second round loads the same scene over one that has already run, so leftovers of the first
  // would show in the counts.
  for (int round = 0; round < 2; ++round) {
    ASSERT_TRUE(LoadScene("Kitchen")) << errors.front();
    const Ref<Lamp> lamp = Scenes::Get<Lamp>();
    const Ref<Lamp> copy = Copy(lamp.Get());
    int heard = 0;
    // The handler destroys the very object whose event is being raised, and which is also the
    // handler's owner. The event has to survive this, and the handler runs just once.
    copy->onFlashed += {copy.Get(), [&] {
                          ++heard;
                          DestroyNow(copy->object);
                        }};
    for (int i = 0; i < 10; ++i) FrameLoop::Step();
    EXPECT_EQ(lamp->flashes, 11);
    EXPECT_EQ(heard, 1);
    // A Ref to a destroyed object compares equal to null.
    EXPECT_EQ(copy, nullptr);
  }
  EXPECT_THAT(errors, IsEmpty());
}

TEST_F(Content, ObjectsAreAsDescribed) {
  Resources::Open(kContent);
  // A scene can be named by its path with the ending, as here, or by its bare name, as in the test
  // above.
  Scene* kitchen = LoadScene("scenes/Kitchen.json");
  ASSERT_TRUE(kitchen) << errors.front();
  SceneObject* table = kitchen->Roots().front();
  EXPECT_EQ(table->name, "table");
  EXPECT_EQ(table->layer, 8);
  EXPECT_EQ(table->tag, "wood");
  EXPECT_TRUE(table->isStatic);
  EXPECT_EQ(table->transform->LocalPosition(), (Vector3{1.5f, -2, 0}));
  EXPECT_FLOAT_EQ(table->transform->LocalAngle(), 90);
  EXPECT_EQ(table->transform->LocalScale(), (Vector3{2, 2, 1}));

  SceneObject* plate = table->transform->Child(0)->object;
  std::vector<Socket*> sockets;
  plate->GetAll(sockets);
  // Both sockets sit on the same object, and GetAll keeps them in the order in which they are
  // described.
  ASSERT_EQ(sockets.size(), 2u);
  EXPECT_EQ(sockets[1]->size, 3);
  const Food* apple = sockets[0]->content->Get<Food>();
  // The socket's content points to the plate's own child, not to the template from which that
  // child was made.
  EXPECT_EQ(apple->object, plate->transform->Child(0)->object);
  EXPECT_EQ(apple->object->tag, "fruit");
  EXPECT_EQ(apple->weight, 0.5f);
  EXPECT_EQ(apple->color, Color::kRed);
  EXPECT_THAT(apple->spots, ElementsAre(Color::kGreen, Color::kWhite));
  EXPECT_EQ(apple->stem, (Vector2{0.5f, 1}));
  // Layers are given by name and become bits: 8 and 9 make 256 + 512 = 768.
  EXPECT_EQ(apple->lands.mask, 1 << 8 | 1 << 9);
  // That is (1, 1, 0): the depth stays zero.
  EXPECT_EQ(apple->bounds->extents, Vector3::kOne - Vector3::kForward);
  EXPECT_EQ(apple->leaf, apple->transform->Child(0)->object) << "not the template's";
  EXPECT_FLOAT_EQ(apple->leaf->transform->LocalAngle(), 30);

  SceneObject* old = table->transform->Child(1)->object;
  // Found through its parent, because the object is switched off.
  EXPECT_FALSE(old->IsActive());
  EXPECT_EQ(old->name, "old apple");
  std::vector<Food*> foods;
  old->GetAll(foods);
  ASSERT_EQ(foods.size(), 2u) << "the first one is the template's, the second is new";
  EXPECT_EQ(foods[0]->taste, Taste::Sour);
  // This weight comes from the template, while other fields of the same component are replaced
  // where the template is used.
  EXPECT_EQ(foods[0]->weight, 0.5f);
  EXPECT_EQ(foods[0]->color, Color(Color32(128, 64, 0, 128)));
  EXPECT_EQ(foods[1]->weight, 3);
  ASSERT_EQ(old->transform->ChildCount(), 1);
  EXPECT_FLOAT_EQ(old->transform->Child(0)->LocalAngle(), 45);
  EXPECT_EQ(old->transform->Child(0)->LocalPosition(), Vector3::kUp);

  const Alarm* alarm = Scenes::Get<Alarm>();
  EXPECT_EQ(alarm->holder, sockets[0]);
  // One list mixes objects, components, an empty place and assets; the order and the null must be
  // kept.
  EXPECT_THAT(alarm->things,
              ElementsAre(kitchen->Roots()[1], sockets[0], sockets[1], alarm->object, nullptr,
                          Resources::Load<Recipe>("pie"), Resources::Load<Sound>("songs/ring.txt")));
  const Lamp* lamp = Scenes::Get<Lamp>();
  EXPECT_EQ(lamp->stand, lamp->transform) << "found by itself";
}

TEST_F(Content, DesignersWireCalls) {
  Resources::Open(kContent);
  const Scene* kitchen = LoadScene("Kitchen");
  ASSERT_TRUE(kitchen) << errors.front();
  const std::vector<Wish>& wishes = Scenes::Get<Alarm>()->wishes;
  ASSERT_EQ(wishes.size(), 3u);
  Lamp* lamp = Scenes::Get<Lamp>();
  // The wish names just an object and a method, and the component is found by looking for one that
  // has that method.
  EXPECT_EQ(wishes[0].target, lamp) << "the first on the object that has the method";
  EXPECT_EQ(wishes[0].method, "Flash");
  EXPECT_THAT(wishes[0].arguments, IsEmpty());
  SceneObject* table = kitchen->Roots().front();
  ASSERT_EQ(wishes[1].arguments.size(), 3u);
  // A constant is stored in the type of the method's parameter, here an enumeration, and not as
  // the text that was written.
  EXPECT_EQ(*wishes[1].arguments[0].constant.Get<Taste>(), Taste::Sour);
  EXPECT_EQ(wishes[1].arguments[1].object, table->transform);
  // This argument is not a constant but is taken from the event, at index 1.
  EXPECT_EQ(wishes[1].arguments[2].fromEvent, 1);
  // The scene object itself can be the target, not just one of its components.
  EXPECT_EQ(wishes[2].target, table);
  EXPECT_TRUE(*wishes[2].arguments[0].constant.Get<bool>());
  EXPECT_EQ(Scenes::Get<Sign>()->GetObjectType(), &valueType<Lamp*>) << "by way of one that is read later";
}

TEST_F(Content, OneNameGivesOneInstance) {
  Resources::Open(kContent);
  Recipe* pie = Resources::Load<Recipe>("pie");
  ASSERT_TRUE(pie);
  EXPECT_TRUE(pie->isReady) << "assets come to life when everything around them is loaded";
  EXPECT_EQ(pie->name, "pie");
  // The two recipes refer to each other. Loading has to close this circle with the same instance
  // instead of making a new pie.
  EXPECT_EQ(pie->next->next, pie);
  const Recipe* tart = Resources::Load<Recipe>("tart");
  EXPECT_EQ(tart->next, pie->next) << "assets may take fields from another one";
  EXPECT_EQ(tart->taste, Taste::Sweet);
  auto* apple = Resources::Load<Food>("apple");
  EXPECT_EQ(apple->object, pie->result);
  // A template is an object outside any scene, so it does not take part in the game.
  EXPECT_EQ(apple->object->scene, nullptr);
  EXPECT_EQ(apple->half->Get<Food>()->recipe, pie) << "templates may use and name each other";
  EXPECT_EQ(apple->half->Get<Food>()->half, nullptr);
  // The full path, the folder with the bare name and a shorter path all lead to the same object.
  for (const char* path : {"templates/fruit/apple", "templates/apple", "fruit/apple"}) {
    EXPECT_EQ(Resources::Load<SceneObject>(path), apple->object) << path;
  }
  EXPECT_EQ(Resources::Load<TextAsset>("English")->text, "Hello");
  // A name that does not exist gives null without a log entry, as the check of errors at the end
  // shows.
  EXPECT_EQ(Resources::Load<TextAsset>("German"), nullptr);
  EXPECT_EQ(Resources::Load<Food>("fruit")->recipe, nullptr);

  auto* copy = MakeAsset<Recipe>();
  // The copy is filled from written JSON, so its reference has to be found again from what a save
  // contains.
  Json::Read(Json::Write(*pie), *copy);
  EXPECT_EQ(copy->next, pie->next) << "saves know assets by the hash of their name";

  const auto later = Resources::LoadLater<TextAsset>("English");
  // Even an asset that was loaded before is not ready at once; two frames later it is.
  EXPECT_FALSE(later.IsOver());
  FrameLoop::Step();
  FrameLoop::Step();
  ASSERT_TRUE(later.IsOver());
  EXPECT_EQ(later.Result(), Resources::Load<TextAsset>("English"));

  Ref<Recipe> cake = pie->next;
  DestroyNow(cake);
  // Loading after the destruction makes a new instance. The old Ref stays null and does not jump
  // to the new cake.
  EXPECT_NE(Resources::Load<Recipe>("cake"), nullptr);
  EXPECT_EQ(cake, nullptr);
  EXPECT_THAT(errors, IsEmpty());
}

// Files with one mistake each.
class WrongContent : public Content {
 protected:
  // Members are built before this body runs, so folder is already set.
  WrongContent() { std::filesystem::create_directories(folder); }
  // This runs before the destructor of Content, so the files are gone by the time the game ends.
  ~WrongContent() override { std::filesystem::remove_all(folder); }

  // Missing folders on the way are made, and an existing file is replaced. The change counts for
  // Resources after the next Open.
  void Write(const std::string& path, std::string_view text) {
    std::filesystem::create_directories((folder / path).parent_path());
    std::ofstream(folder / path) << text;
  }
  // The process number keeps test processes that run at the same time apart.
  const std::filesystem::path folder = testing::TempDir() + "wrong_content_" + std::to_string(getpid());
};

TEST_F(WrongContent, IsToldWithItsPlaceAndLeavesNothingBehind) {
  // These files are shared by the cases below. "lid" and "box" are correct and serve as bases and
  // near names, while others carry a mistake that should be noticed only when a case uses them.
  Write("templates/lid.json", R"({ "components": [{ "class": "Socket" }] })");
  Write("templates/box.json", R"({ "children": [{ "name": "cover" }] })");
  // A template built on itself has no end.
  Write("templates/ring.json", R"({ "template": "ring" })");
  Write("templates/clock.json",
        "{ \"components\": [\n{ \"class\": \"Alarm\", \"holder\": \"hook:Socket\" }],"
        "\n\"children\": [{ \"name\": \"hook\", \"components\": [{ \"class\": \"Socket\" }] }] }");
  Write("assets/endless.json", R"({ "class": "Recipe", "next": "assets/endless" })");
  Write("templates/bad.json",
        "{\n\"components\": [{ \"class\": \"Food\",\n\"recipe\": \"good\", \"half\": \"templates/bda\" }] }");
  Write("assets/good.json", R"({ "class": "Recipe", "result": "templates/bad" })");
  // The doubled ending is the mistake: the file is not found as "templates/pot", but it is near
  // enough to be suggested.
  Write("templates/pot.json.txt", "{}");
  // Two files with the same name in different folders, so the cases have to give the path.
  Write("sounds/a/x.broken", "");
  Write("sounds/b/x.broken", "");
  // The first text is put into the second object of a scene; the second must occur in the single
  // message that follows. Some give only the part that matters, without the file.
  const struct {
    const char* object;
    const char* error;
  } cases[] = {
      {R"("components": [{ "class": "Sokcet" }])",
       R"(scenes/Room.json:2: objects[1].components[0].class: there is no Component called "Sokcet"; did you mean "Socket"?)"},
      {R"("components": [{ "class": "Alarm", "target": "/thing:Transform" }])",
       R"(scenes/Room.json:2: objects[1].components[0]: Alarm needs its "holder")"},
      {R"("template": "clock")", R"(templates/clock.json:2: components[0]: Alarm needs its "target")"},
      {R"("components": [{ "class": "Food", "half": "templates/clock" }])",
       R"(templates/clock.json:2: components[0]: Alarm needs its "target")"},
      {R"("template": "clock", "components": [{ "class": "Alarm", "delay": 1 }])",
       R"(scenes/Room.json:2: objects[1].components[0]: Alarm needs its "target")"},
      {R"("components": [{ "class": "Recipe" }])",
       R"(components[0].class: there is no Component called "Recipe"; it is an asset, with a file of its own)"},
      {R"("components": [{ "class": "Component" }])",
       R"(components[0].class: Component is only the base of others)"},
      {R"("components": [{}])", R"(components[0]: which "class" is it?)"},
      {R"("components": [{ "class": "Socket", "sise": 1 }])",
       R"(components[0].sise: Socket has no field "sise"; did you mean "size"?)"},
      {R"("components": [{ "class": "Socket", "size": 1, "size": 2 }])",
       R"(components[0].size: "size" is there twice)"},
      {R"("components": [{ "class": "Socket", "size": 2147483648 }])",
       R"(components[0].size: 2147483648 is too large or too small here)"},
      {R"("components": [{ "class": "Food", "taste": "Suor" }])",
       R"(components[0].taste: "Suor" is no Taste; did you mean "Sour"?)"},
      {R"("components": [{ "class": "Food", "color": "#12345" }])",
       R"(components[0].color: "#12345" is no colour: expected "#rrggbb" or "#rrggbbaa")"},
      {R"("components": [{ "class": "Food", "color": [243, 200, 168] }])",
       R"(components[0].color: the parts of a colour end at 1: what is 255 elsewhere is 1 here)"},
      {R"("components": [{ "class": "Food", "stem": [1, 2, 3] }])",
       R"(components[0].stem: expected a Vector2: [x, y])"},
      {R"("components": [{ "class": "Food", "leaf": "laef" }], "children": [{ "name": "leaf" }])",
       R"(components[0].leaf: there is no "laef" in "thing"; did you mean "leaf"?)"},
      {R"("components": [{ "class": "Food", "leaf": "leaf" }], "children": [{ "name": "leaf" }, { "name": "leaf" }])",
       R"(components[0].leaf: there are two "leaf" in "thing"; give each a name of its own)"},
      {R"("components": [{ "class": "Food", "leaf": "../../thing" }])",
       R"(components[0].leaf: "../../thing" leads out of the file)"},
      {R"("components": [{ "class": "Food", "half": "templates/ldi" }])",
       R"(components[0].half: there is no "templates/ldi" in content; did you mean "templates/lid"?)"},
      {R"("components": [{ "class": "Food", "recipe": "templates/lid" }])",
       R"(components[0].recipe: expected a file in "assets")"},
      {R"("template": "sounds/a/x.broken")", R"(objects[1].template: expected a file in "templates")"},
      {R"("components": [{ "class": "Food", "bite": "sounds/a/x.broken" }])",
       "sounds/a/x.broken: not a sound"},
      {R"("components": [{ "class": "Alarm", "target": "/thing:Lamp" }])",
       R"(components[0].target: thing (SceneObject) has no Lamp)"},
      {R"("components": [{ "class": "Alarm", "target": "/thing:Recipe" }])",
       R"(components[0].target: there is no Component called "Recipe")"},
      {R"("components": [{ "class": "Lamp" }, { "class": "Alarm", "wishes": [".Flahs"] }])",
       R"(wishes[0]: thing (SceneObject) has no method "Flahs"; did you mean "Flash"?)"},
      {R"("components": [{ "class": "Lamp" }, { "class": "Alarm", "wishes": [[".Flash", 1, 2]] }])",
       R"(wishes[0][0]: thing (SceneObject) has no method "Flash" that takes 2 values)"},
      {R"("components": [{ "class": "Alarm", "wishes": [".SetActive", true] }])",
       R"(wishes[0]: thing (SceneObject) has no method "SetActive" that takes 0 values; with its values it is a list of its own, [[".SetActive", ...]])"},
      {R"("components": [{ "class": "Lamp" }, { "class": "Alarm", "wishes": [[".Flash", "once"]] }])",
       R"(wishes[0][1]: "once" is no whole number)"},
      {R"("components": [{ "class": "Lamp" }, { "class": "Alarm", "wishes": [".Break"] }])",
       R"(components[1].wishes[0]: nobody wishes that)"},
      {R"("components": [{ "class": "Food", "recipe": "endless" }])",
       R"(assets/endless.json:1: it would go on for ever)"},
      {R"("template": "lid", "components": [{ "class": "Socket", "size": -1 }])",
       R"(scenes/Room.json:2: objects[1].components[0]: nothing is that small)"},
      {R"("template": "templates/other/lid")",
       R"(template: there is no "templates/other/lid" in content; did you mean "templates/lid"?)"},
      {R"("template": "templates/pot")", R"(did you mean "templates/pot.json.txt"?)"},
      {R"("template": "ring")", R"(templates/ring.json:1: template: "ring" would be a part of itself)"},
      {R"("template": "lit")", R"(template: there is no "lit" in content; did you mean "lid"?)"},
      {R"("components": [{ "class": "Food", "half": "templates/bad" }])",
       R"(templates/bad.json:3: components[0].half: there is no "templates/bda" in content; did you mean "templates/bad"?)"},
      {R"("postion": [1, 2])", R"(postion: an object has no "postion"; did you mean "position"?)"},
      {R"("pos": [1, 2])", R"(pos: an object has no "pos"; there are name, template, )"},
      {R"("position": { "x": 1, "Y": 2 })", R"(position.Y: Vector3 has no field "Y"; did you mean "y"?)"},
      {R"("layer": "L_FLOR")", R"(layer: there is no such layer; there are )"},
      {R"("children": {})", R"(children: expected a list [ ... ])"},
      {R"("children": [{}])", R"(children[0]: an object needs a name)"},
      {R"("template": "box", "children": [{ "name": "covre", "components": [{ "class": "Lamp" }] }])",
       R"(children[0].name: there is no "covre" in "thing"; did you mean "cover"?)"},
      {R"("template": "box", "children": [{ "name": "bottom", "angle": 3 }])",
       R"(children[0].name: there is no "bottom" in "thing", and a new one needs "components")"},
      {R"("template": "box", "children": [{ "name": "covre/knob" }])",
       R"(children[0].name: there is no "covre" in "thing"; did you mean "cover"?)"},
      {R"("active": 1 2)", "scenes/Room.json: line 2, column 32: a , or } is missing before this"},
  };
  // The cases run one after another on the same folder, and each replaces the scene of the one
  // before.
  for (const auto& [object, error] : cases) {
    Write("scenes/Room.json",
          "{ \"objects\": [{ \"name\": \"first\" },\n{ \"name\": \"thing\", " + std::string(object) + "}] }");
    // The folder is opened anew because the scene has just changed.
    Resources::Open(folder);
    // Instance numbers go up as objects are made, so this one marks the start of whatever the load
    // makes.
    const int before = MakeObject<Sound>()->InstanceId();
    EXPECT_EQ(LoadScene("Room"), nullptr);
    // Exactly one message: a mistake must not bring further complaints in its wake. ASSERT ends
    // the test here, as front() needs an entry.
    ASSERT_THAT(errors, testing::SizeIs(1)) << error;
    EXPECT_THAT(errors.front(), HasSubstr(error));
    // Walks through the numbers between the two marks, leaving out the marks themselves. With
    // marks 10 and 15 it checks 14 down to 11, and none of them may still lead to an object.
    for (int id = MakeObject<Sound>()->InstanceId() - 1; id > before; --id) {
      EXPECT_EQ(Object::ById(id), nullptr) << error;
    }
    // Without this the next case would count the old message too.
    errors.clear();
  }
}

// Contrast to the clock in the test above: a template may leave out a needed field as long as its
// user supplies it. What is needed is therefore checked after both descriptions have been put
// together.
TEST_F(WrongContent, IsNoTemplateWhoseGapsAreFilledWhereItIsUsed) {
  Write("templates/clock.json",
        R"({ "components": [{ "class": "Alarm", "delay": 9, "holder": "." }, { "class": "Socket" }] })");
  // The second description names the same class and fills in the target of the template's Alarm;
  // ".:Socket" means the Socket on the object itself.
  Write("scenes/Room.json", R"({ "objects": [{ "name": "clock", "template": "clock",
                                 "components": [{ "class": "Alarm", "target": ".:Socket" }] }] })");
  Resources::Open(folder);
  EXPECT_TRUE(LoadScene("Room"));
  EXPECT_THAT(errors, IsEmpty());
}

TEST_F(WrongContent, OfOtherKinds) {
  // The folder is still empty, so even a correct name is not found.
  Resources::Open(folder);
  EXPECT_EQ(LoadScene("Kitchen"), nullptr);
  EXPECT_THAT(errors.back(), HasSubstr("there is no \"Kitchen\" in content"));
  // Valid JSON, but a list where an object is expected.
  Write("scenes/Kitchen.json", "[]");
  // Correct by itself; it becomes half of a clash further down.
  Write("assets/one/same.json", R"({ "class": "Recipe" })");
  // Opened again so that the new files are known. A name close to "Kitchen" can now be suggested.
  Resources::Open(folder);
  EXPECT_EQ(LoadScene("Kitchn"), nullptr);
  EXPECT_THAT(errors.back(), HasSubstr("did you mean \"Kitchen\"?"));
  EXPECT_EQ(LoadScene("Kitchen"), nullptr);
  EXPECT_THAT(errors.back(), HasSubstr("scenes/Kitchen.json:1: expected { ... }"));
  // The text is cut in two after \xFC, because a hexadecimal escape takes in every digit that
  // follows and would swallow the "c" of "che".
  Write("scenes/Kitchen.json",
        "{\n\"objects\": [{ \"name\": \"K\xFC"
        "che\" }] }");  // Latin-1
  Resources::Open(folder);
  EXPECT_EQ(LoadScene("Kitchen"), nullptr);
  EXPECT_THAT(errors.back(), HasSubstr("scenes/Kitchen.json:2: save this file as UTF-8"));
  // The first text is Latin-1. The second is UTF-16 with its byte order mark and needs its length
  // of 6 given, because it contains zero bytes that would end it early.
  for (const std::string_view text :
       {std::string_view("Gr\xFC\xDF"), std::string_view("\xFF\xFEH\0i\0", 6)}) {
    Write("texts/German.txt", text);
    Resources::Open(folder);
    EXPECT_EQ(Resources::Load<TextAsset>("German"), nullptr);
    EXPECT_THAT(errors.back(), HasSubstr("texts/German.txt:1: save this file as UTF-8"));
  }
  Write("templates/one/cup.json", "{}");
  Write("templates/two/cup.json", "{}");
  Resources::Open(folder);
  // A bare name that fits two templates is thrown as an error listing both, instead of one being
  // picked.
  EXPECT_THAT([] { Resources::Load<SceneObject>("cup"); },
              ThrowsMessage<MissingReference>(HasSubstr("\"cup\": templates/one/cup, templates/two/cup")));
  // The full path settles which one is meant, so two templates may share a name.
  EXPECT_TRUE(Resources::Load<SceneObject>("templates/two/cup"));
  // Assets are stricter than templates: two of one name are refused as soon as the folder is
  // opened, even in different folders and before anyone asks for them.
  Write("assets/two/same.json", R"({ "class": "Recipe" })");
  EXPECT_THROW(Resources::Open(folder), std::runtime_error) << "saves know assets by name";
  // The clash has to go first, or Open would throw for it and the layers would not be tested.
  std::filesystem::remove_all(folder / "assets");
  // The layer number 40 is refused on opening.
  Write("layers.json", R"({ "layers": [{ "name": "attic", "number": 40 }] })");
  EXPECT_THROW(Resources::Open(folder), std::runtime_error);
}

}  // namespace
