#pragma once

#include "framework/shell/SplashAnimation.h"

// Begins the game in the loading scene: finds where the saves lie, and goes on to the main scene. On a full
// device it waits until somebody has made room for them.
class LoadGame : public Component {
 public:
  NOT_STORED int SceneToLoad = 1;

 private:
  NOT_STORED Ref<SplashAnimation> _skyAnimation;  // plays while the first room gets ready

  void OnCreate() override;
  void OnStart() override;
  void OnUpdate() override;
  void FindSave();
  void StartLoad();

  bool _isDeviceFull = false;
};
