#pragma once

#include <functional>

#include "tests/games/Hands.h"

// What a child does at a moment of which nobody thinks. In each room all of them have an order, so that a
// number is enough to find one again. It answers whether nothing may have changed but for those who have
// left.
using Moment = std::function<bool(Hands&)>;

// In the room that is played now: for each place that holds something, what the child puts there, which
// button it presses, and how it gets in the way.
std::vector<Moment> MeddlingMoments();

// People and toys that come and go.
std::vector<Moment> TravellingMoments();
