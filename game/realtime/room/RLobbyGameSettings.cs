using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>What the master of a room decides. The others see it at once.</summary>
public sealed class RLobbyGameSettings : Component
{
    public const int UsualPlayers = 6, LongestName = 30, LongestPassword = 20;

    /// <summary>The name belongs to another room; more than the usual players were chosen.</summary>
    public Signal NameTaken = new(), AsksSize = new();

    string password = "";
    int wanted = UsualPlayers;

    /// <summary>As chosen; the service needs a moment.</summary>
    public Weather currentWeather { get; private set; }
    public bool isPolice { get; private set; }

    /// <summary>Of a city that one scene shows by day and by night.</summary>
    public bool isNight { get; private set; }

    static RoomClient Client => RoomSession.Instance.Client;

    public static string RoomName => PlainText.Of(Client.Properties.Get<string>(RoomKeys.Title));
    /// <summary>Only the ocean city has police that hunts.</summary>
    public static bool HasPolice(Weather map) => map is Weather.Day or Weather.Night;

    /// <summary>The service tells others only that there is one.</summary>
    public static bool IsLocked => Client.Properties.Get<string>(RoomKeys.Password) is { Length: > 0 };

    /// <summary>A blank name is the one that the room began with.</summary>
    public void OnRoomNameChange(string room)
    {
        if (!RLobbyChat.MayWrite) return;
        room = PlainText.Of(room);
        if (room == "") room = Client.RoomName;
        if (room == RoomName) return;
        if (RealtimeLobbyView.roomInfos.Any(other => other.Name != Client.RoomName && (other.Name == room || RealtimeJoinHandler.NameOf(other) == room)))
            NameTaken.Raise();
        else Write(new() { [RoomKeys.Title] = room });
    }

    /// <summary>Blank is none.</summary>
    public void OnPassChange(string pass)
    {
        if (string.IsNullOrWhiteSpace(pass)) pass = "";
        if (pass == password) return;
        password = pass;
        Write(new() { [RoomKeys.Password] = pass });
    }

    public void SelectMap(Weather map, bool night = false)
    {
        night &= DayAndNightController.KnowsBoth(map);
        if (map == currentWeather && night == isNight || !Rooms.IsMaster || DropDownMapSelects.InfoOf(map) is null) return;
        (currentWeather, isNight) = (map, night);
        Write(new()
        {
            [RoomKeys.Map] = (int)map, [RoomKeys.Scene] = (int)SceneType.CITY, [RoomKeys.DayNight] = DayAndNightController.ValueOf(map, night),
            [RoomKeys.Police] = isPolice && HasPolice(map),
        });
    }

    public void SelectPolice()
    {
        isPolice = !isPolice;
        Write(new() { [RoomKeys.Police] = isPolice && HasPolice(currentWeather) });
    }

    public void CheckMaxPlayerAndSet(int players)
    {
        wanted = players;
        if (players > UsualPlayers) AsksSize.Raise();
        else SetMaxPlayerCount();
    }

    /// <summary>Nobody is sent away for it.</summary>
    public void SetMaxPlayerCount()
    {
        if (Rooms.IsMaster) Client.SetOptions(Client.Options.Open, Client.Options.Visible, Math.Max(wanted, Client.Players.Count));
    }

    public void ResetMaxPlayers()
    {
        wanted = UsualPlayers;
        SetMaxPlayerCount();
    }

    protected override void OnCreated()
    {
        Client.Joined += _ =>
        {
            password = "";
            OnChangesMap();
        };
        Client.RoomChanged += _ =>
        {
            if (!Rooms.IsMaster) OnChangesMap();
        };
    }

    void OnChangesMap() =>
        (currentWeather, isPolice, isNight) = ((Weather)Client.Properties.Get<int>(RoomKeys.Map), Client.Properties.Get<bool>(RoomKeys.Police),
            DayAndNightController.IsNight(Client.Properties));

    static void Write(Dictionary<string, object?> changed)
    {
        if (!Rooms.IsMaster) return;
        Client.SetRoom(changed);
        Client.Raise(RoomScreenEvents.SettingsChanged);
    }
}
