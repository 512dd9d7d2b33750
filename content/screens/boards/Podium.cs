using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The first three on their steps.</summary>
sealed class Podium : Widget
{
    static readonly (int Place, float High)[] steps = [(1, 104), (0, 146), (2, 74)];

    /// <summary>Those of a week, each with what he won.</summary>
    public Podium(IReadOnlyList<GetLeaderboardResponse.LastWeekWinnerModel> winners) : this(winners.Count, 80, (place, side) => (
        RoomWords.Face(() => winners[place].icon, () => winners[place].idnumber, side), Strong(PlainText.Of(winners[place].username)).AsWritten(),
        Prizes.Short(winners[place].prize, winners[place].ranking == 1 ? 2 : 1)))
    { }

    /// <param name="side">Of a sign; the first one's is larger.</param>
    /// <param name="build">Who stands there, by place from 0.</param>
    /// <param name="room">Round each sign.</param>
    public Podium(int count, float side, Func<int, float, (Widget Sign, Widget Name, Widget Won)> build, float room = 0) => Contains(Row(Space.M,
        [.. steps.Select(step => step.Place < count ? Step(step.Place, step.High, side, room, build) : Rest())]));

    static Widget Step(int place, float high, float side, float room, Func<int, float, (Widget Sign, Widget Name, Widget Won)> build)
    {
        var metal = BoardRows.Metals[place];
        var (sign, name, won) = build(place, place == 0 ? side * 1.3f : side);
        return Column(Space.XS, Rest(),
            Middle(new Ring(1, 6, metal, sign)),
            Middle(name),
            Card(new Pane(metal.At(0.5f), metal.At(0.06f), Edge: metal.At(0.7f)) { Corner = Corner.S }, Space.S, Space.S,
                At(0.5f, 0.5f, Row(Space.M, Say($"{place + 1}", TextStyles.Title), won))).High(high)).High(230 + 1.3f * side + 2 * room).Wide(0).Grow();
    }
}
