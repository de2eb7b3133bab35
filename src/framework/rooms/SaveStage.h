#pragma once

#include <future>
#include <memory>

#include "framework/files/FileInterfaceSandbox.h"

// Whatever is written to the save while it lives takes effect at Finish, all at once, or not at all. One that
// begins while another lives is part of that.
//
// One that takes several frames rests in between, and has a folder of its own:
//
//   SaveStage stage("TASKS");
//   Write(some);
//   stage.Rest();
//   co_await NextFrame();
//   stage.GoOn();
class SaveStage {
 public:
  explicit SaveStage(const char* folder = "SANDBOX");
  ~SaveStage();
  SaveStage(const SaveStage&) = delete;
  SaveStage& operator=(const SaveStage&) = delete;

  void Rest();
  void GoOn();

  void Finish();
  // The same, but a worker does it: see Scribe. What is part of another stage is done with that.
  std::shared_future<void> FinishLater();

 private:
  std::shared_ptr<IFileInterface> _original;
  std::shared_ptr<FileInterfaceSandbox> _sandbox;  // none: that of the other
};
