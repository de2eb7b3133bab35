#include "engine/device/SpareFolder.h"

#include <unistd.h>

#include <cerrno>
#include <system_error>

#include "engine/time/PerGame.h"

namespace {

struct TemporaryFolder {
  TemporaryFolder() {
    if (!mkdtemp(path.data())) throw std::system_error(errno, std::generic_category(), path);
  }
  ~TemporaryFolder() {
    std::error_code error;
    std::filesystem::remove_all(path, error);
  }
  std::string path = std::filesystem::temp_directory_path() / "town-games-XXXXXX";
};

PerGame<TemporaryFolder> spareFolder;

}  // namespace

std::filesystem::path SpareFolder::Take() { return spareFolder->path; }

bool SpareFolder::IsTaken() { return spareFolder.IfMade(); }
