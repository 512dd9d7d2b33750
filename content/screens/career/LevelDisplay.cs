using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the player sees and hears of a level while he drives.</summary>
sealed class LevelDisplay : Widget
{
    const float PullsFor = 2;

    /// <summary>Metres before a junction at which one only waits.</summary>
    const float Queue = 40;

    static readonly Phrase[] counted = ["No more crashes now", "One more crash ends it", "Two more crashes end it", "Three more crashes end it"];

    readonly SoundSource sound = new() { InSpace = false };
    readonly Counted count = new();
    float pulled;
    bool knowsLever;
    StartPointScript? told { get => field.Live(); set; }

    public LevelDisplay()
    {
        KeysDrive = true;
        Contains(Screen(TopLeft(Minimap.Beside(Column(Space.S,
            Live(() => Level, level => level is null ? Gap() : new LevelTask(level)), new RuleMessages())))), Middle(count));
        this.With(sound);
    }

    static StartPointScript? Level => StartPointScript.Instance;

    /// <summary>In levels the brake never reverses; whoever waits for it hears what does, in each level until he has done it.</summary>
    protected override void OnFrame()
    {
        knowsLever |= Level is { bus.direction: < 0 };
        bool waits = Level is { IsOver: false, bus: { brakeInput: > 0.9f, direction: > 0, speed: < 1 } car }
            && car.Object.GetBelow<RoadSense>() is not { Arm: not null, Ahead: < Queue };
        pulled = waits ? pulled + Engine.Clock.Delta : 0;
        if (knowsLever || told == Level || pulled < PullsFor) return;
        told = Level;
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
        if (LevelHints.Of(level.Level) is { } hint) Scenes.Find<Toasts>()?.Show(look.Icon, LevelTask.TitleOf(level.Level), hint, look.Colour);
        if (level.CController is { } rings) rings.Passed += _ => Pass(level, rings);
        if (level.race is { } race) count.Watch(race);
        if (level.bus?._ruleSystem is { } warner && !level.IsJudged) warner.ExpPopup += Warn;
        if (level.IsJudged) Scenes.Find<DrivingPanel>()?.AskForBelt();
    }

    void Praise()
    {
        if (Level is not { } level) return;
        Chime(SeriesLook.Of(level.Level), 1 + 0.12f * level.busStopIndex);
        if (level.isFreeMap) Scenes.Find<Toasts>()?.Show(Icons.Cash, $"+ {Words.Number(level.firstGain)}", "On to the next stop", Colours.Cash);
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
