using System.Numerics;

namespace Quarv.Content;

/// <summary>Pines, cypresses, spruces and palms.</summary>
static partial class Trees
{
    static void Pine(PropPen pen, Random dice, int detail)
    {
        const float height = 9, crown = 3.1f;
        float lean = 0.5f * dice.NextSingle();
        Vector3 top = new(lean, height * 0.64f, 0);
        // Alike in all forms, with snow on each.
        var hearts = new Vector3[13];
        for (int i = 0; i < hearts.Length; i++)
        {
            // Some grow over and below the others: else the crown would be an umbrella on a pole.
            bool isLow = i is > 7 and < 11, isHigh = i > 10;
            float turn = i * (i > 7 ? 2.2f : 0.9f) + 0.4f * dice.NextSingle(), away = i == 7 ? 0 : isLow ? 0.46f : isHigh ? 0.34f : 0.66f;
            Vector2 outwards = away * new Vector2(MathF.Cos(turn), MathF.Sin(turn));
            hearts[i] = top + new Vector3(crown * outwards.X, isLow ? 0.42f * (7 - i) - 0.5f : isHigh ? 1.1f : 0.3f + (i == 7 ? 1.45f : 0.35f * dice.NextSingle()), crown * outwards.Y);
            // Some bear more than others.
            float wide = i == 7 ? 1.3f : 0.78f + 0.42f * (i * 3 % 7) / 6f, high = i == 7 ? 0.5f : 0.32f + 0.22f * (i * 5 % 7) / 6f,
                up = detail switch { < 1 => i == 7 ? 0.56f : 0.7f, 1 => 0.31f, _ => 0.75f };
            pen.Moved(hearts[i] + new Vector3(-0.3f * outwards.X, up, -0.3f * outwards.Y))
                .Pillow(wide, high, outwards, 2.4f * i + lean, detail switch { < 0 => 20, 0 => 12, 1 => 9, _ => 4 });
        }
        // As with other trees, only a thread joins its shadow to its crown's on wide land.
        if (detail > 0) pen.Thread(0.08f, PineBark, [Vector3.Zero, top]);
        if (detail < 2)
        {
            Foot(pen, 0.2f, 0.5f, detail, PineBark);
            pen.Stem(detail <= 0 ? 7 : 4, PineBark, (0, 0.5f, 0.2f), (lean * 0.25f, height * 0.25f, 0.17f), (lean * 0.7f, height * 0.5f, 0.14f),
                (lean, height * 0.68f, 0.1f), (lean, height * 0.82f, 0.02f));
        }
        else { pen.Bar(Vector3.Zero, top, 0.3f, PineBark);
            Crossed(pen, top + Vector3.UnitY * 0.5f, crown * 1.1f, 2.1f, Cutout.Crown, Leaf(0.92f) with { P2 = Crested }, 0.3f); return; }
        for (int i = 0; i < hearts.Length; i++)
        {
            var heart = hearts[i];
            float turn = i * 0.9f;
            if (detail <= 0) Limb(pen, new(lean * 0.8f, i > 6 ? heart.Y - 0.9f : height * (0.46f + 0.03f * (i * 3 % 5)), 0), heart, 0.085f, PineBark, detail < 0);
            // From some way off fewer of them make the same crown.
            if (detail == 1 && i > 9) continue;
            if (detail == 1) { Crossed(pen, heart, 1.45f, 0.72f, Cutout.Crown, Leaf(0.95f) with { P2 = Crested }, turn); continue; }
            // Flat cushions of needles, bright above and dark below.
            int tufts = detail < 0 ? 11 : 4;
            if (detail < 0) Core(pen, heart + 0.05f * Vector3.UnitY, 0.55f, 1.1f, sheds: false);
            for (int k = 0; k < tufts; k++)
            {
                float y = 1 - 1.8f * (k + 0.5f) / tufts, spin = k * 2.4f + turn, ring = MathF.Sqrt(1 - y * y), half = (detail < 0 ? 0.5f : 0.86f) * (k == 0 ? 0.75f : 0.85f + 0.3f * dice.NextSingle());
                Vector3 way = new(ring * MathF.Cos(spin), y, ring * MathF.Sin(spin)), at = heart + way * (detail < 0 ? new Vector3(0.92f, 0.4f, 0.92f) : new Vector3(0.62f, 0.22f, 0.62f));
                pen.Tuft(at, half, 1.2f * (dice.NextSingle() - 0.5f), Cutout.Needles, Leaf((0.88f + 0.12f * dice.NextSingle()) * Math.Clamp(0.76f + 0.42f * (at.Y - heart.Y), 0.5f, 1)) with { P2 = Crested },
                    way + 0.35f * Vector3.UnitY, k % 2 == 0);
            }
        }
    }

    /// <summary>A slender flame; close by it is made of upright sprays, each ring standing before the next one.</summary>
    static void Cypress(PropPen pen, Random dice, int detail)
    {
        // Below its leaves one sees the trunk, and the bed in which it stands.
        const float height = 9, wide = 0.95f, Bare = 0.5f;
        pen.Stem(detail <= 0 ? 7 : 4, Bark, (0, -0.1f, 0.19f), (0, 0.12f, 0.14f), (0, 1.8f, 0.11f));
        int cards = detail == 1 ? 3 : 2;
        for (int i = 0; i < cards; i++)
        {
            float turn = i * MathF.PI / cards + 0.2f * dice.NextSingle();
            Vector3 side = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * (detail <= 0 ? 0.8f * wide : wide), foot = new(0, 0.55f, 0),
                top = new(0, height + 0.3f * dice.NextSingle(), 0);
            pen.Cut(top - side, top + side, foot + side, foot - side, Cutout.Cypress, Leaf(detail <= 0 ? 0.45f : 0.95f, false) with { P2 = Dusted }, p => new(p.X, 0.25f, p.Z));
        }
        if (detail > 0) return;
        int rings = detail < 0 ? 20 : 10, sprays = detail < 0 ? 6 : 4;
        float half = detail < 0 ? 0.46f : 0.72f;
        for (int ring = 0; ring < rings; ring++)
        {
            float t = ring / (rings - 1f), reach = wide * 0.62f * MathF.Min(1, 1.5f * MathF.Pow(1 - t, 0.7f)) * MathF.Min(1, 0.45f + 4 * t), y = Bare + half + (height - Bare - 2 * half) * t;
            for (int i = 0; i < sprays; i++)
            {
                float turn = (i + 0.5f * (ring % 2) + 0.3f * dice.NextSingle()) * MathF.Tau / sprays, own = 0.74f + 0.26f * dice.NextSingle();
                Vector3 way = new(MathF.Cos(turn), 0, MathF.Sin(turn));
                pen.Tuft(way * reach + new Vector3(0, y + 0.25f * half * (dice.NextSingle() - 0.5f), 0), half * (0.85f + 0.3f * dice.NextSingle()) * (1 - 0.25f * t), 0.3f * (dice.NextSingle() - 0.5f), Cutout.Cypress,
                    Leaf(own, false) with { P2 = Dusted }, way + 0.2f * Vector3.UnitY, i % 2 == 0);
            }
        }
    }

    /// <summary>Rings of boughs, each smaller than the one below.</summary>
    static void Spruce(PropPen pen, Random dice, int detail)
    {
        const float height = 12, wide = 2.5f;
        if (detail < 2)
        {
            Foot(pen, 0.22f, 0.45f, detail, SpruceBark);
            pen.Stem(detail <= 0 ? 7 : 4, SpruceBark, (0, 0.45f, 0.22f), (0, height * 0.5f, 0.12f), (0, height * 0.9f, 0.02f));
        }
        else pen.Box(0, 0, 0, 0.34f, height * 0.5f, 0.34f, SpruceBark, 0.15f, 0.15f);
        if (detail == 2)
        {
            for (int i = 0; i < 2; i++)
            {
                Vector3 side = new Vector3(1 - i, 0, i) * wide, top = new(0, height, 0), foot = new(0, 0.9f, 0);
                pen.Cut(top - side * 0.06f, top + side * 0.06f, foot + side, foot - side, Cutout.Crown, Needled(0.78f), p => new(p.X, 2, p.Z));
            }
            return;
        }
        if (detail <= 0)
            for (int i = 0; i < 5; i++)
            {
                // A dark heart, so that neither trunk nor sky shows between the boughs.
                Vector3 Rim(int k) => new(0.34f * wide * MathF.Cos(k * MathF.Tau / 5), 2.4f, 0.34f * wide * MathF.Sin(k * MathF.Tau / 5));
                Vector3 tip = new(0, height * 0.9f, 0);
                pen.Cut(tip, tip, Rim(i + 1), Rim(i), Cutout.Clipped, Needled(0.5f) with { P2 = Dry }, p => new(p.X, 0.5f, p.Z), _ => 1, 0.4f);
            }
        if (detail <= 0) { Boughs(pen, dice, height, wide, detail < 0); return; }
        const int rings = 6, boughs = 5;
        for (int ring = 0; ring < rings; ring++)
        {
            float t = ring / (float)rings, reach = wide * (1 - 0.9f * t), half = 1.05f * reach, y = 1.5f + (height - 1.5f) * t;
            for (int i = 0; i < boughs; i++)
            {
                float turn = i * MathF.Tau / boughs + ring * 0.7f + 0.3f * dice.NextSingle(), own = 0.8f + 0.2f * dice.NextSingle();
                Vector3 way = new(MathF.Cos(turn), 0, MathF.Sin(turn)), across = new Vector3(-way.Z, 0.2f * (i % 2 * 2 - 1), way.X) * half,
                    inner = new(0, y + 1.6f, 0), outer = way * reach + new Vector3(0, y - 0.7f, 0);
                pen.Cut(inner - across * 0.6f, inner + across * 0.6f, outer + across, outer - across, Cutout.Bough, Needled(0.78f + 0.22f * t),
                    p => p with { Y = 0 } + Vector3.UnitY * 1.6f, _ => own);
            }
        }
    }

    /// <summary>Boughs in tiers, each bent down by its own weight: dark where they leave the trunk, light at their tips, and between two tiers one sees into the tree.</summary>
    public static void Boughs(PropPen pen, Random dice, float height, float wide, bool fine)
    {
        // Where the lowest twigs end, one sees the trunk.
        const float first = 1.9f;
        int tiers = fine ? 17 : 12, parts = fine ? 3 : 1;
        for (int tier = 0; tier < tiers; tier++)
        {
            // They stand closer towards the top.
            float share = 1 - MathF.Pow(1 - tier / (float)tiers, 1.25f), full = wide * (1.06f - 0.98f * share), y = first + (height - 0.5f - first) * share;
            int boughs = (fine ? 9 : 7) - (int)(4 * share);
            for (int i = 0; i < boughs; i++)
            {
                float turn = (i + 0.5f * (tier % 2) + 0.4f * (dice.NextSingle() - 0.5f)) * MathF.Tau / boughs + 0.7f * tier, reach = full * (0.8f + 0.34f * dice.NextSingle()), half = 0.34f * reach + 0.2f, own = 0.84f + 0.16f * dice.NextSingle(),
                    foot = y + 0.8f * (dice.NextSingle() - 0.5f), drop = reach * (0.5f - 0.62f * share);
                Vector3 way = new(MathF.Cos(turn), 0, MathF.Sin(turn)), side = new(-way.Z, 0, way.X);
                for (int k = 0; k < parts; k++)
                    foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
                    {
                        float from = k / (float)parts, to = (k + 1f) / parts;
                        // Its twigs hang on both sides of it.
                        Vector3 a = Rib(from), b = Rib(to), off = half * (hand * side - 0.62f * Vector3.UnitY), rough = 0.1f * off;
                        // They stand out over its ridge, which would be as straight as folded paper.
                        pen.Cut(a - rough, a + off, b + off, b - rough, Cutout.Bough, Leaf(own, false) with { P1 = Grown, P2 = Capped }, p => new Vector3(0.5f * p.X, 0, 0.5f * p.Z) + 0.3f * hand * side + 1.3f * Vector3.UnitY,
                            p => 0.34f + 0.66f * MathF.Min(1, MathF.Pow(new Vector2(p.X, p.Z).Length() / full, 1.4f)), from, to, 0.5f - 0.05f * hand, 0.5f + 0.5f * hand);
                    }

                Vector3 Rib(float t) => way * (reach * t) + new Vector3(0, foot + 0.16f * reach * t - drop * t * t, 0);
            }
        }
        // Twigs in the shade within.
        for (int i = 0; i < (fine ? 60 : 34); i++)
        {
            float share = 1 - MathF.Sqrt(1 - (i + 0.5f) / (fine ? 60 : 34)), turn = 2.4f * i, full = wide * (1 - 0.97f * share);
            pen.Tuft(0.42f * full * new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) + (first + 0.3f + (height - first - 0.9f) * share) * Vector3.UnitY, 0.12f + 0.34f * full, turn, Cutout.Needles, Leaf(0.42f + 0.2f * share), new(MathF.Cos(turn), 0.7f, MathF.Sin(turn)), i % 2 == 0);
        }
    }

    /// <summary>Boughs that bear snow as tufts do; the shader knows them by this number.</summary>
    const float Grown = 1.6f;

    /// <summary>Leaves that keep some of the sky's light by night: the shader knows them by this number.</summary>
    static Facing Needled(float light) => Leaf(light) with { P1 = 0.3f };

    static void Palm(PropPen pen, Random dice, int detail)
    {
        const float height = 7.2f;
        float lean = 0.9f * dice.NextSingle();
        int sides = detail switch { <= 0 => 7, _ => 4 }, fronds = detail switch { < 0 => 34, 0 => 21, 1 => 13, _ => 7 }, parts = detail <= 0 ? 5 : 2;
        if (detail < 2) Foot(pen, 0.262f, height / 20, detail, PalmBark);
        Trunk(pen, height, lean, sides, detail switch { < 0 => 20, 0 => 7, _ => 2 }, detail < 0);
        Vector3 top = new(lean, height, 0);
        for (int i = 0; i < fronds; i++)
        {
            float turn = i * 2.4f, share = i / (float)fronds, lift = 1.45f - 1.9f * share, half = detail switch { < 0 => 0.56f, 0 => 0.52f, 1 => 0.62f, _ => 0.72f },
                length = 2.7f + 0.5f * dice.NextSingle(), light = 0.62f + 0.38f * (1 - share);
            Vector3 way = new(MathF.Cos(turn), 0, MathF.Sin(turn)), across = new Vector3(-way.Z, 0, way.X) * half, last = top;
            for (int k = 1; k <= parts; k++)
            {
                float t = k / (float)parts, before = (k - 1) / (float)parts;
                var next = top + way * (length * t * (1 - 0.12f * t)) + Vector3.UnitY * (lift * 1.9f * t - 2.3f * t * t);
                if (detail < 0)
                    // Leaflets hang on both sides of the rib.
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    {
                        var off = across * side - 0.42f * half * Vector3.UnitY;
                        pen.Cut(last, last + off, next + off, next, Cutout.Plume, Leaf(light, false), p => p - top + side * 0.7f * across + Vector3.UnitY * 1.5f, before, t, 0.5f + 0.5f * side, 0.5f);
                    }
                else
                    pen.Cut(last - across, last + across, next + across, next - across, Cutout.Frond, Leaf(light, false), p => p - top + Vector3.UnitY * 1.7f, before, t, 0.5f);
                last = next;
            }
        }
        if (detail <= 0) pen.Lathe(lean, 0, 7, Facing.Plain(0x8A6E48), (0.12f, height - 0.6f), (0.27f, height - 0.2f), (0.1f, height + 0.2f));
    }

    /// <param name="scarred">Old leaves have left a ring each.</param>
    static void Trunk(PropPen pen, float height, float lean, int sides, int rings, bool scarred)
    {
        (float X, float Height, float Radius) Ring(float t, float more) => (lean * t * t, height * t, 0.21f - 0.08f * t + 0.1f * MathF.Pow(1 - t, 12) + more);
        if (!scarred) pen.Stem(sides, PalmBark, [.. Enumerable.Range(0, rings + 1).Select(i => Ring(i / (float)rings, 0))]);
        else
            // Its foot reaches up to the first of them.
            for (int i = 1; i < rings; i++)
            {
                pen.Stem(sides, PalmBark, Ring(i / (float)rings, 0), Ring((i + 0.72f) / rings, 0.016f));
                pen.Stem(sides, PalmScar, Ring((i + 0.72f) / rings, 0.016f), Ring((i + 1f) / rings, 0));
            }
    }
}
