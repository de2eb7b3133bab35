/*
 * Keeps a list of renderers with their unlit colours and writes the lit result into each tint.
 * FindRenderers and Add fill the list, SetOriginalColor changes the unlit colour, and Show works
 * out the tint from it anew, so light never piles up.
 */
#include "town/light/FlatLightMaterial.h"

#include <algorithm>

#include "engine/drawing/LineRenderer.h"
#include "engine/particles/ParticleSystem.h"

template <class T>
FlatLightMaterial<T>::~FlatLightMaterial() = default;

template <class T>
void FlatLightMaterial<T>::FindRenderers() {
  object->VisitBelow<T>([this](T* renderer) { return Add(renderer), false; }, Inactive::Include);
}

template <class T>
void FlatLightMaterial<T>::Add(T* renderer) {
  std::erase_if(_modules, [](const Module& module) { return !module.component; });
  // The tint found here becomes the unlit colour. A renderer already listed is passed over, as its
  // tint may be lit by now and would be lit twice.
  if (RendererIndexInMyList(renderer) < 0) _modules.push_back({renderer, renderer->tint});
}

template <class T>
int FlatLightMaterial<T>::RendererIndexInMyList(const Component* renderer) const {
  return renderer ? IndexOf(_modules, renderer, [](const Module& one) { return one.component.Get(); }) : -1;
}

template <class T>
Color FlatLightMaterial<T>::GetOriginalColor(const T* renderer) const {
  const int index = RendererIndexInMyList(renderer);
  return index >= 0 ? _modules[std::size_t(index)].original : Color::kClear;
}

template <class T>
void FlatLightMaterial<T>::SetOriginalColor(const T* renderer, const Color& color, bool refresh) {
  const int index = RendererIndexInMyList(renderer);
  if (index < 0) return;
  Module& module = _modules[std::size_t(index)];
  module.original = color;
  // Without light the tint is the unlit colour itself; otherwise Show has to write it.
  if (!IsLightOn()) module.component->tint = color;
  if (refresh) Refresh();
}

template <class T>
void FlatLightMaterial<T>::Show(const Color& light) {
  const Color total = light + LightOfSources() * receiveSources;
  for (const Module& module : _modules) {
    if (T* renderer = module.component) renderer->tint = Lit(module.original, total);
  }
}

// The bodies above live only in this file, so another kind of renderer needs its own line here to
// link.
template class FlatLightMaterial<LineRenderer>;
template class FlatLightMaterial<ParticleSystem>;
