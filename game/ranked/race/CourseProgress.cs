using System.Numerics;

namespace Quarv;

/// <summary>How far a car has come along a course.</summary>
public sealed class CourseProgress(Course course)
{
    /// <summary>Metres that one drives at most from one look to the next, and metres beside the course from which on it is searched for him.</summary>
    const float Behind = 20, Ahead = 40, Lost = 100;

    public float Along { get; private set; }

    public void Follow(Vector3 place)
    {
        if (Look(place, Along - Behind, Along + Ahead, 2) > Lost) Look(place, 0, course.Length, 10);
    }

    /// <summary>Metres from the course.</summary>
    float Look(Vector3 place, float from, float to, float step)
    {
        float best = float.MaxValue;
        for (float at = MathF.Max(from, 0); at <= MathF.Min(to, course.Length); at += step)
            if (Vector3.DistanceSquared(course.At(at).Position, place) is var away && away < best) (best, Along) = (away, at);
        return MathF.Sqrt(best);
    }
}
