#pragma once

#include "framework/identity/GuidComponent.h"
#include "framework/identity/RuntimeSceneReference.h"
#include "framework/input/IInput.h"

// A hunt for five hidden keys. One of them is out at a time: it appears when its room opens, and whoever
// touches it sends out the next one. Only rooms that are loaded together with this object can hide one.
class KeyManager : public Component {
 public:
  struct KeyWatcher {
    GuidReference keyReference;
    RuntimeSceneReference sceneReference;  // the room's SaveHierarchy
    bool hasBeenTapped = false;            // found
    bool hasBeenGenerated = false;         // sent out
  };

  KeyWatcher key1, key2, key3, key4, key5;

 private:
  void OnCreate() override;
  void OnStart() override;
  void FindKeyHere();
  void TakeKey(DownInputData touch);
  void GenerateRandomKey();
  KeyWatcher* GetGeneratedKey();  // the one that is out, or nullptr

  std::vector<KeyWatcher*> _keyList;
};
