#pragma once

#include "framework/shell/SplashAnimation.h"

namespace Framework::Core {

// Begins the game in the loading scene: the saves lie in the app's own files, and the main scene follows as
// soon as there is room for saves.
class LoadGame : public Component {
 public:
  NOT_STORED int SceneToLoad = 1;

 private:
  NOT_STORED Ref<SplashAnimation> _skyAnimation;  // plays while the first room gets ready

  void OnCreate() override;
  void OnStart() override;
};

}  // namespace Framework::Core
