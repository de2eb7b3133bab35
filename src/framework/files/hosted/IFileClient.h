#pragma once

#include <cstdint>
#include <functional>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"

enum class InitializationState { NotInitialized, NoInternet, Initializing, Initialized, Failed };

enum class FileState {
  None,
  Ready,  // as far as anybody can tell
  Downloading,
  RequireUpdate,
};

class InternetNotReachableException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

using ProgressDelegate = std::function<void(std::uint64_t progress, std::uint64_t total)>;  // bytes

// Works on a local file and answers the path of what it made of it, which takes the file's place.
using PreprocessDelegate = std::function<Task<std::string>(std::string path, CancellationToken token)>;

struct RUNTIME GetFileParameters {
  explicit GetFileParameters(std::string key) : Key(std::move(key)) {}

  std::string Key;
  ProgressDelegate ProgressCallback;  // for clients that tell
  PreprocessDelegate Preprocess;      // before the file is handed out for the first time
};

// Files that the game does not ship but fetches by key: pictures, texts, catalogues. A directory is the start
// of a key.
class IFileClient {
 public:
  virtual ~IFileClient() = default;

  virtual Event<InitializationState>& InitStateChanged() = 0;
  virtual InitializationState InitState() const = 0;

  // Makes the client ready, again when forced. How it went is told by the state.
  virtual Task<> InitializeAsync(bool force, CancellationToken token) = 0;
  // The local path of the file, fetched when needed; empty when it cannot be had.
  virtual Task<std::string> GetFileAsync(GetFileParameters parameters, CancellationToken token) = 0;
  // Works on the local file of a key; false when there is none.
  virtual Task<bool> ProcessFile(std::string key, PreprocessDelegate preprocess, CancellationToken token) = 0;
  virtual Task<FileState> GetFileState(std::string key, CancellationToken token) = 0;  // fetches nothing
  virtual Task<std::vector<std::string>> ListFilesAsync(std::string directory, CancellationToken token) = 0;
  virtual Task<> DeleteCache() = 0;
};

// For clients: runs the step, if there is one, and puts what it made in the place of the file.
Task<> ProcessInPlace(std::string path, PreprocessDelegate preprocess, CancellationToken token);
