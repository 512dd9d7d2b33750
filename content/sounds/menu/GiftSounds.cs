using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>A chest opens: it rattles, the lock gives way, the lid jumps, and coins fall on stone.</summary>
static class GiftSounds
{
    public static Tape Opens()
    {
        var tape = new Tape(4.2f);
        var dice = new Random(3);
        for (float at = 0.02f; at < Chest.Gives - 0.05f; at += 0.075f - at * 0.025f)
            tape.Add(at, 0.2f, 0.25f + 0.45f * at, dice.NextSingle() - 0.5f, Thud(150 + dice.Next(60), 70, 0.09f))
                .Add(at + 0.02f, 0.12f, 0.10f + 0.15f * at, dice.NextSingle() - 0.5f, Struck(1500 + dice.Next(900), 0.05f, 1, 1.6f, 2.7f));
        tape.Add(Chest.Gives, 0.3f, 0.8f, 0, Struck(2100, 0.12f, 1, 1.41f, 2.2f)).Add(Chest.Gives + 0.42f, 0.3f, 0.4f, 0.2f, Struck(1250, 0.16f, 1, 1.5f, 2.4f))
            .Add(Chest.Springs, 0.5f, 1, 0, Thud(190, 60, 0.22f)).Add(Chest.Springs, 0.7f, 0.35f, 0, Puff(4, 900, 0.4f, 0.6f, 0.05f))
            .Add(Chest.Springs + 0.24f, 0.4f, 0.5f, 0, Thud(120, 50, 0.2f));
        // First many at once, then one by one.
        for (int i = 0; i < 46; i++)
        {
            float at = Chest.Springs + 0.5f + MathF.Pow(i / 46f, 1.7f) * 1.35f, hertz = 2600 + dice.Next(2600);
            tape.Add(at, 0.5f, 0.10f + 0.12f * dice.NextSingle(), (dice.NextSingle() - 0.5f) * 1.4f, Struck(hertz, 0.16f + 0.12f * dice.NextSingle(), 1, 1.52f, 2.31f, 3.6f));
        }
        foreach (var (hertz, late) in new[] { (293.66f, 0f), (440f, 0.06f), (587.33f, 0.12f), (739.99f, 0.18f), (1174.66f, 0.3f) })
            tape.Add(Chest.Springs + 0.12f + late, 2.6f, 0.34f, (hertz - 600) / 1500, Struck(hertz, 1.6f, 1, 2, 3.01f));
        return tape.Through(new Room(1.3f, 0.22f).Next);
    }
}
