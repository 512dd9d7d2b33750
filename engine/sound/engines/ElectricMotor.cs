namespace Quarv.Engine;

/// <summary>A motor that sings: gear teeth and magnets give tones that climb with speed, over a soft hum.</summary>
public sealed class ElectricMotor : Generator, IEngineVoice
{
    // Multiples of the shaft's turning, how loud, and whether they belong to pulling (1) or to rolling (0).
    static readonly (float Order, float Level, float Pull)[] Tones =
        [(1, 0.3f, 0.6f), (1.5f, 0.22f, 0.9f), (2, 0.2f, 0.5f), (6, 0.18f, 0.8f), (9, 0.13f, 0.5f), (12, 0.08f, 0.9f), (18, 0.04f, 0.7f)];

    readonly float[] phase = new float[Tones.Length];
    Noise noise = new(5);
    Lowpass revs, load, breath;

    /// <summary>Turns a minute, up to 14,000; the throttle from -1 (braking by motor) to 1.</summary>
    public float Revs { get; set; }
    public float Load { get; set; }

    public void Follow(float revs, float gas) => (Revs, Load) = (14_000 * Math.Clamp(revs, 0, 1), gas);

    protected override void Make(Span<float> part)
    {
        for (int i = 0; i < part.Length; i++)
        {
            float turns = revs.Next(Revs, 0.0006f) / 60, pull = Math.Abs(load.Next(Load, 0.0005f));
            float moving = Math.Min(turns / 20, 1), sum = 0;
            for (int t = 0; t < Tones.Length; t++)
            {
                var (order, level, share) = Tones[t];
                float hertz = turns * order;
                phase[t] += hertz / Rate;
                if (phase[t] >= 1) phase[t]--;
                // Above 3 kHz a steady whistle tires; real cabins damp it too.
                float calm = Math.Min(hertz / 150, 1) / (1 + hertz * hertz / 9e6f);
                sum += Waves.QuickSine(phase[t]) * level * calm * (1 - share + share * pull);
            }
            sum += breath.Next(noise.Next(), 0.03f) * 0.1f * pull * moving;
            part[i] = sum * moving * 0.27f;
        }
    }
}
