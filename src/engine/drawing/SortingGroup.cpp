#include "engine/drawing/SortingGroup.h"

#include "engine/drawing/DrawOrder.h"

void SortingGroup::OnEnable() { DrawOrder::Get().MarkChanged(); }
void SortingGroup::OnDisable() { DrawOrder::Get().MarkChanged(); }
