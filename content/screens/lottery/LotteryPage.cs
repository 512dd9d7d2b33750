using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Sixteen prizes behind glass, the shop for those without luck, and a place for a code.</summary>
sealed class LotteryPage : MenuPage
{
    readonly RewardGridControllerAnimation grid;

    public LotteryPage() : this(new()) { }

    LotteryPage(RewardGridControllerAnimation grid) : base("Lottery", Whole(grid)) => this.grid = grid;

    static LotteryController? Lottery => LotteryController.Instance;

    static Widget Whole(RewardGridControllerAnimation grid)
    {
        Choice tabs = new("Prizes", "Token shop", "A code");
        return Column(Space.M,
            Row(Space.L, Tabs(tabs), Rest(), new LotteryUIMonitor()).High(60),
            Pages(tabs, Column(Space.M, grid.High(0).Grow(), new DrawBar(grid)), new StoreView(), new CodePanel()).Grow());
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        InfoController.Shown += Tell;
        LotteryController.OnRewardObtained += RewardView.Show;
        LotteryController.OnRowObtained += MultiLotteryPanel.ShowRewards;
        Lottery?.InitializeLotteryData();
        Lottery?.ResetControl();
    }

    /// <summary>Who doesn't wait for the light has won all the same.</summary>
    protected override void OnDisabled()
    {
        InfoController.Shown -= Tell;
        LotteryController.OnRewardObtained -= RewardView.Show;
        LotteryController.OnRowObtained -= MultiLotteryPanel.ShowRewards;
        var missed = Lottery?.Drawn;
        Lottery?.Take();
        if (missed is not null) Scenes.Find<Toasts>()?.Show(Icons.Token, LotteryWords.NameOf(missed), LotteryWords.WhereOf(missed));
        grid.ResetUI();
        base.OnDisabled();
    }

    static void Tell(int notice)
    {
        (Icon sign, Phrase title, Phrase text) = notice switch
        {
            0 => (Icons.Pass, (Phrase)"You have a try", (Phrase)"Draw now, or save up for a whole row"),
            1 => (Icons.Video, "Enough films for today", "Tomorrow there are new ones"),
            _ => (Icons.Pass, "No try left", "A short film brings one"),
        };
        Scenes.Find<Toasts>()?.Show(sign, title, text);
    }
}

/// <summary>Tries and tokens that one has.</summary>
sealed class LotteryUIMonitor : Widget
{
    public LotteryUIMonitor() => Contains(Row(Space.S,
        Have(Icons.Pass, "Tries", () => LotteryController.Instance?.Tries ?? 0), Have(Icons.Token, "Tokens", () => Database.Instance.Jeton)));

    static Card Have(Icon sign, Phrase name, Func<int> amount) => Card(Panes.Pill, Space.M, 8, Row(Space.S, Picture(sign, 30, Colours.AccentText), Small(name),
        Say("", TextStyles.Number).Always(number => number.Text = Words.Number(amount())).AsWritten()));
}

/// <summary>How far it is to the next tokens, a film for a try, and the draw.</summary>
sealed class DrawBar : Widget
{
    public DrawBar(RewardGridControllerAnimation grid)
    {
        LotteryMilestoneRewardController marks = new() { Paid = (draws, tokens) => RewardView.ShowMark(draws, tokens) };
        this.With(marks);
        Contains(Row(Space.M,
            Card(Panes.Panel, Space.L, Space.S, new MilestoneBar()).High(132).Grow(),
            Column(Space.S,
                Button("Film for a try", Icons.Video).Named("TryForFilm").Does(() => LotteryController.Instance?.WatchAdButton())
                    .Always(film => film.Interactable = AdnexoManager.instance is { isAdReady: true } && LotteryController.Instance is { Drawn: null }),
                Live(() => Math.Max(1, LotteryController.Instance?.Tries ?? 0), tries => ActionButton(tries > 1 ? $"Draw {tries} prizes" : (Phrase)"Draw a prize").Named("Draw").First()
                    .Does(() => Draw(grid)).Always(draw => draw.Interactable = LotteryController.Instance is { Drawn: null }))).Wide(370)).High(132));
    }

    static void Draw(RewardGridControllerAnimation grid)
    {
        if (LotteryController.Instance is not { } lottery) return;
        lottery.PerformLotter();
        if (lottery.Drawn is { } prize) grid.StartLotteryAnimation(prize.index, lottery.Take);
    }
}

/// <summary>The marks that pay tokens. They stand side by side, however far apart they are.</summary>
sealed class MilestoneBar : Widget
{
    const float Disc = 46;

    static readonly (int Draws, int Tokens)[] marks = [.. RewardController.MilestoneRewards.Select(mark => (mark.Key, mark.Value))];

    Glide shown;

    protected override void OnFrame() => shown.Follow(Part(LotteryController.Draws), Pace.Arrive * 2, Clock.RealDelta);

    static float Part(int draws)
    {
        int next = Array.FindIndex(marks, mark => draws < mark.Draws), before = next > 0 ? marks[next - 1].Draws : 0;
        return next < 0 ? 1 : (next + (draws - before) / (float)(marks[next].Draws - before)) / marks.Length;
    }

    public override bool Gives => true;

    protected override void Draw(Painter painter)
    {
        const float Left = 130;
        Box way = new(Box.X + Left, Box.Y + 36, Box.W - Left - Disc, 8);
        painter.TextIn(new(Box.X, way.Y - 26, Left, 40), Words.Number(LotteryController.Draws), TextStyles.Heading, Colours.Text);
        painter.TextIn(new(Box.X, way.Y + 16, Left, 30), Words.Say("draws"), TextStyles.Small, Colours.TextSoft);
        painter.Fill(way, 4, Colours.White.At(0.13f));
        if (shown.Value > 0.002f) painter.Fill(way.Part(0, shown.Value), 4, Colours.White);
        for (int i = 0; i < marks.Length; i++)
        {
            var (draws, tokens) = marks[i];
            bool isReached = LotteryController.Draws >= draws;
            var disc = Box.Around(new(way.X + way.W * (i + 1) / marks.Length, way.Centre.Y), Disc / 2);
            painter.Fill(disc, Corner.Round, isReached ? Colours.White : Colours.Hex(0x2A3350));
            painter.Icon(isReached ? Icons.Check : Icons.Token, disc.Inset(isReached ? 12 : 9), isReached ? Colours.Night : Colours.AccentText);
            painter.TextIn(new(disc.X - 40, disc.Bottom + 4, disc.W + 80, 26), isReached ? $"{draws}" : $"{draws}  +{tokens}", TextStyles.Small, isReached ? Colours.TextSoft : Colours.Text, 0.5f);
        }
    }
}
