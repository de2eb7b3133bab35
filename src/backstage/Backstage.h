#pragma once

// What whoever builds and tests the town has at hand. No child meets it.
namespace Backstage {

// Before the first scene: keys in every build, in development builds the panel too.
void Begin();

}  // namespace Backstage
