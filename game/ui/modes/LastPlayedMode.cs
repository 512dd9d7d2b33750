using Quarv.Engine;

namespace Quarv;

/// <summary>Chooses the mode of the last ride again when the menu opens.</summary>
public sealed class LastPlayedMode : Component
{
    protected override void OnStarted() => Run(ChangeMode);

    static async Routine ChangeMode()
    {
        // Before that every start would ask to sign in, and a search for a race would end with another mode.
        await Wait.Until(() => QVSocketManager.alreadyConnected && RankedMatching.Instance is not { IsSearching: true });
        var mode = (PlayMode)Prefstore.GetInt(ModeButtonUI.LastMode, (int)PlayMode.Offline);
        Log.Info($"Current mode is {mode}");
        if (mode is not (PlayMode.Realtime or PlayMode.Quiz or PlayMode.ParkingRaceMode or PlayMode.OnlineTrafficDriving)
            || ModeSwitcher.Instance is not { CurrentPlayMode: PlayMode.Offline } modes) return;
        modes.SwitchMode(mode);
        Connect();
    }

    /// <summary>Without a cover: nobody waits for it yet.</summary>
    static async void Connect()
    {
        if (await RoomSession.Instance.Connect() == Access.Banned) ModeSwitcher.Instance?.BannedWindow?.Active = true;
    }
}
