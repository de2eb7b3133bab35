#include "framework/interaction/SocketTagValues.h"

#include "engine/scenes/Resources.h"
#include "engine/time/PerGame.h"
#include "framework/utility/Debug.h"

namespace Framework::Core {
namespace {

PerGame<Ref<SocketTagValues>> instance;

}  // namespace

SocketTag* SocketTagValues::GetSocketTag(std::string_view key) {
  if (!*instance) *instance = Resources::Load<SocketTagValues>("SocketTagValues");
  if (!*instance) {
    Debug::LogError("SocketTagValues not found! Call a Framework developer NOW!");
    return nullptr;
  }
  const auto& tags = (*instance)->tags;
  const auto found = std::ranges::find(tags, key, &SocketTagModule::Key);
  return found == tags.end() ? nullptr : found->Value.Get();
}

}  // namespace Framework::Core
