using Quarv.Engine;

namespace Quarv;

/// <summary>The rooms that a player can enter: which he looks for, which he has chosen, and what he is asked before he gets in.</summary>
public sealed class RealtimeJoinHandler : Component
{
    const int UsualSize = 6, LeastSize = 3;

    /// <summary>Seconds between two connections, as when the player changes his region.</summary>
    const float Between = 0.5f;

    string filter = "", chosen = "";
    double connected;

    /// <summary>The chosen room holds more players than most machines like.</summary>
    public Signal AsksSize = new();

    public IReadOnlyList<RoomListing> Shown { get; private set; } = [];

    /// <summary>The service has told: if none is shown, nobody drives.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>The service can't be reached, and nobody tries to.</summary>
    public bool HasFailed => !IsKnown && Clock.RealTime - connected > Between;

    public RoomListing? Chosen => Shown.FirstOrDefault(room => room.Name == chosen);

    public static bool IsLocked(RoomListing room) => !string.IsNullOrWhiteSpace(room.Properties.Get<string>(RoomKeys.Password));
    public static bool IsFull(RoomListing room) => room.Players >= room.Size;
    public static string NameOf(RoomListing room) => room.Properties.Get<string>(RoomKeys.Title) is { Length: > 0 } name ? name : room.Name;

    /// <summary>A second click on the same room joins it.</summary>
    public void SelectRoom(string room)
    {
        if (chosen == room) OnClick_JoinRoom();
        else chosen = room;
    }

    public void OnChangedSearchFilter(string text)
    {
        filter = text;
        Refresh();
    }

    public void OnClick_JoinRoom()
    {
        if (Chosen is not { } room || IsFull(room)) return;
        if (room.Size > UsualSize) AsksSize.Raise();
        else OnClick_GoToRoom();
    }

    public void OnClick_GoToRoom()
    {
        if (Chosen is { } room) QVLobbyHandler.Rides?.Join(room.Name);
    }

    /// <summary>The service knows whether it is the right one.</summary>
    public static void OnClick_JoinWithPassword(string room, string password)
    {
        if (!string.IsNullOrWhiteSpace(password)) QVLobbyHandler.Rides?.Join(room, password);
    }

    static RoomClient Client => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        Client.RoomsChanged += Refresh;
        Client.Disconnected += _ => Refresh();
    }

    protected override void OnEnabled()
    {
        (chosen, connected) = ("", Clock.RealTime);
        Refresh();
    }

    protected override void OnFrame()
    {
        if (Client.State != RoomState.Offline || RoomSession.Instance.IsConnecting) connected = Clock.RealTime;
    }

    void Refresh()
    {
        IsKnown = Client.State == RoomState.Lobby;
        Shown = !IsKnown ? [] : [.. RealtimeLobbyView.ReadRooms().Where(room => IsRide(room) && NameOf(room).Contains(filter, StringComparison.OrdinalIgnoreCase))];
    }

    static bool IsRide(RoomListing room) => room is { Players: > 0, Size: >= LeastSize }
        && room.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime && RoomKeys.SceneOf(room.Properties) is not null;
}
