using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The season: how far one is, and two rows of thirty gifts that are reached together.</summary>
sealed class PassPage : MenuPage
{
    const float CarWidth = 330, Wide = 1700;

    readonly PassSystemController pass;
    readonly Still still = new();
    readonly Action<Painter> draws;

    public PassPage() : this(new(), new()) { }

    PassPage(PassSystemController pass, PassFeast feast) : base("Season pass", Overlay(
        Live(() => (pass.Shows, PassBaseInfos.Season), now => now.Shows switch
        {
            PassSystemController.View.Open => Season(pass, feast),
            PassSystemController.View.NoServer => Middle(Empty(Icons.Pass, "The season pass needs the game server",
                "It doesn't answer just now. What you have reached is safe there.", ActionButton("Try again").First().Does(() => pass.OpenPassPanel(1)))),
            _ => Middle(Waits("Asking for the season")),
        }), feast))
    {
        (this.pass, draws) = (pass, base.Draw);
        this.With(pass);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        still.Stir();
        VxPassPopupManager.Shows = info => Scenes.Find<Toasts>()?.Show(Icons.Pass, "Season pass", info);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        still.Free();
    }

    protected override void Draw(Painter painter)
    {
        if (pass.IsBusy || pass.Shows != PassSystemController.View.Open) still.Stir();
        still.Show(painter, Box, draws);
    }

    public static Color ColourOf(PassSeason? season) => Colours.Hex(season?.Colour ?? 0xFFFFFF);

    static Widget Season(PassSystemController pass, PassFeast feast)
    {
        var theme = PassBaseInfos.Theme;
        return Column(Space.M, Row(Space.M, Head(theme), Level(pass).Grow(), GoldRow(pass)).High(214), new GiftRows(feast).High(0).Grow());
    }

    /// <summary>The season's name beside its car, for which narrow windows have no room.</summary>
    static Widget Head(PassSeason? theme) => Row(Space.M,
        Canvas.Window.X < Wide ? Gap() : new ImageBox(theme is null ? null : ResourceHandler.Get<Artwork>(RT.CarSpr, theme.Car), CarWidth, CarWidth * 9 / 16) { Meanwhile = Icons.CarFront },
        Column(Space.XS, Rest(), Title(theme?.Name ?? "").With(new Opening { From = new(-40, 0) }), new PassClock(), Rest()));

    /// <summary>What lies behind is soft already: glass would blur it once more.</summary>
    static Card Part(params Widget[] items) => Card(Panes.Raised, Space.L, Space.L, Column(Space.M, items));

    static Widget Level(PassSystemController pass) => Part(
        Row(Space.M,
            Heading("").Always(level => level.Text = PassBaseInfos.level < PassSeasons.Levels ? Points() : "All levels reached"),
            Rest(), Small("").Always(left => left.Text = PassBaseInfos.level < PassSeasons.Levels
                ? $"{Words.Number(PassBaseInfos.nextLevelPoint - PassBaseInfos.passPoint)} more for gift {PassBaseInfos.level + 1}" : (Phrase)"")),
        new Bar(() => PassBaseInfos.Part, ColourOf(PassBaseInfos.Theme), 14),
        Row(Space.M, Small("Errands, drifts and deliveries bring points").Grow(),
            Live(() => pass.SkipLevel.Price, price => price is { } gold
                ? Priced(Panes.Light, "Skip", gold).High(52).Named("SkipLevel").Does(pass.SkipLevel.AskSkipLevel) : Gap())).High(52));

    /// <summary>Of this level, as the bar shows them.</summary>
    static Phrase Points()
    {
        int before = PassBaseInfos.prevLevelPoint;
        return $"Level {PassBaseInfos.level + 1}: {Words.Number(PassBaseInfos.passPoint - before)} of {Words.Number(PassBaseInfos.nextLevelPoint - before)} points";
    }

    static Button Priced(Pane pane, Phrase word, int gold) => new(pane, Space.M, 0, Middle(Row(Space.S, Strong(word).Firm(), Gold(gold, 24))));

    static Widget GoldRow(PassSystemController pass) => Live(() => (PassBaseInfos.playerInfos.isExclusive, pass.IsBusy), now => Part(
        Row(Space.S, Picture(Icons.Pass, 34, Colours.Gold), Heading("The gold row")),
        Rest(),
        now.isExclusive ? Row(Space.S, Picture(Icons.Check, 28, Colours.Gold), Text("Open until the season ends")).High(ButtonHeight)
            : now.IsBusy ? Middle(Waits("One moment", 46))
            : Priced(Panes.Accent, "Open it", PassSystemController.passCost).High(ButtonHeight).Named("OpenGoldRow").Does(pass.AreYouSure)
                // One question at a time: whoever presses a key twice for a level doesn't come here.
                .Always(button => (button.Interactable, button.StaysClear) = (!pass.SkipLevel.IsBusy, true))))
        .Wide(370);
}

/// <summary>What is left of the season.</summary>
sealed class PassClock : Widget
{
    public PassClock() => Contains(Small("", Colours.Text).Always(clock => clock.Text = Words()));

    static Phrase Words() => PassBaseInfos.Left is not { } left ? (Phrase)"Season finished" : left.Days > 0 ? (Phrase)$"{left.Days} days {left.Hours} hours left"
        : left.Hours > 0 ? (Phrase)$"{left.Hours} hours {left.Minutes} minutes left" : $"{left.Minutes + 1} minutes left";
}
