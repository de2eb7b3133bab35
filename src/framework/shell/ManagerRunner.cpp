#include "framework/shell/ManagerRunner.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/input/Keys.h"
#include "engine/maths/Lists.h"
#include "engine/time/FrameLoop.h"
#include "framework/files/Scribe.h"
#include "framework/serializer/SerializationMappings.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/ScreenManagerBase.h"
#include "framework/utility/Debug.h"

namespace {

constexpr std::string_view kCanvasName = "UICanvas";
constexpr int kUIParentIndex = 2;  // among the canvas's children
constexpr std::string_view kRightUpperButtonsName = "RightUpperCornerButtons";

void ForgetSubscribers(ManagerBase* manager, const ClassInfo& type) {
  for (const EventField& event : type.events) event.type->clear(event.In(manager));
  for (const ClassInfo* base : type.bases) ForgetSubscribers(manager, *base);
}

}  // namespace

// --- all runners ---

struct ManagerRunner::Running {
  Running() {
    FrameLoop::Add(Phase::Managers, [] { managerRunners->Step<&ManagerRunner::Update>(); });
    FrameLoop::Add(Phase::LateManagers, [] { managerRunners->Step<&ManagerRunner::LateUpdate>(); });
  }

  template <void (ManagerRunner::*step)()>
  void Step() {
    for (std::size_t i = 0; i < runners.size(); ++i) {
      ManagerRunner* runner = runners[i];
      if (runner && runner->_isStarted && runner->IsActiveAndEnabled()) (runner->*step)();
    }
  }

  std::vector<Ref<ManagerRunner>> runners;  // in the order of their creation
};

PerGame<ManagerRunner::Running> ManagerRunner::managerRunners;

ManagerRunner* ManagerRunner::FindManagerRunner(const Scene* scene, bool returnAny) {
  const auto& runners = managerRunners->runners;
  if (scene) {
    for (ManagerRunner* runner : runners) {
      if (runner->object->scene == scene) return runner;
    }
  }
  return returnAny && !runners.empty() ? runners.front().Get() : nullptr;
}

const std::vector<Ref<ManagerBase>>& RunningManagers() {
  static const std::vector<Ref<ManagerBase>> kNone;
  const ManagerRunner* runner = ManagerRunner::FindManagerRunner();
  return runner ? runner->RuntimeManagers() : kNone;
}

// --- coming and going ---

void ManagerRunner::BeforeFirstScene() { SerializationMappings::InitializeAsync(); }

void ManagerRunner::OnCreate() {
  // Managers load what was saved as soon as they awake.
  SerializationMappings::WaitUntilInitialized();

  managerRunners->runners.push_back(this);
  for (ManagerBase* original : instanceManagers) _runtimeManagersList.push_back(CloneAsset(original));
  _runtimeManagersList.insert(_runtimeManagersList.end(), uniqueManagers.begin(), uniqueManagers.end());
  std::ranges::stable_sort(_runtimeManagersList, {}, [](const auto& manager) { return manager->Order(); });
  ForEach("HandleAwake", [this](ManagerBase* manager) { manager->HandleAwake(this); });
}

void ManagerRunner::OnStart() {
  ForEach("HandleStart", [this](ManagerBase* manager) {
    if (auto* rooms = As<RoomManagerBase>(manager)) _roomManager = rooms;
    manager->HandleStart(this);
  });
  _isStarted = true;
  (*OnManagersReady)();
}

void ManagerRunner::OnDestroy() {
  std::erase(managerRunners->runners, this);
  for (const Ref<ManagerBase>& manager : _runtimeManagersList) {
    if (!Contains(uniqueManagers, manager)) Destroy(manager);
  }
}

void ManagerRunner::ReloadGame() {
  *CoreAppConnectionHandler::OnFocusUnlocked -= {this, &ManagerRunner::FocusUnlocked};
  ForEach("HandleReloadGame", [](ManagerBase* manager) {
    ForgetSubscribers(manager, manager->Class());
    manager->HandleReloadGame();
  });
  Scenes::Load(0);
}

// --- every frame ---

template <class Call>
void ManagerRunner::ForEach(const char* name, Call&& call) {
  const std::size_t count = _runtimeManagersList.size();
  for (std::size_t i = 0; i < count; ++i) {
    ManagerBase* manager = _runtimeManagersList[i];
    if (!manager) continue;
    manager->_managerRunner = this;
    Guarded(name, manager, [&] { call(manager); });
  }
}

void ManagerRunner::Update() {
  OnBeforeUpdate();
  ForEach("HandleUpdate", [this](ManagerBase* manager) {
    if (!*CoreAppConnectionHandler::waitForCoreAppPopup) manager->HandleUpdate(this);
  });
  if (Keys::WentDown(Key::Back)) HandleDeviceBackButton();
}

void ManagerRunner::LateUpdate() {
  OnAfterUpdate();
  ForEach("HandleLateUpdate", [this](ManagerBase* manager) { manager->HandleLateUpdate(this); });
}

void ManagerRunner::HandleDeviceBackButton() {
  if ((*ScreenManagerBase::OnBack)().value_or(false)) return;
  if (ScreenManagerBase* screens = *ScreenManagerBase::Instance; screens && screens->CloseWindowInFront())
    return;
  if (_roomManager && _roomManager->IsInMainMenu()) Device::Get().isQuitting = true;
}

void ManagerRunner::OnPause(bool paused) {
  if (paused) {
    OnUnfocus();
    return Scribe::Finish();  // from now on the process may end at any moment
  }
  CoreAppConnectionHandler::CheckAfterFocus();
  if (*CoreAppConnectionHandler::waitForCoreAppPopup) {
    *CoreAppConnectionHandler::OnFocusUnlocked += {this, &ManagerRunner::FocusUnlocked};
  } else {
    OnFocus();
  }
}

void ManagerRunner::FocusUnlocked() {
  *CoreAppConnectionHandler::OnFocusUnlocked -= {this, &ManagerRunner::FocusUnlocked};
  OnFocus();
}

// --- finding things ---

ManagerBase* ManagerRunner::GetManager(const ClassInfo& type) const {
  for (ManagerBase* manager : Existing(_runtimeManagersList)) {
    if (&manager->Class() == &type) return manager;
  }
  return nullptr;
}

Transform* ManagerRunner::GetUIParent() const {
  for (SceneObject* root : object->scene->Roots()) {
    if (root->name != kCanvasName) continue;
    if (root->transform->ChildCount() > kUIParentIndex) return root->transform->Child(kUIParentIndex);
  }
  Debug::LogError(std::string(Class().name) +
                  " UI parent object was not found! The UI canvas template must be in the main scene.");
  return nullptr;
}

Transform* ManagerRunner::GetRightUpperButtonsParent() const {
  const Transform* parent = GetUIParent();
  if (!parent) return nullptr;
  for (int i = 0; i < parent->ChildCount(); ++i) {
    if (parent->Child(i)->object->name == kRightUpperButtonsName) return parent->Child(i);
  }
  Debug::LogError(
      std::string(Class().name) +
      " right corner parent object was not found! The UI canvas template must be in the main scene.");
  return nullptr;
}
