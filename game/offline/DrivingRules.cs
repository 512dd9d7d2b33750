using Quarv.Engine;

namespace Quarv;

/// <summary>Phones shake; a desk does not.</summary>
public static class VibrationSystem
{
    public static bool HasVibration() => true;
    public static void Vibrate(long milliseconds) { }
}

/// <summary>Counts the crashes of a drive that is judged.</summary>
public sealed class CrashRule : Component
{
    public static CrashRule? instance { get => field.Live(); private set; }

    /// <summary>How hard, in metres a second.</summary>
    public Signal<float> Crashed = new();

    protected override void OnCreated() => instance = this;

    public void Crash(float magnitude) => Crashed.Raise(magnitude);
}

/// <summary>Teaches the rules of the road, one step after the other.</summary>
public sealed class TutorialManager : SingletonBehaviour<TutorialManager>
{
    /// <summary>The step begins anew; and what went wrong.</summary>
    public Signal Failed = new();
    public Signal<string> Explained = new();

    public void TutorialFailed() => Failed.Raise();
    public void WrongWayCrashRuleFailed(string ruleINfo) => Explained.Raise(ruleINfo);
}

/// <summary>Scores how the player keeps to the rules of the road.</summary>
public sealed class RuleSystem : Component
{
    public int CollisionCount;
    public Signal Crashed = new();

    public void CollisionCheck() => Crashed.Raise();
}
