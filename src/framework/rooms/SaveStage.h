#pragma once

#include <future>
#include <memory>

#include "framework/files/FileInterfaceSandbox.h"
#include "framework/utility/Framework.h"

namespace Framework::Core {

// Whatever is written to the save while it lives takes effect at Finish, all at once, or not at all. One that
// begins while another lives is part of that.
class SaveStage {
 public:
  SaveStage();
  ~SaveStage();
  SaveStage(const SaveStage&) = delete;
  SaveStage& operator=(const SaveStage&) = delete;

  void Finish();
  // The same, but a worker does it: see Scribe. What is part of another stage is done with that.
  std::shared_future<void> FinishLater();

 private:
  void Leave();

  std::shared_ptr<FileInterface::IFileInterface> _original;
  std::shared_ptr<FileInterface::FileInterfaceSandbox> _sandbox;  // none: that of the other
};

}  // namespace Framework::Core
