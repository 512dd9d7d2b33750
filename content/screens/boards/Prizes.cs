using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How the prizes of a week look.</summary>
static class Prizes
{
    /// <summary>At the end of a line.</summary>
    public static Widget Short(GetLeaderboardResponse.WeeklyGift prize, float size = 1) => (prize.type, int.TryParse(prize.value, out int amount)) switch
    {
        ("Car", _) => new ImageBox(ResourceHandler.Get<Artwork>(RT.CarSpr, prize.value), 104 * size, 58 * size),
        ("Gold", true) => Gold(amount),
        ("Money", true) => Cash(amount),
        _ => Gap(),
    };
}
