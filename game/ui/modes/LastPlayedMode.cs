using Quarv.Engine;

namespace Quarv;

/// <summary>Chooses the mode of the last ride again when the menu opens, also after the game was ended.</summary>
public sealed class LastPlayedMode : Component
{
    const string Key = "CurrentMode";

    /// <summary>Chosen in the menu, or played since. A duel with a friend leads back to the quiz.</summary>
    public static PlayMode Mode
    {
        get => (PlayMode)Prefstore.GetInt(Key, (int)PlayMode.Offline);
        set => Prefstore.SetInt(Key, (int)(value == PlayMode.QuizFR ? PlayMode.Quiz : value));
    }

    protected override void OnStarted() => Run(ChangeMode);

    static async Routine ChangeMode()
    {
        var mode = Mode;
        Log.Info($"Current mode is {mode}");
        if (mode == PlayMode.Offline) return;
        bool connects = mode is not (PlayMode.RankedRacing or PlayMode.OnlineBattleRoyale);
        // Before that every start would ask to sign in.
        if (connects) await Wait.Until(() => QVSocketManager.alreadyConnected);
        if (ModeSwitcher.Instance is not { CurrentPlayMode: PlayMode.Offline } modes) return;
        modes.SwitchMode(mode);
        if (connects) Connect();
    }

    /// <summary>Without a cover: nobody waits for it yet.</summary>
    static async void Connect()
    {
        if (await RoomSession.Instance.Connect() == Access.Banned) ModeSwitcher.Instance?.BannedWindow?.Active = true;
    }
}
