#pragma once

// Where the framework's words come from. The game's own code says SoundManager; that it is a
// Framework::Core::Managers::SoundManager matters to saves alone, which know classes by their full names.
namespace Framework::Actions {}
namespace Framework::Core::Managers {}
namespace Framework::Extensions {}
namespace Framework::Utility {}

using namespace Framework;
using namespace Framework::Actions;
using namespace Framework::Core;
using namespace Framework::Core::Managers;
using namespace Framework::Extensions;
using namespace Framework::Utility;
