using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A line across a motorway that one has to cross at speed.</summary>
/// <param name="RunUp">Metres before it without a bend that slows one down.</param>
public sealed record SpeedPlace(Pose Start, Zone Line, float RunUp) : MissionPlace(Start)
{
    const float ToStop = 300, Step = 20, Gentle = 550;
    const int Shortest = 40, Second = 13;

    public override IReadOnlyList<Pose> Targets => [Line.Pose];

    public static IReadOnlyList<SpeedPlace> In(WorldLayout world)
    {
        var starts = world.MissionStarts.Speed.ToList();
        List<SpeedPlace> all = [];
        // Two on each of the longest, one after the other.
        foreach (var run in Runs(world).Where(run => run.Length > Shortest)
            .SelectMany(run => (Pose[][])[run, run[..^Second], [.. run.Reverse().Select(Turned)], [.. run[Second..].Reverse().Select(Turned)]])
            .OrderByDescending(run => run.Length).Take(starts.Count))
        {
            var start = starts.MinBy(stop => Vector3.DistanceSquared(stop.Pose.Position, run[0].Position));
            starts.Remove(start);
            int line = run.Length - 1 - (int)(ToStop / Step);
            var (strip, along) = world.StripAt(run[line].Position);
            all.Add(new(start.Pose, Zone.Across(world, strip, along, WorldLayout.WayOf(strip, along, run[line]), 2), line * Step));
        }
        return all;
    }

    /// <summary>Pieces of motorway that bend only gently, as places some metres apart in the middle of the road.</summary>
    static IEnumerable<Pose[]> Runs(WorldLayout world)
    {
        foreach (var street in world.Strips.Where(strip => strip.Edge.Kind is RoadKind.Motorway or RoadKind.Highway).GroupBy(strip => strip.Edge.Street))
        {
            List<Pose> run = [];
            foreach (var place in street.SelectMany(strip => Enumerable.Range(0, (int)(strip.Length / Step) + 1)
                .Select(i => world.PoseOn(strip, i * Step, 0))))
            {
                if (run.Count > 0 && Turn(run[^1], place) > Step / Gentle)
                {
                    yield return [.. run];
                    run.Clear();
                }
                run.Add(place);
            }
            yield return [.. run];
        }
    }

    static float Turn(Pose a, Pose b) => 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(a.Rotation, b.Rotation))));

    static Pose Turned(Pose pose) => pose with { Rotation = pose.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI) };
}
