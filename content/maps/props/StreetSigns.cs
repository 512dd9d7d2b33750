using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Boards on posts. The copy's variant picks the picture; whoever comes along +z reads it.</summary>
static class StreetSigns
{
    static readonly Facing Pole = Facing.Plain(0x8E9498, 0.2f), Dark = Facing.Plain(0x3A4046, 0.15f), Back = Facing.Plain(0x4E565C, 0.1f),
        Rail = Facing.Plain(0x8C959B, 0.2f), Behind = Facing.Plain(0x9BA2A6, 0.1f);

    /// <summary>Of traffic lights. Their cases take enough light that one sees their form against the evening sky.</summary>
    static readonly Facing Case = Facing.Plain(0x55606A, 0.3f, 0.11f), Lid = Facing.Plain(0x626E78, 0.3f, 0.11f), Dull = Facing.Plain(0x262B2E, 0.1f), Rim = Facing.Plain(0x5C6268, 0.2f, 0.10f);

    /// <summary>Street lamps shine on what hangs over the road, or by night lights and boards would hang in the air.</summary>
    static readonly Facing Steel = Facing.Plain(0x868E94, 0.2f, 0.18f), Mast = Facing.Plain(0x626A70, 0.15f, 0.4f);

    static readonly Facing Picture = Facing.Picture(CellRow.Traffic, 0, Color.White), Words = Facing.Picture(CellRow.Sign, 0, Color.White, 1);

    public static readonly PropKind Round = Plate("round sign", (pen, face) => pen.Board(0, 2.12f, -0.05f, 0.64f, 0.64f, face, round: true), (2.27f, 0.48f), (2.57f, 0.48f));
    public static readonly PropKind Square = Plate("square sign", (pen, face) => pen.Board(0, 2.14f, -0.05f, 0.56f, 0.56f, face), (2.26f, 0.5f), (2.54f, 0.5f));
    static readonly PropKind Stop = Cut("stop sign", TrafficSign.Stop, 0.72f, (2.23f, 0.6f), (2.53f, 0.6f)), GivesWay = Cut("give way sign", TrafficSign.GiveWay, 0.84f, (2.3f, 0.24f), (2.62f, 0.56f)),
        First = Cut("priority sign", TrafficSign.Priority, 0.8f, (2.26f, 0.44f), (2.5f, 0.44f)), Warning = Cut("warning sign", TrafficSign.Bend, 0.84f, (2.14f, 0.56f), (2.46f, 0.24f));

    /// <summary>The board that such a picture is for.</summary>
    public static PropKind For(TrafficSign sign) => sign switch
    {
        TrafficSign.Stop => Stop,
        TrafficSign.GiveWay => GivesWay,
        TrafficSign.Priority => First,
        _ => SignFace.Corners(sign) is not { } corners ? Round : corners.Length == 3 ? Warning : Square,
    };

    public static bool Is(PropKind kind) => kind == Round || kind == Square || kind == Warning || kind == Stop || kind == GivesWay || kind == First;

    /// <summary>Red arrows on white that point towards -x on both faces, for whoever comes into the bend from either side.</summary>
    public static readonly PropKind Chevron = new("bend arrow", Prop.Parts(new Form(260, pen =>
    {
        Facing white = Facing.Plain(0xF4F2EA, 0, 0.12f), red = Facing.Plain(0xC22A22, 0, 0.2f);
        pen.Box(0, 0, 0, 0.09f, 1, 0.09f, Facing.Plain(0x8C949A));
        pen.Box(0, 0.95f, 0, 0.95f, 0.85f, 0.06f, white, bottom: true);
        foreach (int face in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 2; i++)
            {
                float tip = 0.05f - 0.36f * i, z = face * 0.045f;
                pen.Bar(new(tip + 0.2f, 1.68f, z), new(tip, 1.38f, z), 0.11f, red);
                pen.Bar(new(tip, 1.38f, z), new(tip + 0.2f, 1.08f, z), 0.11f, red);
            }
    }))) { Size = new(0.3f, 1.7f, 0.1f), Mass = 20 };

    /// <summary>A street's name over all other signs, readable from both sides; from the road one sees it above the names of shops.</summary>
    public static readonly PropKind Names = Post("street name", pen =>
    {
        foreach (var face in (ReadOnlySpan<PropPen>)[pen, pen.Turned(MathF.PI)]) face.Board(0.02f, 4.2f, -0.075f, 1.3f, 0.32f, Words);
    }, 0.03f, 4.56f);

    /// <summary>Hangs over the lanes on an arm towards -x.</summary>
    public static readonly PropKind Gantry = new("gantry", Prop.Parts(new Form(90, pen => Arm(pen, 8)), new Form(320, pen => Arm(pen, 4)))) {
        Size = new(0.35f, 6, 0.35f), Mass = 260 };

    public const float BoardWide = 4.9f, BoardHigh = 1.23f;

    /// <summary>A board of a gantry, one above the other; large enough to be read at the speed one drives there.</summary>
    public static readonly PropKind Board = new("gantry board", Prop.Parts(new Form(320, pen =>
    {
        pen.Box(0, 0, -0.11f, BoardWide, BoardHigh, 0.05f, Behind);
        // Two straps on a pale sheet: more of them would look like a row of windows.
        foreach (int x in (ReadOnlySpan<int>)[-1, 1]) pen.Box(x * BoardWide / 3.4f, 0.03f, -0.06f, 0.16f, BoardHigh - 0.06f, 0.06f, Rail);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * (BoardWide / 2 - 0.01f), 0, -0.09f, 0.05f, BoardHigh, 0.08f, Dark);
        pen.Board(0, 0, -0.15f, BoardWide, BoardHigh, Words);
        // Whoever looks over a truck would have it before his nose.
    }))) { Veil = (new(-BoardWide / 2, -1.6f, -0.2f), new(BoardWide / 2, BoardHigh, 0.2f)) };

    /// <summary>Variants 1 to 3 light red, amber and green; 0 none. Traffic stops before it and reads it along +z.</summary>
    public static readonly PropKind Signal = new(TrafficSignals.PropName,
        Prop.Parts(new Form(18, pen => Lights(pen, true)), new Form(90, pen => Lights(pen, false)), new Form(350, pen => Lights(pen, false, 0.24f)))) { Size = new(0.25f, 4.8f, 0.25f), Mass = 180, Veil = (new(-0.13f, 0, -0.13f), new(0.4f, 4.8f, 0.13f)) };

    public static readonly PropKind[] All = [Chevron, Round, Square, Stop, GivesWay, First, Warning, Names, Gantry, Board, Signal];

    static PropKind Cut(string name, TrafficSign sign, float size, params (float, float)[] rails) =>
        Plate(name, (pen, face) => pen.Board(0, 2.4f - size / 2, -0.05f, size, face, SignFace.Corners(sign)!), rails);

    /// <summary>Dark from behind, where one sees the rails that hold it.</summary>
    /// <param name="rails">How high they lie, and how long they are.</param>
    static PropKind Plate(string name, Action<PropPen, Facing> board, params (float High, float Wide)[] rails)
    {
        return Post(name, Draw, close: pen =>
        {
            Draw(pen);
            foreach (var (high, wide) in rails)
            {
                pen.Box(0, high, -0.03f, wide, 0.045f, 0.03f, Rail, bottom: true);
                pen.Box(0, high - 0.012f, 0.015f, 0.11f, 0.07f, 0.08f, Pole, bottom: true); /* It must not come through the face. */
            }
        });

        void Draw(PropPen pen)
        {
            board(pen, Picture);
            board(pen.Moved(new(0, 0, -0.095f)).Turned(MathF.PI), Back);
        }
    }

    static PropKind Post(string name, Action<PropPen> board, float radius = 0.035f, float high = 2.7f, Action<PropPen>? close = null)
    {
        const float near = 30;
        Form Of(float to, Action<PropPen> draw) => new(to, pen =>
        {
            // A post that vanished from afar would leave its board in the air.
            pen.Thread(2 * radius, Pole, [Vector3.Zero, new(0, high, 0)]);
            draw(pen);
        });
        return new(name, close is null ? Prop.Parts(Of(130, board)) : Prop.Parts(Of(near, close), Of(130, board))) { Size = new(0.12f, 2.7f, 0.12f), Mass = 16 };
    }

    static void Arm(PropPen pen, int sides)
    {
        bool isNear = sides > 4;
        if (isNear) pen.Lathe(0, 0, sides, Steel, (0.17f, 0), (0.13f, 7.9f)); else pen.Thread(0.34f, Steel, [Vector3.Zero, new(0, 7.9f, 0)]);
        foreach (float y in (ReadOnlySpan<float>)[5.9f, 7.6f])
            if (isNear) pen.Bar(new(0, y, 0), new(-6.2f, y, 0), 0.24f, Steel); else pen.Thread(0.34f, Steel, [new(0, y, 0), new(-6.2f, y, 0)]);
    }

    /// <param name="thick">From afar more than it is, or the mast would fade before its lamp does.</param>
    static void Lights(PropPen pen, bool near, float thick = 0.14f)
    {
        if (near) pen.Lathe(0, 0, 10, Mast with { P1 = 0.1f }, (0.19f, -0.03f), (0.19f, 0.05f), (0.12f, 0.08f), (0.10f, 0.42f), (0.07f, 0.46f), (0, 0.47f));
        else if (thick < 0.2f) pen.Thread(0.26f, Mast with { P1 = 0.1f }, [Vector3.Zero, new(0, 0.42f, 0)]);
        // It is light where its lamp hangs, and takes what the ground throws back below.
        // Near by a thread would show where its own shadow begins.
        int pieces = near ? 9 : 4;
        for (int i = 0; i < pieces; i++)
        {
            float low = 5.2f * i / pieces, high = 5.2f * (i + 1) / pieces;
            var paint = Mast with { P1 = float.Lerp(0.1f, Mast.P1, i / (pieces - 1f)) };
            if (near) pen.Lathe(0, 0, 14, paint, (thick / 2, low), (thick / 2, high)); else pen.Thread(thick, paint, [new(0, low, 0), new(0, high, 0)]);
        }
        pen.Thread(0.85f * thick, Mast, [new(0, 5.1f, 0), new(-3.2f, 5.3f, 0)]);
        // The lower one is small and hangs under the names of shops, for whoever waits at the line.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.24f, 1.55f, 0.6f), (-3.2f, 4.85f, 1)])
        {
            Head(pen.Moved(new(x, y, 0)), size, near);
            if (x > 0 && thick < 0.2f)
                foreach (float up in (ReadOnlySpan<float>)[0.1f, 0.41f]) pen.Box(0.10f, y + up, 0.03f, 0.2f, 0.045f, 0.06f, Steel, bottom: true);
        }
    }

    /// <summary>Three lamps under hoods in a rounded case, on a plate with a light rim: so one knows it from all sides.</summary>
    /// <param name="dark">Its lamps are put in by whoever switches them.</param>
    public static void Head(PropPen pen, float size, bool near, bool dark = false)
    {
        const float wide = 0.3f, high = 0.9f, deep = 0.2f, plate = 0.09f, rim = 0.028f;
        float half = (wide / 2 + plate) * size, low = -plate * size, tall = (high + 2 * plate) * size, edge = rim * size;
        pen.Box(0, low + edge, 0, 2 * (half - edge), tall - 2 * edge, 0.02f * size, Dull);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * (half - edge / 2), low, 0, edge, tall, 0.035f * size, Rim, bottom: true);
        foreach (float y in (ReadOnlySpan<float>)[low, low + tall - edge]) pen.Box(0, y, 0, 2 * (half - edge), edge, 0.035f * size, Rim, bottom: true);
        if (near) Rounded(pen, wide * size, high * size, -0.1f * size, deep * size); else pen.Box(0, 0, 0, wide * size, high * size, deep * size, Case, bottom: true);
        for (int i = 0; i < 3; i++)
        {
            int colour = i switch { 0 => 0x35E07A, 1 => 0xFFB020, _ => 0xFF3B25 };
            float middle = (0.165f + i * 0.285f) * size, radius = 0.105f * size, front = -0.1f * size;
            if (!near)
            {
                // Those that are out are there, too.
                Vector3 lens = new(0, middle, -0.105f * size);
                pen.Lathe(lens, -Vector3.UnitZ, 8, Facing.Plain(i switch { 0 => 0x234A36, 1 => 0x5C4620, _ => 0x5E2620 }), (1.1f * radius, 0), (0, 0.004f * size));
                pen.Lathe(lens, -Vector3.UnitZ, 8, Facing.Signal(colour, 3 - i), (radius, 0.012f * size), (0, 0.03f * size));
                pen.Box(0, middle + 0.95f * radius, -0.16f * size, 2.2f * radius, 0.025f * size, 0.13f * size, Case, bottom: true);
                continue;
            }
            pen.Lathe(new(0, middle, front), -Vector3.UnitZ, 14, Dull, (1.14f * radius, 0), (1.14f * radius, 0.012f * size), (0, 0.012f * size));
            if (!dark) Lens(pen, i, size, Facing.Signal(colour, 3 - i));
            Hood(pen, middle, 1.2f * radius, front, 0.17f * size);
        }
        if (!near) return;
        // One opens it from behind.
        for (int i = 1; i < 3; i++) pen.Box(0, (0.022f + i * 0.285f) * size, 0, (wide + 0.008f) * size, 0.012f * size, (deep + 0.008f) * size, Dull, bottom: true);
        for (int i = 0; i < 3; i++) pen.Box(0, (0.075f + i * 0.285f) * size, 0.102f * size, 0.2f * size, 0.18f * size, 0.012f * size, Lid, bottom: true);
    }

    /// <param name="lamp">The lowest is 0.</param>
    public static void Lens(PropPen pen, int lamp, float size, Facing s)
    {
        const float radius = 0.105f;
        pen.Lathe(new Vector3(0, 0.165f + lamp * 0.285f, -0.1f) * size, -Vector3.UnitZ, 14, s, (radius * size, 0.014f * size), (0.7f * radius * size, 0.034f * size), (0, 0.042f * size));
    }

    /// <summary>An upright case with round edges.</summary>
    static void Rounded(PropPen pen, float wide, float high, float front, float deep)
    {
        const int steps = 3;
        float round = 0.24f * wide, middle = front + deep / 2;
        List<(Vector2 At, Vector2 Way)> rim = [];
        for (int corner = 0; corner < 4; corner++)
            for (int i = 0; i <= steps; i++)
            {
                var (sin, cos) = MathF.SinCos((corner + i / (float)steps) * MathF.PI / 2);
                Vector2 from = new((corner is 0 or 3 ? 1 : -1) * (wide / 2 - round), (corner < 2 ? 1 : -1) * (deep / 2 - round));
                rim.Add((from + round * new Vector2(cos, sin), new(cos, sin)));
            }
        for (int i = 0; i < rim.Count; i++)
        {
            var (a, b) = (rim[i], rim[(i + 1) % rim.Count]);
            Vector3 P(Vector2 at, float y, float share) => new(share * at.X, y, middle + share * at.Y);
            Vector3 N((Vector2 At, Vector2 Way) p, float up) => Vector3.Normalize(new(p.Way.X, up, p.Way.Y));
            pen.Quad([(P(a.At, 0, 1), N(a, 0), 1), (P(b.At, 0, 1), N(b, 0), 1), (P(b.At, high, 1), N(b, 0), 1), (P(a.At, high, 1), N(a, 0), 1)], Case);
            pen.Quad([(P(a.At, high, 1), N(a, 0.6f), 1), (P(b.At, high, 1), N(b, 0.6f), 1), (P(b.At, high + 0.1f * wide, 0.8f), N(b, 3), 1), (P(a.At, high + 0.1f * wide, 0.8f), N(a, 3), 1)], Case);
            pen.Triangle(new(0, high + 0.1f * wide, middle), P(a.At, high + 0.1f * wide, 0.8f), P(b.At, high + 0.1f * wide, 0.8f), Case);
            pen.Triangle(new(0, 0, middle), P(b.At, 0, 1), P(a.At, 0, 1), Case);
        }
    }

    /// <summary>Half a pipe over a lamp, shorter below, and dark inside.</summary>
    static void Hood(PropPen pen, float middle, float radius, float front, float deep)
    {
        const int parts = 10;
        for (int i = 0; i < parts; i++)
        {
            var (a, b) = (At(i), At(i + 1));
            pen.Quad([(a.Foot, a.Out, 1), (b.Foot, b.Out, 1), (b.End, b.Out, 1), (a.End, a.Out, 1)], Case);
            pen.Quad([(a.End, -a.Out, 1), (b.End, -b.Out, 1), (b.Foot, -b.Out, 0.5f), (a.Foot, -a.Out, 0.5f)], Dull);
        }

        (Vector3 Foot, Vector3 End, Vector3 Out) At(int i)
        {
            float turn = (-0.14f + 1.28f * i / parts) * MathF.PI;
            var (sin, cos) = MathF.SinCos(turn);
            Vector3 way = new(cos, sin, 0), foot = new Vector3(0, middle, front) + radius * way;
            return (foot, foot - deep * (0.35f + 0.65f * Math.Clamp(0.35f + sin, 0, 1)) * Vector3.UnitZ, way);
        }
    }
}
