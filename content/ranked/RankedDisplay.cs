using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Clock, running order and way to the finish while two race.</summary>
sealed class RankedDisplay : Widget
{
    const float Wide = 400, Hurry = 30;

    readonly OnlineRankedRaceSystem race;

    public RankedDisplay(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow)
    {
        this.race = race;
        KeysDrive = true;
        Contains(Screen(TopLeft(Minimap.Beside(Live(() => flow.Phase == RankedPhase.Race, runs => runs ? Order(flow) : Gap())))),
            At(0.5f, 0.24f, Live(() => flow.IsOnWrongWay, wrong => wrong ? WrongWay() : Gap())),
            new StartCount(() => race.UntilStart).Anchored(Anchor.At(0.5f, 0.3f)));
    }

    Widget Order(OnlineRankedRaceUIController flow) => Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
        Row(Space.S, Picture(Icons.Stopwatch, 30, Colours.TextSoft), Say("", TextStyles.Title with { EvenDigits = true }).AsWritten().Firm().Always(Tell), Rest(),
            IconButton(Icons.Road, 44).Named("Recovery").Hinted("Back on the road").Does(race.RecoveryCar).Always(back => back.Interactable = race.MayRecover)),
        Live(() => race.Leads, leads => Column(Space.XS, leads ? [Driver(1, flow.Own, true), Driver(2, flow.His, false)] : [Driver(1, flow.His, false), Driver(2, flow.Own, true)])),
        new Drawing(Wide - 2 * Space.M, 14, Way))).Wide(Wide).With(new Opening { From = new(-70, 0) });

    Widget Driver(int place, OnlineRankedRacePlayerInGameInfo? driver, bool isOwn) => Card(isOwn ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 7, Row(Space.M,
        Say($"{place}", TextStyles.Heading, isOwn ? Colours.Text : Colours.TextSoft).Firm().Wide(24),
        Strong(driver?.playerName ?? "").AsWritten().Grow(),
        place == 1 ? Gap() : Small("", Colours.Text).AsWritten().Always(gap => gap.Text = race.IsDriving ? $"+{MathF.Abs(race.Ahead):0} m" : "")));

    void Tell(Label clock) => (clock.Text, clock.Colour) = (LevelTask.TimeText(race.timer), race.timer < Hurry ? Colours.Danger : Colours.Text);

    /// <summary>Both on the way to the finish.</summary>
    void Way(Painter painter, Box box)
    {
        painter.Fill(new(box.X, box.Centre.Y - 2, box.W, 4), 2, Colours.White.At(0.22f));
        painter.Fill(Box.Around(new(box.X + 6 + (box.W - 12) * race.HisDone, box.Centre.Y), 6), Corner.Round, Colours.Warning);
        painter.Fill(Box.Around(new(box.X + 6 + (box.W - 12) * race.Done, box.Centre.Y), 7), Corner.Round, Colours.White);
    }

    static Widget WrongWay() => Card(new Pane(Colours.Danger.At(0.92f)) { Corner = Corner.M }, Space.XL, Space.M,
        Row(Space.M, Picture(Icons.Warning, 48), Column(0, Title("Wrong way"), Strong("The finish is behind you")))).With(new Opening { From = new(0, -70) });
}
