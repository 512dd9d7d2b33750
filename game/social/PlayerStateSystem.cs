using Quarv.Engine;

namespace Quarv;

/// <summary>What friends are told of the player, and what he reads of them.</summary>
public static class PlayerStateSystem
{
    static readonly (string Begins, string Kind)[] levels = [("pa", "Parking"), ("cn", "City Night"), ("cd", "City Day"), ("ta", "Time Attack"), ("rl", "Racing")];

    static bool InMenu => Scenes.Active.Name == Constants.Menu;

    public static PlayerStatus PlayerStatus()
    {
        var state = StateNow();
        return new()
        {
            state = state,
            roomInfo = state is PlayerState.OnlineGameplay or PlayerState.OnlineGameplayLobby ? Room(RoomSession.Instance.Client) : null,
            levelName = state == PlayerState.CareerMode ? OpenLevel.Instance?.level ?? "" : "",
            username = Database.Instance.Username,
        };
    }

    /// <summary>The room says more than the scene: quiz, races and rides share cities.</summary>
    static PlayerState StateNow() => Rooms.Inside ? RoomSession.Instance.Client.Properties.Get<int>(RoomKeys.Mode) switch
    {
        (int)PlayMode.Quiz or (int)PlayMode.QuizFR => PlayerState.Quiz,
        (int)PlayMode.ParkingRaceMode => PlayerState.ParkingRace,
        (int)PlayMode.OnlineTrafficDriving => PlayerState.OnlineTrafficDriving,
        (int)PlayMode.RankedRacing => PlayerState.RankedRacing,
        (int)PlayMode.OnlineBattleRoyale => PlayerState.OnlineBattleRoyale,
        _ => InMenu ? PlayerState.OnlineGameplayLobby : PlayerState.OnlineGameplay,
    }
        : InMenu ? PlayerState.MainMenu
        : Scenes.Active.Name == Constants.Quiz ? PlayerState.Quiz
        : OnlineRankedRaceSystem.Instance is not null ? PlayerState.RankedRacing
        : ModeManager.type == ModeType.ParkingRace ? PlayerState.ParkingRace
        : ModeManager.type == ModeType.OnlineTrafficDriving ? PlayerState.OnlineTrafficDriving
        : PlayerState.CareerMode;

    static RoomInfoForFriends Room(RoomClient room) => new()
    {
        roomName = room.RoomName, title = RLobbyGameSettings.RoomName, numberOfPeople = room.Players.Count, numberOfMaxPeople = room.Options.Size,
        map = (Weather)room.Properties.Get<int>(RoomKeys.Map), region = Prefstore.GetString(RoomnetRegionSelector.BestRegion), gameVersion = AppVersion.Text,
    };

    /// <summary>As its host calls it.</summary>
    public static string NameOf(RoomInfoForFriends room) => PlainText.Of(room.title) is { Length: > 0 } title ? title : PlainText.Of(room.roomName);

    /// <summary>Invitations show in the menu alone: anywhere else they would be dropped without a word.</summary>
    public static bool Hears(PlayerStatus friend) => friend.state is null or PlayerState.MainMenu;

    /// <summary>What a friend does, in one line, and whether one can join him.</summary>
    public static bool ProcessState(PlayerStatus? status, out Phrase text)
    {
        var room = status?.roomInfo;
        text = status?.state switch
        {
            PlayerState.OnlineGameplay when room is not null => $"{NameOf(room)} - {room.numberOfPeople}/{room.numberOfMaxPeople}",
            PlayerState.OnlineGameplayLobby when room is not null => $"[LOBBY] {NameOf(room)} - {room.numberOfPeople}/{room.numberOfMaxPeople}",
            PlayerState.OnlineTrafficDriving => "Playing Online Traffic Driving.",
            PlayerState.Quiz => "Playing Quiz.",
            PlayerState.ParkingRace => "Playing Parking Race.",
            PlayerState.CareerMode => ProcessLevelTxt(status.levelName),
            PlayerState.RankedRacing => "Playing Ranked Race.",
            PlayerState.OnlineBattleRoyale => "Playing Online Battle Royale.",
            _ => "In main menu.",
        };
        return status?.state is PlayerState.OnlineGameplay or PlayerState.OnlineGameplayLobby && room is not null && room.numberOfPeople < room.numberOfMaxPeople;
    }

    public static Phrase ProcessLevelTxt(string levelName)
    {
        if (Array.Find(levels, level => levelName.StartsWith(level.Begins, StringComparison.Ordinal)) is not { Kind: { } kind }) return "Driving alone.";
        string number = new([.. levelName.SkipWhile(letter => !char.IsAsciiDigit(letter)).TakeWhile(char.IsAsciiDigit)]);
        return $"{(Phrase)kind} {(number == "" ? "0" : number)}";
    }
}
