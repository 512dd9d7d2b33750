using System.Numerics;

namespace Quarv;

/// <summary>How long a good driver takes in the car that everybody begins with.</summary>
public static class LevelClock
{
    const float Step = 4, SideForce = 6, Brakes = 6, Pulls = 4, TopSpeed = 42, CityPace = 8, Parks = 25;

    /// <summary>Seconds from the start to each of these places, given as metres along the course, with nobody in the way.</summary>
    public static float[] Race(Course course, IEnumerable<float> places)
    {
        int steps = (int)(course.Length / Step);
        float[] pace = new float[steps + 1];
        for (int i = 1; i <= steps; i++)
        {
            float turn = Turn(course, i * Step);
            float bend = turn < 0.01f ? TopSpeed : MathF.Min(TopSpeed, MathF.Sqrt(SideForce * 2 * Step / turn));
            pace[i] = MathF.Min(bend, MathF.Sqrt(pace[i - 1] * pace[i - 1] + 2 * Step * Pulls * (1 - pace[i - 1] / TopSpeed)));
        }
        for (int i = steps; i > 0; i--) pace[i - 1] = MathF.Min(pace[i - 1], MathF.Sqrt(pace[i] * pace[i] + 2 * Step * Brakes));
        float[] seconds = new float[steps + 1];
        for (int i = 1; i <= steps; i++) seconds[i] = seconds[i - 1] + 2 * Step / (pace[i - 1] + pace[i]);
        return [.. places.Select(place => seconds[Math.Clamp((int)MathF.Ceiling(place / Step), 0, steps)])];
    }

    /// <summary>Seconds for a drive that keeps to the rules, waits at lights and parks so many times.</summary>
    public static float Town(Course course, int stops) => course.Length / CityPace + stops * Parks;

    static float Turn(Course course, float at) =>
        2 * MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(course.At(at - Step).Rotation, course.At(at + Step).Rotation)), 0, 1));
}
