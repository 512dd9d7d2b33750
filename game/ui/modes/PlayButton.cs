using Quarv.Engine;

namespace Quarv;

/// <summary>Starts the chosen mode.</summary>
public sealed class PlayButton : Component
{
    /// <summary>Lead to the levels, and to the rides of others.</summary>
    public Signal Level = new(), Lobby = new();

    public void Play()
    {
        if (Rooms.Inside) RStartGame.Instance?.StartCountdownForEveryone();
        else if (ModeSwitcher.Instance?.CurrentPlayMode == PlayMode.Realtime) NetworkConnectionStatus.Instance?.GoOnline(Lobby.Raise);
        else Level.Raise();
    }
}
