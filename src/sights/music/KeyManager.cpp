#include "sights/music/KeyManager.h"

#include "framework/interaction/Draggable.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/ListExtensions.h"

void KeyManager::OnCreate() {
  _keyList = {&key1, &key2, &key3, &key4, &key5};
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &KeyManager::FindKeyHere};
}

void KeyManager::OnStart() {
  if (std::ranges::none_of(_keyList, &KeyWatcher::hasBeenGenerated)) GenerateRandomKey();
}

void KeyManager::GenerateRandomKey() {
  std::vector<KeyWatcher*> hidden = _keyList;
  std::erase_if(hidden, [](const KeyWatcher* key) { return key->hasBeenGenerated || key->hasBeenTapped; });
  if (!hidden.empty()) Random::Pick(hidden)->hasBeenGenerated = true;
}

KeyManager::KeyWatcher* KeyManager::GetGeneratedKey() {
  const auto isOut = [](const KeyWatcher* key) { return key->hasBeenGenerated && !key->hasBeenTapped; };
  return First(_keyList, isOut);
}

// A room that was read from a save is a scene of another name. Its SaveHierarchy still has the first one.
void KeyManager::FindKeyHere() {
  const KeyWatcher* key = GetGeneratedKey();
  const Room* room = CurrentRoom();
  if (!key || !room || key->sceneReference.GetSceneName() != room->SaveHierarchy.GetSceneName()) return;
  SceneObject* thing = key->keyReference.SceneObject();
  if (!thing) return;
  thing->SetActive(true);
  if (auto* draggable = thing->Get<Draggable>()) {
    draggable->onPointerDown += {this, &KeyManager::TakeKey};
  }
}

void KeyManager::TakeKey(DownInputData touch) {
  auto* draggable = dynamic_cast<Draggable*>(touch.target.Get());
  if (!draggable) return;
  draggable->onPointerDown -= {this, &KeyManager::TakeKey};
  const auto isIt = [&](const KeyWatcher* key) {
    return key->keyReference.SceneObject() == draggable->object;
  };
  const auto found = std::ranges::find_if(_keyList, isIt);
  if (found != _keyList.end()) (*found)->hasBeenTapped = true;
  GenerateRandomKey();
}
