namespace Quarv.Engine;

/// <summary>Turns the whole mix down for a moment before a peak would clip.</summary>
sealed class Limiter
{
    const int Ahead = 96;                     // 2 ms of warning
    const float Ceiling = 0.89f;              // -1 dB

    readonly float[] waiting = new float[Ahead * 2];
    int at, hold;
    float wanted = 1, gain = 1;

    public void Run(Span<float> mix)
    {
        for (int i = 0; i < mix.Length; i += 2)
        {
            float peak = Math.Max(Math.Abs(mix[i]), Math.Abs(mix[i + 1]));
            float needed = peak > Ceiling ? Ceiling / peak : 1;
            if (needed <= wanted) (wanted, hold) = (needed, Ahead);
            else if (hold > 0) hold--;
            else wanted += (1 - wanted) * 0.0002f;
            gain += (wanted - gain) * 0.06f;

            float l = waiting[at], r = waiting[at + 1];
            waiting[at] = mix[i];
            waiting[at + 1] = mix[i + 1];
            at = (at + 2) % waiting.Length;
            mix[i] = Math.Clamp(l * gain, -0.99f, 0.99f);
            mix[i + 1] = Math.Clamp(r * gain, -0.99f, 0.99f);
        }
    }
}
