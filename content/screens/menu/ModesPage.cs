using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All ways to play, eight cards with a line each.</summary>
sealed class ModesPage : MenuPage
{
    public ModesPage() : base("Choose a mode",
        Column(Space.M, [.. Mode.All.Chunk(4).Select(four => (Widget)Row(Space.M, [.. four.Select(ModeCard)]).Even().High(0).Grow())]))
    {
    }

    static Widget ModeCard(Mode mode)
    {
        var picture = new ImageBox(mode.Picture, 10, 10);
        var card = new Button(Panes.Panel, 8, 8, Column(Space.M,
            Overlay(mode.IsOpen ? picture : picture.Faded(0.4f), new Overlay(Space.S, Space.S, At(1, 0, Row(Space.XS, OtherWays(mode))))).Grow(),
            Card(Panes.Bare, Space.M, 0, Column(4, Heading(mode.Name), Small(mode.What, Colours.Text))),
            Gap(4))).Wide(0).Grow().Named(mode.Name);
        return card
            .Always(button => button.Pane = Mode.Chosen == mode ? Panes.Picked : Panes.Panel)
            .Does(() => Choose(mode, card));
    }

    /// <summary>What else one can do with it.</summary>
    static Widget[] OtherWays(Mode mode) => mode.Number != PlayMode.Quiz ? [] :
        [SmallButton("Film").Named("Film").Does(() => Scenes.Find<MainMenu>()?.Open("Film")), SmallButton("Duel").Named("Duel").Does(() => Scenes.Find<MainMenu>()?.Open("Duel"))];

    static void Choose(Mode mode, Button card)
    {
        if (!mode.Opens()) return;
        if (mode.Number is not { } number)
        {
            Scenes.Find<MenuMatchmakingHelper>()?.GetInQueue(mode.Queue!);
            return;
        }
        if (number == PlayMode.RankedRacing)
        {
            Scenes.Find<MainMenu>()?.Open("Ranked");
            return;
        }
        Scenes.Find<ModeButtonUI>()?.ChangeMode((int)number);
        card.Object.GetAbove<MenuPage>()?.Close();
    }
}
