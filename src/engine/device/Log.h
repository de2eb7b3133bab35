#pragma once

#include "engine/log/Log.h"
