#pragma once

// Keys for whoever builds the town.
namespace DeveloperKeys {

// From now on the bell key rings a bell each time, and the reload key saves and begins the whole game again.
void Listen();

}  // namespace DeveloperKeys
