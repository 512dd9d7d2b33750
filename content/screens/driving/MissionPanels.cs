using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Sound = Quarv.Engine.Sound;

namespace Quarv.Content;

/// <summary>The errand that waits, runs, or has just been done. One can drive on beside all of it.</summary>
sealed class MissionPanels : Widget
{
    const float Wide = 470, Task = 345;

    MissionPanel before;
    Phrase told;

    static DriverMissionUISystem? Missions => DriverMissionSystem.Instance?.driverMissionUI;
    static MissionPanel Shown => Missions?.panel ?? MissionPanel.None;

    public MissionPanels() => Contains(
        Screen(TopLeft(Minimap.Beside(Column(Space.S,
            Live(() => (Shown, Missions is { missionDeclinePopup: true }), state => BuildTask(state.Item1, state.Item2)),
            new PursuitPanel(), new RaceTask(), new CallTask(), new QueueTask())))),
        Live(() => (Shown, Missions?.currentMission), state => BuildOffer(state.Shown)),
        Live(() => FeedAnimalMissionManager.Instance?.currentFeedAnimal is not null, BuildFeed));

    protected override void OnStarted()
    {
        DriverMissionSystem.Instance?.Offered += Greet;
        MissionZone.CameOnFoot += AskForCar;
    }

    protected override void OnDestroyed() => MissionZone.CameOnFoot -= AskForCar;

    static void AskForCar() => Scenes.Find<Toasts>()?.Show(Icons.Wheel, "Come with a car", "Stop right here and stay at the wheel");

    /// <summary>Once in each ride; from then on he knows the rings.</summary>
    void Greet(int waiting)
    {
        DriverMissionSystem.Instance?.Offered -= Greet;
        Scenes.Find<Toasts>()?.Show(Icons.Flag, "The city asks for you", "Stop your car in a ring to hear what it is about");
    }

    static Widget BuildTask(MissionPanel panel, bool asks) => Missions is not { currentMission: { } mission } missions ? Gap() : panel switch
    {
        MissionPanel.Running when asks => Slide(-1, Card(Panes.Panel, Space.M, Space.M, Column(Space.M,
            Strong("Give this errand up?"),
            Row(Answer(SmallButton("Go on"), "GoOn", "Enter", DriveOn), Answer(SmallButton("Give up"), "GiveUp", "", missions.MissionDecline))))
            .With(new Back(DriveOn)).With(new HotKey(KeyboardKey.Enter, DriveOn))),
        MissionPanel.Running => Slide(-1, Card(Panes.Panel, Space.M, Space.S, Row(Space.M,
            Column(2,
                Row(Space.S, Tag(mission.texts.Title), Tag("", Colours.Text).AsWritten().Always(clock => clock.Text = Words.Time(missions.timer))),
                Live(() => missions.currentMissionInfoText, task => new Paragraph(task, TextStyles.Strong, Colours.Text)).Wide(Task),
                Live(() => missions.Chase?.IsLosing, losing => losing is null ? Gap()
                    : Bar(() => Math.Min(1, missions.Chase?.Part ?? 0), losing == true ? Colours.Danger : Colours.Cash, 8).Wide(Task))),
            IconButton(Icons.Close, 44).Named("Abandon").Hinted("Give up").Does(missions.MissionDeclineShowPopup)))),
        MissionPanel.Failed => Slide(-1, Card(Panes.Panel, Space.M, Space.M, Row(Space.M,
            Picture(Icons.Close, 34, Colours.Danger), Column(2, Strong("That did not work out"), Small(missions.WhyFailed ?? "Others in the city need help, too"))))),
        _ => Gap(),
    };

    static void DriveOn() => Missions?.missionDeclinePopup = false;

    static Widget BuildOffer(MissionPanel panel) => Missions is not { currentMission: { } mission } missions ? Gap() : panel switch
    {
        MissionPanel.Offer => RoadQuestion(mission.texts.Title, Column(Space.M, Story(mission.texts.Offer, Colours.Text), Asks(mission), Pay(mission.missionInfo)),
            "No", missions.MissionConfirmDecline, "Accept", missions.MissionAccept),
        MissionPanel.Reward => BuildReward(mission, missions, missions.ClaimReward),
        MissionPanel.AfterVideo => BuildReward(mission, missions, missions.ClaimRewardAd),
        _ => Gap(),
    };

    static Widget BuildFeed(bool stands) => !stands || FeedAnimalMissionManager.Instance is not { } herd ? Gap()
        : new RoadSide(Slide(1, Answer(ActionButton("Feed", Icons.Wheat), "Feed", "Enter", herd.FeedAnimal).Wide(300))
            .With(new HotKey(KeyboardKey.Enter, herd.FeedAnimal)));

    /// <summary>Nobody bets on a speed that he doesn't know.</summary>
    static Widget Asks(DriverMission mission) =>
        mission.missionInfo.driverMissionType == DriverMissionType.Speed ? Story(mission.texts.Steps[0]) : Gap();

    static Widget Pay(DriverMissionInfo mission)
    {
        var (least, most) = DriverMissionRewards.Range(mission);
        return Row(Space.S, CashTag(least), most > least ? Row(Space.S, Small("up to"), CashTag(most)) : Gap());
    }

    static Widget BuildReward(DriverMission mission, DriverMissionUISystem missions, Action claim) => RoadReward(mission.texts.Title,
        Column(Space.M, Story(mission.texts.Done, Colours.Text), Earned(missions.reward!.Earnings, missions.reward.Bonus,
            mission.missionInfo.driverMissionType == DriverMissionType.Taxi ? "For the long way" : "For your speed")),
        missions.OffersVideo ? missions.WatchAds : null, claim);

    static T Slide<T>(int side, T panel) where T : Widget => panel.With(new Opening { From = new(side * 70, 0) });

    protected override void OnFrame()
    {
        var text = Missions?.currentMissionInfoText ?? default;
        string? sound = Shown == before ? Shown == MissionPanel.Running && !text.Equals(told) ? "step" : null
            : Shown switch { MissionPanel.Offer => "offer", MissionPanel.Running => "step", MissionPanel.Reward => "reward", _ => null };
        (before, told) = (Shown, text);
        if (Missions is { rescueFriendClosedPanel: true } missions)
        {
            missions.rescueFriendClosedPanel = false;
            Scenes.Find<Toasts>()?.Show(Icons.Person, MapSign.OfFriend, "You choose who you are under Characters in the menu");
        }
        if (sound is not null) Sound.Play(Assets.Load<Clip>("Sounds/mission/" + sound));
    }
}
