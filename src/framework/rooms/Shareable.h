#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/identity/ShareableTag.h"

enum class ShareableFlags {
  WriteToSharedFolder = 0,
  Character = 1,  // of a category that an IShareableCategoryProvider on the same object knows
  ItemToTransfer = 2,
  PhoneCalledShareable = 3,
};

// Lets a thing travel with all that is in it: each save of its room writes a file of its own for it, from
// which any room of any game of the family can bring it to life. One that lies in another has none: it comes
// along.
class Shareable : public Component {
 public:
  ShareableFlags ShareOptions = ShareableFlags::WriteToSharedFolder;

  // The mark of the character menu, 0 for none.
  std::uint32_t Favorite() const { return _favorite; }
  void SetFavorite(std::uint32_t favorite) { _favorite = favorite; }

  virtual std::string NameAndExtensionOnDisk(std::int32_t identifier) const;
  static const ShareableTag* TagOf(const SceneObject* object);  // nullptr where it does not travel, either

 private:
  STORED int _characterCategory = 0;  // as older games have left it
  STORED std::uint32_t _favorite = 0;

 public:
  Ref<ShareableTag> shareableTag;
};

// An errand of the phone's vehicles, which everybody knows by the object's name.
class ShareableTask : public Shareable {
 public:
  std::string NameAndExtensionOnDisk(std::int32_t identifier) const override;
};

class ElevatorShareable : public Shareable {
 public:
  int lastFloorIndex = 0;  // where it stood
};

class IShareableCategoryProvider {
 public:
  virtual ~IShareableCategoryProvider() = default;
  virtual int GetShareableCategory() const = 0;
};

// Told on the same object, around the writing of its file.
class IShareableSaveEvents {
 public:
  virtual ~IShareableSaveEvents() = default;
  virtual void BeforeSave() = 0;
  virtual void AfterSave() = 0;
};
