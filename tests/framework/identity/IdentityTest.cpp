/*
 * Checks how objects, tags and scenes are found again by guid, name or path. Each test creates
 * what it looks for, asks the lookup, then destroys or replaces the object and asks once more,
 * since a lookup must never return something that is gone. The fixture gathers log messages in a
 * list, so a test can also count the complaints. The game's objects and registries are shared
 * between tests, so each one finishes with EndGame.
 */
#include <gmock/gmock.h>

#include "engine/log/Log.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "framework/identity/GuidComponent.h"
#include "framework/identity/IdentifiersHolder.h"
#include "framework/identity/KeyTag.h"
#include "framework/identity/RuntimeSceneReference.h"
#include "framework/identity/SceneLoadUtils.h"
#include "framework/identity/ShareableTag.h"
#include "framework/identity/StaticReference.h"

namespace {

class Identity : public testing::Test {
 protected:
  void SetUp() override {
    // The listener captures the fixture and would dangle once the test is over; TearDown therefore
    // replaces it first, before EndGame can log anything more.
    Log::SetListener([this](const Log::Entry& entry) { log.push_back(entry.text); });
  }
  void TearDown() override {
    Log::SetListener({});
    EndGame();
  }
  std::vector<std::string> log;
};

TEST_F(Identity, TagsAreKnownByTheirNames) {
  auto* hat = MakeAsset<KeyTag>("hat");
  EXPECT_TRUE(KeyTag::AreEqual(hat, MakeAsset<KeyTag>("hat")));
  EXPECT_FALSE(KeyTag::AreEqual(hat, MakeAsset<KeyTag>("shoe")));
  EXPECT_FALSE(KeyTag::AreEqual(hat, nullptr));
  EXPECT_TRUE(KeyTag::AreEqual(nullptr, nullptr));

  auto* skin = MakeAsset<SkinTag>("hat");
  auto* character = MakeAsset<CharacterTag>("hat");
  EXPECT_TRUE(ShareableTag::AreEqual(skin, character));
  // AreEqual compares names across kinds of ShareableTag, while Equals also wants the same kind.
  // So a SkinTag and a CharacterTag, both "hat", are equal for the first and different for the
  // second.
  EXPECT_FALSE(skin->Equals(character)) << "another kind";
  EXPECT_TRUE(skin->Equals(MakeAsset<SkinTag>("hat")));
  EXPECT_FALSE(hat->Equals(skin));
  EXPECT_EQ(ShareableTag::ToString(nullptr), "");
}

TEST_F(Identity, AWordLeadsToTheFirstOfItsCopies) {
  GuidReference reference;
  EXPECT_EQ(reference.SceneObject(), nullptr);
  reference.OnBeforeSerialize();
  // A reference without a guid is written as sixteen zero bytes, not as an empty list.
  EXPECT_EQ(reference.serializedGuid, std::vector<std::uint8_t>(16));

  SceneObject* nameless = SceneObject::Create("nameless");
  nameless->Add<GuidComponent>();
  EXPECT_EQ(reference.SceneObject(), nullptr) << "nothing leads to what has no guid";

  SceneObject* original = SceneObject::CreateTemplate("weathercock");
  auto* guid = original->Add<GuidComponent>();
  guid->word = "weathercock";
  guid->FillReferences();
  reference.Parse("weathercock");
  EXPECT_EQ(reference.SceneObject(), nullptr) << "a template is in no scene";
  SceneObject* first = Copy(original);
  SceneObject* second = Copy(first);
  EXPECT_EQ(reference.SceneObject(), first);
  // Copies share the guid of their original. While the first lives it is the answer; when it goes,
  // the next copy moves up, and after the last one the reference leads nowhere.
  DestroyNow(first);
  EXPECT_EQ(reference.SceneObject(), second);
  DestroyNow(second);
  EXPECT_EQ(reference.SceneObject(), nullptr);

  // One that lies hidden from the beginning is found, too.
  original->SetActive(false);
  SceneObject* hidden = Copy(original);
  EXPECT_EQ(reference.SceneObject(), hidden);
  hidden->SetActive(true);
  EXPECT_EQ(reference.SceneObject(), hidden);
}

TEST_F(Identity, AReplacedStaticReferenceLeavesItsSuccessorAlone) {
  const Guid guid{1, 2, 3};
  const auto place = [&] {
    SceneObject* object = SceneObject::CreateTemplate("lamp");
    // The guid has to be in place while the object is still a template, because BringToLife is
    // what makes it findable.
    object->Add<StaticReference>()->serializedGuid.assign(guid.begin(), guid.end());
    BringToLife(object);
    return object->Get<StaticReference>();
  };
  StaticReference* first = place();
  EXPECT_EQ(StaticReference::Find(guid), first);
  EXPECT_EQ(StaticReference::Find({}), nullptr);
  EXPECT_THAT(log, testing::IsEmpty());

  StaticReference* second = place();
  // A second object with the same guid takes the place of the first and costs one log message.
  // Destroying the first afterwards must not clear the entry, which by now belongs to the second.
  EXPECT_EQ(log.size(), 1u);
  DestroyNow(first->object);
  EXPECT_EQ(StaticReference::Find(guid), second);
  DestroyNow(second->object);
  EXPECT_EQ(StaticReference::Find(guid), nullptr);
  EXPECT_EQ(log.size(), 1u);
}

TEST_F(Identity, ScenesAreFoundWhileTheyAreLoaded) {
  // Stands in for the files of scenes: any path gives an empty scene that knows its path, which is
  // what Find needs to match it.
  Scenes::SetReader([](std::string_view path, Scene& scene) {
    scene.path = path;
    return std::vector<SceneObject*>();
  });
  RuntimeSceneReference kitchen;
  EXPECT_FALSE(kitchen.IsAssigned());
  EXPECT_EQ(kitchen.Find(), nullptr);
  kitchen.Parse("scenes/town/Kitchen");
  EXPECT_EQ(kitchen.GetSceneName(), "Kitchen");
  EXPECT_EQ(kitchen.Find(), nullptr);

  const auto load = SceneLoadUtils::LoadSceneAsync(kitchen.GetScenePath(), Scenes::Mode::Added);
  EXPECT_TRUE(SceneLoadUtils::IsDoingWork());
  // Loading is spread over frames, so it is still at work right after the call and is done after
  // two steps.
  FrameLoop::Step();
  FrameLoop::Step();
  EXPECT_FALSE(SceneLoadUtils::IsDoingWork());
  EXPECT_EQ(kitchen.Find(), load->scene);
  EXPECT_NE(load->scene, nullptr);
}

}  // namespace
