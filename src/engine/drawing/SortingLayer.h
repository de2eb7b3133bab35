#pragma once

// In the order in which they are drawn. Saves hold the numbers: they never change, and a new layer takes a
// new one.
enum class SortingLayer {
  Default = 0,
  S_INTERACTIVE = 1,
  S_DRAGGABLE = 2,
  S_OVERLAY = 3,
};
