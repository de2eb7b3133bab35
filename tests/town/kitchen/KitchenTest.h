#pragma once

#include <gmock/gmock.h>

#include "framework/interaction/RawConditions.h"
#include "tests/framework/interaction/Kitchen.h"
#include "town/kitchen/LiquidItem.h"

// The kitchen with what a machine or a piece of food needs: components that are complete before they begin.
class KitchenTest : public testing::Test {
 protected:
  template <class T>
  T* AddTo(
      SceneObject* object, const std::function<void(T&)>& setUp = [](T&) {}) {
    object->SetActive(false);
    T* added = object->Add<T>();
    setUp(*added);
    object->SetActive(true);
    return added;
  }
  template <class T>
  T* Add(
      const char* name, const char* kind, const std::function<void(T&)>& setUp = [](T&) {},
      Vector2 place = {0, 1.5f}) {
    return AddTo<T>(game.AddThing(name, kind, place)->object, setUp);
  }
  static ParticleSystemEntity* AddStream(Transform* below) {
    SceneObject* stream = SceneObject::Create("stream", below);
    stream->Add<SortingGroup>()->sortingOrder = 7;
    return stream->Add<ParticleSystemEntity>();
  }
  LiquidItem* AddCup(const char* name, const char* kind, float amount, Vector2 place = {0, 1.5f}) {
    return Add<LiquidItem>(
        name, kind,
        [&](LiquidItem& cup) {
          cup.amount = amount;
          SceneObject* surface = SceneObject::Create("surface", cup.transform->Child(0));
          surface->Add<SpriteRenderer>()->sortingOrder = 4;
          cup.liqduiModuleLevels.target = surface->transform;
        },
        place);
  }
  // What designers ask about it, and what holds.
  static void ExpectHolds(const Component* thing, const std::map<std::string, bool>& conditions) {
    for (const auto& [condition, holds] : conditions) {
      EXPECT_EQ(RawConditions::Check(thing->object, nullptr, "source " + condition), holds) << condition;
    }
  }
  static void Put(const Component* thing, Socket* into) { into->HoldMe(thing->object); }

  Kitchen game;
};
