using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What else a car is heard by, beside engine and tyres.</summary>
public static class CarNoises
{
    /// <summary>Pads on warm discs: a dry rub with a thin ring in it.</summary>
    public static Tape Brakes()
    {
        var noise = new Noise(21);
        Resonator rub = Resonator.At(620, 0.8f), ring = Resonator.At(2350, 18);
        Lowpass grip = default;
        return new Tape(2, true).Lay(1, _ =>
        {
            float white = noise.Next() * Math.Max(0.3f, 0.7f + grip.Next(noise.Next(), 0.004f) * 9);
            float sample = rub.Band(white) + ring.Band(white) * 0.35f;
            return (sample, sample);
        }, 0.4f);
    }

    /// <summary>Straight teeth sing in reverse. The car plays it faster with speed.</summary>
    public static Tape ReverseGear() => new Tape(1, true)
        .Lay(1, t => Both(Sine(760 * t) + 0.45f * Sine(1520 * t) + 0.3f * Sine(380 * t) + 0.12f * Sine(2280 * t)), 0);

    /// <summary>Gas rushing through a narrow pipe.</summary>
    public static Tape Nitro()
    {
        var noise = new Noise(31);
        Resonator hiss = Resonator.At(3400, 0.6f), roar = Resonator.At(240, 0.9f);
        Lowpass flutter = default;
        return new Tape(2, true).Lay(1, _ =>
        {
            float white = noise.Next();
            return Both(hiss.Band(white) + roar.Band(white) * (1.6f + flutter.Next(noise.Next(), 0.002f) * 14));
        }, 0.5f);
    }

    /// <summary>Pressure that is let go when the foot leaves the pedal.</summary>
    public static Tape BlowOff(uint seed)
    {
        var noise = new Noise(seed);
        var air = Resonator.At(2600, 1.1f);
        return new Tape(0.5f).Add(0, 0.45f, 1, 0, t =>
        {
            air.Tune(3400 - 3800 * t, 1.3f);
            return air.Band(noise.Next()) * Fall(t, 0.42f, 0.012f) * (1 + 0.5f * Sine(t * (24 + seed)));
        });
    }

    public static Tape Turbo()
    {
        var noise = new Noise(41);
        var breath = Resonator.At(2100, 5);
        return new Tape(1, true).Lay(1, t => Both(Sine(1900 * t) * 0.5f + breath.Band(noise.Next()) * 0.8f), 0.2f);
    }

    /// <summary>Reminds of the seat belt.</summary>
    public static Tape Belt() => new Tape(0.9f).Add(0, 0.7f, 1, 0, Struck(880, 0.6f, 1, 2.01f)).Add(0.02f, 0.7f, 0.5f, 0, Struck(1175, 0.5f, 1));

    /// <summary>An electric motor that folds a roof: it labours in the middle, and a lock snaps at the end.</summary>
    public static Tape RoofMotor()
    {
        var noise = new Noise(51);
        var gears = Resonator.At(1700, 2);
        float turns = 0;
        return new Tape(2.9f).Add(0, 2.55f, 1, 0, t =>
        {
            float load = MathF.Sin(t / 2.55f * MathF.PI);
            turns += (330 - 70 * load) * Math.Min(t / 0.15f + 0.3f, 1) / Source.Rate;
            return (Sine(turns) * 0.5f + 0.3f * Sine(turns * 3) + 0.2f * Sine(turns * 6.02f) + gears.Band(noise.Next()) * 0.5f)
                * (0.6f + 0.4f * load) * Math.Min(t / 0.06f, 1) * Math.Clamp((2.5f - t) * 9, 0, 1);
        }).Add(2.5f, 0.2f, 1.1f, 0, Struck(760, 0.07f, 1, 1.6f, 2.4f)).Add(2.5f, 0.3f, 0.9f, 0, Thud(150, 85, 0.14f));
    }

    static (float, float) Both(float sample) => (sample, sample);
}
