using Quarv.Engine;

namespace Quarv;

/// <summary>The player's half of a ranked race: his car from the line to the finish, and who leads. The rival may be a player or nobody.</summary>
public sealed class OnlineRankedRaceSystem : SingletonBehaviour<OnlineRankedRaceSystem>
{
    /// <summary>Seconds; the race has begun when the count begins.</summary>
    public const float RaceTime = 300, Counted = 4;

    const float HelpsFrom = 7;

    readonly HashSet<int> passed = [];
    CourseProgress own = null!, his = null!;
    float finishTimer;

    public required RankedRace Race { get; init; }
    public required RankedRival Rival { get; init; }

    public VHC_CarControllerV3? Car { get => field.Live(); private set; }

    /// <summary>Seconds that are left.</summary>
    public float timer { get; private set; } = RaceTime;
    public bool isRaceStart { get; private set; }

    public float Raced => RaceTime - timer;

    /// <summary>Seconds until "GO"; none before and after the race.</summary>
    public float? UntilStart => isRaceStart ? Counted - Raced : null;

    public bool IsDriving => isRaceStart && Raced >= Counted;

    /// <summary>Parts of the course.</summary>
    public float Done => own.Along / Race.Course.Length;
    public float HisDone => his.Along / Race.Course.Length;

    /// <summary>Metres that the player is ahead.</summary>
    public float Ahead => own.Along - his.Along;

    public bool Leads => Ahead > 0;
    public bool IsFinishOpen => passed.Count >= Race.Checkpoints.Count;

    /// <summary>At first everybody can still help himself.</summary>
    public bool MayRecover => isRaceStart && Raced >= HelpsFrom;

    /// <summary>Metres along the course.</summary>
    public float Along => own.Along;

    protected override void OnCreated()
    {
        base.OnCreated();
        (own, his) = (new(Race.Course), new(Race.Course));
    }

    /// <summary>The car that the player races with stands on its line from now on.</summary>
    public void Take(SceneObject car, Pose start)
    {
        Car = car.Get<VHC_CarControllerV3>();
        car.Add(new OnlineRankedRaceWrongWayDetector());
        Scenes.Find<VHC_DashboardInputs>()?.NeedleKur(car);
        DGraph.Instance?.Course = Race.Course.Line;
        ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Recover = RecoveryCar });
        // Its parts are there after the first step.
        After(0.1f, () =>
        {
            Car?.HoldAt(start);
            // He knows his own name.
            car.Live()?.GetBelow<NameSyncer>(hiddenToo: true)?.OpenCloseMyTitle(false);
        });
    }

    /// <summary>The clock runs, and in four seconds both drive.</summary>
    public void RaceStart()
    {
        if (isRaceStart || Show.Phase == RankedPhase.Over) return;
        Database.Instance.PlayerRankedMatches++;
        Database.Instance.Save(true);
        isRaceStart = true;
        // Whoever is farther away hears of it later, and drives off when the other one does.
        float late = Rival.Late;
        timer = RaceTime - late;
        Rival.Counted();
        After(Counted - late, () =>
        {
            Car?.LetGo();
            if (isRaceStart) Rival.Go();
        });
        After(HelpsFrom, () =>
        {
            if (isRaceStart) DQManager.DailyQuestSubEventInvoke(DQSub.DriveRanked, 1);
        });
    }

    static OnlineRankedRaceUIController Show => OnlineRankedRaceUIController.Instance!;

    /// <summary>Both are here. What they see before the start takes its time, however long one of them has waited.</summary>
    public void Meet() => finishTimer = 0;

    protected override void OnFrame()
    {
        if (Show.Phase < RankedPhase.Race && (finishTimer += Clock.Delta) > Rival.Patience) Show.FinishRaceTimeOut();
        if (!isRaceStart) return;
        timer = MathF.Max(timer - Clock.Delta, 0);
        if (timer > 0) return;
        isRaceStart = false;
        Rival.TimeOut();
    }

    protected override void OnStep()
    {
        if (!IsDriving || Car is not { } car) return;
        own.Follow(car.Object.Position);
        if (Rival.Car is { } other)
        {
            // Each game has its own idea of where the other one is, and he may bring another car.
            Physics.Ignore(car.Rigid, other.Rigid);
            his.Follow(other.Object.Position);
        }
        for (int i = 0; i < Race.Checkpoints.Count; i++)
            if (Race.Checkpoints[i].Holds(car.Object.Position)) passed.Add(i);
        if (!IsFinishOpen || !Race.Finish.Holds(car.Object.Position)) return;
        Stop();
        Rival.Arrive();
    }

    /// <summary>Behind the line it brakes in its lane.</summary>
    public void Stop()
    {
        isRaceStart = false;
        ThisPlayer.End(this);
        DGraph.Instance?.Course = null;
        if (Car is not { } car) return;
        car.LetGo();
        car.Held = true;
    }

    /// <summary>Back onto the course, a little behind the place where it went wrong.</summary>
    public void RecoveryCar()
    {
        if (!MayRecover || Car is not { } car) return;
        var place = PlayerSpawner.OnWheels(Race.Back(own.Along));
        car.StandAt(place.Position, place.Rotation);
    }
}
