/*
 * Passes a drag on to the scroll view only for finger 0, with the same test at beginning, middle
 * and end, so that the base gets whole drags.
 */
#pragma once

#include "engine/controls/ScrollViewControl.h"

// Only the first finger on the screen drags it.
class ScrollRectSingleTouch : public ScrollViewControl {
 public:
  void OnBeginDrag(const PointerEvent& event) override {
    if (event.finger == 0) ScrollViewControl::OnBeginDrag(event);
  }
  void OnDrag(const PointerEvent& event) override {
    if (event.finger == 0) ScrollViewControl::OnDrag(event);
  }
  void OnEndDrag(const PointerEvent& event) override {
    if (event.finger == 0) ScrollViewControl::OnEndDrag(event);
  }
};
