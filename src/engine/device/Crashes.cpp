#include "engine/device/Crashes.h"

#include <dlfcn.h>
#include <execinfo.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <unistd.h>

#include <array>
#include <csignal>
#include <filesystem>
#include <fstream>
#include <vector>

#include "engine/device/Device.h"
#include "engine/objects/Object.h"

namespace {

constexpr std::uintptr_t kNoMemory = 65536;  // bytes from nullptr on that the system gives to nobody
constexpr std::size_t kStack = 65536;        // bytes, for the case that the usual one is full

// A process that ends may not ask for memory.
std::array<char, 4096> marks{};  // the path of their file
std::array<char, 256> lastWords{};

template <std::size_t size>
void Copy(const std::string& text, std::array<char, size>& to) {
  to[text.copy(to.data(), size - 1)] = '\0';
}

std::filesystem::path Marks() { return Device::Get().persistentData / "crashes.txt"; }

std::vector<std::string> ReadMarks() {
  std::vector<std::string> read;
  std::ifstream file(Marks());
  for (std::string line; std::getline(file, line);) read.push_back(line);
  return read;
}

// For addr2line.
[[gnu::noinline]] std::string PlaceOfFault() {
  void* frames[4];  // this one, the handler, the signal, and then whose fault it is
  Dl_info binary{};
  if (backtrace(frames, 4) < 4 || !dladdr(frames[3], &binary)) return "an unknown place";
  return fmt::format("{:#x} of {}", std::uintptr_t(frames[3]) - std::uintptr_t(binary.dli_fbase),
                     binary.dli_fname);
}

void OnFault(int signal, siginfo_t* info, void*) {
  const bool isNobodys = signal == SIGSEGV && info->si_code == SEGV_MAPERR;
  if (isNobodys && std::uintptr_t(info->si_addr) < kNoMemory) {
    throw MissingReference("something is missing at " + PlaceOfFault());
  }
  if (const int file = open(marks.data(), O_WRONLY | O_CREAT | O_APPEND | O_CLOEXEC, 0600); file >= 0) {
    [[maybe_unused]] const auto written = write(file, lastWords.data(), std::strlen(lastWords.data()));
    close(file);
  }
  std::signal(signal, SIG_DFL);
  raise(signal);
}

}  // namespace

void Crashes::Survive() {
  static std::array<char, kStack> stack;
  const stack_t other{stack.data(), 0, stack.size()};
  sigaltstack(&other, nullptr);
  struct sigaction action {};
  action.sa_sigaction = OnFault;
  action.sa_flags = SA_SIGINFO | SA_NODEFER | SA_ONSTACK;
  for (const int signal : {SIGSEGV, SIGABRT, SIGBUS, SIGFPE, SIGILL}) sigaction(signal, &action, nullptr);
  std::signal(SIGPIPE, SIG_IGN);  // nobody reads the log any more
}

void Crashes::SetLastWords(const std::string& words) {
  std::error_code isImpossible;  // then nobody will know
  std::filesystem::create_directories(Marks().parent_path(), isImpossible);
  Copy(Marks(), marks);
  Copy(words + '\n', lastWords);
}

int Crashes::Count(const std::string& words) {
  const auto known = ReadMarks();
  return int(std::count(known.begin(), known.end(), words));
}

void Crashes::Forget(const std::string& words) {
  auto known = ReadMarks();
  if (std::erase(known, words) == 0) return;
  std::ofstream file(Marks());
  for (const std::string& line : known) file << line << '\n';
}
