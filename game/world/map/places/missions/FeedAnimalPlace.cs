using Quarv.Engine;

namespace Quarv;

/// <summary>Where a trailer with fodder waits, and the animals on the grass beside the roads around.</summary>
public sealed record FeedAnimalPlace(Pose Start, IReadOnlyList<Pose> Animals) : MissionPlace(Start)
{
    const int Count = 6;
    const float Away = 900;

    public override Pose? Person => Opposite(Start);
    public override IReadOnlyList<Pose> Targets => Animals;

    public static IReadOnlyList<FeedAnimalPlace> In(WorldLayout world) =>
    [
        .. from start in world.MissionStarts.FeedAnimal
           let near = new RoadReach(world, start.Pose.Position).Order(world.Clearings.Where(place => !place.IsPaved), Away).Take(2 * Count)
           select new FeedAnimalPlace(start.Pose,
               [.. WorldLayout.Spread([.. near], place => place.Pose.Position, Count).Select(place => place.Pose)]),
    ];
}
