/*
 * Times the saving of a set of files in two ways that share one writing loop. The plain way writes
 * straight into a test folder and flushes each stream. The other makes a new sandbox over such a
 * folder for each save, writes without flushes and ends with Finish, which is part of the time.
 */
#include <benchmark/benchmark.h>

#include "framework/files/FileInterfaceSandbox.h"
#include "framework/files/Stream.h"
#include "tests/engine/device/TestFolder.h"

// A save of 50 files of 20 KB, against writing the same files once with a flush.
namespace {

constexpr int kFiles = 50;
const std::vector<std::uint8_t> kContent(20'000, 7);

void WriteFiles(IFileInterface& files, bool flush) {
  for (int i = 0; i < kFiles; ++i) {
    const auto stream = files.CreateFile(files.RootPath() + "/Rooms/" + std::to_string(i));
    stream->Write(kContent);
    if (flush) stream->Flush();
  }
}

void WrittenOnce(benchmark::State& state) {
  TestFolder root;
  SimpleFileInterface files(root.path);
  files.CreateDirectory(root / "Rooms");
  for (auto _ : state) WriteFiles(files, true);
}
// Real time counts, as waiting for a disk takes no processor time.
BENCHMARK(WrittenOnce)->Unit(benchmark::kMillisecond)->UseRealTime();

void ThroughTheSandbox(benchmark::State& state) {
  TestFolder root;
  const auto files = std::make_shared<SimpleFileInterface>(root.path);
  files->CreateDirectory(root / "Rooms");
  for (auto _ : state) {
    FileInterfaceSandbox sandbox(files);
    sandbox.CreateDirectories();
    WriteFiles(sandbox, false);
    sandbox.Finish();
  }
}
BENCHMARK(ThroughTheSandbox)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
