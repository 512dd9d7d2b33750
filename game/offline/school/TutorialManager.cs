using Quarv.Engine;

namespace Quarv;

/// <summary>The driving school: five lessons, one after the other. Who makes a mistake begins the lesson anew, as often as he likes.</summary>
public sealed class TutorialManager : SingletonBehaviour<TutorialManager>
{
    /// <summary>What the first visit pays.</summary>
    public const int levelCash = 1000, levelExp = 100, bonusExp = 0;

    const string CityNightTutorial = "CityNightTutorial", PaidMark = "driving school", Car = "golf", Crash = "Crash", WrongWay = "WrongWay";
    const int CrashLine = 5, WrongWayLine = 6;
    const float Between = 1, BeforeEnd = 2, Grace = 1;

    readonly List<SceneObject> sections = [];
    double failedAt = double.MinValue;

    /// <summary>km/h that the second lesson allows.</summary>
    public float speedLimit = 50;

    /// <summary>The lesson that is learned: belt, speed, lanes, turn, light. As many as there are once all is done.</summary>
    public int tutorialLevel { get; private set; }

    public bool seatBeltTutorial, speedTutorial, doubleLaneTutorial, turnTutorial, leftDoubleRule, rightDoubleRule, isSpeedControl;

    public IReadOnlyList<TutorialStep> Steps { get; init; } = [];

    /// <summary>The learner has moved to the left lane; the lesson leads him back from there.</summary>
    public bool IsLeft { get; private set; }

    /// <summary>Puts the things of a lesson onto the road, below its own object.</summary>
    public Action<SceneObject, int, TutorialStep> Furnish { get; init; } = (_, _, _) => { };

    /// <summary>A lesson was learned; all of them; the presenter has said what to do; and a lesson begins anew.</summary>
    public Signal Learned = new(), Ended = new(), Explained = new(), Failed = new();

    public VHC_CarControllerV3? carControl { get => field.Live(); private set; }
    public RoadSense? Road { get => field.Live(); private set; }

    public bool IsFinished { get; private set; }

    /// <summary>Where the lesson leads; the first one leads nowhere.</summary>
    public SceneObject? Goal => tutorialLevel is 0 || tutorialLevel >= sections.Count ? null : sections[tutorialLevel].Children[0];

    /// <summary>The money of this visit; nothing after the first.</summary>
    public int Reward { get; private set; }

    public static bool IsPaid => Prefstore.GetInt(CityNightTutorial) == 1 || Database.Instance.StoredCustomParams.Contains(PaidMark);

    /// <summary>The next city is a school.</summary>
    public static void Choose()
    {
        LevelLaunch.FreeDrive();
        ModeManager.type = ModeType.Tutorial;
    }

    public static void Begin()
    {
        Choose();
        ApplicationKit.LoadScene(Constants.MultiplayerSceneNight);
    }

    protected override void OnStarted()
    {
        Reward = IsPaid ? 0 : levelCash;
        for (int i = 0; i < Steps.Count; i++)
        {
            var section = Object.AddChild($"Lesson {i}");
            section.Active = false;
            section.AddChild("End").LocalPose = Steps[i].End;
            Furnish(section, i, Steps[i]);
            sections.Add(section);
        }
        PutCar();
        ThisPlayer.Begin(new(this) { Goal = () => Goal, Recover = BeginAgain });
        Show(0);
        TutorialAudioControl();
        Tutorial_Control();
    }

    void PutCar()
    {
        var car = Assets.Load<Template>(Car)!.Create(null, place => place.LocalPose = PlayerSpawner.OnWheels(Steps[0].Start));
        carControl = car.Get<VHC_CarControllerV3>()!;
        carControl.SemiAutomaticGear = true;
        if (car.Get<Vehicle>() is null) car.Add(new Vehicle());
        (car.Get<CrashDetector>() ?? car.Add(new CrashDetector())).isTutorial = true;
        LevelLoader.Instance?.activeCar = car;
        Scenes.Find<VHC_DashboardInputs>()?.NeedleKur(car);
        var rules = car.AddChild("Rules");
        Road = rules.Add(new RoadSense(carControl));
        rules.Add(new DoubleLaneRule());
    }

    /// <summary>Only what belongs to this lesson stands on the road.</summary>
    void Show(int lesson)
    {
        foreach (var (i, section) in sections.Index()) section.Active = i == lesson;
    }

    void TutorialAudioControl()
    {
        carControl?.Held = true;
        if (TutorialAudioManager.Instance is { } presenter) presenter.Run(presenter.TutorialAudioStart(tutorialLevel));
        else LineEnded();
    }

    /// <summary>The presenter has said what is to be done.</summary>
    public void LineEnded()
    {
        if (tutorialLevel == Steps.Count) Finished();
        else if (tutorialLevel > 0) LetGo();
        Explained.Raise();
    }

    /// <summary>Whoever has tried all the switches before finds his engine running.</summary>
    void LetGo()
    {
        if (carControl is not { } car) return;
        car.Held = false;
        if (!car.engineRunning) car.StartEngine();
    }

    /// <summary>What only one of the lessons needs.</summary>
    void Tutorial_Control() => Object.Get<TutorialTurnRule>()?.Enabled = tutorialLevel == 3;

    protected override void OnFrame()
    {
        if (tutorialLevel == 0 && carControl is { isSeatBeltUsed: true } && TutorialAudioManager.Instance is not { isStart: true })
            Tutorial_SeatBeltComplete();
        if (!isSpeedControl || carControl is not { } car || car.speed <= speedLimit) return;
        Log.Info("Speed Limit Rule Tutorial Failed");
        isSpeedControl = false;
        TutorialFailed();
    }

    public void Tutorial_SeatBeltComplete() => Complete(0, () => seatBeltTutorial = true);

    public void Tutorial_SpeedLimitComplete() => Complete(1, () => (speedTutorial, isSpeedControl) = (true, false));

    /// <summary>The car has moved over, with or without its indicator.</summary>
    public void LaneChanged(bool left, bool shown)
    {
        if (tutorialLevel != 2) return;
        IsLeft = left;
        if (shown && left) leftDoubleRule = true;
        else if (shown) rightDoubleRule = true;
        Tutorial_DoubleLaneControl();
    }

    public void Tutorial_DoubleLaneControl()
    {
        if (leftDoubleRule && rightDoubleRule)
        {
            Log.Info("DoubleLane Rule Success");
            Tutorial_DoubleLaneComplete();
        }
        // Back to the right before it was left.
        else if (rightDoubleRule) doubleLaneTutorial = rightDoubleRule = false;
    }

    public void Tutorial_DoubleLaneComplete() => Complete(2, () => doubleLaneTutorial = true);
    public void Tutorial_TurnRuleComplete() => Complete(3, () => { });
    public void Tutorial_LightRuleComplete() => Complete(4, () => { });

    /// <summary>As if this lesson were learned.</summary>
    public void Pass() => Complete(tutorialLevel, () => { });

    void Complete(int lesson, Action done)
    {
        if (tutorialLevel != lesson) return;
        done();
        tutorialLevel++;
        Learned.Raise();
        Run(tutorialLevel == Steps.Count ? TutorialFinished() : NextTutorialWait());
    }

    async Routine NextTutorialWait()
    {
        await Wait.Seconds(Between);
        Show(tutorialLevel);
        TutorialAudioControl();
        Tutorial_Control();
    }

    async Routine TutorialFinished()
    {
        await Wait.Seconds(BeforeEnd);
        TutorialAudioControl();
    }

    /// <summary>One mistake counts once, whoever has seen it.</summary>
    public void TutorialFailed()
    {
        if (IsFinished || tutorialLevel == Steps.Count || Clock.Time - failedAt < Grace) return;
        failedAt = Clock.Time;
        Failed.Raise();
        BeginAgain();
        Explain(tutorialLevel);
    }

    /// <summary>Back to where the lesson began.</summary>
    public void BeginAgain()
    {
        if (tutorialLevel == Steps.Count || carControl is not { } car) return;
        isSpeedControl = leftDoubleRule = rightDoubleRule = turnTutorial = IsLeft = false;
        var start = PlayerSpawner.OnWheels(Steps[tutorialLevel].Start);
        car.Run(car.PutAt(start.Position, start.Rotation));
        Tutorial_Control();
    }

    /// <summary>Says what it was, instead of what the lesson says.</summary>
    public void WrongWayCrashRuleFailed(string ruleINfo)
    {
        if (failedAt == Clock.Time) Explain(ruleINfo == WrongWay ? WrongWayLine : CrashLine);
    }

    static void Explain(int line)
    {
        if (TutorialAudioManager.Instance is { } presenter) presenter.Run(presenter.TutorialAudioCrashWrongWay(line));
    }

    void Finished()
    {
        if (IsFinished) return;
        IsFinished = true;
        if (!IsPaid)
        {
            Prefstore.SetInt(CityNightTutorial, 1);
            Database.Instance.StoredCustomParams = [.. Database.Instance.StoredCustomParams, PaidMark];
            new Earnings(levelCash, Experience: levelExp).Give();
        }
        Ended.Raise();
    }
}
