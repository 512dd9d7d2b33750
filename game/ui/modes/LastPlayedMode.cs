using Quarv.Engine;

namespace Quarv;

/// <summary>Chooses the mode of the last ride again when the menu opens.</summary>
public sealed class LastPlayedMode : Component
{
    protected override void OnStarted() => Run(ChangeMode);

    static async Routine ChangeMode()
    {
        // Before that every start would ask to sign in.
        await Wait.Until(() => QVSocketManager.alreadyConnected);
        var mode = (PlayMode)Prefstore.GetInt(ModeButtonUI.LastMode, (int)PlayMode.Offline);
        Log.Info($"Current mode is {mode}");
        if (mode == PlayMode.Realtime && ModeSwitcher.Instance is { CurrentPlayMode: PlayMode.Offline } modes) modes.SwitchMode(mode);
    }
}
