#pragma once

// Where the framework's words come from. The game's own code says SoundManager; that it is a
// Framework::Core::Managers::SoundManager matters to saves alone, which know classes by their full names.
//
// Whoever only refers to one of these classes, as fields and parameters do, includes this header instead of
// the one of the class. A class that is missing is added here.
namespace Framework::Actions {
class DataHolderInt;
}
namespace Framework::Core {
class AudioController;
class CharacterTag;
class Clickable;
class ColliderMaterial;
class Draggable;
class DraggableBase;
struct DraggableEventData;
class DraggableSocketHandler;
class IHoldSceneObject;
class KeyTag;
class LoadingScreenHandler;
class MainCameraController;
class PlacementCollider;
struct ReceiveData;
class Room;
class RoomNavigator;
class RoomSaver;
class ShareableTag;
class Socket;
class SocketBase;
class SocketHandlerBase;
class SocketTag;
class Zone;
struct ZoneEventData;
}  // namespace Framework::Core
namespace Framework::Core::Managers {
class AppManager;
class InputManager;
class ManagerRunner;
class RoomManager;
class SaveManager;
class SoundManagerData;
}  // namespace Framework::Core::Managers
namespace Framework::Extensions {}
namespace Framework::Utility {}

using namespace Framework;
using namespace Framework::Actions;
using namespace Framework::Core;
using namespace Framework::Core::Managers;
using namespace Framework::Extensions;
using namespace Framework::Utility;
