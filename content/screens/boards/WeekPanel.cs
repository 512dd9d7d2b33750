using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What this week is about: the car for the best, and how long it lasts.</summary>
sealed class WeekPanel : Widget
{
    public const float Width = 460;

    /// <param name="players">How many have points; none while nobody knows.</param>
    public WeekPanel(Func<int?> players) => Contains(Panel(
        Column(Space.XS, At(0, 0, Dash()), Heading("This week's best drives home in")),
        Live(() => ExternalDatabase.Instance.leaderboardCarName, car => GameConfigs.GetCarID(car) < 0 ? Gap()
            : Column(Space.S, new ImageBox(ResourceHandler.Get<Artwork>(RT.CarSpr, car), 400, 225) { Meanwhile = Icons.CarFront }, Middle(Title(CarNames.Of(car)).AsWritten()))),
        Column(Space.S, [.. WeekList.Players.Select((prize, i) => Row(Text(PlacesOf(WeekList.Players, i, first: 2)).Grow(), Prizes.Short(new(prize.Type, prize.Value))))]),
        ForFew(players, WeekList.LeastPlayers),
        Small("The best clans win, too"),
        Rest(),
        Tag("Points count until Monday"),
        Countdown()).Wide(Width));

    /// <summary>What is won instead of the prizes above it, as long as that holds.</summary>
    public static Widget ForFew(Func<int?> count, int least) => Live(() => count() < least, isFew => !isFew ? Gap()
        : new Paragraph($"While fewer than {least} have points, the prize is {WeekList.ForFew:N0} cash for each", TextStyles.Small, Colours.Gold));

    /// <summary>Until the week is over.</summary>
    public static Line Countdown() => Row(Space.M, [.. Enumerable.Range(0, 4).Select(Left)]).Even();

    /// <param name="first">The place of the first line.</param>
    public static Phrase PlacesOf(IReadOnlyList<(int Last, string Type, string Value)> prizes, int line, int first = 1)
    {
        int last = prizes[line].Last;
        if (line > 0) first = prizes[line - 1].Last + 1;
        return first == last ? $"Place {first}" : (Phrase)$"Places {first} to {last}";
    }

    static Widget Left(int part)
    {
        Phrase name = part switch { 0 => "days", 1 => "hours", 2 => "min", _ => "sec" };
        return Card(Panes.Sunken, 4, Space.S, Column(0,
            Say("", TextStyles.Number with { Size = 34 }, align: 0.5f).AsWritten().Always(label => label.Text = TextOf(LeaderboardRewardPopup.UntilMonday(SafeDateTime.Running), part)),
            Say(name, TextStyles.Small, Colours.TextSoft, 0.5f))).Wide(0).Grow();
    }

    /// <summary>Full seconds are left until the last has passed.</summary>
    static string TextOf(TimeSpan left, int part)
    {
        var whole = TimeSpan.FromSeconds(Math.Ceiling(left.TotalSeconds));
        return part switch { 0 => $"{whole.Days}", 1 => $"{whole.Hours:00}", 2 => $"{whole.Minutes:00}", _ => $"{whole.Seconds:00}" };
    }
}
