#pragma once

#include "town/light/FlatLightBase.h"

// A part whose renderers have many colours. The light falls on all of them alike, through the renderer's
// tint.
template <class T>
class FlatLightMaterial : public FlatLightBase {
 public:
  ~FlatLightMaterial() override = 0;

  int RendererIndexInMyList(const Component* renderer) const override;

  // The unlit one. Transparent black for a renderer that is none of these.
  Color GetOriginalColor(const T* renderer) const;
  // With `refresh` it shows at once, else with the next change of the light.
  void SetOriginalColor(const T* renderer, const Color& color, bool refresh);

 protected:
  void FindRenderers() override;
  void Add(T* renderer);

 private:
  struct Module {
    MAYBE Ref<T> component;
    Color original;
  };

  void Show(const Color& light) override;

  std::vector<Module> _modules;
};
