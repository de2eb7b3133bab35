/*
 * Looks up a tag by its key in a list that is loaded as a resource on the first call and then
 * kept. An unknown key gives nullptr.
 */
#include "framework/interaction/SocketTagValues.h"

#include "engine/scenes/Resources.h"
#include "engine/time/PerGame.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

namespace {

PerGame<Ref<SocketTagValues>> instance;

}  // namespace

SocketTag* SocketTagValues::GetSocketTag(std::string_view key) {
  if (!*instance) *instance = Resources::Load<SocketTagValues>("SocketTagValues");
  // `instance` stays empty after a failure, so the next call tries to load again.
  if (!*instance) {
    Debug::LogError("SocketTagValues not found! Call a Framework developer NOW!");
    return nullptr;
  }
  const auto* found = First((*instance)->tags, &SocketTagModule::Key, key);
  return found ? found->Value.Get() : nullptr;
}
