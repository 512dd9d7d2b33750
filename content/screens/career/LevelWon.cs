using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Counts up what a level pays, says what it opens, and leads on.</summary>
sealed class LevelWon : Cover
{
    const float CountsAfter = 0.55f, Turn = 9, LineHeight = 44;

    readonly int gain;
    readonly Button onward = ActionButton("Next level", Icons.Next);
    bool counts;

    SmoothCamera? Circle { get => field.Live(); set; }

    public LevelWon(StartPointScript level)
    {
        gain = level.gain;
        (onward.Interactable, onward.StaysClear) = (false, true);
        this.With(new Back(LevelEnd.AskToLeave));
        var look = SeriesLook.Of(level.Level);
        string? next = OpenLevel.Instance?.Next;
        Contains(WinView.Shade(), Kit.Result(LevelTask.TitleOf(level.Level), look.Colour, Praise(look), Colours.Text, Column(0,
            TrafficRulesView.Instance?.Sum is { } sum ? Column(0, new RuleSummary(sum), Gap(Space.S)) : Gap(),
            Entry(Icons.Stopwatch, Colours.TextSoft, "Your time", Say(LevelTask.TimeText((float)level.EndTime.TotalSeconds), TextStyles.Number)),
            News(next, look)), Column(0,
            gain == 0 ? Gap() : Entry(Icons.Cash, Colours.Cash, "Reward", new Counter(() => !counts ? 0 : level.HasDoubled ? 2 * gain : gain, TextStyles.Number, Colours.Text)),
            Live(() => Earned(level), earned => earned > 0 ? Entry(Icons.Experience, Colours.AccentText, "Experience", Say($"{earned}", TextStyles.Number).AsWritten()) : Gap()),
            Entry(Icons.Cash, Colours.TextSoft, "You have now", new Counter(() => Database.Instance.Cash - (counts ? 0 : gain), TextStyles.Number, Colours.TextSoft)),
            gain == 0 ? Gap(LineHeight) : Gap()),
            Row(Space.M,
                QuietButton("Main menu", Icons.Home).Named("Garage").Does(() => OpenLevel.Instance?.Go(null)),
                Button("Again", Icons.Restart).Does(() => OpenLevel.Instance?.Again()),
                Live(() => gain > 0 && !level.HasDoubled && AdnexoManager.instance is { isAdReady: true }, offered => offered
                    ? Button("Double it", Icons.Video).Named("WatchAds").Does(level.WatchAd) : Gap()),
                Rest(),
                next is null ? Gap() : onward.First().Does(() => OpenLevel.Instance?.Go(next)))));
    }

    /// <summary>None before the server has answered.</summary>
    static int? Earned(StartPointScript level) => level.bus?._ruleSystem?.WinScreenEXP;

    static Phrase Praise(SeriesLook look) => look.Header switch { "pa" => "Parked!", "ta" => "In time!", "rl" => "First!", _ => "All done!" };

    static Line Entry(Icon icon, Raylib_cs.Color colour, Phrase what, Widget value) => Row(Space.S, Picture(icon, 30, colour), Text(what).Grow(), value).High(LineHeight);

    static Widget News(string? next, SeriesLook look) => next is not null && LevelSeries.Playing(next) is (_, > 1 and var number)
        ? Row(Space.S, Picture(Icons.Unlock, 30, look.Colour), Strong($"Level {number} is open")).High(LineHeight)
        : Row(Space.S, Picture(Icons.Trophy, 30, Colours.Gold), Strong("You have won the whole series")).High(LineHeight);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Nobody drives between the winner and the eye; the next level lets them out again.
        Scenes.Find<TrafficSpawner>()?.Switch(false);
        Circle = CameraRig.CircleCar(TrafficRulesView.Instance?.Sum is null ? 0.35f : 0.75f);
        Run(Count());
    }

    async Routine Count()
    {
        // Nobody would see it below a film, and a late key that was meant for the film would leave the page unread.
        await Wait.Until(() => AdnexoManager.instance?.adInterstitialManager is not { adIsShowing: true });
        await Wait.RealSeconds(CountsAfter);
        counts = onward.Interactable = true;
        // One key goes on. After the last level of a series there is no such way.
        if (onward.Object is { Shown: true }) Focus.Set(onward);
        Sound.Play(Assets.Load<Clip>("Sounds/menu/coin"));
    }

    /// <summary>One sees what one has done from all sides.</summary>
    protected override void OnFrame() => Circle?.rotateAround += Turn * Clock.RealDelta;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Circle?.Object.Destroy();
    }
}
