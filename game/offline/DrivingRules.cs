using Quarv.Engine;

namespace Quarv;

/// <summary>Phones shake; a desk does not.</summary>
public static class VibrationSystem
{
    public static bool HasVibration() => true;
    public static void Vibrate(long milliseconds) { }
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
