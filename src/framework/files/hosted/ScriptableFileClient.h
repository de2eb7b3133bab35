/*
 * Base for clients that are assets: it keeps the state and its event, and derived classes change
 * both through SetInitState.
 */
#pragma once

#include "engine/objects/DataAsset.h"
#include "framework/files/hosted/IFileClient.h"

// A client that designers plug into a field.
class ScriptableFileClient : public DataAsset, public IFileClient {
 public:
  Event<InitializationState>& InitStateChanged() override { return _initStateChanged; }
  InitializationState InitState() const override { return _initState; }

  virtual void OverrideConfigUrl(const std::string& /*configFileUrl*/) {}

 protected:
  // Stores before it tells, so a subscriber that asks InitState sees the new value. Setting the
  // same state again is announced again.
  void SetInitState(InitializationState state) {
    _initState = state;
    _initStateChanged(state);
  }

 private:
  InitializationState _initState = InitializationState::NotInitialized;
  Event<InitializationState> _initStateChanged;
};
