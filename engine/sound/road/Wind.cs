namespace Quarv.Engine;

/// <summary>Air round a moving car, in stereo. Also the plain wind of a hilltop: at 30 m/s it is as loud as birds.</summary>
public sealed class Wind(uint seed = 9) : Generator
{
    Noise noise = new(seed);
    Resonator left = Resonator.At(300, 0.6f), right = Resonator.At(300, 0.6f);
    Lowpass speed, gustLeft, gustRight, low;

    public float Speed { get; set; }
    public override int Channels => 2;

    protected override void Make(Span<float> part)
    {
        // At 250 km/h it is as loud as an engine that pulls; beyond, it would drown engine and radio.
        float pace = Math.Clamp(speed.Value / 70, 0, 1);
        left.Tune(190 + 900 * pace * (1 + gustLeft.Value * 20), 0.6f);
        right.Tune(190 + 900 * pace * (1 + gustRight.Value * 20), 0.6f);
        float level = pace * pace * 0.45f;
        for (int i = 0; i < part.Length; i += 2)
        {
            speed.Next(Speed, 0.0005f);
            float shared = noise.Next() * 0.6f, rumble = low.Next(shared, 0.01f) * 1.5f;
            float l = 1 + gustLeft.Next(noise.Next(), 0.0001f) * 40, r = 1 + gustRight.Next(noise.Next(), 0.0001f) * 40;
            part[i] = (left.Band(shared + noise.Next() * 0.7f) + rumble) * level * l;
            part[i + 1] = (right.Band(shared + noise.Next() * 0.7f) + rumble) * level * r;
        }
    }
}
