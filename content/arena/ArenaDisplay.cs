using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Sound = Quarv.Engine.Sound;

namespace Quarv.Content;

/// <summary>Over the deck: the time of the ring, who is out, and how near the middle one is at the end.</summary>
sealed class ArenaDisplay : Widget
{
    const float Wide = 300, Hurry = 10;

    readonly OnlineBattleRoyaleSystem match;
    int ticked;

    public ArenaDisplay(OnlineBattleRoyaleSystem match)
    {
        this.match = match;
        KeysDrive = true;
        Contains(
            Screen(
                Top(Live(() => match.Phase == ArenaPhase.Rounds, runs => runs ? Clock() : Gap())),
                TopLeft(Live(() => (match.Phase is ArenaPhase.Rounds or ArenaPhase.Over, match.Match?.Players.Count(player => player.IsIn), match.IsIn), state => state.Item1 ? Drivers() : Gap())),
                Bottom(Live(() => match.Phase == ArenaPhase.Rounds && match.Me is not { IsIn: true } ? match.Watched : null, name => name is null ? Gap() : Watches(name)))),
            new StartCount(() => match.UntilStart).Anchored(Anchor.At(0.5f, 0.14f)));
        match.PlayerInfoEvent += player => Scenes.Find<Toasts>()?.Show(player.playerGameStatus == OBRGameStatus.Finish ? Icons.Down : Icons.Close, $"{player.playerName}",
            player.playerGameStatus switch { OBRGameStatus.Finish => "Over the edge", OBRGameStatus.Disconnect => "Has left", _ => "Not in the ring in time" }, Colours.Danger);
        match.NextRound += _ => Sound.Play(Assets.Load<Clip>("Sounds/place/goal"), 0.5f, Sound.Mixer.Effects);
    }

    Widget Clock() => Card(Panes.Panel, Space.L, Space.S, Column(4,
        Row(Space.M, Tag("").Always(ring => ring.Text = $"Ring {match.roundCount + 1} of {OnlineBattleRoyaleSystem.Rounds}"), Rest(),
            Say("", TextStyles.Title with { EvenDigits = true }).AsWritten().Always(clock => (clock.Text, clock.Colour) =
                (Words.Time(match.timer), match.timer < Hurry ? Colours.Danger : Colours.Text))),
        Bar(() => match.roundCount == OnlineBattleRoyaleSystem.Rounds - 1 && match.IsIn ? Math.Clamp(1 - match.Away / match.Radius, 0, 1) : match.timer / match.Whole,
            Colours.Accent, 8),
        Small("").Always(task => (task.Text, task.Colour) = !match.IsIn ? (match.Me is null ? "You came too late" : "You are out", Colours.TextSoft)
            : match.Away > match.Radius ? ((Phrase)$"Into the ring! {match.Away - match.Radius:0} m", Colours.Danger)
            : match.roundCount == OnlineBattleRoyaleSystem.Rounds - 1 ? ("The nearest to the middle wins", Colours.Cash) : ("Stay in the ring", Colours.Cash)))).Wide(360);

    /// <summary>Friends stand together, so one sees how many each team still has.</summary>
    Widget Drivers() => Card(Panes.Panel, Space.M, Space.S, Column(Space.XS, [.. match.Match!.Players.OrderBy(player => player.teamID).Select(Driver)])).Wide(Wide);

    /// <summary>A click watches him.</summary>
    Widget Driver(OBRPlayerInfo player)
    {
        var name = Row(Space.S, new Drawing(8, 26, (painter, box) => painter.Fill(box, 3, player.teamID switch { 1 => Colours.Danger, 2 => Colours.Gold, _ => Colours.Accent })),
            Strong(player.playerName, player.IsIn ? Colours.Text : Colours.TextFaint).AsWritten().Grow(),
            player.IsIn ? !match.MayWatch(player) ? Gap() : Live(() => match.Watched == player.playerName, isWatched => isWatched ? Gap() : Picture(Icons.Eye, 22, Colours.TextSoft)) : Picture(Icons.Close, 20, Colours.Danger));
        return !match.MayWatch(player) ? name : new Button(Panes.Bare, Space.XS, 4, name).Named($"Watch {player.playerName}").Does(() => match.ChangeSpecPlayer(player))
            .Always(look => look.Pane = match.Watched == player.playerName ? Panes.Picked : Panes.Bare);
    }

    /// <summary>Space goes on to the next one.</summary>
    Widget Watches(string name) => Card(Panes.Panel, Space.M, Space.S, Row(Space.M, Picture(Icons.Eye, 30), Column(0, Tag("You watch"), Strong(name).AsWritten()),
        Answer(SmallButton("Next"), "NextCar", "Space", match.SpecMode))).With(new HotKey(KeyboardKey.Space, match.SpecMode));

    /// <summary>The last seconds are heard.</summary>
    protected override void OnFrame()
    {
        int left = (int)MathF.Ceiling(match.timer);
        if (left == ticked) return;
        ticked = left;
        if (match.IsIn && left is > 0 and <= 5) Sound.Play(Assets.Load<Clip>("Sounds/race/count"), 0.5f + (5 - left) * 0.1f);
    }
}
