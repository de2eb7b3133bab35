#pragma once

#include <functional>
#include <optional>

#include "town/light/FlatLightBase.h"

// A part whose renderers have a colour. Whoever changes the colour of one means the unlit one: it is set
// here, or through FlatLightStatic.
template <class T>
class FlatLightColor : public FlatLightBase {
 public:
  ~FlatLightColor() override = 0;

  MAYBE std::vector<Ref<T>> renderers;
  std::vector<Color> originals;  // their unlit colours

  bool IsControllingRenderer(const Component* renderer) const { return RendererIndexInMyList(renderer) >= 0; }
  int RendererIndexInMyList(const Component* renderer) const override;
  T* GetRendererInMyList(int index) const;

  // White for an index that there is not, transparent black for a renderer that is none of these.
  Color GetOriginalColor(int index) const;
  Color GetOriginalColor(const T* renderer) const;
  // With `refresh` it shows at once, else with the next change of the light.
  void SetOriginalColor(int index, const Color& color, bool refresh);
  void SetOriginalColor(const T* renderer, const Color& color, bool refresh);

  // A renderer has one such fade at a time: a new one takes over from where the last one is.
  void CallFadeOriginalColor(T* renderer, const Color& newColor, float duration,
                             std::function<void()> callback = {}, float delay = 0);
  void StopFadeOriginalColorRoutine(const T* renderer);

  // What joins brings its unlit colour along. Answers the new indexes, or none, with an error in the log
  // unless that is suppressed.
  std::vector<int> AddTargets(const std::vector<T*>& targetRenderers,
                              const std::vector<Color>& originalColors, bool suppressErrors);
  int AddTarget(T* renderer, const Color& originalColor);  // -1 when it is none
  // They get their unlit colours back.
  void RemoveTargets(std::vector<int> indexes, bool suppressErrors);
  void RemoveTargets(const std::vector<T*>& targetRenderers, bool suppressErrors);
  void CleanRenderersAndChildren(const std::vector<T*>& targetRenderers);
  void CleanTargets();  // that are gone

  // Lets a tween change the colour of one of its renderers itself: each step finds and leaves the unlit one.
  void FollowTween(Tween* tween, T* renderer);
  void TweenerBeforeUpdate() override;
  bool TweenerAfterUpdate() override;

 private:
  struct Change {
    TweenHandle tween;
    MAYBE Ref<T> renderer;
    bool isUnlit = false;  // until the tween has had its chance to change it
  };

  void FindRenderers() override;
  void Collect(const SceneObject* from);
  void Show(const Color& light) override;
  void Remove(std::size_t index);
  bool IsUnlit(const T* renderer) const;

  std::vector<Change> _fades;   // of original colours
  std::vector<Change> _tweens;  // of what is shown
};
