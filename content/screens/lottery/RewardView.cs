using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What one has won, large, and where it is now.</summary>
static class RewardView
{
    const int Few = 46, Many = 190;

    public static void Show(RewardDataAsset prize) => Open(Tag("Yours"), LotteryWords.Picture(prize).High(LotteryWords.IsThing(prize) ? 340 : 200), LotteryWords.NameOf(prize),
        LotteryWords.WhereOf(prize), LotteryWords.RankOf(prize) switch { 0 => 0, 1 => Few, _ => Many });

    /// <summary>So many draws have paid tokens.</summary>
    public static void ShowMark(int draws, int tokens)
    {
        LotteryWords.Cheer(1);
        Open(Tag($"{draws} draws"), Middle(Picture(Icons.Token, 190, Colours.AccentText)), $"{tokens} tokens", "For everybody who keeps trying. Spend them in the token shop", Few);
    }

    static void Open(Widget head, Widget picture, Phrase name, Phrase where, int papers)
    {
        SceneObject? open = null;
        FlyingPaper paper = new();
        open = Dialogs.Open(Overlay(Card(Panes.Float, Space.XL, Space.L, Column(Space.M, Middle(head), picture, Middle(Title(name)), Middle(Text(where, Colours.TextSoft)),
            ActionButton("Take it").Named("TakePrize").First().Does(CloseRewardPopup))).Wide(820), paper), CloseRewardPopup);
        if (papers > 0) paper.AfterReal(0.1f, () => paper.Throw(paper.Box.Centre, papers));

        void CloseRewardPopup()
        {
            open?.Destroy();
            LotteryController.Instance?.CompletedLottery();
        }
    }
}

/// <summary>All that several tries have brought, one after the other.</summary>
sealed class MultiLotteryPanel : Widget
{
    const float Between = 0.25f, Grows = 0.15f, Width = 214, High = 250;

    readonly IReadOnlyList<RewardDataAsset> prizes;
    readonly ScrollView strip;
    double began;
    int shown;

    MultiLotteryPanel(IReadOnlyList<RewardDataAsset> prizes)
    {
        this.prizes = prizes;
        Contains(strip = Strip(Row(Space.S, [.. prizes.Select(RewardItemUI)])));
    }

    public static void ShowRewards(IReadOnlyList<RewardDataAsset> prizes)
    {
        SceneObject? open = null;
        open = Dialogs.Open(Card(Panes.Float, Space.XL, Space.L, Column(Space.L, Middle(Title($"{prizes.Count} prizes")), new MultiLotteryPanel(prizes).High(High),
            ActionButton("Take them").Named("TakePrize").First().Does(ClosePanel))).UpTo(Math.Max(700, Math.Min(1560, prizes.Count * (Width + Space.S) + 2 * Space.XL))), ClosePanel);

        void ClosePanel()
        {
            open?.Destroy();
            LotteryController.Instance?.CompletedLottery();
        }
    }

    protected override void OnEnabled() => began = Clock.RealTime;

    protected override void OnFrame()
    {
        int now = Math.Min(prizes.Count, 1 + (int)((Clock.RealTime - began) / Between));
        if (now == shown) return;
        shown = now;
        LotteryWords.Cheer(LotteryWords.RankOf(prizes[now - 1]));
        strip.MoveTo(now * (Width + Space.S) - strip.Box.W);
    }

    Widget RewardItemUI(RewardDataAsset prize, int place) => Card(LotteryWords.RankOf(prize) > 0 ? Panes.Ready : Panes.Raised, Space.S, Space.M,
        Column(Space.S, LotteryWords.Picture(prize).Grow(), Middle(Small(LotteryWords.NameOf(prize), Colours.Text)))).Sized(Width, High).Faded(0).Always(item =>
        {
            float age = (float)(Clock.RealTime - began - place * Between) / Grows;
            (item.Opacity, item.Zoom) = (age > 0 ? 1 : 0, age <= 0 ? 0.01f : Overshoot(Math.Min(age, 1)));
        });

    /// <summary>A little larger than it stays.</summary>
    static float Overshoot(float part) => 1 + 2.7f * MathF.Pow(part - 1, 3) + 1.7f * MathF.Pow(part - 1, 2);
}
