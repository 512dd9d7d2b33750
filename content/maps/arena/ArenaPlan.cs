using System.Numerics;
using static Quarv.Content.Draft;

namespace Quarv.Content;

/// <summary>A round platform in the sea on which cars push each other out. Nothing stands on it and no rail runs round it.</summary>
public static class ArenaPlan
{
    const float Radius = 60, Height = 5;

    public static WorldPlan Create() =>
        new("arena", "The Platform", 5, new(400, 400), (_, _) => Height, [], [],
        [new("Platform", Quarters.CarPark, Rim)], [Rim], Anchors())
        { Beyond = new(0, Box(-Beyond.Farthest, -Beyond.Farthest, Beyond.Farthest, Beyond.Farthest)) };

    static Vector2[] Rim => Oval(Vector2.Zero, Radius, Radius, 0, 354);

    static Place[] Anchors() => [.. Ring("ArenaZone", 8, 30, 0), .. Ring("ArenaSlot", 4, 42, 45), .. Ring("ArenaSpawn", 8, 48, 22.5f)];

    /// <summary>Evenly round the middle, looking at it; degrees from east.</summary>
    static IEnumerable<Place> Ring(string kind, int count, float radius, float first) =>
        from i in Enumerable.Range(0, count)
        let turn = first + i * 360f / count
        select new Place(kind, $"{i}", Settled(radius * new Vector2(MathF.Cos(turn * MathF.PI / 180), MathF.Sin(turn * MathF.PI / 180))),
            270 - turn);
}
