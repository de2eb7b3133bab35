#pragma once

// All of the framework's namespaces see the utilities.
namespace Framework {
namespace Utility {}
using namespace Utility;
}  // namespace Framework
