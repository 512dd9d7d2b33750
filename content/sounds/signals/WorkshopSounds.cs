using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What is heard while something is built into a car.</summary>
static class WorkshopSounds
{
    public static readonly Func<Tape>[] Upgrades = [() => Wrench(3, 21, 1.0f), () => Wrench(7, 26, 0.7f), Ratchet];

    /// <summary>A wrench driven by air hammers a nut tight, and a clear note says that it sits.</summary>
    static Tape Wrench(uint seed, float blows, float seconds)
    {
        var tape = new Tape(2.4f).Add(0, seconds + 0.1f, 0.35f, 0, Puff(seed, 2400, 0.7f, seconds, 0.03f));
        for (int i = 0; i < seconds * blows; i++)
            tape.Add(i / blows, 0.09f, 0.8f, 0, Puff(seed + (uint)i, 1500 + 60 * (i % 3), 2.5f, 0.03f))
                .Add(i / blows, 0.12f, 0.3f, 0, Struck(930, 0.05f, 1, 2.4f, 3.9f));
        return Sits(tape, seconds + 0.12f);
    }

    static Tape Ratchet()
    {
        var tape = new Tape(2.4f);
        for (int pull = 0; pull < 3; pull++)
            for (int i = 0; i < 7; i++)
                tape.Add(pull * 0.34f + i * 0.031f, 0.06f, 0.7f, 0, Struck(2100 + 90 * i, 0.02f, 1, 1.7f, 2.9f));
        return Sits(tape, 1.08f);
    }

    static Tape Sits(Tape tape, float at) => tape.Add(at, 0.3f, 1, 0, Thud(190, 70, 0.14f))
        .Add(at + 0.1f, 1, 0.5f, -0.2f, Struck(587.33f, 0.8f, 1, 2, 3)).Add(at + 0.18f, 1, 0.5f, 0.2f, Struck(880, 0.9f, 1, 2, 3));
}
