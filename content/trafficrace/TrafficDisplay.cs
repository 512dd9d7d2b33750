using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The points of all, the clock, and what the referee says.</summary>
sealed class TrafficDisplay : Widget
{
    const float Hurry = 15, Wide = 400;

    readonly SoundSource sound = new() { InSpace = false };
    int place = 1;

    public TrafficDisplay(OTDGameManager game)
    {
        KeysDrive = true;
        Contains(
            Screen(TopLeft(Minimap.Beside(Column(Space.S, Live(() => game.Phase is OTDPhase.Countdown or OTDPhase.Race, runs => runs ? Order(game) : Gap()), new RuleMessages()))),
                Bottom(Live(() => game.IsWatching ? game.Watched : null, name => name is null ? Gap() : Watches(game, name)))),
            new StartCount(() => game.Phase is OTDPhase.Countdown or OTDPhase.Race ? (float)game.UntilStart : null).Anchored(Anchor.At(0.5f, 0.14f)));
        this.With(sound);
        game.Began += () => Scenes.Find<DrivingPanel>()?.AskForBelt();
        // A higher place sounds higher than the one before.
        game.ExpChanged += _ =>
        {
            if (game.Me is not { } mine || mine.order == place) return;
            (sound.Clip, sound.Pitch) = (Assets.Load<Clip>("Sounds/race/count"), mine.order < place ? 1.4f : 0.7f);
            sound.Play();
            place = mine.order;
        };
    }

    static Widget Order(OTDGameManager game) => Card(Panes.Panel, Space.M, Space.M, Column(Space.XS,
        Row(Space.S, Picture(Icons.Stopwatch, 30, Colours.TextSoft), Say("", TextStyles.Title with { EvenDigits = true }).AsWritten().Firm().Always(clock =>
            (clock.Text, clock.Colour) = (Words.Time(MathF.Ceiling(game.timer)), game.timer < Hurry ? Colours.Danger : Colours.Text)), Rest(), Small("The most points win")),
        Live(() => string.Join(' ', game.Table!.ByPlace.Select(player => $"{player.playerID}:{player.exp}:{player.playerStatus}")), _ =>
            Column(Space.XS, [.. game.Table!.ByPlace.Select(player => (Widget)Rank(player.order, player.playerName, PointsOf(player), player == game.Me)
                .Faded(player.isInGame ? 1 : 0.5f))])))).Wide(Wide);

    static string PointsOf(OTD_PlayerInGameInfo player) => player.playerStatus switch
    {
        OTDPlayerStatus.Player_EXP or OTDPlayerStatus.Player_Disconnect => Words.Say("Out"),
        OTDPlayerStatus.Player_Finished => $"{Words.Say("Finish")}  {player.exp}",
        _ => $"{player.exp}",
    };

    /// <summary>Space goes on to the next one.</summary>
    static Widget Watches(OTDGameManager game, string name) => Card(Panes.Panel, Space.M, Space.S, Row(Space.M, Picture(Icons.Eye, 30),
        Column(0, Tag("You watch"), Strong(name).AsWritten()), Answer(SmallButton("Next"), "NextCar", "Space", game.SpecMode)))
        .With(new HotKey(Raylib_cs.KeyboardKey.Space, game.SpecMode));
}
