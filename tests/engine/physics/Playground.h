/*
 * Puts named objects and boxes into the world, steps it by seconds and ends the game after each
 * test, so that no test meets the objects of another.
 */
#pragma once

#include <gmock/gmock.h>

#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"

class Playground : public testing::Test {
 protected:
  ~Playground() override { EndGame(); }

  template <class T>
  static T* Add(std::string name, Vector2 position) {
    SceneObject* object = SceneObject::Create(std::move(name));
    object->transform->SetPosition(position);
    return object->Add<T>();
  }
  static BoxCollider2D* AddBox(std::string name, Vector2 position, Vector2 size) {
    auto* box = Add<BoxCollider2D>(std::move(name), position);
    box->SetSize(size);
    return box;
  }
  static std::vector<std::string> Names(const Physics::Hits& hits) {
    std::vector<std::string> names;
    for (const Physics::Hit& hit : hits) names.push_back(hit.collider->object->name);
    return names;
  }
  static void Run(float seconds) {
    /* Counts 30 frames to a second, so 0.2 s are 6 steps. A test that changes the frame rate must
       set it back. */
    for (int i = 0; i < RoundToInt(seconds * 30); ++i) FrameLoop::Step();
  }
};
