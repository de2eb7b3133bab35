#pragma once

#include <array>

#include "engine/objects/Event.h"
#include "town/characters/CharacterData.h"

class Socket;
class SocketHandlerBase;

// The body of a person, or of a mannequin: its parts, what is worn and held on them, and how they lie while
// it stands and while it sits. Arms follow what the hands hold, all other parts the body.
//
// Parts are found by the names of their objects: see content/templates/people/person.json.
class CharacterBase : public Component {
 public:
  // Below these worn clothes show on the parts of the body.
  struct OutfitData {
    MAYBE Ref<Transform> torso, armRight, armLeft, legRight, legLeft;
    Transform* GetByIndex(int index) const;  // nullptr beyond 0 to 4
  };
  // Right is her right: the left on the screen.
  struct SocketData {
    MAYBE Ref<Socket> outfit, neck, hat, wig, mouth, face, handRight, handLeft, shoeRight, shoeLeft,
        gloveRight, gloveLeft;
    std::array<Socket*, 12> GetAllSockets() const;
  };

  Event<CharacterBase*, CharacterState> onBodyStateChanged;  // also when it is told the same once more
  Event<CharacterBase*, bool, bool> onHandsStateChanged;  // whether the right and the left one hold something

  bool inited = false;
  MAYBE Ref<CharacterData> characterData;
  CharacterState state = CharacterState::Standing;
  bool handRightFull = false;
  bool handLeftFull = false;
  Color skinColor = Color::kWhite;
  OutfitData outfitData;
  SocketData socketData;

  CharacterAge Age() const { return characterData ? characterData->age : CharacterAge::Adult; }
  CharacterGender Gender() const { return characterData ? characterData->gender : CharacterGender::Male; }

  SpriteRenderer* Head() const { return _head; }
  SpriteRenderer* Torso() const { return _torso; }
  SpriteRenderer* ArmRight() const { return _armRight; }
  SpriteRenderer* ArmLeft() const { return _armLeft; }
  SpriteRenderer* LegRight() const { return _legRight; }
  SpriteRenderer* LegLeft() const { return _legLeft; }

  void Init(bool force);
  virtual void ChangeBodyState(CharacterState newState);
  void ChangeRightHandState(bool isFull) {
    ChangeHandState(isFull, handRightFull, _rightArmParts, _armRight);
  }
  void ChangeLeftHandState(bool isFull) { ChangeHandState(isFull, handLeftFull, _leftArmParts, _armLeft); }

  void SetSkinColor(const Color& color, bool save);
  void ResetSkinColor() { SetSkinColor(skinColor, false); }
  static void SetRendererColor(SpriteRenderer* renderer, const Color& color);

  // Clothes fall down in front.
  void RemoveOutfitShirt() { RemoveOutfit(true, false, false, false); }
  void RemoveOutfitJacket() { RemoveOutfit(false, true, false, false); }
  void RemoveOutfitPants() { RemoveOutfit(false, false, true, false); }
  void RemoveOutfitBaby() { RemoveOutfit(false, false, false, true); }
  void RemoveOutfitAll() { RemoveOutfit(true, true, true, true); }
  void RemoveOutfit(bool isShirt, bool isJacket, bool isPants, bool isBaby);

 protected:
  void OnCreate() override;
  void OnStart() override;

  // On which worn things are drawn between its own pictures: hats between hair and face.
  virtual std::vector<Socket*> SocketsDrawnWithBody() const;
  // Clothes have been put on or taken off. Also told once in the beginning.
  virtual void Socket_OutfitChange() = 0;

  // The first sprite at or below an object whose name has that word.
  static SpriteRenderer* FindRenderer(const Component* top, std::string_view word);

 private:
  using Parts = std::vector<Ref<Transform>>;

  Parts FindParts(std::span<const std::string_view> names) const;
  bool IsOwnPart(const Transform* part) const;
  void FindLimb(const Socket* socket, Ref<SpriteRenderer>& limb, Ref<Transform>& outfit) const;
  void ChangeHandState(bool isFull, bool& state, const Parts& parts, SpriteRenderer* arm);
  void DrawWithBody(SocketHandlerBase* item);
  void DrawAlone(SocketHandlerBase* item);

  Parts _bodyParts, _rightArmParts, _leftArmParts;  // that layouts move
  Ref<SpriteRenderer> _head, _torso, _armRight, _armLeft, _legRight, _legLeft;

 public:
  // Kept for files.
  KEPT_BEFORE(inited) std::vector<std::string> syncTargets;
  KEPT_BEFORE(outfitData) std::vector<std::string> handsTargets;
};
