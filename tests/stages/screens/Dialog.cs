/*
 * Asks two questions in a row over a plain page, to show that they queue and that the page behind
 * them is blurred. The step asks, takes a picture and answers by keyboard; Show only supplies the
 * page below.
 */
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Two questions at once: the second waits until the first is answered.</summary>
sealed class Dialog : ThemeStage
{
    public Dialog() => Step("Ask", robot =>
    {
        Dialogs.Ask("Buy the Sabrel RS?", "It will stand in your garage at once. You can sell it again for half of its price.",
            Card(Panes.Sunken, Space.L, Space.M,
                Row(Space.L, Picture(Icons.Car, 90, Colours.Danger), Rest(), Column(Space.S, CashTag(420_000), Small("864.500 left after it")))),
            QuietButton("Not now"), ActionButton("Buy", Icons.Cart).First());
        // Asked before any wait, so the first question is still unanswered and this one has to
        // stand behind it.
        Dialogs.Ask("Leave the room?", "The others drive on without you.", QuietButton("Stay"), ActionButton("Leave", Icons.Leave));
        robot.Wait();
        robot.Picture("first");
        robot.Press(Raylib_cs.KeyboardKey.Enter, Raylib_cs.KeyboardKey.Enter);
        robot.Wait();
    });

    protected override Screen Show() =>
        Screen(Body(Row(Space.M, Panel(Heading("A page below"), Text("It is blurred while a question is open.")).Grow(),
        Panel(Bar(0.4f), Button("Something")).Grow()).Even()));
}
