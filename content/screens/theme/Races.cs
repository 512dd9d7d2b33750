using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

public static partial class Kit
{
    /// <summary>One line of a running order. The own line is the only coloured one.</summary>
    /// <param name="icon">His face, where it is known.</param>
    public static Card Rank(int? place, string name, string gap, bool own = false, string? icon = null) =>
        Card(own ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 7, Row(Space.M,
            Say($"{place}", TextStyles.Heading, own ? Colours.Text : Colours.TextSoft).Firm().Wide(24),
            icon is null ? Gap() : RoomWords.Face(() => icon, 44),
            Strong(name).AsWritten().Grow(),
            Small(gap, own ? Colours.Text : Colours.TextSoft)));

    /// <summary>Out of a match: to those with whom he drove before it, or into the menu.</summary>
    public static Button WayBack() => (ReturnToLobby.LeadsToRide ? QuietButton("Back to the city", Icons.Road) : QuietButton("Main menu", Icons.Home)).Named("Garage")
        .Does(Leave);

    internal static void Leave() => Scenes.Find<ReturnToLobby>()?.OnClick_ReturnToLobby();

    /// <summary>Back to those who look for the same.</summary>
    /// <param name="queue">The mode as the queue calls it.</param>
    public static void PlayAgain(string queue)
    {
        MatchmakingSystem.Again(queue);
        Leave();
    }

    /// <summary>Until both stand on the road.</summary>
    public static Cover RivalComes() =>
        new(Screen(Bottom(Card(Panes.Panel, Space.L, Space.M, Row(Space.M, Waiting.Spinner(48), Heading("Your rival is on the way"))))));

    /// <summary>For a match without rivals: one click looks for others.</summary>
    public static Cover NobodyCame(string queue) => new Cover(WinView.Shade(), Screen(Centre(Dialog("Nobody came", "Whoever was called to this match has not made it. Others look for one, too.",
        WayBack(), ActionButton("Look for rivals", Icons.Search).Named("Again").First().Does(() => PlayAgain(queue)))))).With(new Back(Leave));
}
