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

/// Counts the crashes of a drive that is judged.
public sealed class CrashRule : Component
{
    public static CrashRule? instance { get => field.Live(); private set; }

    /// How hard, in metres a second.
    public Signal<float> Crashed = new();

    protected override void OnCreated() => instance = this;

    public void Crash(float magnitude) => Crashed.Raise(magnitude);
}

/// Teaches the rules of the road, one step after the other.
public sealed class TutorialManager : SingletonBehaviour<TutorialManager>
{
    /// The step begins anew; and what went wrong.
    public Signal Failed = new();
    public Signal<string> Explained = new();

    public void TutorialFailed() => Failed.Raise();
    public void WrongWayCrashRuleFailed(string ruleINfo) => Explained.Raise(ruleINfo);
}

/// Scores how the player keeps to the rules of the road.
public sealed class RuleSystem : Component
{
    public int CollisionCount;
    public Signal Crashed = new();

    public void CollisionCheck() => Crashed.Raise();
}
