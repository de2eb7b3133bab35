#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <set>
#include <vector>

#include "framework/rooms/Room.h"
#include "framework/shell/RoomManagerBase.h"

class CharacterTag;
class InputManager;
class LoadingScreenHandler;
class MainCameraController;
class ManagerRunner;
class RuntimeAssetDatabase;
class SaveManager;
class SaveStage;
class Sprite;

// Takes the player from room to room. A room is written when it is left and when the app is put away, never
// while the child plays.
//
// One game of the family at a time has the save: the one that is played. Whoever comes back looks whether
// another one has written meanwhile.
class RoomManager : public RoomManagerBase {
 public:
  RoomManager();
  ~RoomManager() override;

  static constexpr float kOwnStart = -1;  // of the camera, as the room has it

  NOT_STORED Ref<Room> StartRoom;
  NOT_STORED std::vector<Ref<Room>> Rooms;
  NOT_STORED std::vector<Ref<Sprite>> GeneralTooltips;  // hints for all rooms

  Event<> OnRoomsInitialized;  // once, before the first room loads

  // A change of rooms, in this order.
  Event<> OnLoadingScreenShow;
  Event<Room*> OnRoomBeforeSave;  // also when the app is put away: the time to come to rest
  Event<> OnRoomSaved;            // its files are on the disk, and it is still there
  Event<Room*> OnBeforeRoomLoaded;
  Event<Room*> OnRoomOpens;  // at its own start; with the room that the player comes from
  Event<> OnLoadingScreenHide;
  Event<Room*> OnRoomLoaded;

  Event<> OnBeforeReset, OnAfterReset;  // of the whole save
  // The child plays on in the room that was to be saved: after a pause, or when it cannot be left.
  Event<> OnSimpleUnfocusFocus;

  Room* CurrentRoom() const { return _currentRoom; }  // that is played or being loaded
  Room* LastInhabitedRoom() const;                    // in which the child has played, if any
  bool IsInMainMenu() const override;
  bool IsLoadingRoom() const { return _currentRoom && _stage == Stage::Arriving; }
  Room* FindRoom(const std::string& roomName) const;  // nullptr when there is none
  Room* FindRoom(Room::RoomTypes type) const;         // the first one

  // Leaves the present room for another one, two frames later. The start is the camera's, in widths of the
  // room, or kOwnStart. `beforeLeaving` runs only when the change comes about, just before the present room
  // is written. False when it is refused at once.
  bool SaveUnloadAndGoToRoom(Room* room, float startLocationPercentage,
                             std::function<void()> beforeLeaving = {});
  void SaveUnloadAndGoToRoom(const std::string& roomName, float startLocation);
  void SaveUnloadAndGoToMainMenu();
  void SaveUnloadAndGoToEntrance();
  // Out of a little game or a menu, to the room that the child came from.
  void SaveUnloadAndGoBack();

  // Deletes what all games of the family have saved. Go somewhere afterwards.
  void ResetAllRooms();

  void ShowLoadingScreen(Room* room);  // that comes, if any
  void HideLoadingScreen();

  MainCameraController& GameCameraController() { return *_gameCameraController; }
  RuntimeAssetDatabase& AssetDatabase() { return *_assetDatabase; }
  // Where the camera stood when the app was put away, in widths of the room.
  std::optional<float> LastLocationPercentage() const { return _lastLocationPercentage; }

  // Characters that the menu has put into the world since the game began.
  void AddCharacterToLoadedList(const CharacterTag* tag);
  bool CharacterWasLoaded(const CharacterTag* tag) const;

  void HandleAwake(ManagerRunner* runner) override;
  void HandleStart(ManagerRunner* runner) override;
  void HandleUpdate(ManagerRunner* runner) override;
  void HandleReloadGame() override { HideLoadingScreen(); }

 private:
  void OnDestroy() override;

  Routine Begin(ManagerRunner* runner);
  bool TakeSave();
  void BeginRooms();
  void OpenStartRoom();
  bool LoadDatabase();
  void PlayWithoutSave();

  void GoToFirst(Room::RoomTypes type);
  void StartLeaving();
  Routine Leave(ManagerRunner* runner);
  bool GiveWayToCopy();
  bool IsSaving() const;
  void BeginSaving();
  void EndSaving();
  void StartLoading(float startLocationPercentage, Room* from = nullptr);
  Routine LoadCurrentRoom(ManagerRunner* runner, float startLocationPercentage);
  void GoElsewhere();
  bool Attempt(const std::function<void()>& work);

  void OnUnfocus();
  void LetOthersPlay();
  void OnFocus();
  void ComeBack();
  std::int32_t MarkOfRoom() const;
  bool IsRoomReplaced() const;
  void GoOn();
  void PlayOn();
  void LeaveAfterReset();
  void ReloadAfterOthers();
  void DeleteSave();

  // Of the child's visit to the present room. Only who plays can leave, and a pause or a reset ends whatever
  // is on its way: `_way` runs while somebody arrives or leaves.
  enum class Stage {
    Arriving,  // the room opens behind the loading screen
    Playing,
    Leaving,    // the room is written behind the loading screen
    Away,       // the app is put away, and another game may have the save
    Returning,  // and waits until that lets go
  };
  struct Door {
    Ref<Room> room;
    float start = kOwnStart;
    std::function<void()> beforeLeaving;
  };

  Ref<InputManager> _inputManager;
  Ref<SaveManager> _saveManager;
  std::unique_ptr<MainCameraController> _gameCameraController;
  std::unique_ptr<RuntimeAssetDatabase> _assetDatabase;
  Ref<LoadingScreenHandler> _loadingScreenHandler;
  Ref<Room> _currentRoom;
  Stage _stage = Stage::Arriving;
  RoutineHandle _way;
  Door _door;              // through which the child is leaving, or will once it is back
  double _latestWait = 0;  // for the save
  bool _isWithoutSave = false;
  std::unique_ptr<SaveStage> _withoutSave;  // keeps what is written meanwhile, and forgets it
  std::set<std::string> _loadedCharacters;
  Ref<Room> _comesFrom;  // the player, through a door into the present room
  std::optional<float> _lastLocationPercentage;
  std::int32_t _markOfRoom = 0;        // in its file, since it was opened or saved
  std::vector<Ref<Room>> _unreadable;  // since a room was last entered
};
