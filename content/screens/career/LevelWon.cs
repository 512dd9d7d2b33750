using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Counts up what a level pays, says what it opens, and leads on.</summary>
sealed class LevelWon : Cover
{
    const float CountsAfter = 0.55f, Turn = 9;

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
        Contains(new Drawing(0, 0, Shade), Screen(
            Top(Column(0,
                Middle(Tag(LevelTask.TitleOf(level.Level), look.Colour)),
                Say(Praise(look), TextStyles.Hero with { Size = 116 }, align: 0.5f))),
            Bottom(Column(Space.M,
                TrafficRulesView.Instance?.Sum is { } sum ? new RuleSummary(sum) : Gap(),
                Card(Panes.Panel, Space.XL, Space.L, Row(Space.XL,
                [
                    .. gain > 0 ? [Reward(level)] : (Widget[])[],
                    Figure("You have now", Row(Space.S, Counting(() => Database.Instance.Cash - (counts ? 0 : gain), Colours.TextSoft))),
                    Live(() => Earned(level), earned => earned > 0
                        ? Figure("Experience", Row(Space.S, Picture(Icons.Experience, 40, Colours.AccentText),
                            Say($"{earned}", TextStyles.Title).AsWritten()))
                        : Gap()),
                    Figure("Your time", Say(LevelTask.TimeText((float)level.EndTime.TotalSeconds), TextStyles.Title)),
                    Rest(),
                    News(next, look),
                ])),
                Row(Space.M,
                    QuietButton("Main menu", Icons.Home).Named("Garage").Does(() => OpenLevel.Instance?.Go(null)),
                    Button("Again", Icons.Restart).Does(() => OpenLevel.Instance?.Again()),
                    Live(() => gain > 0 && !level.HasDoubled && AdnexoManager.instance is { isAdReady: true }, offered => offered
                        ? Button("Double it", Icons.Video).Named("WatchAds").Does(level.WatchAd) : Gap()),
                    Rest(),
                    next is null ? Gap() : onward.Wide(360).First().Does(() => OpenLevel.Instance?.Go(next)))).Wide(1180))));
    }

    /// <summary>None before the server has answered.</summary>
    static int? Earned(StartPointScript level) => level.bus?._ruleSystem?.WinScreenEXP;

    static Phrase Praise(SeriesLook look) => look.Header switch { "pa" => "Parked!", "ta" => "In time!", "rl" => "First!", _ => "All done!" };

    static Counter Counting(Func<long> amount, Raylib_cs.Color colour) => new(amount, TextStyles.Title, colour);

    Widget Reward(StartPointScript level) => Figure("Reward", Row(Space.S, Picture(Icons.Cash, 46, Colours.Cash),
        Counting(() => !counts ? 0 : level.HasDoubled ? 2 * gain : gain, Colours.Text)));

    static Widget Figure(string name, Widget value) => Column(2, Tag(name), value);

    static Widget News(string? next, SeriesLook look) => next is not null && LevelSeries.Playing(next) is (_, > 1 and var number)
        ? Row(Space.S, Picture(Icons.Unlock, 34, look.Colour), Strong($"Level {number} is open"))
        : Row(Space.S, Picture(Icons.Trophy, 40, Colours.Gold), Strong("You have won the whole series"));

    static void Shade(Painter painter, Box box) => painter.Fill(box, 0, Colours.Night.At(0), Colours.Night.At(0.6f));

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
        // One key goes on.
        if (onward.Object.Shown) Focus.Set(onward);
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
