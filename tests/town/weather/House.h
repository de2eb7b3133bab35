/*
 * Starts a small game with the light, save, sound and environment managers, for tests of light and
 * weather to derive from. The constructor prepares the light data, then runs the managers for one
 * step, so a test begins by day with everything alive.
 */
#pragma once

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Copy.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/sound/SoundManager.h"
#include "tests/TestGame.h"
#include "town/light/FlatLightReceiver.h"
#include "town/light/FlatLightSource.h"
#include "town/weather/EnvironmentManager.h"

// A house without rooms, so it is indoors. Day is white, night is half as bright.
struct House : TestGame {
  House() {
    manager->flatLightManager = std::make_shared<FlatLightController>();
    light().data = MakeAsset<FlatLightManagerData>();
    // Position 0 of a gradient is day and 1 is night.
    light().data->inside.colorKeys = {{Color::kWhite, 0}, {{0.5f, 0.5f, 0.5f}, 1}};
    // Blue, so that a test can tell the outdoor night from the indoor one.
    light().data->overrideOutside.colorKeys = {{Color::kWhite, 0}, {{0, 0, 1}, 1}};
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {MakeAsset<SaveManager>(), MakeAsset<SoundManager>(),
                                                      manager.Get()};
    BringToLife(managers);
    Step();
  }

  // A sprite with a receiver, unless it is a child of something that has one.
  static SpriteRenderer* AddSprite(Vector2 place = {}, const Color& color = Color::kWhite,
                                   Transform* parent = nullptr) {
    SceneObject* thing = SceneObject::CreateTemplate("thing");
    thing->transform->SetLocalPosition(place);
    auto* sprite = thing->Add<SpriteRenderer>();
    // Set before the receiver comes to life, which takes it as the unlit color.
    sprite->color = color;
    if (!parent) thing->Add<FlatLightReceiver>();
    BringToLife(thing, parent);
    return sprite;
  }
  void BecomeNight() {
    manager->SetDayTime(false);
    // Slightly longer than the change itself.
    Wait(1.1f);
  }

  FlatLightController& light() { return *manager->flatLightManager; }

  const Ref<EnvironmentManager> manager = MakeAsset<EnvironmentManager>();
};
