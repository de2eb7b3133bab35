#pragma once

#include "framework/services/AnalyticsEventPipe.h"
#include "town/characters/OutfitBase.h"

class HidingGroup;
class Socket;

// A picture of worn clothes on one part of the body. It changes with the pose.
class OutfitSpriteLayer {
 public:
  MAYBE Ref<SpriteRenderer> renderer;           // is copied to the wearer
  Ref<Sprite> spriteZeroAdult, spriteOneAdult;  // a straight leg or free arm, and a bent or holding one
  bool tintable = true;                         // else it turns white when its channel is dyed
  int channel = -1;                             // of the colours, or none
  int special = 0;                              // other than 0: on a torso that changes when she sits
  Vector2 offset;                               // of the first layer, as the angles are
  float standingRotation = 0, sittingRotation = 0;
};

// Clothes. They lie about folded; on somebody they show on each part of the body instead, and move along.
class Outfit : public OutfitBase {
 public:
  class TintedRenderer {
   public:
    MAYBE Ref<SpriteRenderer> renderer;
    bool tintable = true;
    int channel = -1;
  };

  std::vector<OutfitSpriteLayer> torso, armRight, armLeft, legRight, legLeft;
  std::vector<Ref<SpriteRenderer>> torsoClone, armRightClone, armLeftClone, legRightClone,
      legLeftClone;  // on the wearer, one for each layer
  std::vector<TintedRenderer> folded;
  std::vector<Color> tintChannels;
  MAYBE Ref<Transform> foldedParent;
  MAYBE Ref<Transform> spriteSetsParent;  // of the layers, always hidden

  void Equip(CharacterBase* characterBase, Socket* socket) override;
  void Unequip() override;
  void OnBodyStateChanged(CharacterBase* charBase, CharacterState state) override;
  void OnHandStateChanged(CharacterBase* charBase, bool right, bool left) override;
  bool ShouldBeReceived(Socket* socket) const override;

  void TintLayers(int channel, const Color& tint);  // worn ones show it when they are put on again
  void SetTorsoSprites(int layerIndex, Sprite* firstSprite, Sprite* secondSprite);
  std::vector<SpriteRenderer*> GetClonedRenderers(bool needTorso, bool needArms, bool needLegs,
                                                  bool needInactives) const;
  // Whoever shows and hides the copies himself keeps them from changing by themselves.
  void LockAutoClonesUpdate() { _updateOutfitClones = false; }
  void UnlockAutoClonesUpdate() { _updateOutfitClones = true; }

  static std::string NameForReport(std::string name);

 protected:
  void OnCreate() override;
  void OnDestroy() override;
  void OnEnable() override { SetAllClonesState(true); }
  void OnDisable() override { SetAllClonesState(false); }
  void OnSocketExit(Socket*) override;
  void OnSocketReceived(Socket* socket) override;
  void OnSocketRemove(Socket*) override { Unequip(); }

  virtual void UpdateVisualClones();  // shows those that can be seen

 private:
  struct Part;
  std::array<Part, 5> Parts();
  void UnfoldBefore(const Socket* socket);
  void ShowFolded(bool isShown);
  void CloneSpriteLayer(const Part& part, Transform* parent);
  void DestroyClones();
  void SetAllClonesState(bool active);
  void ForOthers(const std::function<void(Outfit&)>& visit) const;
  bool IsUnderSleeves() const;
  bool TakesPlaceOf(const OutfitBase& other) const;
  void ReplaceOthers(Socket* socket);
  void SetMannequinColliderAndOffset();
  void ResetMannequinColliderAndOffset();

  STORED std::vector<int> _flatLightCloneTargetIndexes;  // kept for files
  AnalyticsEventPipe _analyticsEventPipe;
  std::vector<Ref<HidingGroup>> _hidingGroups;  // of what it stands in for
  bool _updateOutfitClones = true;
  bool _isShown = false;
};
