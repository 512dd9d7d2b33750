using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

public static class Bells
{
    /// <summary>Three bells that never quite agree, as from a tower over roofs.</summary>
    public static Tape Tower(uint seed = 21)
    {
        var noise = new Noise(seed);
        var tape = new Tape(16);
        (float Hertz, float Every, float Level)[] bells = [(196, 1.62f, 0.5f), (247, 1.31f, 0.36f), (294, 1.09f, 0.28f)];
        foreach (var (hertz, every, level) in bells)
            for (float at = noise.Between(0, 0.5f); at < 11; at += every * noise.Between(0.97f, 1.03f))
                // Hum, prime, a minor third, fifth and octave: that is what makes it a bell and no bar.
                tape.Add(at, 5, level * noise.Between(0.8f, 1), noise.Next() * 0.3f, Struck(hertz / 2, 3.2f, 1, 2, 2.4f, 3, 4, 5.3f));
        return tape.Through(new Room(0.8f, 0.25f).Next);
    }
}
