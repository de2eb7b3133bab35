/*
 * Loads new pictures into the place after the seen one, and exchanges the two places only when all
 * have arrived. If one is missing, the old place stays in view.
 */
#include "market/promotion/catalogue/PictureSlots.h"

Task<bool> PictureSlots::Show(Component*, std::shared_ptr<IFileClient> client,
                              std::vector<std::string> keys) {
  const std::size_t next = (_seen + 1) % _entries.size();
  std::vector<Task<bool>> loads;
  for (std::size_t i = 0; i < keys.size(); ++i) {
    RawImage* image = _entries[next].Images.at(i);
    loads.push_back(_pictures[image].Show(image, client, keys[i]));
  }
  for (const Task<bool>& load : loads) {
    if (!co_await load) co_return false;
  }
  // Hiding comes first: with a single place both calls reach the same one, which must end up
  // visible.
  _entries[_seen].SetIsVisible(false);
  _entries[next].SetIsVisible(true);
  _seen = next;
  co_return true;
}

void PictureSlots::Clear() {
  _pictures.clear();
  for (const AnimationEntry& entry : _entries) entry.SetIsVisible(false);
}

const Texture* PictureSlots::Seen() const {
  return _pictures.empty() ? nullptr : _entries[_seen].Images.front()->texture.Get();
}
