using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What stands in the way of people on foot.</summary>
sealed class Obstacles
{
    const float Side = 8;

    readonly ILookup<(int, int), Copy> near;

    public Obstacles(IEnumerable<Copy> props) =>
        near = props.Where(prop => prop.Model is PropKind { Size.X: > 0 }).ToLookup(prop => Cell(new(prop.Position.X, prop.Position.Z)));

    static (int X, int Z) Cell(Vector2 at) => ((int)MathF.Floor(at.X / Side), (int)MathF.Floor(at.Y / Side));

    /// <summary>Guests lean back in their chairs.</summary>
    static Vector2 HalfOf(PropKind kind) => kind.Name == StreetThings.Cafe.Name ? new(1) : new Vector2(kind.Size.X, kind.Size.Z) / 2;

    /// <param name="room">Metres to the next thing.</param>
    public bool IsFree(Vector2 at, float room)
    {
        var (x, z) = Cell(at);
        for (int i = -1; i <= 1; i++)
            for (int k = -1; k <= 1; k++)
                foreach (var thing in near[(x + i, z + k)])
                    if (Reaches(thing, at, room)) return false;
        return true;
    }

    /// <summary>All that comes so near to a place.</summary>
    public List<Copy> Near(Vector2 at, float room)
    {
        List<Copy> all = [];
        var (x, z) = Cell(at);
        for (int i = -1; i <= 1; i++)
            for (int k = -1; k <= 1; k++)
                foreach (var thing in near[(x + i, z + k)])
                    if (Reaches(thing, at, room)) all.Add(thing);
        return all;
    }

    public static bool Reaches(Copy thing, Vector2 at, float room)
    {
        var pose = thing.Pose;
        Vector2 to = at - new Vector2(pose.M41, pose.M43), half = HalfOf((PropKind)thing.Model);
        // Scaled axes: their squares bring the distance back into the thing's own measure.
        Vector2 across = new(pose.M11, pose.M13), along = new(pose.M31, pose.M33);
        float a = across.Length(), b = along.Length();
        return MathF.Abs(Vector2.Dot(to, across)) / a < half.X * a + room && MathF.Abs(Vector2.Dot(to, along)) / b < half.Y * b + room;
    }

    /// <summary>The same for all of a straight way.</summary>
    public bool IsFree(Vector3 from, Vector3 to, float room)
    {
        for (float away = 0, all = Vector3.Distance(from, to); away < all; away += 0.25f)
            if (Vector3.Lerp(from, to, away / all) is var at && !IsFree(new(at.X, at.Z), room)) return false;
        return true;
    }
}
