using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The first three of a week on their steps, each with what he won.</summary>
sealed class Podium : Widget
{
    static readonly (int Winner, float High)[] steps = [(1, 104), (0, 146), (2, 74)];

    public Podium(IReadOnlyList<GetLeaderboardResponse.LastWeekWinnerModel> winners) => Contains(Row(Space.M,
        [.. steps.Select(step => step.Winner < winners.Count ? Step(winners[step.Winner], step.High) : Rest())]));

    static Widget Step(GetLeaderboardResponse.LastWeekWinnerModel winner, float high)
    {
        var metal = BoardRows.Metals[Math.Clamp(winner.ranking - 1, 0, 2)];
        return Column(Space.XS, Rest(),
            Middle(new Ring(1, 6, metal, RoomWords.Face(() => winner.icon, () => winner.idnumber, winner.ranking == 1 ? 104 : 80))),
            Middle(Strong(PlainText.Of(winner.username)).AsWritten()),
            Card(new Pane(metal.At(0.5f), metal.At(0.06f), Edge: metal.At(0.7f)) { Corner = Corner.S }, Space.S, Space.S,
                At(0.5f, 0.5f, Row(Space.M, Say($"{winner.ranking}", TextStyles.Title), Prizes.Short(winner.prize, winner.ranking == 1 ? 2 : 1)))).High(high)).High(334).Wide(0).Grow();
    }
}
