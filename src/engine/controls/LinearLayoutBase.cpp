/*
 * Lays out rows and columns with the same code: along _axis sizes and gaps add up, across it the
 * largest child counts. ArrangeChildren measures with the same SizeOf and ScaleOf as WantedSize,
 * so that the cells match what was asked for. Room goes first into growing from minimum to
 * preferred sizes, and only then into flexible shares.
 */
#include "engine/controls/LinearLayoutBase.h"

#include <algorithm>

float LinearLayoutBase::ScaleOf(const RectTransform* child, Axis axis) const {
  const bool counts = axis == Axis::Horizontal ? childScaleWidth : childScaleHeight;
  return counts ? Along(axis, child->LocalScale().XY()) : 1;
}

LayoutSize LinearLayoutBase::SizeOf(const RectTransform* child, Axis axis) const {
  const bool isAcross = axis == Axis::Horizontal;
  LayoutSize size;
  if (isAcross ? childControlWidth : childControlHeight) {
    size = Layout::WantedSize(child, axis);
  } else {
    // A size that the group does not control is taken as it is: minimum and preferred are the
    // same, so it cannot be squeezed.
    const float own = Along(axis, child->Size());
    size = {own, own, 0};
  }
  if (isAcross ? childForceExpandWidth : childForceExpandHeight)
    size.flexible = std::max(size.flexible, 1.0f);
  return size;
}

LayoutSize LinearLayoutBase::WantedSize(Axis axis) const {
  LayoutSize all{0, 0, 0};
  const auto& children = Children();
  for (const RectTransform* child : children) {
    const LayoutSize size = SizeOf(child, axis);
    const float scale = ScaleOf(child, axis);
    for (float LayoutSize::*part : {&LayoutSize::min, &LayoutSize::preferred, &LayoutSize::flexible}) {
      const float length = size.*part * scale;
      all.*part = axis == _axis ? all.*part + length : std::max(all.*part, length);
    }
  }
  const float gaps = axis == _axis && !children.empty() ? spacing * float(children.size() - 1) : 0;
  all.min += gaps + Padding(axis);
  all.preferred += gaps + Padding(axis);
  return all;
}

void LinearLayoutBase::ArrangeChildren(Axis axis) {
  const bool controls = axis == Axis::Horizontal ? childControlWidth : childControlHeight;
  const float room = Along(axis, Rectangle()->Size());
  const LayoutSize all = WantedSize(axis);
  const float surplus = std::max(room - all.preferred, 0.0f);
  // With a minimum of 100, a preferred 200 and room for 150, each child gets the size halfway
  // between its own two.
  const float between = all.preferred > all.min ? Clamp01((room - all.min) / (all.preferred - all.min)) : 0;
  // Alignment counts only if no child takes the surplus. StartOf takes the padding off the room,
  // so it has to come off the length too.
  float start =
      surplus > 0 && all.flexible == 0 ? StartOf(axis, all.preferred - Padding(axis)) : PaddingBefore(axis);
  const auto place = [&](RectTransform* child) {
    const LayoutSize size = SizeOf(child, axis);
    const float scale = ScaleOf(child, axis), own = Along(axis, child->Size());
    float cell;
    if (axis == _axis) {
      // The total is scaled but the share is not, since the scale comes in when start moves on:
      // with a surplus of 100, two children of flexible 1 and scale 2 get 25 each and take up 50.
      const float share = all.flexible > 0 ? size.flexible / all.flexible * surplus : 0;
      cell = Lerp(size.min, size.preferred, between) + share;
    } else {
      const float inner = room - Padding(axis);
      // A flexible child fills the inner room, others stop at their preferred size, and none falls
      // below its minimum.
      cell = Clamp(inner, size.min, std::max(size.flexible > 0 ? inner : size.preferred, size.min));
      start = StartOf(axis, cell * scale);
    }
    if (controls) {
      Put(child, axis, start, cell);
    } else {
      // The child keeps its size and is aligned in its cell: 60 centred in 100 begins 20 further
      // on.
      Put(child, axis, start + (cell - own) * Alignment(axis));
    }
    start += cell * scale + spacing;
  };
  const auto& children = Children();
  if (reverseArrangement && axis == _axis) {
    std::for_each(children.rbegin(), children.rend(), place);
  } else {
    std::for_each(children.begin(), children.end(), place);
  }
}
