using Quarv.Engine;

namespace Quarv;

/// The room that the player shares with others, if any.
public static class Rooms
{
    public static bool Inside => false;

    /// Whether an object is the player's own. Alone, all are.
    public static bool Owns(SceneObject thing) => true;
}
