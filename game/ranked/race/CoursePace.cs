using System.Numerics;

namespace Quarv;

/// <summary>How fast a good driver is where on a course, and after how many seconds he is there.</summary>
public sealed class CoursePace
{
    const float Step = 10, Side = 7, Slows = 5, Speeds = 2.6f, Top = 42;

    readonly float[] pace, times;

    public CoursePace(Course course)
    {
        pace = new float[(int)(course.Length / Step) + 2];
        for (int i = 1; i < pace.Length; i++)
        {
            float turn = MathF.Acos(Math.Clamp(Vector3.Dot(course.At((i - 1) * Step).Forward, course.At((i + 1) * Step).Forward), -1, 1));
            pace[i] = MathF.Min(MathF.Min(Top, MathF.Sqrt(Side * 2 * Step / MathF.Max(turn, 0.01f))), MathF.Sqrt(pace[i - 1] * pace[i - 1] + 2 * Speeds * Step));
        }
        times = new float[pace.Length];
        for (int i = pace.Length - 2; i > 0; i--) pace[i] = MathF.Min(pace[i], MathF.Sqrt(pace[i + 1] * pace[i + 1] + 2 * Slows * Step));
        for (int i = 1; i < pace.Length; i++) times[i] = times[i - 1] + 2 * Step / (pace[i - 1] + pace[i]);
    }

    /// <summary>Seconds.</summary>
    public float TimeAt(float along) => Between(times, along);

    /// <summary>Metres a second.</summary>
    public float SpeedAt(float along) => Between(pace, along);

    static float Between(float[] values, float along)
    {
        int i = Math.Clamp((int)(along / Step), 0, values.Length - 2);
        return float.Lerp(values[i], values[i + 1], Math.Clamp(along / Step - i, 0, 1));
    }
}
