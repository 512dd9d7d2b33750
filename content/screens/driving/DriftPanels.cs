using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A bet on a drift: its terms, the points while one slides, and what it has brought.</summary>
sealed class DriftPanels : Widget
{
    static DriverDriftMissionSystem? Drifts => DriverDriftMissionSystem.Instance;

    public DriftPanels() => Contains(
        Screen(
            TopLeft(Minimap.Beside(Live(() => Drifts?.panel, panel => panel switch
            {
                DriftPanel.Running => Running(Drifts!), DriftPanel.Failed => Failed(Drifts!), _ => Gap(),
            })))),
        Live(() => Drifts?.panel, panel => panel switch
        {
            DriftPanel.Offer => Offer(Drifts!), DriftPanel.Reward => Reward(Drifts!), _ => Gap(),
        }),
        new DriftPoints().Anchored(Anchor.At(0.5f, 0.2f)));

    static Widget Offer(DriverDriftMissionSystem drifts)
    {
        var mission = drifts.currentMission!;
        return RoadQuestion("A drift bet", Column(Space.M, Story(mission.Offer, Colours.Text),
                Row(Space.L, Term("Points", Words.Number(mission.Points)), Term("Time", Words.Time(mission.Seconds)),
                    Column(2, Tag("Reward"), CashTag(mission.Price.missionPrice)))),
            "No", drifts.DriftMissionConfirmNo, "Take the bet", drifts.DriftMissionConfirmYes);
    }

    static Widget Term(Phrase name, string value) => Column(2, Tag(name), Say(value, TextStyles.Number).AsWritten());

    static Widget Running(DriverDriftMissionSystem drifts) => Slide(-1, Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Space.M, Tag("").Always(task => task.Text = drifts.IsOnCourse ? "Slide to the finish" : "Turn onto the course"), Rest(),
            Say("", TextStyles.Title with { EvenDigits = true }).AsWritten().Always(clock =>
                (clock.Text, clock.Colour) = (Words.Time(drifts.countTimer), drifts.countTimer < 10 ? Colours.Danger : Colours.Text))),
        Row(Say("", TextStyles.Number).AsWritten().Always(sum => (sum.Text, sum.Colour) =
            ($"{Words.Number(drifts.score.Sum)} / {Words.Number(Wanted(drifts))}", drifts.score.Sum >= Wanted(drifts) ? Colours.Cash : Colours.Text))),
        Bar(() => Math.Min(1, drifts.score.Sum / (float)(drifts.currentMission?.Points ?? 1)), Colours.Accent, 7))).Wide(380));

    static Widget Failed(DriverDriftMissionSystem drifts) => Slide(-1, Card(Panes.Panel, Space.M, Space.M, Row(Space.M,
        Picture(Icons.Close, 34, Colours.Danger),
        Column(2, Strong(drifts.countTimer <= 0 ? "The time is up" : "Not enough points"),
            Small($"{Words.Number(drifts.score.Sum)} of {Words.Number(Wanted(drifts))}")))));

    static int Wanted(DriverDriftMissionSystem drifts) => drifts.currentMission?.Points ?? 0;

    static Widget Reward(DriverDriftMissionSystem drifts) => RoadReward("The bet is won",
        Column(Space.S, Counted(Icons.Slide, Colours.AccentText, "Drift points", drifts.score.Sum),
            Earned(drifts.Earned(drifts.currentMission!), drifts.missionTimePrice, "For your speed")),
        drifts.OffersVideo ? drifts.WatchAds : null, drifts.ClaimReward);

    static T Slide<T>(int side, T panel) where T : Widget => panel.With(new Opening { From = new(side * 70, 0) });
}

/// <summary>Points that swell with the slide, and fall into the sum when it ends.</summary>
sealed class DriftPoints : Widget
{
    const float Falls = 0.55f, Swells = 1.7f;

    int banked;
    float falling = 1;

    protected override Vector2 Measure(Vector2 room) => new(400, 130);

    protected override void OnFrame()
    {
        int chains = DriverDriftMissionSystem.Instance is { isMissionActive: true } drifts ? drifts.score.Chains : 0;
        if (chains > banked) falling = 0;
        banked = chains;
        falling = MathF.Min(1, falling + Clock.RealDelta / Falls);
    }

    protected override void Draw(Painter painter)
    {
        if (DriverDriftMissionSystem.Instance is not { isMissionActive: true, score: { } score }) return;
        if (falling < 1 && score.Chain == 0)
        {
            // To the panel in the corner, where the sum stands.
            float way = falling * falling;
            Write(painter, score.LastChain, Box.Centre + new Vector2(-Canvas.Window.X * 0.3f, -70) * way, 1 - 0.6f * way, Colours.Gold, 1 - way);
        }
        else if (score.Chain > 0) Write(painter, score.Chain, Box.Centre, 1 + (Swells - 1) * MathF.Min(1, score.Lasts / 3), Colours.White, 1);
    }

    static void Write(Painter painter, int points, Vector2 at, float size, Color colour, float opacity)
    {
        var style = TextStyles.Title;
        string text = $"+{Words.Number(points)}";
        float left = at.X - Fonts.Width(text, style) / 2;
        using var faded = painter.Fade(opacity);
        using var grown = painter.Zoom(at, size);
        painter.Text(text, left + 2, at.Y + 2, style, Colours.Night.At(0.7f));
        painter.Text(text, left, at.Y, style, colour);
    }
}
