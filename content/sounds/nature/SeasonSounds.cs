using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

public static class SeasonSounds
{
    /// <summary>Packed snow that bursts: a dull blow, and crumbs that fall.</summary>
    public static Tape Snowball()
    {
        var noise = new Noise(61);
        var tape = new Tape(0.7f);
        tape.Add(0, 0.2f, 0.8f, 0, Thud(190, 90, 0.07f));
        tape.Add(0, 0.3f, 1.1f, 0, Puff(61, 1100, 0.6f, 0.09f));
        for (int i = 0; i < 14; i++)
            tape.Add(noise.Between(0.03f, 0.4f), 0.08f, noise.Between(0.05f, 0.22f), 0, Puff((uint)i + 70, noise.Between(1500, 4200), 0.8f, 0.025f));
        return tape;
    }

    /// <summary>A round of small bells over a sleigh's, four seconds long.</summary>
    public static Tape ChristmasTree()
    {
        // Steps of a major scale, two to a beat; -1 rests.
        int[] tune = [4, 7, 9, 7, 4, 7, 12, -1, 11, 9, 7, 9, 7, 4, 5, 2, 0];
        const float beat = 0.17f;
        var noise = new Noise(63);
        var tape = new Tape(5.2f);
        for (int i = 0; i < tune.Length; i++)
        {
            float at = i * beat;
            if (tune[i] >= 0)
                tape.Add(at, 2, 0.5f, MathF.Sin(i) * 0.4f, Struck(784 * MathF.Pow(2, tune[i] / 12f), 0.9f, 1, 2.76f, 5.4f));
            for (int k = 0; k < 5; k++)
                tape.Add(at + noise.Between(0, 0.03f), 0.2f, i % 2 == 0 ? 0.10f : 0.05f, noise.Next() * 0.7f, Struck(noise.Between(4200, 6800),
                    0.07f, 1, 1.31f));
        }
        return tape.Through(new Room(1.1f, 0.3f).Next);
    }

    /// <summary>A hollow pop and a chord that grins.</summary>
    public static Tape Pumpkin()
    {
        var tape = new Tape(1.4f);
        tape.Add(0, 0.2f, 0.9f, 0, Thud(420, 150, 0.08f));
        foreach (var (i, hertz) in new[] { 311f, 370, 466, 622 }.Index())
            tape.Add(0.05f + i * 0.06f, 1, 0.35f, (i - 1.5f) * 0.3f, Struck(hertz, 0.35f, 1, 3.01f, 4.2f));
        return tape.Through(new Room(0.9f, 0.25f).Next);
    }
}
