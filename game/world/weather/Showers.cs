namespace Quarv;

/// <summary>Showers come and go by the clock alone, so that all who share a ride have the same weather.</summary>
public static class Showers
{
    const double Seconds = 540;
    const float Comes = 0.12f, Goes = 0.75f, Lightest = 0.35f;

    /// <summary>How hard it rains, from 0 to 1, where it does so for a share of the time.</summary>
    public static float At(DateTime time, float often)
    {
        double turn = (time - DateTime.UnixEpoch).TotalSeconds / Seconds;
        long number = (long)Math.Floor(turn);
        if (Dice(number) >= often) return 0;
        float part = (float)(turn - number);
        return float.Lerp(Lightest, 1, Dice(number + 7919)) * Soft(part / Comes) * Soft((1 - part) / (1 - Goes));
    }

    static float Soft(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }

    /// <summary>The same on every machine.</summary>
    static float Dice(long number)
    {
        ulong mixed = (ulong)number * 0x9E3779B97F4A7C15;
        mixed = (mixed ^ mixed >> 32) * 0xD6E8FEB86659FD93;
        return (mixed >> 40) / (float)(1 << 24);
    }
}
