#pragma once

#include <memory>

#include "engine/objects/Component.h"
#include "framework/files/hosted/ScriptableFileClient.h"

// The hosted files of the promotions: from one place in released games, from another while developing.
class FileClientCore : public Component {
 public:
  const std::shared_ptr<IFileClient>& FileClient();

 private:
  STORED Ref<ScriptableFileClient> _releaseFileClient;
  STORED Ref<ScriptableFileClient> _developmentClient;
  STORED Ref<ScriptableFileClient> _localClient;  // for designers to keep a third one at hand
  STORED std::string _localPathInProvider = "CrossPromo/";

  std::shared_ptr<IFileClient> _fileClient;
};
