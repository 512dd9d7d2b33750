namespace Quarv.Engine;

/// <summary>Rubber that sticks and lets go some hundred times a second; three patches never quite agree on the pitch.</summary>
sealed class Squeal(uint seed)
{
    const int Patches = 3;
    static readonly float[] Tuning = [1, 1.137f, 0.871f];
    readonly float[] phase = new float[Patches];
    readonly Lowpass[] tremble = new Lowpass[Patches], breath = new Lowpass[Patches];
    Noise noise = new(seed);
    Resonator body = Resonator.At(2100, 0.7f);

    public float Next(float slip, float pace)
    {
        float level = Math.Clamp((slip - 0.2f) / 0.5f, 0, 1) * Math.Min(pace * 8, 1);
        if (level <= 0) return 0;
        float sum = 0, pitch = 560 + 260 * slip + 180 * pace;
        for (int i = 0; i < Patches; i++)
        {
            float shake = tremble[i].Next(noise.Next(), 0.004f);
            phase[i] += pitch * Tuning[i] * (1 + shake * 0.9f) / Source.Rate;
            if (phase[i] >= 1) phase[i]--;
            // The square gives the octave above without a second sine.
            float wave = Waves.QuickSine(phase[i]), tone = wave + 0.85f * (wave * wave - 0.5f) + 0.3f * wave * wave * wave;
            sum += tone * Math.Max(0.2f, 0.6f + breath[i].Next(noise.Next(), 0.001f) * 14);
        }
        return body.Low(sum + noise.Next() * 0.5f) * level * 0.22f;
    }
}
