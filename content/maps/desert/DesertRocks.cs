using System.Numerics;
using Clipper2Lib;
using static Quarv.Content.Draft;

namespace Quarv.Content;

/// <summary>Mesas that stand alone, and a plateau that its tracks have cut into pieces.</summary>
static class DesertRocks
{
    static readonly string[] tables = ["Long Table", "The Keep", "Lizard Back", "The Sleeper", "Broken Step", ""];

    const float Narrow = 17, LowScree = 3.2f, ShortScree = 9;

    public static readonly Vector2[] Plateau = Points((-420, 620), (-310, 520), (-70, 500), (100, 560), (300, 540), (480, 505), (740, 520), (830, 700), (790, 900), (840, 1100), (770, 1330),
        (500, 1420), (150, 1400), (-150, 1440), (-420, 1380), (-560, 1200), (-520, 1000), (-560, 800));

    /// <summary>Where a canyon opens into a hall.</summary>
    static readonly (Vector2 At, float Reach)[] halls = [(new(-200, 740), 44), (new(60, 1090), 52), (new(420, 840), 46), (new(600, 600), 36)];

    static readonly (string Name, Vector2 At, Vector2 Reach, float High)[] mesas =
    [
        ("Anvil", new(960, 60), new(110, 62), 66), ("Left Mitten", new(1190, 120), new(52, 40), 84), ("Little Anvil", new(830, 190), new(34, 28), 58),
        ("West Mesa", new(-1010, 70), new(140, 84), 62), ("Chimney", new(-830, 200), new(24, 21), 78), ("Sisters", new(-390, 170), new(46, 30), 46),
        ("South Mesa", new(-150, -700), new(120, 66), 58), ("Coffin", new(60, -880), new(64, 40), 50), ("Wall", new(-70, -1330), new(230, 70), 74),
        ("Thumb", new(540, -480), new(26, 22), 52), ("Far Needle", new(1180, 880), new(24, 20), 66), ("Needle", new(980, 760), new(20, 26), 58), ("Crooked Needle", new(1010, 1080), new(30, 24), 72),
        ("North Wall", new(1330, 1260), new(130, 180), 80), ("Ghost Mesa", new(-1010, 940), new(90, 120), 54), ("Corner Mesa", new(-1330, 1330), new(140, 130), 76),
    ];

    /// <summary>A wall of rock that the highway has broken through.</summary>
    const float Gate = 905, GateHalf = 23;
    const int Gates = 2;

    public static readonly Rock[] All =
    [
        .. mesas.Select((mesa, i) => new Rock(mesa.Name, Rough(mesa.At, mesa.Reach, i), mesa.High)),
        new("Gate North", Fin(new(Gate, DesertPlan.Road + GateHalf), new(Gate + 22, DesertPlan.Road + 128)), 47),
        new("Gate South", Fin(new(Gate - 30, DesertPlan.Road - 150), new(Gate, DesertPlan.Road - GateHalf)), 50),
        .. Pieces(),
    ];

    public static readonly RockArch[] Arches =
    [
        new(new(Gate, DesertPlan.Road - GateHalf), new(Gate, DesertPlan.Road + GateHalf), 29, 21),
        Over(new(-215, 870), new(70, 140), 14, 16),
    ];

    const float Border = 1500;

    /// <summary>The plain ends at the foot of a low cliff all round, over which nobody climbs. Its pieces reach into each other.</summary>
    public static IEnumerable<Rock> Rim
    {
        get
        {
            const float piece = 125, over = 7;
            const int corners = 9;
            for (int side = 0; side < 4; side++)
                for (float s = -Border; s < Border; s += piece)
                {
                    Vector2 P(float along, float inwards) => Settled(side switch { 0 => new(along, inwards - Border), 1 => new(Border - inwards, along), 2 => new(-along, Border - inwards), _ => new(inwards - Border, -along) });
                    yield return new("", [.. Enumerable.Range(0, corners).Select(i => float.Lerp(s + piece + over, s - over, i / (corners - 1f))).Select(along => P(along, 10 + 5 * MathF.Sin(along / 31 + side) + 3 * MathF.Sin(along / 13))),
                        P(s - over, -16), P(s + piece + over, -16)], 12 + 2.5f * MathF.Sin(s / 90 + side));
                }
        }
    }

    /// <summary>Across a track that leads this way.</summary>
    static RockArch Over(Vector2 at, Vector2 along, float high, float deep)
    {
        var side = Vector2.Normalize(new(along.Y, -along.X)) * (Narrow + 2);
        return new(Settled(at - side), Settled(at + side), high, deep);
    }

    /// <summary>A long thin wall, wider in its middle.</summary>
    static Vector2[] Fin(Vector2 from, Vector2 to)
    {
        var along = to - from;
        var side = Vector2.Normalize(new(along.Y, -along.X));
        float[] wide = [11, 13, 15, 16, 14, 15, 12, 9];
        Vector2 P(int i, int way) => Settled(from + along * i / (wide.Length - 1) + way * wide[i] * side);
        return [.. Enumerable.Range(0, wide.Length).Select(i => P(i, 1)), .. Enumerable.Range(0, wide.Length).Reverse().Select(i => P(i, -1))];
    }

    /// <summary>Never quite round, and the same on every machine.</summary>
    static Vector2[] Rough(Vector2 at, Vector2 reach, int number)
    {
        const int corners = 26;
        return [.. Enumerable.Range(0, corners).Select(i =>
        {
            float turn = i * MathF.Tau / corners, wide = 1 + 0.13f * MathF.Sin(2 * turn + number) + 0.09f * MathF.Sin(3 * turn + 2.1f * number) + 0.05f * MathF.Sin(7 * turn + number);
            return Settled(at + reach * wide * new Vector2(MathF.Cos(turn), MathF.Sin(turn)));
        })];
    }

    static IEnumerable<Rock> Pieces()
    {
        PathsD open = [.. DesertPlan.Canyons.Select(way => RoadNetwork.Outline(Lines.Rounded(way.Points, way.Bend), Narrow)), .. halls.SelectMany(hall => Polygons.Circle(hall.At, hall.Reach))];
        var rest = Polygons.Area(Plateau).Minus(open.Plus([])).Grow(-9).Grow(9);
        return Clipper.SimplifyPaths(rest, 1.2, false).Where(piece => Clipper.Area(piece) > 900)
            .Select((piece, i) => new Rock(tables[i % tables.Length], [.. piece.ToVectors().Select(Settled)], 44 + 5 * (i % 3)));
    }

    /// <summary>Red earth before the walls of the plateau: water has washed it out here far and there hardly.</summary>
    public static Vector2[] PlateauFoot(float reach)
    {
        const float piece = 9;
        var line = Clipper.SimplifyPaths(Polygons.Area(Plateau).Grow(reach), 1, false).MaxBy(Clipper.Area)!.ToVectors();
        line = [.. line, line[0]];
        int count = (int)(Lines.Length(line) / piece);
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            var (at, along) = Lines.At(line, i * piece);
            return Settled(at + new Vector2(along.Y, -along.X) * (13 * Worn.At(at, 71, 21) + 6 * Worn.At(at, 23, 22) + 3 * Worn.At(at, 10, 23)));
        })];
    }

    /// <summary>Red earth round each mesa, by so much of its height.</summary>
    public static IEnumerable<Vector2[]> Feet(float reach) => mesas.Select((mesa, i) =>
    {
        // No edge of it is straight.
        const float piece = 8;
        Vector2[] line = Rough(mesa.At, mesa.Reach + new Vector2(mesa.High * reach), i), closed = [.. line, line[0]];
        int count = (int)(Lines.Length(closed) / piece);
        return Enumerable.Range(0, count).Select(k => Lines.At(closed, k * Lines.Length(closed) / count).Position)
            .Select(at => Settled(at + Vector2.Normalize(at - mesa.At) * (7 * Worn.At(at, 31, 24) + 4 * Worn.At(at, 11, 25)))).ToArray();
    });

    static readonly Vector2[] heart = [.. Polygons.Area(Plateau).Grow(-16).MaxBy(Clipper.Area)!.ToVectors()];

    static readonly Bounds[] around = [.. All.Select(rock => Bounds.Of(rock.Outline))];

    /// <summary>What has fallen off the walls lies before them, steeper the nearer: so many metres.</summary>
    public static float Scree(Vector2 at)
    {
        float most = 0;
        for (int i = 0; i < All.Length; i++)
        {
            // It reaches a little under the wall. Where it ended at its foot its last peaks would stand there like a string of beads.
            bool isCut = i >= mesas.Length + Gates && !Lines.Encloses(heart, at);
            var (high, far) = i < mesas.Length || isCut ? (All[i].High * 0.34f, All[i].High * 0.68f) : (LowScree, ShortScree);
            if (!new Bounds(around[i].Low - new Vector2(far), around[i].High + new Vector2(far)).Contains(at)) continue;
            // The mouths of the canyons stay open.
            if (isCut) high *= Math.Clamp((DesertPlan.Canyons.Min(way => Lines.Nearest(way.Points, at).Away) - Narrow - 6) / 30, 0, 1);
            var outline = All[i].Outline;
            float away = Lines.Encloses(outline, at) ? 0 : Lines.Nearest([.. outline, outline[0]], at).Away, near = Math.Clamp(1 - away / far, 0, 1);
            most = MathF.Max(most, high * near * (0.35f + 0.65f * near));
        }
        return most;
    }
}
