using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What to do in a level, with its clock, lives, points and progress.</summary>
sealed class LevelTask : Widget
{
    public const float Wide = 470;

    const float HurryBelow = 10;
    const int FewPoints = 16;

    public LevelTask(StartPointScript level)
    {
        var look = SeriesLook.Of(level.Level);
        Contains(Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Row(Space.M,
                Card(new Pane(look.Colour.At(0.24f)), 12, 12, Picture(look.Icon, 36, look.Colour)),
                Column(2, Tag(TitleOf(level.Level), look.Colour), Strong("").Always(task => task.Text = TaskOf(level, look))).Grow()),
            Row(Space.M, [.. Figures(level)]),
            level.isFreeMap ? Gap() : Bar(() => Part(level), look.Colour, 7))).Wide(Wide));
    }

    static IEnumerable<Widget> Figures(StartPointScript level)
    {
        if (level.TimeLeft is not null) yield return Clock(level);
        // One ring is only a finish: it brings no time, and nobody goes back to it.
        bool hasRings = level is { IsTimeAttackLevel: true, CController.Checkpoints.Length: > 1 };
        if (hasRings) yield return new GainedTime(level.CController!);
        if (level.CountsLives) yield return Lives(level);
        if (level.IsJudged) yield return Score();
        if (level.race is { } race) yield return Strong("").Always(who => who.Text = !race.HasBegun ? "" : race.PlayerLeads ? "You lead" : "He leads");
        if (level.isFreeMap) yield return Row(6, Picture(Icons.Cash, 28, Colours.Cash), Say("", TextStyles.Number).AsWritten().Always(sum => sum.Text = Words.Number(level.gain)));
        yield return Rest();
        if (hasRings) yield return IconButton(Icons.Restart, 44).Named("Recovery").Hinted("Back to the last ring").Does(level.Recover);
        if (hasRings || !level.IsTimeAttackLevel) yield return Say("", TextStyles.Number).Always(text => text.Text = Done(level));
    }

    /// <summary>"Parking 7".</summary>
    public static Phrase TitleOf(string level) =>
        LevelSeries.Playing(level) is var (series, number) ? (Phrase)$"{(Phrase)(ClassicPage.NameOf(series) ?? SeriesLook.Of(level).One)} {number}"
            : SeriesLook.Of(level).One;

    /// <summary>At each stop the sentence that belongs to it.</summary>
    static Phrase TaskOf(StartPointScript level, SeriesLook look) =>
        look.Header == "pa" && level.busStops.Length > 0 ? SeriesLook.TaskOf(level.busStops[level.busStopIndex].Object.Name[5..])
        : level is { IsTimeAttackLevel: true, CController.Checkpoints.Length: 1 } ? "Through the traffic to the finish"
        : look.Header is "cd" or "cn" && level is { isFreeMap: false, busStops.Length: > 1 } && LevelSeries.Playing(level.Level) is var (_, number)
            ? ErrandWords.At(number, level.busStopIndex, level.busStops.Length) : look.Task;

    static Widget Clock(StartPointScript level) => Row(8, Picture(Icons.Stopwatch, 28, Colours.TextSoft),
        Say("", TextStyles.Title with { EvenDigits = true }).Always(clock =>
        {
            float left = level.TimeLeft ?? 0;
            (clock.Text, clock.Colour) = (TimeText(left), left < HurryBelow ? Colours.Danger : Colours.Text);
        }));

    /// <summary>The last second counts as one: 0:00 is the end.</summary>
    public static string TimeText(float seconds) => Words.Time(MathF.Ceiling(seconds));

    static Widget Lives(StartPointScript level) => Row(4, [.. Enumerable.Range(0, level.lifemax).Select(i =>
        (Widget)Picture(Icons.Car, 32).Always(car => car.Opacity = i < level.life ? 1 : 0.22f))]);

    /// <summary>Points for keeping to the rules; at none the level is lost.</summary>
    static Widget Score() => Row(6, Picture(Icons.Lights, 28, Colours.TextSoft),
        Say("", TextStyles.Strong with { EvenDigits = true }).AsWritten().Always(points =>
        {
            int score = TrafficRuleSystemGameManager.Instance?.PlayerScore ?? 0;
            (points.Text, points.Colour) = ($"{score}", score < FewPoints ? Colours.Danger : Colours.Text);
        }));

    static float Part(StartPointScript level) => level.PlayerWon ? 1
        : level.CController is { } rings ? (float)rings.CheckpointIndex / rings.Checkpoints.Length
        : (float)level.busStopIndex / Math.Max(1, level.busStops.Length);

    static Phrase Done(StartPointScript level) => level.IsTimeAttackLevel ? Words.Share(Part(level))
        : level.isFreeMap ? (Phrase)$"Stops: {level.StopsTaken}"
        : level.CController is { } rings ? $"{rings.CheckpointIndex}/{rings.Checkpoints.Length}"
        : $"{(level.PlayerWon ? level.busStops.Length : level.busStopIndex)}/{level.busStops.Length}";
}

/// <summary>The seconds that a ring has brought, for a moment beside the clock.</summary>
sealed class GainedTime : Widget
{
    const float Shown = 1.4f;

    readonly Label time = Say("", TextStyles.Strong with { EvenDigits = true }, Colours.Cash).AsWritten();
    readonly Opening opening = new(open: false) { From = new(-14, 0) };

    public GainedTime(CheckpointController rings)
    {
        StartsHidden = true;
        Contains(time);
        this.With(opening);
        rings.Passed += Show;
    }

    /// <summary>Rings in quick succession add up on the clock alone.</summary>
    void Show(float seconds)
    {
        if (Object.Active) return;
        time.Text = $"+ {Words.Time(seconds)}";
        Object.Active = true;
        opening.Open();
        AfterReal(Shown, opening.Close);
    }
}
