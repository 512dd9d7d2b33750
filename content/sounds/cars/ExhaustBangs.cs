using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What the exhausts of the workshop answer with when the driver shifts. One tells them apart with closed eyes.</summary>
public static class ExhaustBangs
{
    public static readonly Func<Tape>[] All = [Crackle, Thump, Cannon, Rattle];

    /// <summary>A few dry cracks that die away.</summary>
    static Tape Crackle()
    {
        Tape tape = new(0.7f);
        foreach (var (at, level, pitch) in ((float, float, float)[])[(0, 1, 1500), (0.07f, 0.55f, 1900), (0.12f, 0.75f, 1350), (0.21f, 0.4f, 2100), (0.33f, 0.25f, 1700)])
            Shot(tape, at, level, pitch, 0.05f, 0.25f);
        return tape;
    }

    /// <summary>One round blow from a wide pot.</summary>
    static Tape Thump()
    {
        Tape tape = new(0.9f);
        Shot(tape, 0, 0.6f, 620, 0.16f, 1.3f);
        tape.Add(0.02f, 0.5f, 0.5f, 0, Struck(118, 0.3f, 1, 2.02f));
        return tape.Through(new Room(0.35f, 0.14f).Next);
    }

    /// <summary>A bang that comes back from the houses.</summary>
    static Tape Cannon()
    {
        Tape tape = new(1.4f);
        Shot(tape, 0, 1.3f, 900, 0.13f, 1.1f);
        Shot(tape, 0.10f, 0.5f, 1400, 0.06f, 0.3f);
        Shot(tape, 0.17f, 0.35f, 1700, 0.05f, 0.2f);
        return tape.Through(new Room(0.75f, 0.3f).Next);
    }

    /// <summary>As a motor that is kept under pressure: many even pops in a row.</summary>
    static Tape Rattle()
    {
        Tape tape = new(0.9f);
        for (int i = 0; i < 9; i++) Shot(tape, i * 0.062f, 0.9f - i * 0.07f, 1150 + i % 3 * 160, 0.04f, 0.5f);
        return tape;
    }

    static void Shot(Tape tape, float at, float level, float pitch, float length, float belly)
    {
        uint seed = (uint)(at * 1000 + pitch);
        tape.Add(at, 0.3f, level * 1.5f, 0, Puff(seed, pitch, 0.6f, length));
        tape.Add(at, 0.25f, level * belly * 0.6f, 0, Thud(170, 68, 0.12f));
    }
}
