#pragma once

#include <string>

// A child never sees a crash. Whoever reads or writes through nullptr has forgotten to ask whether something
// is there: that throws MissingReference, as an empty Ref does, and the border around the call goes on with
// the next one. What ends the process all the same leaves its last words for the next start.
namespace Crashes {

void Survive();  // from now on, in the whole process

// What the process is about. Each end writes a line of it, until somebody forgets it.
void SetLastWords(const std::string& words);
int Count(const std::string& words);
void Forget(const std::string& words);

}  // namespace Crashes
