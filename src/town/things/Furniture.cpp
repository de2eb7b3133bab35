/*
 * Derives the drawing order from the world height of the picture's lower edge, shifted by `depth`.
 */
#include "town/things/Furniture.h"

#include "framework/utility/space/FitToPicture.h"
#include "framework/utility/space/SortingGroupExtensions.h"

void Furniture::FillReferences() {
  auto* group = Get<SortingGroup>();
  const auto area = PictureArea(object);
  if (group && area) group->sortingOrder = GetOrderByY(transform->ToWorld({0, area->y + depth, 0}).y);
}
