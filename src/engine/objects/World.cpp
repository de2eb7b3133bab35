// The life cycle of objects: every hook comes once and in its order, though hooks may change or end anything.
// Assumes the main thread, and that nobody keeps a bare pointer beyond the frame.
// Steps: mark a batch active, OnCreate for all, OnEnable for all, OnStart in the next start phase; at the end
// OnDisable, OnDestroy, the identity goes, and with the frame the memory.
// Scenes own roots, objects their children and components, `_ended` what awaits Free; hook lists only refer.

#include "engine/objects/World.h"

#include <algorithm>
#include <stdexcept>

#include "engine/log/Border.h"
#include "engine/objects/Later.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/Time.h"

namespace {

PerGame<World> world;

constexpr int kMostGenerations = 10;  // in a frame; no thing of the town needs more than two

bool Has(std::uint32_t hooks, Hook hook) { return hooks & std::uint32_t(hook); }

// Each may add others meanwhile, and remove itself.
template <class Call>
void ForEachComponent(const SceneObject* object, Call&& call) {
  // The index moves on only while the component is still in its place: of A, B and C, when B
  // removes itself, C moves to 1 and comes next. The list is read afresh each time, since an
  // addition may move its memory.
  for (std::size_t i = 0; i < object->Components().size();) {
    Component* component = object->Components()[i];
    call(component);
    if (i < object->Components().size() && object->Components()[i] == component) ++i;
  }
}

}  // namespace

World& World::Get() { return *world; }

// Ties the steps of an object's life to the phases of the frame loop. RunStarts is entered in
// three phases, so that what contacts or physics hooks have made need not wait for the next frame.
// The survivors' scene is kept apart from the loaded ones, and TakeDown empties it after them.
World::World() : survivors(std::make_unique<Scene>()) {
  survivors->name = "Survivors";
  survivors->isLoaded = true;
  FrameLoop::Add(Phase::Posted, [] { world->LoadScenes(); });
  FrameLoop::Add(Phase::Start, [] { world->RunStarts(); });
  FrameLoop::Add(Phase::PhysicsHooks,
                 [] { world->RunHooks<&Component::OnPhysicsStep>(world->_physicsSteps, "OnPhysicsStep"); });
  FrameLoop::Add(Phase::Contacts, [] { world->RunStarts(); });  // nobody hears a contact before its OnStart
  FrameLoop::Add(Phase::StartAgain, [] { world->RunStarts(); });
  FrameLoop::Add(Phase::Update, [] { world->RunHooks<&Component::OnUpdate>(world->_updates, "OnUpdate"); });
  FrameLoop::Add(Phase::LateUpdate,
                 [] { world->RunHooks<&Component::OnLateUpdate>(world->_lateUpdates, "OnLateUpdate"); });
  FrameLoop::Add(Phase::Destruction, [] { world->RunDestructions(); });
  FrameLoop::Add(Phase::LastDestruction, [] { world->RunDestructions(); });
  FrameLoop::Add(Phase::Freeing, [] { world->Free(); });
}

// --- making ---

SceneObject* World::MakeSceneObject(std::string name, Transform* parent, Scene* scene) {
  auto* object = MakeObject<SceneObject>();
  object->name = std::move(name);
  Add(object, ClassOf<Transform>::info);
  // With neither parent nor scene the object stays inactive, because Mark wants a scene for
  // whatever has no parent.
  if (parent) {
    SetParent(object->transform, parent, false);
  } else if (scene) {
    Adopt({&object, 1}, scene);
  }
  return object;
}

// Gathers the hooks of a class and its bases up to Component, which is left out. The type must
// derive from Component, or the walk would run past the last base; Add checks that first.
std::uint32_t World::HooksOf(const ClassInfo& type) {
  std::uint32_t hooks = 0;
  for (const ClassInfo* at = &type; at != &ClassOf<Component>::info; at = at->Base()) hooks |= at->hooks;
  return hooks;
}

Component* World::Add(SceneObject* object, const ClassInfo& type) {
  if (!type.Is(ClassOf<Component>::info)) {
    throw std::invalid_argument("a " + std::string(type.name) + " is no component");
  }
  auto* component = static_cast<Component*>(MakeObject(type));
  component->_hooks = HooksOf(type);
  // The object keeps the union of its components' hooks, so that Tell and AdoptScene can pass over
  // a whole object with one test.
  object->_hooks |= component->_hooks;
  component->object = object;
  // Still null for an object's first transform; TakePlaceOf sets it then.
  component->transform = object->transform;
  if (auto* transform = As<Transform>(component)) {
    TakePlaceOf(object->transform, transform);
  } else {
    object->_components.push_back(component);
  }
  if (object->_activeInHierarchy) {
    Create(component);
    // While the object is joining, Refresh turns the component on in its last pass, after every
    // OnCreate of the batch.
    if (!object->_joining) TurnOn(component);
  }
  return component;
}

// An object has one transform, and it comes first.
void World::TakePlaceOf(Transform* old, Transform* replacement) {
  SceneObject* object = replacement->object;
  object->transform = replacement;
  if (!old) {
    object->_components.insert(object->_components.begin(), replacement);
    replacement->transform = replacement;
    return;
  }
  object->_components.front() = replacement;
  // Each component keeps its own pointer to the transform, so all of them have to be turned to the
  // new one.
  for (Component* component : object->_components) component->transform = replacement;
  replacement->_localPosition = old->_localPosition;
  replacement->_localRotation = old->_localRotation;
  replacement->_localScale = old->_localScale;
  // Parent, children and followers are taken out of the old transform, so that it refers to none
  // of them while it waits for Free. The replacement keeps the old one's index among its siblings.
  replacement->_parent = std::exchange(old->_parent, nullptr);
  if (replacement->_parent) std::ranges::replace(replacement->_parent->_children, old, replacement);
  replacement->_children = std::exchange(old->_children, {});
  for (Transform* child : replacement->_children) child->_parent = replacement;
  replacement->_followers = std::exchange(old->_followers, nullptr);
  // A new transform starts out as changed, and followers are told only once until somebody asks
  // for the placement. Cleared first, the flag lets MarkChanged count this as a new change.
  replacement->_changed = false;
  replacement->MarkChanged();
  replacement->OnMoved();
  End(old);
}

// Gives all roots their scene before Refresh wakes any of them, since Mark reads the scene to
// decide whether a root is active. In one batch, every OnCreate comes before the first OnEnable,
// across roots too.
void World::Adopt(std::span<SceneObject* const> roots, Scene* scene) {
  ++hierarchyChanges;
  for (SceneObject* root : roots) {
    AdoptScene(root, scene);
    scene->_roots.push_back(root);
  }
  Refresh(roots);
}

void World::AdoptScene(SceneObject* object, Scene* scene) {
  object->scene = scene;
  if (Has(object->_hooks, Hook::OnJoin)) {
    for (Component* component : object->_components) {
      if (Has(component->_hooks, Hook::OnJoin)) Guarded("OnJoin", component, [&] { component->OnJoin(); });
    }
  }
  // Children follow after the object's own OnJoin, so at that time they still have their former
  // scene.
  for (Transform* child : object->transform->_children) AdoptScene(child->object, scene);
}

// --- coming to life and going to rest ---

void World::Mark(SceneObject* object, std::vector<SceneObject*>& changed) {
  if (object->_destroyed) return;  // hooks may move it, but nobody wakes it any more
  const Transform* parent = object->transform->_parent;
  const bool above = parent ? parent->object->_activeInHierarchy : object->scene != nullptr;
  const bool active = object->_active && above;
  // What stands below depends on this state alone, so if it stays the same the whole branch can be
  // left out. An object switched on below an inactive parent ends here, too.
  if (active == object->_activeInHierarchy) return;
  object->_activeInHierarchy = active;
  changed.push_back(object);
  for (Transform* child : object->transform->_children) Mark(child->object, changed);
}

// Takes up that objects, and all below them, have become active or inactive. Hooks may change anything
// meanwhile, so each step looks afresh.
void World::Refresh(std::span<SceneObject* const> tops) {
  // The generation measures how deep making is nested, not how much is made. It is put back at the
  // end, so two objects made side by side count once, while one made by the other's OnCreate
  // counts one more.
  const int generation = _generation;
  const bool hadMade = std::exchange(_hasMade, false);
  // Takes the member's memory for this run and returns it at the end. A Refresh that a hook sets
  // off meanwhile finds an empty list and cannot disturb this one.
  std::vector<SceneObject*> changed = std::exchange(_changed, {});
  for (SceneObject* top : tops) Mark(top, changed);
  for (SceneObject* object : changed) {
    if (object->_activeInHierarchy) {
      // Holds TurnOn back in Add and SetEnabled until the last pass. Otherwise a component could
      // get its OnEnable before others of the batch have had their OnCreate.
      object->_joining = true;
      continue;
    }
    ForEachComponent(object, [this](Component* component) {
      TurnOff(component);
      Later::Get().StopRoutines(component, false);
    });
  }
  for (SceneObject* object : changed) {
    ForEachComponent(object, [&](Component* component) {
      // Asked again for each component, because a hook just before may have switched the object
      // off.
      if (object->_activeInHierarchy) Create(component);
    });
  }
  for (SceneObject* object : changed) {
    // Cleared before the object's own OnEnable calls: what these add is turned on at once, and
    // TurnOn ignores it when the loop gets there.
    object->_joining = false;
    ForEachComponent(object, [&](Component* component) {
      if (object->_activeInHierarchy) TurnOn(component);
    });
  }
  changed.clear();
  _changed = std::move(changed);
  _generation = generation;
  _hasMade = hadMade;
}

void World::RefuseEndlessMaking() {
  // Only the first thing made since the flag was cleared opens a generation. If A makes B and C,
  // both belong to one; if B then makes D, that is the next. The eleventh throws.
  if (!std::exchange(_hasMade, true)) ++_generation;
  if (_generation <= kMostGenerations) return;
  throw std::logic_error(
      "what it makes makes something again, and so on for ever: one of them has to wait for an event");
}

void World::Create(Component* component) {
  // Set before the hook runs, the bit keeps OnCreate from coming twice when the hook itself leads
  // back here. The component enters the frame lists once, and stays there even while it is off.
  if (component->_state & (Component::kCreated | Component::kDestroyed)) return;
  component->_state |= Component::kCreated;
  if (Has(component->_hooks, Hook::OnPhysicsStep)) _physicsSteps.push_back(component);
  if (Has(component->_hooks, Hook::OnUpdate)) _updates.push_back(component);
  if (Has(component->_hooks, Hook::OnLateUpdate)) _lateUpdates.push_back(component);
  if (Has(component->_hooks, Hook::OnCreate)) {
    Guarded("OnCreate", component, [&] { component->OnCreate(); });
  }
}

void World::TurnOn(Component* component) {
  constexpr int kRelevant =
      Component::kEnabled | Component::kCreated | Component::kOn | Component::kDestroyed;
  // Goes on only if enabled and created are set and neither on nor destroyed is. That makes it
  // harmless to call again for a component that is already on.
  if ((component->_state & kRelevant) != (Component::kEnabled | Component::kCreated)) return;
  if (component->object->_destroyed) return;
  component->_state |= Component::kOn;
  // Switched off and on before its start, a component is listed twice. RunStarts sets kStarted at
  // the first visit and so skips the second.
  if (!(component->_state & Component::kStarted)) _starts.push_back(component);
  if (Has(component->_hooks, Hook::OnEnable)) {
    Guarded("OnEnable", component, [&] { component->OnEnable(); });
  }
}

// Clears the bit before the hook, so that an OnDisable that leads back here ends at once and every
// OnDisable answers one TurnOn.
void World::TurnOff(Component* component) {
  if (!(component->_state & Component::kOn)) return;
  component->_state &= ~Component::kOn;
  if (Has(component->_hooks, Hook::OnDisable)) {
    Guarded("OnDisable", component, [&] { component->OnDisable(); });
  }
}

void World::SetActive(SceneObject* object, bool active) {
  if (object->_active == active || object->_destroyed) return;
  object->_active = active;
  Refresh({&object, 1});
}

void World::SetEnabled(Component* component, bool enabled) {
  if (component->IsEnabled() == enabled) return;
  // Known to differ, so flipping sets it right. It must be done before TurnOn, which looks at this
  // very bit.
  component->_state ^= Component::kEnabled;
  if (!enabled) {
    TurnOff(component);
  } else if (component->object->_activeInHierarchy && !component->object->_joining) {
    TurnOn(component);
  }
}

// --- frames ---

// What is created meanwhile joins in the next frame.
template <void (Component::*hook)()>
void World::RunHooks(const Hooks& components, const char* name) {
  // Fixed before the first call, since hooks may append to the list. Nothing is taken out before
  // Free, so the indices hold, and what has ended meanwhile is passed over by its state.
  const std::size_t count = components.size();
  for (std::size_t i = 0; i < count; ++i) {
    Component* component = components[i];
    if ((component->_state & Component::kRunning) != Component::kRunning) continue;
    Guarded(name, component, [component] { (component->*hook)(); });
  }
}

// What is made meanwhile starts, too.
void World::RunStarts() {
  std::size_t next = _starts.size();
  for (std::size_t i = 0; i < _starts.size(); ++i) {
    // Reached the end of what was listed when this batch began. If 3 were waiting and their
    // OnStart calls added 2, the next batch is 3 to 4, and whatever it makes opens a new
    // generation.
    if (i == next) {
      next = _starts.size();
      _hasMade = false;
    }
    Component* component = _starts[i];
    // Only what is on and not yet started goes on. What was switched off meanwhile loses its
    // entry, but TurnOn lists it again because kStarted is still missing.
    if ((component->_state & Component::kRunning) != Component::kOn) continue;
    component->_state |= Component::kStarted;
    if (!Has(component->_hooks, Hook::OnStart)) continue;
    const bool hasStarted = Guarded("OnStart", component, [&] { component->OnStart(); });
    // What makes things without end is saved with those that it has made. Switched off, none of them goes on
    // at the next visit.
    if (!hasStarted && _generation > kMostGenerations) SetEnabled(component, false);
  }
  _starts.clear();
  _generation = 0;
  _hasMade = false;
}

bool World::Hears(const SceneObject* object, Hook hook) { return Has(object->_hooks, hook); }

void World::Tell(SceneObject* object, Hook hook, const ContactReport& report) {
  if (!Hears(object, hook)) return;
  // Unlike OnUpdate, reports also reach components that are switched off, as long as they have
  // been created and not destroyed. One that is on but has not had its OnStart is left out.
  ForEachComponent(object, [&](Component* component) {
    const int state = component->_state;
    const bool isAlive = (state & (Component::kCreated | Component::kDestroyed)) == Component::kCreated;
    const bool isToStart = (state & Component::kRunning) == Component::kOn;  // made by a report just now
    if (!isAlive || isToStart || !Has(component->_hooks, hook)) return;
    Guarded("a contact report", component, [&] {
      switch (hook) {
        case Hook::OnContactBegin:
          return component->OnContactBegin(report);
        case Hook::OnContactStay:
          return component->OnContactStay(report);
        case Hook::OnContactEnd:
          return component->OnContactEnd(report);
        case Hook::OnTriggerEnter:
          return component->OnTriggerEnter(report);
        case Hook::OnTriggerStay:
          return component->OnTriggerStay(report);
        case Hook::OnTriggerExit:
          return component->OnTriggerExit(report);
        default:
          return;
      }
    });
  });
}

template <void (Component::*hook)(bool)>
void World::TellAll(Hook bit, const char* name, bool value) {
  for (Component* component : Scenes::All<Component>()) {
    if (!(component->_state & Component::kOn) || !Has(component->_hooks, bit)) continue;
    Guarded(name, component, [&] { (component->*hook)(value); });
  }
}

void World::TellPause(bool paused) { TellAll<&Component::OnPause>(Hook::OnPause, "OnPause", paused); }

void World::TellFocus(bool focused) { TellAll<&Component::OnFocus>(Hook::OnFocus, "OnFocus", focused); }

// --- hierarchy ---

void World::Detach(SceneObject* object) {
  // Mostly it is the last one: it was made there, or all go one by one.
  const auto remove = [](auto& siblings, auto* one) {
    // Searched from the back. The base of a reverse iterator lies one element further on, so it
    // takes a step first: for the last of 3, found.base() is the end and next(found).base() is
    // index 2.
    const auto found = std::find(siblings.rbegin(), siblings.rend(), one);
    if (found != siblings.rend()) siblings.erase(std::next(found).base());
  };
  Transform* transform = object->transform;
  if (transform->_parent) {
    remove(transform->_parent->_children, transform);
    transform->_parent = nullptr;
  } else if (object->scene) {
    // The object keeps its scene, by which SetParent knows afterwards whether it belongs among the
    // roots.
    remove(object->scene->_roots, object);
  }
}

void World::SetParent(Transform* child, Transform* parent, bool keepWorldPlacement) {
  if (child->_parent == parent) return;
  // An object counts as below itself, so this refuses the child as its own parent, too. A loop
  // would leave every walk up or down the hierarchy without an end.
  if (parent && parent->IsBelow(child)) {
    Log::Error("an object cannot stand below itself", child);
    return;
  }
  Vector3 position, scale;
  Quaternion rotation;
  // Read before Detach, because afterwards the world placement is worked out from the new parent.
  if (keepWorldPlacement) {
    position = child->Position();
    rotation = child->Rotation();
    scale = child->Scale();
  }

  ++hierarchyChanges;
  SceneObject* object = child->object;
  Transform* oldParent = child->_parent;
  Detach(object);
  child->_parent = parent;
  if (parent) {
    parent->_children.push_back(child);
    // Only a change of scene brings OnJoin; moving within one does not.
    if (object->scene != parent->object->scene) AdoptScene(object, parent->object->scene);
  } else if (object->scene) {
    object->scene->_roots.push_back(object);
  }
  child->MarkChanged();
  child->OnParentChanged();

  if (keepWorldPlacement) {
    const Vector3 above = parent ? parent->Scale() : Vector3{1, 1, 1};
    const auto divide = [](float whole, float part, float unchanged) {
      // A world scale of 2 below a parent of scale 4 becomes 0.5. Below a parent of scale 0 no
      // local value could restore it, so the child keeps the one that it has.
      return part == 0 ? unchanged : whole / part;
    };
    const Vector3 local = child->LocalScale();
    child->SetLocalScale({divide(scale.x, above.x, local.x), divide(scale.y, above.y, local.y),
                          divide(scale.z, above.z, local.z)});
    child->SetRotation(rotation);
    child->SetPosition(position);
  }
  // The new parent may be active where the old one was not, or the other way round. Hooks run only
  // now, with links and placement complete.
  Refresh({&object, 1});
  TellChildrenChanged(oldParent);
  TellChildrenChanged(parent);
}

void World::TellChildrenChanged(Transform* parent) {
  if (!parent) return;
  ForEachComponent(parent->object, [](Component* component) {
    if (!(component->_state & Component::kOn) || !Has(component->_hooks, Hook::OnChildrenChanged)) return;
    Guarded("OnChildrenChanged", component, [&] { component->OnChildrenChanged(); });
  });
}

void World::SetSiblingIndex(Transform* transform, int index) {
  ++hierarchyChanges;
  const auto move = [index](auto& siblings, auto* one) {
    std::erase(siblings, one);
    // Limited by the count without the object itself: of 3 siblings 2 are left, so index 5 becomes
    // 2, the last place, and -1 becomes 0.
    siblings.insert(siblings.begin() + std::clamp<std::ptrdiff_t>(index, 0, std::ssize(siblings)), one);
  };
  if (transform->_parent) {
    move(transform->_parent->_children, transform);
    TellChildrenChanged(transform->_parent);
  } else if (transform->object->scene) {
    move(transform->object->scene->_roots, transform->object);
  }
}

void World::SetScene(SceneObject* root, Scene* scene) {
  // Below a parent the scene comes from the parent, so only a root can be moved by itself.
  if (root->transform->_parent) throw std::invalid_argument(root->name + " is no root object");
  if (root->scene == scene) return;
  Detach(root);
  Adopt({&root, 1}, scene);
}

// --- the end ---

void World::DestroyLater(Object* object, float seconds) {
  // 0 is always due, so without a delay the object goes in the next destruction phase. Null is
  // ignored.
  if (object) _endings.push_back({object, seconds > 0 ? Time::Now() + seconds : 0});
}

// True from the moment that the end is asked for, even if it is due only seconds later, and also
// for whatever stands below or belongs to such an object. Null and what is already gone count as
// well.
bool World::IsBeingDestroyed(const Object* object) const {
  const auto isListed = [this](const Object* one) {
    return std::ranges::any_of(
        _endings, [&](const Ending& ending) { return ending.object.InstanceId() == one->InstanceId(); });
  };
  if (!object || !Object::ById(object->InstanceId()) || isListed(object)) return true;
  const auto* component = As<const Component>(object);
  const auto* owner = component ? component->object : As<const SceneObject>(object);
  for (; owner; owner = owner->transform->_parent ? owner->transform->_parent->object : nullptr) {
    if (owner->_destroyed || isListed(owner)) return true;
  }
  return false;
}

void World::RunDestructions() {
  constexpr double kDone = -1;
  for (std::size_t i = 0; i < _endings.size(); ++i) {  // hooks may ask for more
    if (_endings[i].due > Time::Now()) continue;
    DestroyNow(_endings[i].object);
    // Marked, not erased, so that the indices hold while hooks append more. The entry is looked up
    // anew, since the list may have moved during DestroyNow.
    _endings[i].due = kDone;
  }
  std::erase_if(_endings, [](const Ending& ending) { return ending.due == kDone; });
}

void World::DestroyNow(Object* object) {
  if (!object || !Object::ById(object->InstanceId())) return;
  if (auto* top = As<SceneObject>(object)) return DestroyObjects(top);
  if (auto* component = As<Component>(object)) return DestroyComponent(component);
  if (auto* asset = As<DataAsset>(object); asset && asset->_isCreated) {
    Guarded("OnDestroy", asset, [&] { asset->OnDestroy(); });
  }
  End(object);
}

void World::DestroyComponent(Component* component) {
  SceneObject* object = component->object;
  if (component == object->transform) {
    Log::Error("a transform goes only with its object", component);
    return;
  }
  if (component->_state & Component::kDestroyed) return;
  TurnOff(component);
  if (component->_state & Component::kDestroyed) return;  // by its own OnDisable
  // OnDestroy answers OnCreate: a component that was never active gets neither.
  const bool wasCreated = component->_state & Component::kCreated;
  // Set before the hook, so that a component that destroys itself in its OnDestroy is turned away
  // above.
  component->_state |= Component::kDestroyed;
  if (wasCreated && Has(component->_hooks, Hook::OnDestroy)) {
    Guarded("OnDestroy", component, [&] { component->OnDestroy(); });
  }
  std::erase(object->_components, component);
  End(component);
}

// Ends an object with all below it, in passes over the whole branch: mark, OnDisable for all,
// OnDestroy for all, then End. So an OnDestroy can still reach the other objects of the branch,
// whose identities are all still there.
void World::DestroyObjects(SceneObject* top) {
  if (top->_destroyed) return;
  std::vector<SceneObject*> all;
  const auto collect = [&all](auto&& self, SceneObject* object) -> void {
    if (object->_destroyed) return;
    // Marks the whole branch before the first hook runs. From then on Mark, TurnOn and SetActive
    // refuse these objects, so no hook can wake them again.
    object->_destroyed = true;
    all.push_back(object);
    for (Transform* child : object->transform->_children) self(self, child->object);
  };
  collect(collect, top);
  for (SceneObject* object : all) {
    ForEachComponent(object, [this](Component* component) { TurnOff(component); });
  }
  for (SceneObject* object : all) {
    ForEachComponent(object, [](Component* component) {
      // The state from before the mark decides: only what was created and had not been destroyed
      // gets the hook.
      const int state = component->_state;
      component->_state |= Component::kDestroyed;
      if ((state & (Component::kCreated | Component::kDestroyed)) != Component::kCreated) return;
      if (!Has(component->_hooks, Hook::OnDestroy)) return;
      Guarded("OnDestroy", component, [&] { component->OnDestroy(); });
    });
  }
  for (const SceneObject* object : all) {  // what hooks have put below them goes too
    const std::vector<Transform*>& children = object->transform->_children;
    for (std::size_t i = 0; i < children.size();) {
      if (children[i]->object->_destroyed) {
        ++i;
      } else {
        // The call detaches that child from this list, so the next one moves to the same index and
        // i stays.
        DestroyObjects(children[i]->object);
      }
    }
  }
  // Read after the hooks, which may have moved the object, and before Detach clears it.
  Transform* parent = top->transform->_parent;
  for (SceneObject* object : all) {
    const Transform* above = object->transform->_parent;
    // Objects inside the branch keep their links, as their parent goes with them. Only the top,
    // and those now below a living parent or none, must leave a list that lives on.
    if (object == top || !above || !above->object->_destroyed)
      Detach(object);  // hooks may have moved it away
    object->_activeInHierarchy = false;
    for (Component* component : object->_components) End(component);
    End(object);
  }
  TellChildrenChanged(parent);
}

// The object is none from here on; its memory stays until the frame ends, since it may be running its own
// method.
void World::End(Object* object) {
  if (!Object::ById(object->InstanceId())) return;  // its OnDestroy has ended all that it belongs to
  if (auto* component = As<Component>(object)) {
    component->_state |= Component::kDestroyed;
    component->_state &= ~Component::kOn;
    Later::Get().StopRoutines(component, true);
    Later::Get().CancelAll(component);
    // Tells Free that the hook lists hold something that has to go. They are not touched here,
    // because one of them may just be running.
    _hooksEnded = true;
    ++hierarchyChanges;
  }
  Identities::Leave(object->InstanceId());
  // The check at the top lets each object in only once, so Free deletes it once.
  _ended.push_back(object);
}

void World::Free() {
  if (std::exchange(_hooksEnded, false)) {
    const auto isDestroyed = [](const Component* component) {
      return component->_state & Component::kDestroyed;
    };
    // The lists hold bare pointers, so they are cleared of the ended components before their
    // memory goes.
    for (Hooks* hooks : {&_physicsSteps, &_updates, &_lateUpdates, &_starts})
      std::erase_if(*hooks, isDestroyed);
  }
  // The list is taken out first; what a destructor ends meanwhile goes into a new one and waits
  // for the next Free.
  for (Object* object : std::exchange(_ended, {})) delete object;
}

void World::TakeDown() {
  while (!loadedScenes.empty()) UnloadScene(loadedScenes.back());
  while (!survivors->_roots.empty()) DestroyNow(survivors->_roots.back());
  for (Object* object : Identities::All()) {  // templates and assets
    // An earlier object's OnDestroy may have ended this one. Its memory is there until Free, so
    // its number can still be read.
    if (Object::ById(object->InstanceId())) DestroyNow(object);
  }
  Free();
}

void EndGame() {
  // A world that was never made is not made just to be taken down. Objects go before the game
  // state ends, as their last hooks may still use it.
  if (world.IfMade()) world->TakeDown();
  GameState::End();
}

void Destroy(Object* object, float seconds) { world->DestroyLater(object, seconds); }
void DestroyNow(Object* object) { world->DestroyNow(object); }
bool IsBeingDestroyed(const Object* object) { return world->IsBeingDestroyed(object); }
