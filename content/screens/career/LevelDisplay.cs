using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What to do in a level, with its clock, lives and progress; and the count before a race.</summary>
sealed class LevelDisplay : Widget
{
    const float HurryBelow = 10, PullsFor = 2;
    const int FewPoints = 16;
    public const float Wide = 470;

    static readonly Phrase[] counted = ["No more crashes now", "One more crash ends it", "Two more crashes end it", "Three more crashes end it"];

    readonly SoundSource sound = new() { InSpace = false };
    readonly Counted count = new();
    float pulled;
    bool knowsLever;

    public LevelDisplay()
    {
        KeysDrive = true;
        Contains(Screen(TopLeft(Minimap.Beside(Column(Space.S,
            Live(() => Level, level => level is null ? Gap() : Task(level)), new RuleMessages())))), Middle(count));
        this.With(sound);
    }

    static StartPointScript? Level => StartPointScript.Instance;

    static Widget Task(StartPointScript level)
    {
        var look = SeriesLook.Of(level.Level);
        return Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Row(Space.M,
                Card(new Pane(look.Colour.At(0.24f)), 12, 12, Picture(look.Icon, 36, look.Colour)),
                Column(2, Tag(TitleOf(level.Level), look.Colour), Strong("").Always(task => task.Text = TaskOf(level, look))).Grow()),
            Row(Space.M,
                level.TimeLeft is null ? Gap() : Clock(level),
                level.CountsLives ? Lives(level) : Gap(),
                level.IsJudged ? Score() : Gap(),
                Rest(),
                Say("", TextStyles.Number).Always(text => text.Text = Done(level))),
            Bar(() => Part(level), look.Colour, 7))).Wide(Wide);
    }

    /// <summary>"Parking 7".</summary>
    public static Phrase TitleOf(string level) =>
        CareerSeries.Of(level) is var (_, number) ? $"{Words.Say(SeriesLook.Of(level).One)} {number}" : SeriesLook.Of(level).One;

    /// <summary>At each stop the sentence that belongs to it.</summary>
    static Phrase TaskOf(StartPointScript level, SeriesLook look) =>
        look.Header == "pa" && level.busStops.Length > 0 ? SeriesLook.TaskOf(level.busStops[level.busStopIndex].Object.Name[5..]) : look.Task;

    static Widget Clock(StartPointScript level) => Row(8, Picture(Icons.Stopwatch, 28, Colours.TextSoft),
        Say("", TextStyles.Title with { EvenDigits = true }).Always(clock =>
        {
            float left = level.TimeLeft ?? 0;
            (clock.Text, clock.Colour) = (TimeText(left), left < HurryBelow ? Colours.Danger : Colours.Text);
        }));

    /// <summary>The last second counts as one: 0:00 is the end.</summary>
    public static string TimeText(float seconds)
    {
        int whole = (int)MathF.Ceiling(seconds);
        return $"{whole / 60}:{whole % 60:00}";
    }

    static Widget Lives(StartPointScript level) => Row(4, [.. Enumerable.Range(0, level.lifemax).Select(i =>
        (Widget)Picture(Icons.Car, 32).Always(car => car.Opacity = i < level.life ? 1 : 0.22f))]);

    /// <summary>Points for keeping to the rules; at none the level is lost.</summary>
    static Widget Score() => Row(6, Picture(Icons.Lights, 28, Colours.TextSoft), Say("", TextStyles.Strong with { EvenDigits = true }).AsWritten().Always(points =>
    {
        int score = TrafficRuleSystemGameManager.Instance?.PlayerScore ?? 0;
        (points.Text, points.Colour) = ($"{score}", score < FewPoints ? Colours.Danger : Colours.Text);
    }));

    static float Part(StartPointScript level) => level.PlayerWon ? 1
        : level.CController is { } rings ? (float)rings.CheckpointIndex / rings.Checkpoints.Length
        : (float)level.busStopIndex / Math.Max(1, level.busStops.Length);

    static string Done(StartPointScript level) => level.IsTimeAttackLevel ? $"{MathF.Round(Part(level) * 100)}%"
        : level.CController is { } rings ? $"{rings.CheckpointIndex}/{rings.Checkpoints.Length}"
        : $"{(level.PlayerWon ? level.busStops.Length : level.busStopIndex)}/{level.busStops.Length}";

    /// <summary>In levels the brake never reverses; whoever waits for it hears what does.</summary>
    protected override void OnFrame()
    {
        bool waits = Level is { IsOver: false, bus: { brakeInput: > 0.9f, direction: > 0, speed: < 1 } };
        pulled = waits ? pulled + Engine.Clock.Delta : 0;
        if (knowsLever || pulled < PullsFor) return;
        knowsLever = true;
        Scenes.Find<Toasts>()?.Show(Icons.Gears, "Pull the lever to R", "In levels the brake only brakes. Ctrl pulls the lever, too", Colours.Text);
    }

    protected override void OnCreated()
    {
        StartPointScript.levelStarted += Greet;
        StartPointScript.stopReached += Praise;
    }

    protected override void OnDestroyed()
    {
        StartPointScript.levelStarted -= Greet;
        StartPointScript.stopReached -= Praise;
    }

    void Greet()
    {
        if (Level is not { } level) return;
        var look = SeriesLook.Of(level.Level);
        Chime(look, 1);
        Scenes.Find<Toasts>()?.Aside = (Minimap.Side + Wide) / 2;
        if (LevelHints.Of(level.Level) is { } hint) Scenes.Find<Toasts>()?.Show(look.Icon, TitleOf(level.Level), hint, look.Colour);
        if (level.CController is { } rings) rings.Passed += _ => Pass(level, rings);
        if (level.race is { } race) count.Watch(race);
        if (level.bus?._ruleSystem is { } warner && !level.IsJudged) warner.ExpPopup += Warn;
        if (level.IsJudged) Scenes.Find<DrivingPanel>()?.AskForBelt();
    }

    void Praise()
    {
        if (Level is { } level) Chime(SeriesLook.Of(level.Level), 1 + 0.12f * level.busStopIndex);
    }

    /// <summary>Each ring sounds a little higher than the one before.</summary>
    void Pass(StartPointScript level, CheckpointController rings) =>
        Chime(SeriesLook.Of(level.Level), 1 + 0.5f * rings.CheckpointIndex / rings.Checkpoints.Length);

    static void Warn(string title)
    {
        if (Level is { CountsLives: true, life: > 0 } level)
            Scenes.Find<Toasts>()?.Show(Icons.Warning, title, counted[Math.Min(level.life, counted.Length - 1)], Colours.Warning);
    }

    void Chime(SeriesLook look, float pitch)
    {
        (sound.Clip, sound.Pitch) = (look.Sound, pitch);
        sound.Play();
    }
}
