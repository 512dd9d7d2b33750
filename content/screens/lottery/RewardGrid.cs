using Quarv.Engine;
using static Quarv.Engine.Build;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>The prizes behind their panes, the car in the middle, and the light that runs over them.</summary>
sealed class RewardGridControllerAnimation : Widget
{
    const int Columns = 7, Lines = 3, Left = 2, Wide = 3, High = 2;

    readonly RewardCellUI[] rewardCells;
    LightRun? run;
    Action? ended;
    float time;
    int ticks;

    public RewardGridControllerAnimation()
    {
        Contains(rewardCells = [.. LotteryController.rewards.Select(prize => new RewardCellUI(prize))]);
        Pointer pointer = new();
        pointer.Clicked += _ => Skip();
        this.With(pointer);
    }

    public override bool Gives => true;
    public override bool GivesHeight => true;

    /// <param name="onCompleted">Called once the prize has been seen for a moment.</param>
    public void StartLotteryAnimation(int winningIndex, Action onCompleted)
    {
        int[] order = [.. Enumerable.Range(0, rewardCells.Length)];
        Random.Shared.Shuffle(order);
        (run, ended, time, ticks) = (new(order, winningIndex), onCompleted, 0, 0);
        // It grows over its neighbours.
        rewardCells[winningIndex].Object.Index = rewardCells.Length;
    }

    /// <summary>To the moment in which the light stands.</summary>
    void Skip()
    {
        if (run is null || time >= run.Stands) return;
        (time, ticks) = (run.Stands, run.Ticks - 1);
    }

    public void ResetUI()
    {
        run = null;
        foreach (var cell in rewardCells) cell.Show(new(1, 0, 1));
    }

    protected override void OnFrame()
    {
        if (run is null) return;
        bool stood = time >= run.Stands;
        time += Clock.RealDelta;
        if (run.TicksBy(time) is var now && now > ticks) Sound.Play(Assets.Load<Clip>(now == run.Ticks ? "Sounds/lottery/last tick" : "Sounds/lottery/tick"));
        ticks = Math.Max(ticks, now);
        if (!stood && time >= run.Stands && LotteryController.Instance?.Drawn is { } prize) LotteryWords.Cheer(LotteryWords.RankOf(prize));
        for (int i = 0; i < rewardCells.Length; i++) rewardCells[i].Show(run.Look(i, time));
        if (time < run.Ends) return;
        ResetUI();
        ended?.Invoke();
    }

    protected override void Arrange(Box box)
    {
        float gap = Space.S, w = (box.W + gap) / Columns, h = (box.H + gap) / Lines;
        int place = 0;
        foreach (var cell in rewardCells[..^1])
        {
            // The middle is the car's.
            while (place % Columns is >= Left and < Left + Wide && place / Columns < High) place++;
            cell.Place(new(box.X + place % Columns * w, box.Y + place / Columns * h, w - gap, h - gap));
            place++;
        }
        rewardCells[^1].Place(new(box.X + Left * w, box.Y, Wide * w - gap, High * h - gap));
    }
}

/// <summary>One prize under a lamp of its own.</summary>
sealed class RewardCellUI : Widget
{
    static readonly Color highlightColor = Colours.Hex(0xFFCB2E);
    static readonly Pane chip = new(Colours.Night.At(0.62f)) { Corner = Corner.S };

    float glow;

    public RewardCellUI(RewardDataAsset prize)
    {
        bool isCar = prize.rewardType == LotteryRewardType.Car, isThing = LotteryWords.IsThing(prize);
        var name = isThing ? isCar ? Heading(prize.description) : Small(prize.description, Colours.Text) : Say(LotteryWords.NameOf(prize), TextStyles.Small, Colours.Text);
        Contains(new Overlay(Space.M, Space.S, Column(4, LotteryWords.Picture(prize).Grow(), Middle(name)),
            !isThing ? Gap() : At(1, 0, Live(() => RewardController.IsHis(prize), isHis => isHis ? Card(chip, 5, 5, Picture(Icons.Check, 22))
                : Card(chip, 8, 2, Tag($"{LotteryController.CountOf(prize)}/{prize.maxEarningCount}", Colours.Text).AsWritten())))));
    }

    public void Show(FieldLook look) => (Opacity, glow, Zoom) = (look.Opacity, look.Glow, look.Size);

    protected override void Draw(Painter painter)
    {
        float corner = Corner.M;
        painter.Fill(Box, corner, Colours.Hex(0x24304F, 0.92f), Colours.Hex(0x0A1020, 0.94f));
        // A lamp above, and its light on the floor.
        using (painter.Clip(Box.Inset(2)))
        {
            painter.Shadow(Box.Middle(Box.W * 0.5f, Box.H * 0.3f), Corner.Round, Box.H * 0.45f, Colours.Hex(0x9DBBFF, 0.34f));
            painter.Shadow(Box.Around(new(Box.Centre.X, Box.Y + 4), Box.H * 0.10f), Corner.Round, Box.H * 0.7f, Colours.Hex(0xD8E6FF, 0.42f));
            painter.Shadow(new(Box.X + Box.W * 0.3f, Box.Y + Box.H * 0.66f, Box.W * 0.4f, Box.H * 0.05f), Corner.Round, Box.H * 0.28f, Colours.Hex(0xD8E6FF, 0.30f));
        }
        if (glow > 0) painter.Fill(Box, corner, highlightColor.At(0.62f * glow), highlightColor.At(0.20f * glow));
        DrawParts(painter);
        // The pane: light along its edge, and a reflection that leans.
        painter.Fill(new(Box.X + Box.W * 0.06f, Box.Y + 3, Box.W * 0.2f, Box.H - 6), 4, Colours.White.At(0.07f), Colours.White.At(0.015f), leans: true);
        painter.Edge(Box, corner, glow > 0 ? highlightColor.At(0.25f + 0.75f * glow) : Colours.White.At(0.22f), width: 1.6f + 2 * glow);
    }
}
