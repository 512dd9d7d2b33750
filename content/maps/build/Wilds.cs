using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>What grows and lies about where hardly any rain falls: in company, and with much bare ground between.</summary>
public sealed class Wilds(Site site)
{
    static readonly int[] sages = [0xA9AE8C, 0xB7B08A, 0x97A07A, 0xC4B68C, 0x8E946C], greens = [0x728A58, 0x7E9460, 0x6A8050], yuccas = [0x93A065, 0x848F58, 0xA69F68],
        reds = [0xFFFFFF, 0xE8D8CC, 0xF4E8DC, 0xD8C4B8], straws = [0xD8BE7C, 0xC8A868, 0xE2CC92];

    readonly Random dice = site.Dice;

    /// <param name="room">Square metres for each plant.</param>
    /// <param name="tall">How many of them are cacti and yuccas.</param>
    /// <param name="stones">How many are stones.</param>
    public void Scatter(PathsD area, float room, float tall, float stones)
    {
        if (area.Count == 0) return;
        var bounds = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Select(path => path.ToVectors())];
        for (int tries = (int)(bounds.Width * bounds.Height / room); tries > 0; tries--)
        {
            Vector2 p = new(bounds.Left() + dice.NextSingle() * (float)bounds.Width, bounds.Top() + dice.NextSingle() * (float)bounds.Height);
            if (!Lines.Encloses(outlines, p) || site.Network.Layout.IsDrive(p)) continue;
            if (Worn.At(p, 90, 1) + 0.6f * Worn.At(p, 28, 2) < -0.25f + 0.6f * (dice.NextSingle() - 0.5f)) continue;
            float chance = dice.NextSingle();
            if (chance < tall) Tall(p);
            else if (chance < tall + stones) Stone(p, 0.5f + 2.4f * MathF.Pow(dice.NextSingle(), 5));
            else Low(p);
            Beside(p, outlines, stones);
        }
    }

    /// <summary>Seeds fall close to where they grew, and stones break where they lie.</summary>
    void Beside(Vector2 p, Vector2[][] area, float stones)
    {
        bool isStony = dice.NextSingle() < 0.15f + stones;
        for (int i = dice.Next(5); i > 0; i--)
        {
            float away = 1.1f + 3.4f * dice.NextSingle(), turn = MathF.Tau * dice.NextSingle();
            var q = p + away * new Vector2(MathF.Cos(turn), MathF.Sin(turn));
            if (!Lines.Encloses(area, q) || site.Network.Layout.IsDrive(q)) continue;
            if (isStony) Stone(q, 0.3f + 0.7f * MathF.Pow(dice.NextSingle(), 3)); else Low(q);
        }
    }

    Vector3 On(Vector2 p, float above = 0) => site.Mesh.On(p, RoadSizes.KerbHeight + above);

    /// <summary>Each kind has valleys of its own.</summary>
    public void Tall(Vector2 p)
    {
        var (kinds, tints) = Worn.At(p, 260, 4) > 0 ? (DesertThings.Saguaros, greens) : (DesertThings.Yuccas, yuccas);
        site.Props.Add(kinds[dice.Next(kinds.Length)], On(p), 6 * dice.NextSingle(), 0.75f + 0.6f * dice.NextSingle(), tints[dice.Next(tints.Length)]);
        if (kinds != DesertThings.Saguaros) return;
        // Straw gathers round a smooth trunk.
        const int tufts = 7;
        for (int i = 0; i < tufts; i++)
        {
            float turn = i * MathF.Tau / tufts + p.X;
            site.Props.Add(CountryThings.Tuft, On(p + (0.32f + 0.1f * (i % 3)) * new Vector2(MathF.Cos(turn), MathF.Sin(turn))), 2.4f * i, new Vector3(0.9f, 1.1f + 0.35f * (i * 2 % 3), 0.9f), straws[i % straws.Length]);
        }
    }

    public void Stone(Vector2 p, float size) => site.Props.Add(DesertThings.Blocks[dice.Next(DesertThings.Blocks.Length)], On(p, -0.16f * size), 6 * dice.NextSingle(),
        new Vector3(size, size * (0.4f + 0.45f * dice.NextSingle()), size * (0.7f + 0.5f * dice.NextSingle())), reds[dice.Next(reds.Length)]);

    public void Low(Vector2 p)
    {
        if (dice.Next(3) == 0)
            site.Props.Add(CountryThings.Tuft, On(p), 6 * dice.NextSingle(), new Vector3(0.9f + 0.5f * dice.NextSingle(), 0.7f + 0.7f * dice.NextSingle(), 0.9f), straws[dice.Next(straws.Length)]);
        else
        {
            // It grows along the ground: upright, one side of it would hang over a slope.
            var slope = site.Mesh.Slope(p);
            var lean = Matrix4x4.Identity with { M12 = -slope.X / slope.Y, M21 = slope.X, M22 = slope.Y, M23 = slope.Z, M32 = -slope.Z / slope.Y };
            var kind = DesertThings.Sages[dice.Next(DesertThings.Sages.Length)];
            var turned = Matrix4x4.CreateRotationY(6 * dice.NextSingle());
            site.Props.Add(kind, Matrix4x4.CreateScale(0.7f + 1.1f * dice.NextSingle()) * turned * lean * Matrix4x4.CreateTranslation(On(p, -0.14f)), sages[dice.Next(sages.Length)]);
        }
    }

    /// <summary>Blocks that have fallen off the walls.</summary>
    public void Rubble(Rock rock)
    {
        Vector2[] closed = [.. rock.Outline, rock.Outline[0]];
        for (float s = 0; s < Lines.Length(closed); s += 3 + 7 * dice.NextSingle())
        {
            var (at, along) = Lines.At(closed, s);
            float out_ = 1 + 26 * MathF.Pow(dice.NextSingle(), 1.4f), size = 1 + 5.5f * MathF.Pow(dice.NextSingle(), 3);
            var p = at + out_ * new Vector2(along.Y, -along.X);
            // They lie where a piece has come down. One after the other along the whole foot they would be a string of beads.
            if (Worn.At(at, 44, 8) < 0.12f || site.Network.IsOpen(p) || site.Network.QuarterAt(p) == Quarters.Rock || site.Network.Layout.IsDrive(p)) continue;
            Stone(p, size);
        }
    }
}
