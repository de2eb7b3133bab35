#include <gmock/gmock.h>

#include "engine/device/Device.h"
#include "engine/input/Keys.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "tests/framework/shell/actors/Managers.h"

using testing::ElementsAre;

namespace {

class ManagerRunnerTest : public testing::Test {
 protected:
  ~ManagerRunnerTest() override { EndGame(); }

  static Reporter* Make(int order) {
    auto* manager = MakeAsset<Reporter>();
    manager->order = order;
    return manager;
  }

  // Makes a runner of these and of a manager of rooms, whose order is 10.
  void Begin(std::vector<Ref<ManagerBase>> unique, std::vector<Ref<ManagerBase>> copied) {
    SceneObject* object = SceneObject::CreateTemplate("managers");
    runner = object->Add<ManagerRunner>();
    runner->uniqueManagers = std::move(unique);
    runner->uniqueManagers.push_back(places = MakeAsset<Places>());
    runner->instanceManagers = std::move(copied);
    BringToLife(object);
  }
  static std::vector<std::string> Calls() { return std::exchange(*calls, {}); }

  ManagerRunner* runner = nullptr;
  Ref<Places> places;
};

TEST_F(ManagerRunnerTest, StepsManagersInTheirOrder) {
  Begin({Make(246), Make(-50)}, {Make(-40)});
  EXPECT_THAT(Calls(), ElementsAre("awake -50", "awake -40", "awake 246"));
  for (Ref<ManagerBase> manager : runner->RuntimeManagers()) {
    EXPECT_TRUE(!As<Reporter>(manager.Get()) || As<Reporter>(manager.Get())->foundAll);
    EXPECT_EQ(manager->GetManagerRunner(), runner);
  }

  const Handler<void()> ready(runner, [] { calls->push_back("ready"); });
  *ManagerRunner::OnManagersReady += ready;
  runner->OnBeforeUpdate += Handler<void()>(runner, [] { calls->push_back("before"); });
  runner->OnAfterUpdate += Handler<void()>(runner, [] { calls->push_back("after"); });
  FrameLoop::Step();
  EXPECT_THAT(Calls(), ElementsAre("start -50", "start -40", "start 246", "ready",      //
                                   "before", "update -50", "update -40", "update 246",  //
                                   "after", "late -50", "late -40", "late 246"));
}

TEST_F(ManagerRunnerTest, OneThatFailsDoesNotStopTheOthers) {
  Reporter* failing = Make(-1);
  failing->fails = true;
  Begin({failing, Make(1)}, {});
  FrameLoop::Step();
  EXPECT_THAT(Calls(), ElementsAre("awake -1", "awake 1", "start -1", "start 1", "update -1", "update 1",
                                   "late -1", "late 1"));
}

TEST_F(ManagerRunnerTest, OwnsItsCopiesAndLeavesTheOriginals) {
  const Ref<Reporter> unique = Make(1), original = Make(2);
  Begin({unique}, {original});
  const Ref<ManagerBase> copy = runner->RuntimeManagers()[1];
  EXPECT_NE(copy, Ref<ManagerBase>(original));
  As<Reporter>(copy.Get())->order = 3;
  EXPECT_EQ(original->order, 2);

  Destroy(runner->object);
  FrameLoop::Step();
  EXPECT_TRUE(unique && original);
  EXPECT_FALSE(copy);
  EXPECT_EQ(ManagerRunner::FindManagerRunner(), nullptr);
}

TEST_F(ManagerRunnerTest, FindsManagersByClass) {
  const Ref<Reporter> first = Make(1);
  Begin({Make(2), first}, {});
  EXPECT_EQ(runner->GetManager<Reporter>(), first);
  EXPECT_EQ(runner->GetManager<RoomManagerBase>(), places);
  EXPECT_EQ(runner->GetManager(ClassOf<RoomManagerBase>::info), nullptr);  // that class and no other
  EXPECT_EQ(runner->GetManager(ClassOf<Places>::info), places);

  Ref<RoomManagerBase> rooms;
  Ref<MenuManagerBase> menus;
  EXPECT_TRUE(runner->FillManager(rooms));
  EXPECT_FALSE(runner->FillManager(menus));
  EXPECT_EQ(rooms, places);

  Scene* other = Scenes::Create("other");
  EXPECT_EQ(ManagerRunner::FindManagerRunner(other), runner);
  EXPECT_EQ(ManagerRunner::FindManagerRunner(other, false), nullptr);
}

// While it is unclear where the saves are, no manager may touch them.
TEST_F(ManagerRunnerTest, ManagersRestWhileTheHubIsAsked) {
  Begin({Make(1)}, {});
  FrameLoop::Step();
  Calls();
  runner->OnFocus += Handler<void()>(runner, [] { calls->push_back("focus"); });
  runner->OnUnfocus += Handler<void()>(runner, [] { calls->push_back("unfocus"); });
  World::Get().TellPause(true);
  World::Get().TellPause(false);
  EXPECT_THAT(Calls(), ElementsAre("unfocus", "focus"));

  *CoreAppConnectionHandler::waitForCoreAppPopup = true;
  World::Get().TellPause(true);
  World::Get().TellPause(false);
  FrameLoop::Step();
  EXPECT_THAT(Calls(), ElementsAre("unfocus", "late 1"));
  CoreAppConnectionHandler::UnlockEvents();
  CoreAppConnectionHandler::UnlockEvents();
  FrameLoop::Step();
  EXPECT_THAT(Calls(), ElementsAre("focus", "update 1", "late 1"));
}

TEST_F(ManagerRunnerTest, TheBackKeyLeavesTheGameOnlyFromTheMainMenu) {
  Begin({}, {});
  for (const bool isInMainMenu : {false, true}) {
    places->isInMainMenu = isInMainMenu;
    Keys::Press(Key::Back);
    FrameLoop::Step();
    Keys::Release(Key::Back);
    FrameLoop::Step();
    EXPECT_EQ(Device::Get().isQuitting, isInMainMenu);
  }
}

TEST_F(ManagerRunnerTest, TheGameBeginsAgainWithTheLoadingScene) {
  std::vector<std::string> loaded;
  Scenes::SetReader([&](std::string_view name, Scene&) {
    loaded.emplace_back(name);
    return std::vector<SceneObject*>();
  });
  Begin({Make(1)}, {Make(2)});
  const Ref<ManagerRunner> old = runner;
  Calls();
  runner->ReloadGame();
  EXPECT_THAT(Calls(), ElementsAre("reload 1", "reload 2"));
  FrameLoop::Step();
  EXPECT_THAT(loaded, ElementsAre("loading"));
  EXPECT_FALSE(old);
}

TEST_F(ManagerRunnerTest, MenusStandInTheCanvasOfItsScene) {
  Begin({}, {});
  EXPECT_EQ(runner->GetRightUpperButtonsParent(), nullptr);
  Transform* canvas = SceneObject::Create("UICanvas")->transform;
  for (const char* name : {"back", "middle", "front"}) SceneObject::Create(name, canvas);
  EXPECT_EQ(runner->GetUIParent(), canvas->Child(2));
  EXPECT_EQ(runner->GetRightUpperButtonsParent(), nullptr);
  SceneObject* buttons = SceneObject::Create("RightUpperCornerButtons", canvas->Child(2));
  EXPECT_EQ(runner->GetRightUpperButtonsParent(), buttons->transform);
}

}  // namespace
