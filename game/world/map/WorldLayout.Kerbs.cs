using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class WorldLayout
{
    const float FromEnds = 12, FromJunctions = 24, ForecourtHalf = 9, Around = 10, Straight = 0.88f;
    const int TakenInHundred = 62, TakenInDesert = 16, Free = 26;

    /// <summary>Bays all over the town that stay free for whoever wants to stop, each with its neighbours.</summary>
    public IReadOnlyList<Pose> FreeBays { get; private set; } = [];

    public IReadOnlyList<ParkingBay> ParkingBays => field ??= [.. Plan.Bays.SelectMany(row => row.Bays(Ground))];

    /// <summary>Where one can pull over: free bays between free ones, away from junctions and from bays that stay free.</summary>
    public IReadOnlyList<KerbBay> KerbStops => field ??=
    [
        .. Enumerable.Range(1, Math.Max(0, KerbBays.Count - 2))
            .Where(i => !KerbBays[i - 1].Taken && !KerbBays[i].Taken && !KerbBays[i + 1].Taken && KerbBays[i - 1].Side == KerbBays[i + 1].Side)
            .Select(i => KerbBays[i]).Where(bay => bay.Along > FromJunctions && bay.Along < bay.Strip.Length - FromJunctions
                && (!bay.Strip.Parking || FreeBays.All(free => Vector3.Distance(free.Position, bay.Pose.Position) > 15))),
    ];

    /// <summary>The cars that stand at kerbs. From a lane two in neighbouring bays would seem to touch: between any two a bay is free.</summary>
    public IReadOnlyList<KerbBay> ParkedCars => field ??= [.. Parked()];

    IEnumerable<KerbBay> Parked()
    {
        const float apart = 1.5f * RoadSizes.Bay;
        KerbBay? last = null;
        foreach (var bay in KerbBays)
        {
            if (!bay.Taken || last is { } before && before.Strip == bay.Strip && before.Side == bay.Side && bay.Along - before.Along < apart) continue;
            last = bay;
            yield return bay;
        }
    }

    /// <summary>2 where nobody stands right before or behind a free bay.</summary>
    public int FreeSides(KerbBay bay) =>
        2 - ParkedCars.Count(car => car.Side == bay.Side && Vector3.Distance(car.Pose.Position, bay.Pose.Position) < 1.5f * RoadSizes.Bay);

    /// <summary>Where somebody waits beside a bay: on the kerb, in a gap between trees and lamps.</summary>
    public Pose PavementAt(KerbBay bay) => !bay.Strip.Parking ? Beside(bay.Pose, 1.6f) : PoseOn(bay.Strip, bay.Along - 0.75f, bay.Side * (bay.Strip.HalfWidth + 0.35f), bay.Side);

    KerbBay[] MarkBays()
    {
        List<KerbBay> bays = [];
        int bent = 0;
        for (int i = 0; i < Strips.Count; i++)
            if (Strips[i].Parking)
                foreach (int side in (ReadOnlySpan<int>)[1, -1])
                    for (float along = FromEnds; along < Strips[i].Length - FromEnds; along += RoadSizes.Bay)
                    {
                        var pose = PoseOn(Strips[i], along, side * (Strips[i].HalfWidth - RoadSizes.ParkingLane / 2 + 0.08f),
                            Strips[i].IsOneWay ? 1 : side);
                        if (IsDrive(pose.Position)) continue;
                        if (IsTight(Strips[i], along)) bent++;
                        else bays.Add(new(Strips[i], along, side, pose, Hash(i, bays.Count + bent) % 100 < (Plan.IsBarren ? TakenInDesert : TakenInHundred)));
                    }
        foreach (var place in Plan.Anchors.Where(place => place.Kind == "LayBy")) bays.AddRange(LayBy(place));
        var chosen = Spread([.. bays.Select(bay => bay.Pose.Position)], Free);
        foreach (int i in chosen)
            for (int k = Math.Max(0, i - 1); k <= Math.Min(bays.Count - 1, i + 1); k++) bays[k] = bays[k] with { Taken = false };
        FreeBays = [.. chosen.Select(i => bays[i].Pose)];
        return [.. bays];
    }

    /// <summary>Nobody parks where the street turns sharply: cars need the room.</summary>
    public static bool IsTight(Strip strip, float along) =>
        Vector2.Dot(strip.At(MathF.Max(0, along - Around), 0).Forward, strip.At(MathF.Min(strip.Length, along + Around), 0).Forward) < Straight;

    /// <summary>Out of town one pulls over onto ground beside the road.</summary>
    IEnumerable<KerbBay> LayBy(Place place)
    {
        var (strip, along) = Strips.Select(strip => (Strip: strip, Found: Lines.Nearest(strip.Path, place.Position)))
            .MinBy(near => near.Found.Away) is var near ? (near.Strip, near.Found.Along) : default;
        var (middle, forward) = strip.At(along, 0);
        int side = Vector2.Dot(place.Position - middle, new(forward.Y, -forward.X)) > 0 ? 1 : -1;
        for (int i = -1; i <= 1; i++)
            yield return new(strip, along + i * RoadSizes.Bay, side, Facing(OnGround(place.Position + forward * (i * RoadSizes.Bay)), forward * side), false);
    }

    /// <summary>Whether cars cross the kerb here, to one of the places beside the street.</summary>
    public bool IsDrive(Vector3 at) => IsDrive(new Vector2(at.X, at.Z));

    public bool IsDrive(Vector2 at)
    {
        foreach (var place in drives)
            if (Vector2.DistanceSquared(place, at) < (ForecourtHalf + 7) * (ForecourtHalf + 7)) return true;
        return false;
    }

    Vector2[] drives => field ??= [.. Plan.Anchors.Where(PlaceKinds.HasForecourt).Select(place => place.Position)];

    static int Hash(int a, int b)
    {
        uint h = (uint)a * 374761393u + (uint)b * 668265263u + 97;
        h = (h ^ (h >> 13)) * 1274126177u;
        return (int)((h ^ (h >> 16)) & 0xFFFF);
    }

    /// <summary>Picks so many of these places that they lie as far apart as they can.</summary>
    public static List<int> Spread(Vector3[] places, int count)
    {
        List<int> chosen = [];
        if (places.Length == 0) return chosen;
        float[] away = new float[places.Length];
        Array.Fill(away, float.MaxValue);
        for (int next = 0; chosen.Count < Math.Min(count, places.Length);)
        {
            chosen.Add(next);
            int farthest = 0;
            for (int i = 0; i < places.Length; i++)
            {
                away[i] = MathF.Min(away[i], Vector3.DistanceSquared(places[i], places[next]));
                if (away[i] > away[farthest]) farthest = i;
            }
            next = farthest;
        }
        chosen.Sort();
        return chosen;
    }
}
