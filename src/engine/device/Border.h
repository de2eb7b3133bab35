#pragma once

#include "engine/log/Border.h"
