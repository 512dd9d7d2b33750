using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Single player: five series of levels, each with how far the player is, and the free road beside them.</summary>
sealed class CareerPage : MenuPage
{
    const float Rows = 560, Tallest = 150, EntryHigh = 98;

    static SeriesLook chosen = SeriesLook.All[0];

    public CareerPage() : base("Single player", Row(Space.L,
        Column(Space.S, [Whole(), .. SeriesLook.All.Select(Entry), Free(), Row(Space.S, Way("Learn", Icons.Question), Way("Classic", Icons.Clock))])
            .Wide(430),
        Live(() => (chosen, chosen.Series.Open), shown => Levels(shown.chosen)).Grow()).Even())
    {
    }

    /// <summary>Whoever begins is asked once whether he wants to learn it.</summary>
    protected override void OnStarted()
    {
        const string offered = "SchoolOffered";
        if (Prefstore.GetInt(offered) == 1 || TutorialManager.IsPaid || CareerSeries.Percentage > 0) return;
        Prefstore.SetInt(offered, 1);
        Dialogs.Ask("Your first drive?", "Nina teaches you the car and the rules in three minutes. You find her later, too, under Learn.",
            QuietButton("I can drive"), ActionButton("To the driving school", Icons.Wheel).First().Named("School").Does(TutorialManager.Begin));
    }

    /// <summary>How far one is with all of it.</summary>
    static Widget Whole() => Column(Space.XS,
        Row(Space.M, Tag("Your career"), Rest(), Strong("").Always(part => part.Text = Words.Share(CareerSeries.Percentage / 100f))),
        Bar(() => CareerSeries.Percentage / 100f, Colours.White, 7),
        Live(() => Database.Instance.TotalEarnedCash, sum => sum == 0 ? Gap()
            : Row(Space.S, Small("Earned in all").Grow(), Picture(Icons.Cash, 26, Colours.Cash), Strong(Words.Number(sum)).AsWritten())));

    static Widget Entry(SeriesLook look)
    {
        var series = look.Series;
        return new Button(Panes.Panel, 0, 0, new Overlay(Space.M, Space.M, Column(Space.S,
            Row(Space.M, Picture(look.Icon, 40, look.Colour), Heading(look.Name).Grow(), Strong($"{series.Won}/{series.Levels}", Colours.TextSoft)),
            Bar((float)series.Won / series.Levels, look.Colour, 7)))).High(EntryHigh).Named(look.Header)
            .Always(button => button.Pane = chosen == look ? Panes.Panel with { Glass = false, Fill = look.Colour.At(0.28f), Edge = Colours.White } : Panes.Panel)
            .Does(() => chosen = look);
    }

    static Widget Free() => new Button(Panes.Panel, 0, 0, new Overlay(Space.M, Space.M, Row(Space.M, Picture(Icons.Road, 40),
        Column(0, Heading("Drive alone"), Small("Any city, no clock")).Grow(), Picture(Icons.Next, 26, Colours.TextFaint)))).High(EntryHigh).Named("Free")
        .Does(() => Scenes.Find<MainMenu>()?.Open("Maps"));

    static Button Way(string page, Icon icon) => Button(page, icon).Grow().Named(page).Does(() => Scenes.Find<MainMenu>()?.Open(page));

    static Widget Levels(SeriesLook look)
    {
        var series = look.Series;
        int next = Math.Min(series.Open, series.Levels);
        string id = series.Id(next);
        int columns = series.Levels <= 10 ? 5 : 10, rows = (series.Levels + columns - 1) / columns;
        float high = MathF.Min(Tallest, Rows / rows - Space.S);
        return Panel(
            Row(Space.L, new ImageBox(look.Picture, 250, 150),
                Column(Space.XS, Title(look.Name), Text(look.What, Colours.TextSoft)).Grow()),
            Grid(columns, [.. Enumerable.Range(1, series.Levels).Select(number => Tile(look, number).High(high))]),
            Rest(),
            Row(Space.M,
                Column(2, Tag(series.Won == series.Levels ? "All won" : "Up next"), Heading($"{(Phrase)look.One} {next}")),
                CashTag(OfflineLevelsRewardInfos.OfflrdsineLevelRewards[id]),
                Rest(),
                ActionButton(series.Won == 0 ? "Begin" : "Continue", Icons.Play).Wide(330).First().Named("Next").Does(() => OpenLevel.Load(id))));
    }

    static Button Tile(SeriesLook look, int number)
    {
        var series = look.Series;
        bool isOpen = series.IsOpen(number), isWon = number <= series.Won;
        Widget shown = isOpen ? Say($"{number}", TextStyles.Heading, isWon ? Colours.Text : Colours.Night, align: 0.5f)
            : Picture(Icons.Lock, 24, Colours.TextFaint);
        var pane = isWon ? new Pane(look.Colour.At(0.26f), Edge: look.Colour.At(0.5f)) : isOpen
            ? new Pane(look.Colour, Glow: look.Colour.At(0.4f)) : Panes.Sunken;
        var tile = new Button(pane with { Corner = Corner.S }, 0, 0, Middle(shown)) { Interactable = isOpen };
        return tile.Named(series.Id(number)).Does(() => OpenLevel.Load(series.Id(number)))
            .With(new Opening { FromZoom = 0.9f, Duration = Pace.Arrive + number * 0.01f });
    }
}
