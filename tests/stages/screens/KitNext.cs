/*
 * Puts the list widgets on one page, each fed with fixed data that covers its different states.
 * Show builds three columns from the small methods below it. The step then loads the two empty
 * lists, adds a chat line, types a letter, scrolls the shelf and opens a menu. Most widgets take
 * functions instead of values, so a change such as the new chat line reaches them without building
 * the page again.
 */
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>The rows and lists that pages are made of: a shop's shelf, people, rewards, a chat, a ranking, and what stands in place of a list.</summary>
sealed class KitNext : ThemeStage
{
    sealed record Driver(string Name, int Points, string League);
    sealed record Said(string Who, string Words);

    static readonly string[] names = ["Aylin", "Tomasz", "Mirela", "Kofi", "Дмитрий", "Solveig", "Benedetto", "Iva", "Taro", "Nia", "Ola", "Zeno"];
    /// <summary>
    /// Points fall by 713 from one driver to the next, from 98,000 down to 13,153, so the array is
    /// already in ranking order. Number 70 is plain "Mirela", with 48,090 points, and the others
    /// carry their index, which keeps each name unique.
    /// </summary>
    static readonly Driver[] drivers = [.. Enumerable.Range(0, 120).Select(i =>
        new Driver(i == 70 ? "Mirela" : $"{names[i % 12]} {i}", 98_000 - i * 713, i < 30 ? "Gold II" : "Silver I"))];
    /// <summary>
    /// Holds an example of each offer state that Shop treats in its own way, with ForSale there
    /// twice. Seven things of 220 each also give the shelf something to scroll.
    /// </summary>
    static readonly (string Name, Icon Icon, Offer State)[] things = [("Street rim", Icons.Rim, Offer.Chosen), ("Turbo", Icons.Turbo, Offer.ForSale),
        ("Wing", Icons.Spoiler, Offer.InCart), ("Neon", Icons.Neon, Offer.Locked), ("Exhaust", Icons.Exhaust, Offer.Owned), ("Smoke", Icons.Smoke, Offer.SoldOut),
        ("Brakes", Icons.Brake, Offer.ForSale)];

    readonly List<Said> said = [new("Aylin", "Race to the harbour?"), new("Mirela", "Two minutes, I need fuel"),
        new("Kofi", "Take the long way round the bay, past the lighthouse. The tunnel is closed and there is a queue at the bridge."), new("Aylin", "Ok")];
    /// <summary>
    /// The first gets null at once, the second a task that is never completed, so one shows the
    /// place of a failed or missing list and the other stays with loading.
    /// </summary>
    readonly Fetched<Driver> nobody = new(() => Task.FromResult<IReadOnlyList<Driver>?>(null)),
        never = new(() => new TaskCompletionSource<IReadOnlyList<Driver>?>().Task);

    readonly TextField letter = new(Icons.Pencil, "Write a letter") { Lines = 3, Limit = 400 };

    public KitNext() => Step("Write, scroll, and open the small menu", robot =>
    {
        _ = nobody.Load();
        // The task is dropped on purpose: awaiting it would hold the step for ever.
        _ = never.Load();
        said.Add(new("Mirela", "On my way"));
        robot.Click(letter);
        robot.Type("Dear Kofi,\nthe road along the bay is open again, and the lighthouse is lit. Come and see it");
        robot.Wait(2);
        robot.Picture("lists");
        // The pointer goes to the shelf first, so that the wheel turns there and not in the letter
        // that was just clicked.
        robot.Move(Robot.Find<Button>("Turbo").InWindow().Centre);
        robot.Wheel(-4);
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("More"));
        robot.Wait();
    });

    protected override Screen Show() => Screen(Body(Row(Space.M,
        Column(Space.M, Shop(), Rewards()).Wide(0).Grow(1.3f),
        Column(Space.M, People(), Chat().Grow()).Wide(0).Grow(),
        Column(Space.M, Ranking().Grow(), Nothing()).Wide(0).Grow()).Even()));

    /// <summary>
    /// Only ForSale shows a price and only Locked a reason; the other states get a plain note. Live
    /// builds the item anew when a slot receives another thing.
    /// </summary>
    static Widget Shop() => Panel(Heading("A shelf"),
        Shelf(() => things, 220, slot => Live(() => slot.Item, thing => Item(thing.Name, Middle(Picture(thing.Icon, 110)), thing.State,
            thing.State switch { Offer.ForSale => Cash(4_800, 22), Offer.Locked => Note(Offer.Locked, "From level 30"), _ => Note(thing.State) },
            thing.Name == "Turbo" ? [new("New", 1, Colours.AccentText), new("20 % off", 2, Colours.Gold), new("Fast", 0)] : [])))
        .High(270), Gap(Space.XS));

    /// <summary>
    /// One reward for each claim state: 0.6 of the way and waiting, full and ready, full and done.
    /// Their actions are empty, so a click changes nothing here.
    /// </summary>
    static Widget Rewards() => Panel(
        Reward(Picture(Icons.Road, 44), Strong("Drive 5 km without a crash"), () => 0.6f, Cash(2_000, 22), () => Claim.Waits, () => { }),
        Reward(Picture(Icons.Slide, 44), Strong("Drift for ten seconds"), () => 1, Gold(20, 22), () => Claim.Ready, () => { }),
        Reward(Picture(Icons.Friends, 44), Strong("Meet a friend"), () => 1, Cash(500, 22), () => Claim.Done, () => { }));

    static Widget People() => Panel(
        Entry(Avatar("Aylin", Icons.Helmet, 62, online: true), TwoLines("Aylin", "In the city by the sea"), SmallButton("Join"),
            () => [new("Invite", () => { }, Icons.Car), new("Write to her", () => { }, Icons.Chat), new("Remove from friends", () => { }, Icons.Trash)]),
        Entry(Avatar("Kofi", Icons.Car, 62), TwoLines("Kofi", "Seen yesterday"), more: () => []));

    Widget Chat() => Card(Panes.Panel, Space.L, Space.M, Column(Space.M,
        Feed(() => said, line => Bubble(line.Who, line.Words, line.Who == "Mirela")).Grow(), letter));

    /// <summary>
    /// The place is the index in drivers plus one, so Mirela stands at 71. It is right only while
    /// the array stays sorted by points.
    /// </summary>
    static Widget Ranking() => Card(Panes.Panel, Space.M, Space.M, new Table<Driver>(() => drivers, driver => driver.Name == "Mirela",
        new("#", driver => $"{Array.IndexOf(drivers, driver) + 1}", 50), new("Name", driver => driver.Name),
        new("League", driver => driver.League, 110), new("Points", driver => Words.Number(driver.Points), 110, IsNumber: true)));

    Widget Nothing() => Row(Space.M,
        Panel(Filled(Gap(), nobody, "", Gap())).Wide(0).Grow(1.6f),
        Panel(Filled(Gap(), never, "Looking for rides", Gap())).Wide(0).Grow()).Even().High(360);
}
