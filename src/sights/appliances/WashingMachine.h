#pragma once

#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/QuickTaps.h"
#include "sights/appliances/DrumCloths.h"
#include "sights/appliances/WasherBody.h"
#include "town/components/DynamicGetters.h"

class Socket;
class SocketHandlerBase;

// Washes clothes, which come out as they were, the last one first. Its body belongs to the scenery: after a
// load its door is shut, and a wash has never begun.
class WashingMachine : public Component {
 public:
  Ref<DynamicGetReference> staticGO;  // leads to the body
  // The parts of the body, by the numbers of its children. In the first child of the drum lie the cloths that
  // stand for what is in the socket.
  int rotatingThingyIndex = 0, buttonIndex = 0, trayIndex = 0, timerIndex = 0, getClothesOutIndex = 0,
      onOffLightIndex = 0;
  Ref<Socket> socket;
  std::vector<Color> colorsClothesFromMachine;  // one for each thing in the socket
  int timerStartsX0Minutes = 6;                 // a second for each ten minutes
  MAYBE Ref<ActionAudioControl> dingSound, workingSound;
  Ref<Sprite> onSprite, offSprite;                        // of the lamp
  MAYBE Ref<ActionBaseAnimator> washingClothesAnimation;  // seen while clothes are washed

  void Welcome(Transform* thing);  // opens the door for clothes that are held before it

 private:
  void OnStart() override;
  bool FindBody();
  void StandStill();

  bool Takes(SocketHandlerBase* item) const;
  void HidePreview(SocketHandlerBase* item) { SetPreview(item, false); }
  void ShowPreview(SocketHandlerBase* item) { SetPreview(item, true); }
  static void SetPreview(const SocketHandlerBase* item, bool on);
  void Receive(SocketHandlerBase* item);
  void Remove(SocketHandlerBase* item);
  void TakeOut();
  void UpdateTakeOut();

  void OpenDoor();
  void ShutDoor();
  void PressButton();
  void Wash();
  void Tick();
  void Stop();
  void StopTumbling();

  QuickTaps _taps;
  WasherBody _body;
  DrumCloths _cloths;
  int _timerTime = 0;
  bool _isOpen = false, _isWashing = false;
};
