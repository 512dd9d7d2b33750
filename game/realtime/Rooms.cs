using Quarv.Engine;

namespace Quarv;

/// The room that the player shares with others, if any.
public static class Rooms
{
    public static bool Inside => false;

    /// What the others say waits while a scene changes.
    public static bool Paused { get; set; }

    /// Changes the scene for all in the room.
    public static SceneLoad LoadLevel(string scene) => Scenes.Load(scene);

    /// Whether an object is the player's own. Alone, all are.
    public static bool Owns(SceneObject thing) => true;
}
