using Quarv.Engine;
using Told = Quarv.GenericRoomResponse.Room;

namespace Quarv;

/// <summary>From a complete match into its scene. All come to the same hidden room, and the first one there makes it.</summary>
public sealed partial class MatchmakingSystem
{
    /// <summary>The rooms' property with the rings of the arena, and how many there are.</summary>
    const string LevelOrder = "OBRLevelOrder", TeamOrders = "OBRTeamOrders";
    const int Rings = 5, Places = 8, TeamSize = 2;

    /// <summary>Seconds for a word in the menu, and on the road; then for the way to the room.</summary>
    const float Glimpse = 0.4f, Farewell = 3, Patience = 10, Pause = 0.5f;

    /// <summary>Seconds after which nobody waits alone for those who were called to the same match.</summary>
    public const float Arrives = 20;

    bool _alreadyRanInit;

    /// <summary>On the way to the others.</summary>
    public bool roomTransition => _alreadyRanInit;

    /// <summary>Counts only for who looks for others.</summary>
    void InitGame(GenericRoomResponse told)
    {
        if (_alreadyRanInit || !startedRoomSearch || told.room is not { players.Count: >= 2 } room || room.players.All(player => player.idnumber != Database.Instance.IdNumber)) return;
        _alreadyRanInit = true;
        (currentRoom, roomType) = (room, room.type);
        answered = new(roomType, enterBattleRoyaleSingleToggle, room.name);
        Found.Raise();
        Run(PrepareRoomTransition(room));
    }

    async Routine PrepareRoomTransition(Told room)
    {
        await Wait.RealSeconds(IsInMenu ? Glimpse : Farewell);
        double until = Clock.RealTime + Patience;
        // A city may just be letting him in.
        await Wait.Until(() => Client.State != RoomState.Entering || Clock.RealTime > until);
        ReturnToLobby.GoTo($"{room.name}");
        if (Rooms.Inside) Rooms.Leave();
        while (!IsThere(room))
        {
            if (Clock.RealTime > until)
            {
                GiveUp();
                return;
            }
            if (Client.State == RoomState.Offline) _ = RoomSession.Instance.Connect();
            else if (Client.State == RoomState.InRoom) Rooms.Leave();
            await Wait.Until(() => Client.State == RoomState.Lobby || Clock.RealTime > until);
            if (Client.State != RoomState.Lobby) continue;
            Join(room);
            await Wait.Until(() => Client.State != RoomState.Entering || Clock.RealTime > until);
            if (!IsThere(room)) await Wait.RealSeconds(Pause);
        }
        // He may come from the workshop: what costs nothing is his.
        if (CarCustomizationMarketManager.Instance is { } shop)
        {
            shop.LeaveUnpaid();
            Client.SetMe(VxPlayerData.Card());
        }
        if (room.type is Traffic or Parking) RealtimeLobbyView.SetMinimapColor();
        Open(room.type);
    }

    static bool IsThere(Told room) => Rooms.Inside && Client.RoomName == $"{room.name}" && Client.Properties.Get<int>(RoomKeys.Mode) == (int)PlayModeOf(room.type);

    static PlayMode PlayModeOf(string type) => type switch { Parking => PlayMode.ParkingRaceMode, Traffic => PlayMode.OnlineTrafficDriving, _ => PlayMode.OnlineBattleRoyale };

    void Join(Told room)
    {
        // The lobby of another mode would take the room for one of its own.
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Singleplayer);
        SetPlayerProperties();
        var (options, properties) = GetRoomOptionsQuiz(PlayModeOf(room.type), room.players.Count, Weather.Quiz);
        if (room.type is Arena or TeamArena) properties[LevelOrder] = DrawOrder().ToJson();
        if (room.type == TeamArena) properties[TeamOrders] = OrderOf(room).ToJson();
        Client.JoinOrCreate($"{room.name}", options with { Visible = false }, properties, [.. room.players.Select(player => player.roomnetId)]);
    }

    /// <summary>What he has said in an earlier room would still hold.</summary>
    public override void SetPlayerProperties()
    {
        var save = Database.Instance;
        int place = roomType == TeamArena && currentRoom is { } room ? Array.IndexOf(OrderOf(room), save.Username) + 1 : 0;
        Client.SetMe(new(VxPlayerData.Card())
        {
            ["PlayerBadgeData"] = save.PlayerBadgeData.ToJson(), ["iconName"] = save.CurrentIcon,
            [ParkMeetingHandler.LevelNo] = roomType == Parking ? Random.Shared.Next(2) : null, ["teamSpawnIndexInfo"] = place > 0 ? place : null,
        });
    }

    /// <summary>The others' cars must not come before the scene that shows them. A ride is joined while he waits, and takes the search along.</summary>
    protected override void OnJoinedRoom(bool created)
    {
        if (!_alreadyRanInit && startedRoomSearch && Rooms.IsFreeRide && Rooms.IsUnderWay) TakeAlong();
        if (!_alreadyRanInit) return;
        Log.Info($"[MATCHMAKING] Joined the room, room type --> {roomType}");
        Rooms.Paused = true;
    }

    protected override void OnCreateRoomFailed(string why)
    {
        if (_alreadyRanInit) Log.Info($"[MATCHMAKING] Create room failed. Message : {why}");
    }

    /// <summary>Rings of the arena, never twice the same in a row.</summary>
    public static int[] DrawOrder()
    {
        int[] order = new int[Rings];
        for (int i = 0; i < Rings; i++)
        {
            order[i] = Random.Shared.Next(i == 0 ? Places : Places - 1);
            if (i > 0 && order[i] >= order[i - 1]) order[i]++;
        }
        return order;
    }

    /// <summary>The second team begins at the third place, also where each has only one driver.</summary>
    public static string[] OrderOf(Told room)
    {
        string[] order = ["", "", "", ""];
        for (int team = 0; team < 2; team++)
            foreach (var (player, i) in room.players.Where(player => player.team == team + 1).Take(TeamSize).Select((player, i) => (player, i)))
                order[team * TeamSize + i] = player.username;
        return order;
    }

    static void Open(string type)
    {
        bool arena = type is Arena or TeamArena;
        LevelLaunch.FreeDrive();
        ModeManager.Played = arena ? OBRManager.Mode : type;
        if (arena) Prefstore.SetString(OBRManager.Kind, type);
        ModeManager.type = type switch { Parking => ModeType.ParkingRace, Traffic => ModeType.OnlineTrafficDriving, _ => ModeType.Online };
        ApplicationKit.LoadScene(arena ? Constants.OBR : Constants.MultiplayerSceneNight);
    }

    /// <summary>Nobody stays under a cover: he reads it in the menu.</summary>
    void GiveUp()
    {
        LeaveMatchmakingQueue();
        _alreadyRanInit = false;
        if (Rooms.Inside) Rooms.Leave();
        AuthenticationRoomnet.Wait(false);
        RoomNews.Tell("The match fell through", "Its room could not be reached. Look for others again: it takes a moment.");
        if (!IsInMenu) ApplicationKit.LoadScene(Constants.Menu);
        else menuMatchmakingHelper?.LeaveQueue();
    }
}
