using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The older series: a winding way of levels for each, with locks, and drives that never end.</summary>
sealed class ClassicPage : MenuPage
{
    sealed record Way(ClassicSeries Series, string Name, string What, Icon Icon);

    static readonly Way[] ways =
    [
        Of("st", "Starter", "The first bays, without a clock", Icons.Parking),
        Of("ti", "Time", "The same bays against the clock", Icons.Stopwatch),
        Of("ha", "Hard", "Two crashes, narrow places", Icons.Warning),
        Of("co", "Hardcore", "From the seat, without a scratch", Icons.Eye),
        Of("cnst", "City by night", "Errands by the rules, in the dark", Icons.Moon),
        Of("cdst", "City by day", "Errands by the rules", Icons.Sun),
        Of("ta", "Time attack", "Ring after ring", Icons.Flag),
        Of("td", "Traffic", "Straight through the busy city", Icons.Lights),
    ];
    static readonly string[] endless = ["All round", "The old town", "The museum quarter", "The gardens", "The terraces"];

    static Way? chosen = ways[0];

    public ClassicPage() : base("Classic", Page())
    {
    }

    /// <summary>None for the career's own.</summary>
    public static string? NameOf(LevelSeries series) => ways.FirstOrDefault(way => way.Series == series)?.Name;

    static Widget Page()
    {
        ClassicSeries.OpenFirst();
        return Row(Space.L,
            Scroll(Column(Space.S, [.. ways.Select(Entry), Entry(null, "Endless", "Stop after stop, each pays", Icons.Road, "")])).Wide(430),
            Live(() => chosen, way => way is null ? Endless() : Levels(way)).Grow()).Even();
    }

    static Way Of(string header, string name, string what, Icon icon) => new(ClassicSeries.All.First(series => series.Header == header), name, what, icon);

    static Widget Entry(Way way) => Entry(way, way.Name, way.What, way.Icon, Words.Share(way.Series.Percentage / 100f));

    static Widget Entry(Way? way, string name, string what, Icon icon, Phrase done) => new Button(Panes.Panel, Space.M, Space.S,
        Row(Space.M, Picture(icon, 34), Column(0, Strong(name), Small(what)).Grow(), Strong(done, Colours.TextSoft))).High(84).Named(name)
        .Always(button => button.Pane = chosen == way ? Panes.Picked : Panes.Panel).Does(() => chosen = way);

    static Widget Levels(Way way) => Panel(
        Title(way.Name), Text(way.What, Colours.TextSoft), new WindingWay(way.Series).Grow());

    static Widget Endless() => Panel(
        Title("Endless"), Text("One stop follows the other, for as long as you like", Colours.TextSoft),
        Grid(2, [.. ClassicSeries.Endless.Select((id, i) => (Widget)Button(endless[i], Icons.Play).Named(id)
            .Does(() => OpenLevel.Load(id, isClassic: true)))]));
}

/// <summary>Levels along a road that turns back at the end of each row.</summary>
sealed class WindingWay : Widget
{
    const int Columns = 6;
    const float Side = 92;

    readonly ClassicSeries series;
    readonly Button[] levels;

    public WindingWay(ClassicSeries series)
    {
        this.series = series;
        int rows = (series.Levels + Columns - 1) / Columns;
        levels = [.. Enumerable.Range(1, series.Levels).Select(Level)];
        Contains(new Drawing(0, 0, Road), Overlay([.. levels.Select((level, i) => (Widget)level.Anchored(Anchor.At(X(i), rows == 1 ? 0.5f : (float)(i / Columns) / (rows - 1))))]));
    }

    /// <summary>Every second row leads back.</summary>
    static float X(int i) => (i / Columns % 2 == 0 ? i % Columns : Columns - 1 - i % Columns) / (Columns - 1f);

    Button Level(int number)
    {
        bool isOpen = series.IsOpen(number), isLast = series.LastPlayed == number, isNext = isOpen && !series.IsOpen(number + 1);
        Widget shown = isOpen ? Say($"{number}", TextStyles.Heading, align: 0.5f) : Picture(Icons.Lock, 26, Colours.TextFaint);
        var pane = isNext ? Panes.Accent : isLast ? Panes.Chosen : isOpen ? Panes.Light : Panes.Sunken;
        return new Button(pane with { Corner = Side / 2, Leans = false }, 0, 0, Middle(shown)) { Interactable = isOpen, StaysClear = true }.Sized(Side, Side)
            .Named(series.Id(number)).Does(() => series.Play(number));
    }

    void Road(Painter painter, Box box)
    {
        for (int i = 1; i < levels.Length; i++)
        {
            Vector2 a = levels[i - 1].Box.Centre, b = levels[i].Box.Centre, edge = Vector2.Normalize(b - a) * Side / 2;
            var colour = Colours.White.At(series.IsOpen(i + 1) ? 0.5f : 0.12f);
            painter.Stroke([a + edge, b - edge], 12, colour, colour);
        }
    }
}
