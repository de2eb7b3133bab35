#pragma once

#include <deque>
#include <map>
#include <memory>

#include "engine/time/Ahead.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/SaveStage.h"
#include "framework/shell/PhoneSystemManagerBase.h"
#include "town/phone/PhoneTaskInfo.h"
#include "town/phone/ShareableVehicleTaskBase.h"

class ManagerRunner;
class PhoneUI;

// Looks after what the phone calls: vehicles and little games, in short tasks. One runs at a time, in the
// entrance room. Each that this game offers lies in a file, from which all games of the family can call it.
//
// A task id comes from records that other games write. Only a plain name is taken for one.
class PhoneSystemManager : public PhoneSystemManagerBase {
 public:
  MAYBE NOT_STORED Ref<PhoneSystemManagerData> data;
  NOT_STORED bool showMainMenuPhoneNotification = false;  // when the game is started for the first time

  RUNTIME Ref<PhoneUI> phoneUI;                      // tells itself that it is there
  RUNTIME Ref<IShareableTask> CurrentlyStartedTask;  // none while nothing runs

  Event<ShareableVehicleTaskBase*> OnVehicleTaskStarted, OnVehicleTaskBecameActive;
  Event<> OnVehicleTaskEnded;

  void HandleAwake(ManagerRunner* runner) override;
  void HandleStart(ManagerRunner* runner) override;
  void HandleUpdate(ManagerRunner* runner) override;

  bool IsPhoneVisible() const override;
  void ShowPhoneUI() override;
  void HidePhoneUI() override;
  std::vector<std::string> NotificationTaskIds() const override;
  void EnablePhoneButton();
  void DisablePhoneButton();

  // --- the task that runs ---
  // For the game with this identifier, "" for none in particular. nullptr when it cannot be had.
  IShareableTask* StartTask(const std::string& taskId, const std::string& bundleId);
  void PrepareTask(const std::string& taskId);  // it starts as soon as the child is in the entrance room
  void SetActiveTask(IShareableTask* task);     // which runs already
  void EndActiveTask() { CurrentlyStartedTask = nullptr; }
  void SearchVehicleTaskOnSaveScene();  // for one that is under way

  // --- those that drive from game to game ---
  void AddTaskInfoToJsonQueue(const std::string& taskId, const std::string& bundleId);
  void EndJsonTask(const std::string& taskId, const std::string& bundleId);
  bool IsTaskActiveInJson(const std::string& taskId) const;  // it comes to this game
  bool HasScheduledTask() const;

  // --- what the phone offers ---
  std::vector<PhoneTaskInfo> GetDataTasks() const;                 // this game's
  std::vector<ShareableVehicleTaskInfoJSON> GetJsonTasks() const;  // the family's
  bool IsTaskOnDisk(const std::string& taskId);
  Sprite* LoadTaskSprite(const std::string& taskId);  // nullptr when there is none

 private:
  void BeginInRoom(Room* room);
  void ForgetTasks();
  struct Publication {
    std::deque<PhoneTaskInfo> tasks;
    std::deque<Ahead<std::vector<std::uint8_t>>> pictures;  // workers make them
    SaveStage stage{"TASKS"};
  };
  void BeginPublishing();
  void PublishNext();
  void FinishPublishing();
  bool IsToBePublished(const PhoneTaskInfo& info);
  static Ahead<std::vector<std::uint8_t>> PictureOf(const PhoneTaskInfo& info);
  void Publish(const PhoneTaskInfo& info, std::span<const std::uint8_t> picture);

  void StartDueTask();
  IShareableTask* FindOrLoadTask(const std::string& taskId);
  void Take(IShareableTask* task, const Event<ShareableVehicleTaskBase*>& tell);
  void StartNextTask(ShareableVehicleTaskBase* vehicle);

  Ref<SaveManager> _saveManager;
  Ref<RoomManager> _roomManager;
  std::unique_ptr<Publication> _publication;        // under way
  std::map<std::string, Ref<Sprite>> _taskSprites;  // as they lie beside their tasks
};
