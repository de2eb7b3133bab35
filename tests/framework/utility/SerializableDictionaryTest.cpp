#include "framework/utility/SerializableDictionary.h"

#include <gmock/gmock.h>

#include "engine/json/Json.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "tests/framework/utility/actors/Actors.h"

using testing::ElementsAre;
using testing::Pair;
using testing::UnorderedElementsAre;

namespace {

TEST(SerializableDictionary, IsTwoListsInFiles) {
  StringStringDictionary tails;
  tails["anna"] = "green";
  EXPECT_EQ(Json::Write(tails), R"({"m_keys":["anna"],"m_values":["green"]})");
  StringStringDictionary read;
  read["gone"] = "with what was there";
  Json::Read(Json::Write(tails), read);
  EXPECT_THAT(read, ElementsAre(Pair("anna", "green")));
  EXPECT_FALSE(read.m_keys || read.m_values);

  Json::Read(R"({"m_keys": ["a", "b", "a"], "m_values": ["1", "2", "3"]})", read);
  EXPECT_THAT(read, UnorderedElementsAre(Pair("a", "3"), Pair("b", "2")));
  Json::Read(R"({"m_keys": ["c"], "m_values": []})", read);
  EXPECT_EQ(read.size(), 2u) << "lists that do not fit change nothing";
  Json::Read(Json::Write(StringStringDictionary()), read);
  EXPECT_TRUE(read.empty());
}

TEST(SerializableDictionary, OfACopyKnowsThePartsOfTheCopy) {
  auto* box = SceneObject::Create("box")->Add<Paintbox>();
  box->colors[SceneObject::Create("lid", box->transform)] = Color::kRed;
  const Paintbox* copy = Copy(box);
  const Ref<Object> lid = copy->transform->Child(0)->object;
  EXPECT_THAT(copy->colors, ElementsAre(Pair(lid, Color::kRed)));
  EndGame();
}

}  // namespace
