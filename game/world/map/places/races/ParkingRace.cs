using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>One half of the car park in which two race to park. Both halves have the same stops, mirrored.</summary>
/// <param name="Stops">Bays to park in, in no order; the stops of the other half lie opposite.</param>
/// <param name="Arrival">Where the car stands while both are shown.</param>
public sealed record ParkingRace(Pose Start, Pose Arrival, IReadOnlyList<ParkingBay> Stops)
{
    const int Count = 12;
    const float Back = 9;

    /// <summary>The halves A and B; none where a world has no such car park.</summary>
    public static IReadOnlyList<ParkingRace> In(WorldLayout world)
    {
        Pose[] starts = [.. world.Plan.Anchors.Where(place => place.Kind == "ParkingRace").OrderBy(place => place.Id).Select(world.PoseOf).Select(OnPaving)];
        if (starts.Length < 2) return [];
        float middle = (starts[0].Position.X + starts[1].Position.X) / 2, half = MathF.Abs(starts[0].Position.X - middle);
        var free = world.ParkingBays.Where(bay => !bay.Taken).ToList();
        // Every kind in turn, so that no race is all of one.
        var pairs = free.Where(bay => (bay.Pose.Position.X < middle) == (starts[0].Position.X < middle)
            && Vector3.Distance(bay.Pose.Position, starts[0].Position) < half + 30)
            .Select(bay => (A: bay, B: free.FirstOrDefault(other => other.Kind == bay.Kind && Mirrors(bay, other, middle))))
            .Where(pair => pair.B.Kind is not null)
            .GroupBy(pair => pair.A.Kind).SelectMany(kind => kind.Select((pair, i) => (pair, Turn: i * 5 % kind.Count()))).OrderBy(bay => bay.Turn)
                .Take(Count).Select(bay => bay.pair).ToList();
        return [new(starts[0], Behind(starts[0]), [.. pairs.Select(pair => pair.A)]), new(starts[1], Behind(starts[1]), [.. pairs.Select(pair => pair.B)])];
    }

    static Pose Behind(Pose start) => start with { Position = start.Position - start.Forward * Back };

    /// <summary>Car parks lie as high as kerbs.</summary>
    static Pose OnPaving(Pose place) => place with { Position = place.Position + new Vector3(0, RoadSizes.KerbHeight, 0) };

    static bool Mirrors(ParkingBay bay, ParkingBay other, float middle) =>
        MathF.Abs(bay.Pose.Position.X + other.Pose.Position.X - 2 * middle) < 0.5f && MathF.Abs(bay.Pose.Position.Z - other.Pose.Position.Z) < 0.5f;
}
