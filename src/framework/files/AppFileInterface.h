#pragma once

#include "engine/objects/Event.h"
#include "engine/time/PerGame.h"
#include "framework/files/IFileInterface.h"

// Where the game's save lies now: the app's own folder or that of the hub app, and during a save its sandbox.
// Ask anew for each piece of work: nobody meets what is still being written.
class AppFileInterface {
 public:
  static std::shared_ptr<IFileInterface> FileInterface();  // none before the loading scene
  // For what Scribe is going to do, and for folders: does not wait.
  static std::shared_ptr<IFileInterface> ForScribe();
  static void SetFileInterface(std::shared_ptr<IFileInterface> value);

  static inline PerGame<Event<IFileInterface*>> FileInterfaceChanged;
};
