#pragma once

#include "framework/identity/GuidComponent.h"

// For trying out how a reference into another scene is written and saved.
class TestCrossScene : public Component {
 public:
  GuidReference crossSceneReference;
};
