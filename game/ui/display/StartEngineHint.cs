using Quarv.Engine;

namespace Quarv;

/// <summary>Tells whoever sits in a silent car for a while how to start it.</summary>
public sealed class StartEngineHint : Component
{
    const float Waits = 5;

    double began;

    public SceneObject? hintObj { get => field.Live(); set; }
    public bool engineStarted { get; private set; }

    /// <summary>Who learns to drive is told by his teacher.</summary>
    static bool IsTaught => TutorialManager.Instance is not null || ModeManager.Played == ModeManager.Alone
        && Prefstore.GetString("loadingLevel", "ta1").Contains("rl", StringComparison.Ordinal);

    static bool IsSilent => !ThisPlayer.IsOut && ThisPlayer.Car is { engineRunning: false };

    public void EngineStarted()
    {
        engineStarted = true;
        hintObj?.Active = false;
    }

    public void RestartAnimation() => (engineStarted, began) = (false, Clock.Time);

    protected override void OnStarted()
    {
        RestartAnimation();
        Enabled = !IsTaught;
    }

    protected override void OnFrame()
    {
        if (!IsSilent)
        {
            if (!engineStarted) EngineStarted();
        }
        else if (engineStarted) RestartAnimation();
        else if (Clock.Time - began >= Waits) hintObj?.Active = true;
    }
}
