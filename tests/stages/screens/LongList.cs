/*
 * Shows a list of 5000 invented players that can be scrolled and searched. The list asks for found
 * through a function, so the search only has to put another result there and jump to the top.
 * Entry builds a row that reads its slot again and again, which lets the same row serve other
 * players while scrolling.
 */
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Five thousand players, of whom only those in view have rows.</summary>
sealed class List : ThemeStage
{
    static readonly string[] starts = ["Mar", "Ele", "Jon", "Ka", "Ri", "Sol", "Ben", "Iva", "Tar", "Ni", "Ola", "Ze"], ends = ["ko", "na", "vin", "as", "ra", "mir", "dra", "li", "tto", "sen"];
    static readonly string[] leagues = ["Bronze I", "Bronze II", "Silver I", "Silver III", "Gold I", "Gold II", "Platinum"];
    static readonly Icon[] faces = [Icons.Car, Icons.Star, Icons.Helmet, Icons.Crown, Icons.Rim, Icons.Moon, Icons.Gauge, Icons.Sun, Icons.Flag];

    sealed record Player(string Name, Icon Face, string League, int Level, bool Online);

    /// <summary>
    /// Each player has his own dice with his index as seed, so the same people appear in each run.
    /// The order of the throws matters: one more in between changes all that follow. Levels run
    /// from 1 to 59, as the upper bound is left out.
    /// </summary>
    readonly IReadOnlyList<Player> players = [.. Enumerable.Range(0, 5000).Select(i => new Random(i)).Select(dice =>
        new Player(starts[dice.Next(starts.Length)] + ends[dice.Next(ends.Length)], faces[dice.Next(faces.Length)],
            leagues[dice.Next(leagues.Length)], dice.Next(1, 60), dice.Next(3) == 0))];
    readonly TextField search = new(Icons.Search, "Search by name");
    IReadOnlyList<Player> found = [];
    /// <summary>
    /// A position in found and not a player: 1 marks the second row of whatever is listed.
    /// </summary>
    int chosen = 1;

    public List() => Step("Scroll and search", robot =>
    {
        robot.Move(new(900, 700));
        robot.Wheel(-40);
        robot.Wait();
        robot.Picture("moving");
        robot.Click(search);
        // Fits "Sol" and "ko" from the two name arrays; the search ignores case, so "Solko" is
        // found.
        robot.Type("solko");
        robot.Wait();
    });

    protected override Screen Show()
    {
        found = players;
        var list = List(() => found, 88, Entry);
        search.Changed += text =>
        {
            found = [.. players.Where(player => player.Name.Contains(text, StringComparison.OrdinalIgnoreCase))];
            // The result can be much shorter than the list before, so an old scroll position could
            // lie past its end.
            list.Jump(0);
        };
        return Screen(
            TopBar(Row(Title("Players"), Rest(),
                Small("").Always(count => count.Text = $"{Words.Number(found.Count)} of {Words.Number(players.Count)}"), search.Wide(340))),
            Body(Card(Panes.Panel, Space.S, Space.S, list)));
    }

    /// <summary>
    /// Values are read from the slot inside Always and not copied when the row is built, since a
    /// copy would keep showing the first player.
    /// </summary>
    Widget Entry(Slot<Player> slot) => new Button(Panes.Raised, Space.M, 0, Row(Space.M,
            Avatar("", Icons.Person, 62).Always(face => (face.Player, face.Face, face.Online) = (slot.Item.Name, slot.Item.Face, slot.Item.Online)),
            Strong("").AsWritten().Always(name => name.Text = slot.Item.Name).Grow(),
            Small("").Always(level => level.Text = $"Level {slot.Item.Level}").Wide(110),
            Middle(new League().Always(league => league.Rank = slot.Item.League)).Wide(150),
            SmallButton("Invite")))
        .Always(row => row.Pane = slot.Index == chosen ? Panes.Chosen : Panes.Raised)
        .Does(() => chosen = slot.Index);
}
