using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>One way into a shared room. Of all lobbies of the menu only the one of the chosen mode is active and hears the service.</summary>
public abstract class Lobby : Component
{
    static readonly string[] listed =
        [RoomKeys.Mode, RoomKeys.Password, RoomKeys.Status, RoomKeys.Map, RoomKeys.Title, RoomKeys.Yeti, RoomKeys.Police, RoomKeys.Vip, RoomKeys.DayNight];

    protected static RoomClient Client => RoomSession.Instance.Client;

    /// <summary>What the others of a meeting see of this player: his car, level and badges.</summary>
    public virtual void SetPlayerProperties()
    {
        var save = Database.Instance;
        Client.SetMe(new(VxPlayerData.Card())
        {
            ["iconName"] = save.CurrentIcon, ["carName"] = $"{GameConfigs.GetCarID(save.CurrentCar)}", ["xp"] = $"{save.Xp}", ["carMat"] = 0,
            ["isGc"] = save.Subscription,
        });
    }

    public virtual void OnModeSwitched() { }

    /// <summary>Comes to where rooms can be made and entered, or tells the player why that does not work.</summary>
    protected static async Task<bool> IsReady() => AuthenticationRoomnet.Instance is { } way && await way.LoginToRoomnetIfNetworkAvailable()
        && RoomSession.Current?.State == RoomState.Lobby;

    /// <param name="created">By this entry.</param>
    protected virtual void OnJoinedRoom(bool created) { }

    protected virtual void OnCreateRoomFailed(string why) => Log.Info($"The room was not created: {why}");
    protected virtual void OnJoinRoomFailed(string why) => Log.Info($"The room was not entered: {why}");
    protected virtual void OnJoinRandomFailed(string why) { }

    protected override void OnEnabled()
    {
        Client.Joined += OnJoinedRoom;
        Client.Refused += OnRefused;
    }

    protected override void OnDisabled()
    {
        if (RoomSession.Current is not { } client) return;
        client.Joined -= OnJoinedRoom;
        client.Refused -= OnRefused;
    }

    void OnRefused(RoomCode asked, string why)
    {
        if (asked == RoomCode.Create) OnCreateRoomFailed(why);
        else if (asked == RoomCode.JoinRandom) OnJoinRandomFailed(why);
        else OnJoinRoomFailed(why);
    }

    /// <summary>A free ride.</summary>
    public static (RoomOptions, Dictionary<string, object?>) GetRoomOptions(PlayMode playMode, int maxPlayers, string pass, Weather _map,
        GameStatus status, SceneType scene, string displayName) => (new(maxPlayers, Listed: listed), new()
    {
        [RoomKeys.Map] = (int)_map, [RoomKeys.Mode] = (int)playMode, [RoomKeys.Password] = pass, [RoomKeys.Status] = (int)status,
        [RoomKeys.Scene] = (int)scene, [RoomKeys.Yeti] = false, [RoomKeys.Police] = true, [RoomKeys.Vip] = Database.Instance.Subscription,
        [RoomKeys.Title] = displayName, [RoomKeys.DayNight] = DayAndNightController.ValueOf(_map, DayAndNightController.WantsNight),
    });

    /// <summary>A quiz, a duel, a parking race or a drive through the traffic.</summary>
    public static (RoomOptions, Dictionary<string, object?>) GetRoomOptionsQuiz(PlayMode playMode, int maxPlayers, Weather _map) =>
        (new(maxPlayers, Listed: [RoomKeys.Mode, RoomKeys.Map]), new() { [RoomKeys.Map] = (int)_map, [RoomKeys.Mode] = (int)playMode });

    /// <summary>To whoever waits for the same, or into a room of one's own, in one step: two who look at the same moment meet.</summary>
    public static void JoinOrOpen(PlayMode playMode, int size)
    {
        var (options, properties) = GetRoomOptionsQuiz(playMode, size, Weather.Quiz);
        Client.JoinRandomOrCreate("", size, [new(RoomKeys.Mode, Compare.Equal, (int)playMode), new(RoomKeys.Map, Compare.Equal, (int)Weather.Quiz)],
            $"{Guid.NewGuid()}", options, properties);
    }

    /// <summary>What a random free ride has to be.</summary>
    public static Condition[] GetRoomOptions(PlayMode playMode, string pass, GameStatus status) =>
    [
        new(RoomKeys.Mode, Compare.Equal, (int)playMode), new(RoomKeys.Password, Compare.Equal, pass),
        new(RoomKeys.Status, Compare.Equal, (int)status),
    ];
}
