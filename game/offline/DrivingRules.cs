using Quarv.Engine;

namespace Quarv;

/// Phones shake; a desk does not.
public static class VibrationSystem
{
    public static bool HasVibration() => true;
    public static void Vibrate(long milliseconds) { }
}

/// Takes a life when the car of an offline level hits something.
public sealed class LifeScript : Component
{
    public Signal<string> Hit = new();

    public void collide(string collisionTag) => Hit.Raise(collisionTag);
}

/// Scores how the player keeps to the rules of the road.
public sealed class RuleSystem : Component
{
    public int CollisionCount;
    public Signal Crashed = new();

    public void CollisionCheck() => Crashed.Raise();
}
