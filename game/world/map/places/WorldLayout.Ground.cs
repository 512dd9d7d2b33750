using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What the places of all features are found with.</summary>
public sealed partial class WorldLayout
{
    public CourseFinder Courses => field ??= new(this);
    public IReadOnlyList<Clearing> Clearings => field ??= Clearing.In(this);
    internal MissionStarts MissionStarts => field ??= new(this);

    /// <summary>Where somebody waits for the player or gets out of his car, and what he picks up lies: nothing else may stand there.</summary>
    public IReadOnlyList<Vector3> Spots => field ??=
    [
        .. TaxiPlace.In(this).SelectMany(place => (Pose[])[place.Passenger, .. place.Ends.Select(end => end.Exit)]).Select(pose => pose.Position),
        .. PursuitPlace.In(this).Select(place => place.Witness.Position), .. DriftCourse.In(this).Select(course => course.Giver.Position),
        .. Pickups, .. Pumpkins,
    ];

    /// <summary>The drives that a plan names for a feature.</summary>
    public IEnumerable<Course> CoursesOf(string kind) => Plan.Routes.Where(route => route.Kind == kind).Select(route => Courses.Through(route.Via)!);

    public Vector3 OnGround(Vector2 at) => new(at.X, Ground(at), at.Y);

    /// <summary>From there one looks over the whole land.</summary>
    public Vector2 HighestHill()
    {
        const float step = 20;
        var half = Plan.Size * 0.48f;
        Vector2 top = default;
        for (float x = -half.X; x < half.X; x += step)
            for (float z = -half.Y; z < half.Y; z += step)
                if (Ground(new(x, z)) > Ground(top)) top = new(x, z);
        return top;
    }

    public Pose PoseOf(Place place) =>
        Facing(OnGround(place.Position), new(MathF.Sin(place.Heading * MathF.PI / 180), MathF.Cos(place.Heading * MathF.PI / 180)));

    /// <summary>Looking the same way, so many metres to the right and ahead, on the ground.</summary>
    public Pose Beside(Pose pose, float right, float ahead = 0)
    {
        var at = pose.Position + Vector3.Transform(new(right, 0, ahead), pose.Rotation);
        return pose with { Position = OnGround(new(at.X, at.Z)) };
    }

    /// <summary>Its middle, as whoever wants to drive off looks.</summary>
    public Pose ToRoad(Clearing place)
    {
        var ahead = -place.Pose.Forward;
        return Facing(Beside(place.Pose, 0).Position, new(ahead.X, ahead.Z));
    }

    /// <summary>Cars side by side and behind each other round a place, the first in front on the left.</summary>
    public IEnumerable<Pose> Rows(Pose middle, int abreast, int rows, float across, float behind) =>
        Enumerable.Range(0, abreast * rows)
            .Select(i => Beside(middle, (i % abreast - (abreast - 1) / 2f) * across, ((rows - 1) / 2f - i / abreast) * behind));

    /// <summary>Two cars side by side on the road: in the lanes that lead this way, or in both of a narrow one.</summary>
    public (Pose Left, Pose Right) Abreast(Pose place)
    {
        var (strip, along) = StripAt(place.Position);
        int way = WayOf(strip, along, place);
        bool wide = strip.Lanes(way) > 1;
        return (PoseOn(strip, along, wide ? strip.Lane(0, way) : strip.Lane(0, -way), way),
            PoseOn(strip, along, strip.Lane(wide ? 1 : 0, way), way));
    }

    /// <summary>1 if one looks along the strip, -1 against it.</summary>
    public static int WayOf(Strip strip, float along, Pose place)
    {
        var looks = Vector3.Transform(Vector3.UnitZ, place.Rotation);
        return Vector2.Dot(strip.At(along, 0).Forward, new(looks.X, looks.Z)) > 0 ? 1 : -1;
    }

    /// <summary>The piece of road that lies nearest, and how far along.</summary>
    public (Strip Strip, float Along) StripAt(Vector3 place)
    {
        Vector2 at = new(place.X, place.Z);
        return Strips.Select(strip => (Strip: strip, Lines.Nearest(strip.Path, at).Along))
            .MinBy(found => Vector3.DistanceSquared(On(found.Strip, found.Along, 0), place));
    }

    /// <summary>So many of these places that lie as far apart as they can.</summary>
    public static IReadOnlyList<T> Spread<T>(IReadOnlyList<T> places, Func<T, Vector3> where, int count) =>
        [.. Spread([.. places.Select(where)], count).Select(i => places[i])];
}
