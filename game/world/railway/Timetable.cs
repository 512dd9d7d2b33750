using Quarv.Engine;

namespace Quarv;

/// <summary>Where the train of one track is at any time: all who share a ride see it at the same place.</summary>
/// <param name="length">Metres round.</param>
/// <param name="stops">Metres to each station, as this train passes them.</param>
public sealed class Timetable(float length, params float[] stops)
{
    const float Fastest = 13, Gains = 1.1f, Waits = 14;

    readonly float[] stops = [.. stops.Order()];

    /// <summary>Seconds of the clock that trains go by; the game asks the shared one.</summary>
    public static Func<double> Time { get; set; } = () => Clock.Time;

    public double Round => Enumerable.Range(0, stops.Length).Sum(i => (double)Waits + Seconds(Leg(i)));

    float Leg(int from) => from + 1 < stops.Length ? stops[from + 1] - stops[from] : stops[0] + length - stops[from];

    /// <summary>Of a leg, with time to gain speed and to brake.</summary>
    static float Seconds(float metres) => metres > Fastest * Fastest / Gains ? metres / Fastest + Fastest / Gains : 2 * MathF.Sqrt(metres / Gains);

    /// <summary>Metres round, and metres a second.</summary>
    public (float Along, float Speed) At(double time)
    {
        double round = Round;
        float rest = (float)((time % round + round) % round);
        for (int i = 0; ; i = (i + 1) % stops.Length)
        {
            if (rest < Waits) return (stops[i], 0);
            rest -= Waits;
            float metres = Leg(i), seconds = Seconds(metres);
            if (rest < seconds) return Under(stops[i], metres, seconds, rest);
            rest -= seconds;
        }
    }

    static (float, float) Under(float from, float metres, float seconds, float passed)
    {
        float left = seconds - passed, gaining = MathF.Min(Fastest / Gains, seconds / 2);
        if (passed < gaining) return (from + Gains * passed * passed / 2, Gains * passed);
        if (left < gaining) return (from + metres - Gains * left * left / 2, Gains * left);
        return (from + Gains * gaining * gaining / 2 + Fastest * (passed - gaining), Fastest);
    }
}
