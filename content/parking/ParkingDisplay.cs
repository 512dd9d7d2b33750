using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Clock, bays and bumps of both while they race.</summary>
sealed class ParkingDisplay : Widget
{
    const float Wide = 400, Face = 44, Hurry = 10;

    readonly SoundSource sound = new() { InSpace = false };

    public ParkingDisplay(ParkinRaceGameDatas race)
    {
        KeysDrive = true;
        Contains(Screen(TopLeft(Minimap.Beside(Live(() => race.Phase is ParkingPhase.Countdown or ParkingPhase.Race or ParkingPhase.Stopped, runs => !runs ? Gap()
            : Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
                Row(Space.S, Picture(Icons.Stopwatch, 30, Colours.TextSoft), Say("", TextStyles.Title with { EvenDigits = true }).AsWritten().Firm().Always(clock => Tell(clock, race)),
                    Say("", TextStyles.Strong with { EvenDigits = true }, Colours.TextSoft).AsWritten().Firm()
                        .Always(rest => rest.Text = ParkinRaceGameDatas.TimerWiterUI(race.kalanSure).MlSec.PadLeft(3, '0'))),
                Driver(race.owner, isOwn: true),
                race.other is { } rival ? Driver(rival, isOwn: false) : Gap(),
                Small("").Always(task => task.Text = TaskOf()))).Wide(Wide))))),
            new StartCount(() => race.Phase is ParkingPhase.Countdown or ParkingPhase.Race ? (float)race.UntilStart : null).Anchored(Anchor.At(0.5f, 0.14f)));
        this.With(sound);
        race.Bumped += isOwn =>
        {
            if (isOwn) Scenes.Find<Toasts>()?.Show(Icons.Warning, "That was a bump", Left(race.owner.faultCount), Colours.Warning);
        };
        race.Parked += isOwn =>
        {
            (sound.Clip, sound.Pitch, sound.Volume) = (SeriesLook.Of("pa").Sound, isOwn ? 1 + 0.06f * race.owner.playerScore : 0.7f, isOwn ? 1 : 0.4f);
            sound.Play();
        };
    }

    static Phrase TaskOf() => ParkRaceStartPointScript.activeScript?.Target is { } bay ? SeriesLook.TaskOf(bay.Object.Name[5..]) : "Wait for the start";

    /// <summary>From the third bump on nothing is paid, and the fifth one loses.</summary>
    static Phrase Left(int faults) => faults switch
    {
        1 => "Clean driving pays more",
        2 => "With one more nothing is paid",
        3 => "Two more, and you have lost",
        _ => "One more, and you have lost",
    };

    static void Tell(Label clock, ParkinRaceGameDatas race)
    {
        var (min, sec, _) = ParkinRaceGameDatas.TimerWiterUI(race.kalanSure);
        (clock.Text, clock.Colour) = ($"{min}:{sec}", race.kalanSure.TotalSeconds < Hurry ? Colours.Danger : Colours.Text);
    }

    public static Widget Driver(ParkingRacePlayerDatas player, bool isOwn) => Card(isOwn ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 6, Row(Space.S,
        RoomWords.Face(() => player.playerIcon, Face),
        Column(4, Strong(player.playerNickname).AsWritten(), Faults(player)).Grow(),
        Say("", TextStyles.Title).AsWritten().Always(score => score.Text = $"{player.playerScore}")));

    static Widget Faults(ParkingRacePlayerDatas player) => Row(5, [.. Enumerable.Range(0, ParkinRaceGameDatas.MostFaults).Select(i =>
        (Widget)new Drawing(18, 8, (painter, box) => painter.Fill(box, 2, i < player.faultCount ? Colours.Danger : Colours.White.At(0.22f), leans: true)))]);
}
