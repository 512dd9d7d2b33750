namespace Quarv.Wire;

/// <summary>What is raised while players prepare a shared ride.</summary>
public static class RoomScreenEvents
{
    const int Mode = 0;

    public static readonly RoomEvent CarChanged = new(0, To.All, Mode: Mode), MemberShown = new(1, To.All, Mode: Mode);
    public static readonly RoomEvent RoomLeft = new(16, To.All, Right.Master, Mode), SettingsChanged = new(17, To.Others, Right.Master, Mode);
    /// <summary>The master opens the city; he stays after all; it is open.</summary>
    public static readonly RoomEvent Start = new(18, To.All, Right.Master, Mode), Stop = new(19, To.All, Right.Master, Mode),
        Started = new(20, To.All, Right.Master, Mode);
    public static readonly RoomEvent Chat = new(22, To.All, Mode: Mode) { IsTalk = true };
}

/// <summary>What is raised in a shared city.</summary>
public static class CityEvents
{
    const int Mode = 0;

    public static readonly RoomEvent Entered = new(15, To.Master, Mode: Mode) { Answers = 3 }, IgnoreMap = new(26, To.One, Mode: Mode),
        StartPose = new(14, To.One, Mode: Mode);
    public static readonly RoomEvent Chat = new(10, To.All, Mode: Mode) { IsTalk = true }, TypingBegan = new(23, To.All, Mode: Mode),
        TypingEnded = new(24, To.All, Mode: Mode);
    public static readonly RoomEvent LightsAsked = new(2, To.Master, Mode: Mode) { Answers = 1 }, Lights = new(1, To.One, Mode: Mode);
    public static readonly RoomEvent Police = new(100, To.All, Mode: Mode), PoliceNear = new(101, To.All, Mode: Mode),
        PoliceFar = new(102, To.All, Mode: Mode);
    public static readonly RoomEvent PoliceTime = new(103, To.Others, Right.Master, Mode);
    public static readonly RoomEvent Pickup = new(191, To.One, Mode: Mode), ChaseAsked = new(62, To.Master, Mode: Mode) { Answers = 2 };
}

/// <summary>What two players of a quiz tell each other, met by chance or for a duel. The master asks, and he alone ends a round.</summary>
public static class QuizEvents
{
    const int Mode = 1, Duel = 2;

    public static readonly RoomEvent Question = new(1, To.All, Right.Master, Mode), Answer = new(2, To.Others, Mode: Mode);
    public static readonly RoomEvent TimesUp = new(3, To.All, Right.Master, Mode), RoundOver = new(4, To.All, Right.Master, Mode);
    public static readonly RoomEvent Result = new(5, To.Others, Mode: Mode);
    public static readonly RoomEvent Invite = new(6, To.Others, Mode: Mode) { IsTalk = true }, InviteReply = new(7, To.Others, Mode: Mode),
        Emote = new(8, To.Others, Mode: Mode) { IsTalk = true };
    public static readonly RoomEvent DuelStart = new(13, To.All, Right.Master, Duel);

    public static readonly RoomEvent[] All =
    [
        DuelStart,
        .. new[] { Question, Answer, TimesUp, RoundOver, Result, Invite, InviteReply, Emote }.SelectMany(raised => new[] { raised, raised with { Mode = Duel } }),
    ];
}

/// <summary>What is raised in the hall before a parking race, and in the race.</summary>
public static class ParkingEvents
{
    const int Mode = 3;

    /// <summary>In the hall an emote. In the race an empty one takes back the wish for another round.</summary>
    public static readonly RoomEvent Emote = new(8, To.All, Mode: Mode) { IsTalk = true };
    /// <summary>The master's city stands, and the other one may follow.</summary>
    public static readonly RoomEvent Started = new(21, To.Others, Right.Master, Mode);
    /// <summary>One more bump; the last one that was allowed.</summary>
    public static readonly RoomEvent Fault = new(3, To.Others, Mode: Mode), Lost = new(4, To.Others, Mode: Mode);
    public static readonly RoomEvent RematchAsked = new(7, To.Others, Mode: Mode), RematchAnswer = new(6, To.Others, Mode: Mode),
        Rematch = new(9, To.Others, Right.Master, Mode);
}

/// <summary>What is raised in the arena. All hear it in the same order, so every game comes to the same end.</summary>
public static class ArenaEvents
{
    public const int Mode = 7;

    /// <summary>The countdown begins, for those whose numbers are told; it is over, and the rounds run by the room's clock; the last round is decided.</summary>
    public static readonly RoomEvent GameStart = new(151, To.All, Right.Master, Mode), StartGameTime = new(156, To.All, Right.Master, Mode),
        Close = new(155, To.All, Right.Master, Mode);
    /// <summary>Each tells of himself that he is out, or how near the middle he was at the end.</summary>
    public static readonly RoomEvent TimeOut = new(152, To.All, Mode: Mode), DistanceInfo = new(157, To.All, Mode: Mode);
}

/// <summary>What is raised in the hall before a race through the traffic, and in the race.</summary>
public static class TrafficEvents
{
    const int Mode = 5;

    public static readonly RoomEvent Emote = new(9, To.All, Mode: Mode) { IsTalk = true };
    /// <summary>The master's city stands, and the others may follow.</summary>
    public static readonly RoomEvent Started = new(25, To.Others, Right.Master, Mode);
    /// <summary>Somebody has come; the master gives him a place; he stands there; all drive off.</summary>
    public static readonly RoomEvent Came = new(1, To.Others, Mode: Mode) { Answers = 3 }, Place = new(2, To.One, Right.Master, Mode), Stands = new(4, To.All, Mode: Mode),
        Ready = new(3, To.All, Right.Master, Mode);
    /// <summary>His points; he is at the finish.</summary>
    public static readonly RoomEvent Points = new(5, To.All, Mode: Mode), Finished = new(7, To.All, Mode: Mode);
}

/// <summary>What is raised in a ranked race.</summary>
public static class RankedEvents
{
    const int Mode = 6;

    /// <summary>The master is ready for the film or the start; so is the other one; both begin.</summary>
    public static readonly RoomEvent ReadyMaster = new(0, To.Others, Right.Master, Mode) { Answers = 1 }, ReadyOther = new(3, To.Master, Mode: Mode) { Answers = 1 },
        Start = new(1, To.All, Right.Master, Mode);
    /// <summary>Somebody is at the finish, or his time has run out; the number under which both report the race.</summary>
    public static readonly RoomEvent Finish = new(4, To.All, Mode: Mode), GuidID = new(5, To.Others, Right.Master, Mode);
    /// <summary>Each says that the race has begun for him; it counts when both do.</summary>
    public static readonly RoomEvent Begun = new(6, To.Others, Mode: Mode);
}

/// <summary>Calls on a car.</summary>
public static class CarCalls
{
    public static readonly RoomCall HornOn = new("SendHornPlayToNetwork", To.All), HornOff = new("SendHornStopToNetwork", To.All);
    public static readonly RoomCall SirenOn = new("SendSirenPlayToNetwork", To.All), SirenOff = new("SendSirenStopToNetwork", To.All);
    public static readonly RoomCall LightBar = new("SendSirenOpenCloseToNetwork", To.Others, Keep.Last), Emote = new("SendEmotesToNetwork", To.All) { IsTalk = true },
        Snowball = new("ThrowSnowball", To.All);
    /// <summary>Where its metal was pushed in, all of it each time.</summary>
    public static readonly RoomCall Dents = new("SyncDents", To.Others, Keep.Last);
    public static readonly RoomCall Doors = new("OpenCloseDoorRPC", To.All, Keep.Last), Burnout = new("BurnFuncRPC", To.All, Keep.Last),
        Join = new("JoinGame", To.Master) { Answers = 16 };
    public static readonly RoomCall Name = new("PlayerNameSerializeee", To.All, Keep.Last), Ignore = new("IgnorePlayerSendRPC", To.All),
        ValetCar = new("ChangedMyCarViaVallet", To.All);
    public static readonly RoomCall RaceRequest = new("RPCSendRaceRequest", To.All) { Answers = 1 },
        RaceAnswer = new("RPCSendRaceRequestAnswer", To.All) { Answers = 3 };
    public static readonly RoomCall RaceStart = new("RPCSendRaceStart", To.All), RaceFinish = new("RPCSendRaceFinish", To.All),
        RaceQuit = new("RPCSendRaceQuit", To.All);
    public static readonly RoomCall LoadCustomization = new("LoadCarCustomization", To.All, Keep.Last), Info = new("SendInfo", To.All, Keep.Last);
    public static readonly RoomCall StartTimer = new("StartTimer", To.All, Keep.All);
    public static readonly RoomCall BusStops = new("SyncBusStops", To.Others, Keep.Last), ConnectScene = new("ConnectScene", To.Others, Keep.Last),
        NameIcon = new("SyncNameIcon", To.Others, Keep.Last);
}

/// <summary>Calls on a walking figure.</summary>
public static class AvatarCalls
{
    public static readonly RoomCall Character = new("CharacterSyncer", To.All, Keep.Last), Open = new("CharacterOpen", To.All, Keep.Last),
        Close = new("CharacterClose", To.All, Keep.Last);
    public static readonly RoomCall Attack = new("SendWeakAttack", To.Others), Roll = new("SendRoll", To.Others);
    public static readonly RoomCall Emote = new("RPCPlayCharacterEmote", To.Others), EndEmote = new("RPCForceEndAnimation", To.Others);
}

/// <summary>Calls on what stands in the scene. Unless they are the master's, anybody in the room makes them.</summary>
public static class SceneCalls
{
    public static readonly RoomCall PickupBegins = new("SendInitialize", To.All, Keep.Last, Right.Master),
        PickupShown = new("SendObjectActive", To.All, Keep.Last, Right.Anyone) { Answers = 1 }, PickupState = new("SetCurrentState", To.One, Right: Right.Master);
    public static readonly RoomCall MapProposed = Free("OnStartMapChangeProposal") with { Answers = 1 },
        MapAnswer = Free("OnVoteForApproveChange") with { Answers = 2 },
        MapRefused = Own("ChangeOfferOnRefusal");
    public static readonly RoomCall MapPoll = Own("InitiateMapChangePoll"), MapPollTime = Own("EndVotingByTime"), MapVote = Free("OnMapVote") with { Answers = 2 },
        KeepMap = Own("KeepTheMap"), ChangeMap = Own("TriggerMapChangeEvent");
    public static readonly RoomCall ReserveSpot = Free("ReserveSpot"), Standing = Free("AddToStandings"), Register = Free("RegisterPlayer");
    public static readonly RoomCall LastSeconds = Own("Last15"), TooFew = Own("NotEnoughPlayers"), FinishRace = Own("FinishRace"),
        FreeSpots = Own("ActivateSpotsForAll");
    public static readonly RoomCall Quest = Own("GetData"), NextQuest = Own("GetNextQuest"), QuestArea = Own("GetQuestArea"),
        QuestVisit = Free("GetQuestEnterExitArea"), QuestFailed = Free("GetQuestQuestFailedPlayerInfo");
    public static readonly RoomCall AreaTimer = Own("TimerRPCListener"), AreaState = Own("RPCObjectStateListener"), AreaVisit = Free("EnterExitAreaRPCListener");
    public static readonly RoomCall Level = new("SetLevel", To.Others, Right: Right.Master),
        ArenaTimer = new("WaitingEndTimer", To.All, Keep.Last, Right.Anyone);
    public static readonly RoomCall QuizReady = new("PlayerReady", To.Master, Right: Right.Anyone),
        QuizNext = new("ReadyForNextQuestion", To.Master, Right: Right.Anyone), QuizQuestion = Own("BroadcastQuestionRPC");

    static RoomCall Free(string name) => new(name, To.All, Right: Right.Anyone);
    static RoomCall Own(string name) => new(name, To.All, Right: Right.Master);
}

public static class RoomProtocol
{
    /// <summary>What the service lets pass between players of this game.</summary>
    public static RoomRules Rules()
    {
        var rules = new RoomRules
        {
            SharedProperties = { "DragRace" },
            LargeProperties = { ["data"] = 16 << 10 },
            NumberProperties = ["idnumber", "Idnumber"],
            OwnedMode = 0,
            // The quiz, races for parking bays and through the traffic, and the arena.
            Matches = [1, 2, 3, 5, 7],
        };
        rules.Templates.UnionWith(CarIds.All);
        rules.Templates.UnionWith(Enumerable.Range(0, 16).Select(i => $"Character_{i}"));
        rules.Templates.UnionWith([Interceptor, Fugitive, "OnlineBattleRoyaleRoomnetController"]);
        rules.Owners[CityEvents.Police] = Interceptor;
        // Code 1 goes to one player in a city and to all before the ride: the wider rule comes first.
        return rules.AddFrom(typeof(RoomScreenEvents), typeof(CityEvents), typeof(ParkingEvents), typeof(TrafficEvents), typeof(ArenaEvents), typeof(RankedEvents), typeof(CarCalls), typeof(AvatarCalls), typeof(SceneCalls))
            .Add(QuizEvents.All);
    }

    /// <summary>Where two meet for a ranked race.</summary>
    public const string RatedLobby = "ratedLobby";

    public const string Interceptor = "New Traffic Cars/Interceptor";

    /// <summary>Whom a whole city follows.</summary>
    public const string Fugitive = "MultiplayerQuestCar";
}
