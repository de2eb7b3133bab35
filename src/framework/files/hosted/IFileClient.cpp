/*
 * Runs a step on a local file and moves what it made onto the file's own path.
 */
#include "framework/files/hosted/IFileClient.h"

#include <filesystem>

Task<> ProcessInPlace(std::string path, PreprocessDelegate preprocess, CancellationToken token) {
  if (!preprocess) co_return;
  const std::string processed = co_await preprocess(path, token);
  // The step changed the file itself, and nothing is left to move.
  if (processed == path) co_return;
  std::error_code isElsewhere;  // on another disk
  std::filesystem::rename(processed, path, isElsewhere);
  if (!isElsewhere) co_return;
  // A rename cannot cross file systems. These overloads throw, so a failed copy reaches the caller
  // and leaves the processed file.
  std::filesystem::copy_file(processed, path, std::filesystem::copy_options::overwrite_existing);
  std::filesystem::remove(processed);
}
