using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What hangs on fronts and stands on roofs. Fronts lie behind +z; parts reach out towards -z.</summary>
static class HouseParts
{
    const float Reach = 130, RoofReach = 420;

    /// <summary>As the wall, a little darker: paler ones would be shelves that somebody has stuck to it.</summary>
    static readonly Facing Slab = Facing.Plain(0xD8D4CC).Tinted;

    static readonly Facing Paint = Facing.Plain(0xFFFFFF).Tinted, Iron = Facing.Plain(0x34383C),
        Cloth = Facing.Plain(0xFFFFFF).Tinted, Shade = Facing.Plain(0xB0A898).Tinted, Pale = Facing.Plain(0xDDD6C8), PaleShade = Facing.Plain(0xA89F90),
        Metal = Facing.Plain(0xC6CACB, 0.2f), Arm = Facing.Plain(0xA8A49C, 0.2f);

    static readonly Facing Rail = Facing.Plain(0x34383C), Lattice = Rail with { Matter = Quarv.Engine.Matter.Lattice }, Milky = Facing.Plain(0xA9BBBB, 0.2f);

    /// <summary>A block of stone a metre long each way; several make stairs.</summary>
    public static readonly PropKind Step = new("step", Prop.Parts(new Form(170, pen =>
    {
        for (int side = 0; side < 4; side++)
            pen.Turned(side * MathF.PI / 2).Quad(new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f), new(0.5f, 1, -0.5f), new(-0.5f, 1, -0.5f), Facing.Plain(0xAAA292));
        pen.Quad(new(-0.5f, 1, -0.5f), new(0.5f, 1, -0.5f), new(0.5f, 1, 0.5f), new(-0.5f, 1, 0.5f), Facing.Plain(0xD6CFC0));
    }))) { Size = Vector3.One, Free = Vector3.One, Feet = [] };

    /// <summary>A metre wide; copies are stretched.</summary>
    public static readonly PropKind IronBalcony = Balcony("iron balcony", pen => Rails(pen, 0.06f)),
        SolidBalcony = Balcony("walled balcony", pen =>
        {
            // A low wall, and bars above it.
            const float wall = 0.5f;
            pen.Box(0, 0.06f, -1.05f, 1, wall, 0.1f, Slab, bottom: true);
            foreach (float x in (ReadOnlySpan<float>)[-0.48f, 0.48f]) pen.Box(x, 0.06f, -0.5f, 0.04f, wall, 1, Slab);
            Rails(pen, 0.06f + wall);
        }),
        GlassBalcony = Balcony("glass balcony", pen =>
        {
            // Milky panes in a dark frame: clear ones could not be seen by night.
            const float foot = 0.04f, top = 0.95f;
            pen.Quad(new(-0.49f, foot, Edge), new(0.49f, foot, Edge), new(0.49f, top, Edge), new(-0.49f, top, Edge), Milky);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 wall = new(side * 0.49f, foot, 0), front = new(side * 0.49f, foot, Edge), up = (top - foot) * Vector3.UnitY;
                pen.Quad(wall, front, front + up, wall + up, Milky);
                pen.Quad(front, wall, wall + up, front + up, Milky);
            }
            Handrail(pen, top);
        }, pen =>
        {
            foreach (float x in (ReadOnlySpan<float>)[-0.49f, -0.17f, 0.17f, 0.49f]) pen.Box(x, 0.06f, Edge - 0.01f, 0.018f, 0.9f, 0.04f, Rail);
        });

    /// <summary>Where the railing of a balcony stands.</summary>
    const float Edge = -1.05f, RailTop = 1.02f;

    /// <summary>Bars under a handrail. From afar their picture is one half-dark pane, so nothing of it is lost one by one.</summary>
    static void Rails(PropPen pen, float foot)
    {
        foreach (var (a, b) in (ReadOnlySpan<(Vector3, Vector3)>)[(new(-0.5f, foot, Edge), new(0.5f, foot, Edge)), (new(-0.5f, foot, 0), new(-0.5f, foot, Edge)), (new(0.5f, foot, Edge), new(0.5f, foot, 0))])
        {
            var up = (RailTop - foot) * Vector3.UnitY;
            pen.Cut(a + up, b + up, b, a, Cutout.Railing, Lattice, _ => Vector3.Normalize(Vector3.Cross(Vector3.UnitY, b - a)));
        }
        Handrail(pen, RailTop - 0.03f);
    }

    static void Handrail(PropPen pen, float low)
    {
        pen.Box(0, low, Edge, 1.02f, 0.07f, 0.08f, Rail, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-0.49f, 0.49f]) pen.Box(x, low, Edge / 2, 0.035f, 0.07f, -Edge, Rail, bottom: true);
    }

    /// <summary>Snow on an awning's slope, as thick as a hand at its lower edge.</summary>
    static void Laden(PropPen pen) => pen.Quilt(new(-0.495f, -0.58f, -1.44f), new(0.495f, -0.58f, -1.44f), new(0.495f, 0.01f, 0), new(-0.495f, 0.01f, 0), 0.12f);

    /// <summary>A metre wide, its upper edge at the foot's height. It is open at the sides, but for a hem that runs on to the wall: without it the cloth would seem cut off, closed it would be folded paper.</summary>
    public static readonly PropKind Awning = new("awning", Prop.Parts(new Form(45, pen =>
    {
        const int stripes = 10, round = 5;
        const float wide = 1f / stripes;
        for (int i = 0; i < stripes; i++)
        {
            var (cloth, under) = i % 2 == 0 ? (Cloth, Shade) : (Pale, PaleShade);
            float left = i * wide - 0.5f;
            Vector3 tl = new(left, 0, 0), tr = new(left + wide, 0, 0), fl = new(left, -0.6f, -1.5f), fr = new(left + wide, -0.6f, -1.5f);
            pen.Quad(fl, fr, tr, tl, cloth);
            pen.Quad(tl, tr, fr, fl, under);
            // Its hem hangs in round tongues: with points it would seem torn.
            Vector3 a = new(left, -0.76f, -1.5f), b = new(left + wide, -0.76f, -1.5f);
            pen.Quad(a, b, fr, fl, cloth);
            pen.Quad(b, a, fl, fr, under);
            for (int k = 1; k < round; k++)
            {
                Vector3 c = Tongue(k), d = Tongue(k + 1);
                pen.Triangle(a, c, d, cloth);
                pen.Triangle(a, d, c, under);
            }

            Vector3 Tongue(int k)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * k / round);
                return new(left + wide / 2 * (1 - cos), -0.76f - 0.085f * sin, -1.5f);
            }
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var (cloth, under) = side < 0 ? (Cloth, Shade) : (Pale, PaleShade);
            Hem(pen, side, 0, 1, cloth, under);
            // An arm holds it, with a joint in its middle.
            Vector3 wall = new(side * 0.46f, -0.5f, -0.03f), elbow = new(side * 0.47f, -0.56f, -0.82f), end = new(side * 0.46f, -0.62f, -1.46f);
            pen.Thread(0.035f, Arm, [wall, elbow, end]);
        }
        // Rolled up it lies in a box on the wall; a bar keeps its front straight.
        pen.Box(0, -0.07f, -0.08f, 1.01f, 0.15f, 0.15f, Pale, bottom: true);
        pen.Box(0, -0.635f, -1.485f, 1, 0.045f, 0.045f, Arm, bottom: true);
        Laden(pen);
    }), new Form(Reach * 1.5f, pen =>
    {
        Laden(pen);
        Vector3 tl = new(-0.5f, 0, 0), tr = new(0.5f, 0, 0), fl = new(-0.5f, -0.6f, -1.5f), fr = new(0.5f, -0.6f, -1.5f), drop = new(0, 0.25f, 0);
        pen.Quad(fl, fr, tr, tl, Cloth);
        pen.Quad(tl, tr, fr, fl, Shade);
        pen.Quad(fl - drop, fr - drop, fr, fl, Cloth);
        pen.Quad(fr - drop, fl - drop, fl, fr, Shade);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Hem(pen, side, 0, 1, Cloth, Shade);
    }))) { Veil = (new(-0.5f, -0.85f, -1.5f), new(0.5f, 0, 0)) };

    /// <summary>A piece of the hem at a side, as parts of the way from the wall to the front.</summary>
    static void Hem(PropPen pen, int side, float from, float to, Facing cloth, Facing under)
    {
        const float deep = 0.13f;
        Vector3 On(float part, float down) => new(side * 0.5f, -0.6f * part - down, -1.5f * part);
        Vector3 a = On(from, 0), b = On(to, 0), c = On(to, deep), d = On(from, deep);
        var (near, far) = side < 0 ? (cloth, under) : (under, cloth);
        pen.Quad(d, c, b, a, near);
        pen.Quad(c, d, a, b, far);
    }

    /// <summary>A metre wide; the variant picks the name.</summary>
    public static readonly PropKind ShopBoard = new("shop board", Prop.Parts(new Form(Reach * 1.4f, pen =>
    {
        pen.Board(0, 0, -0.12f, 1, 0.7f, Facing.Picture(CellRow.Sign, 0, Color.White, 1));
        pen.Quad(new(-0.5f, 0.7f, -0.12f), new(0.5f, 0.7f, -0.12f), new(0.5f, 0.7f, 0), new(-0.5f, 0.7f, 0), Facing.Plain(0x55504A));
    })));

    public static readonly PropKind Chimney = Roof("chimney", pen =>
    {
        pen.Box(0, -0.8f, 0, 0.9f, 2.1f, 0.7f, Facing.Plain(0xD9C8AE));
        pen.Box(0, 1.3f, 0, 1.1f, 0.12f, 0.9f, Facing.Plain(0x8C5A41));
        foreach (float x in (ReadOnlySpan<float>)[-0.22f, 0.22f])
            pen.Lathe(x, 0, 6, Facing.Plain(0xA9583A), (0.11f, 1.42f), (0.09f, 1.75f), (0, 1.75f));
    });

    public static readonly PropKind Hut = Roof("roof door", pen =>
    {
        pen.Box(0, 0, 0, 3.2f, 2.7f, 4, Paint);
        pen.Box(0, 2.7f, 0, 3.5f, 0.18f, 4.3f, Pale);
        pen.Box(0, 0, -2, 1, 2.1f, 0.06f, Facing.Plain(0x5E6A6C));
    });

    public static readonly PropKind Cooler = Roof("cooler", pen =>
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.9f, 0.9f]) pen.Box(x, 0, 0, 0.1f, 0.25f, 1.2f, Iron);
        pen.Box(0, 0.2f, 0, 2.2f, 1.2f, 1.3f, Metal);
        foreach (float x in (ReadOnlySpan<float>)[-0.55f, 0.55f])
            pen.Lathe(x, 0, 10, Facing.Plain(0x4A4E50), (0.42f, 1.4f), (0.42f, 1.5f), (0, 1.5f));
    });

    public static readonly PropKind Tank = Roof("water tank", pen =>
    {
        foreach (float x in (ReadOnlySpan<float>)[-0.6f, 0.6f])
            foreach (float z in (ReadOnlySpan<float>)[-0.6f, 0.6f]) pen.Bar(new(x, 0, z), new(x, 0.7f, z), 0.09f, Iron);
        pen.Lathe(0, 0, 12, Facing.Plain(0xEDEBE6), (0.9f, 0.6f), (0.9f, 2.1f), (0.2f, 2.4f), (0, 2.4f));
    });

    public static readonly PropKind Panels = Roof("solar panels", pen =>
    {
        for (int i = -1; i <= 1; i++)
            pen.Quad(new(i * 1.3f - 0.6f, 0.2f, -0.9f), new(i * 1.3f + 0.6f, 0.2f, -0.9f), new(i * 1.3f + 0.6f, 0.95f, 0.8f),
                new(i * 1.3f - 0.6f, 0.95f, 0.8f), Facing.Plain(0x1E2C44, 0.8f));
        for (int i = -1; i <= 1; i++)
            pen.Quad(new(i * 1.3f + 0.6f, 0, 0.85f), new(i * 1.3f - 0.6f, 0, 0.85f), new(i * 1.3f - 0.6f, 0.95f, 0.8f),
            new(i * 1.3f + 0.6f, 0.95f, 0.8f), Metal);
    });

    public static readonly PropKind Mast = Roof("aerial", pen =>
    {
        pen.Thread(0.07f, Metal, [Vector3.Zero, new(0, 5, 0)]);
        for (int i = 0; i < 5; i++) pen.Thread(0.03f, Metal, [new(-0.6f + i * 0.08f, 4.1f + i * 0.18f, 0), new(0.6f - i * 0.08f, 4.1f + i * 0.18f, 0)]);
    });

    public static readonly PropKind Parasol = Roof("roof terrace", pen =>
    {
        pen.Box(0, 0, 0, 5, 0.08f, 4, Facing.Plain(0x9A7C58));
        foreach (float x in (ReadOnlySpan<float>)[-1.3f, 1.3f])
        {
            pen.Bar(new(x, 0, 0), new(x, 2.3f, 0), 0.06f, Pale);
            // In gores, with a hem: a white cone would be a sheet of paper.
            for (int i = 0; i < 8; i++)
            {
                Vector3 At(int k, float y) => new(x + 1.2f * MathF.Cos((k + 0.5f) * MathF.PI / 4), y, 1.2f * MathF.Sin((k + 0.5f) * MathF.PI / 4));
                var s = (i % 2 == 0 ? x < 0 ? Facing.Plain(0xC8553E) : Facing.Plain(0x2F7C8C) : Facing.Plain(0xF0E8D6)).InDry;
                pen.Triangle(At(i, 2.02f), At(i + 1, 2.02f), new(x, 2.5f, 0), s);
                pen.Triangle(At(i + 1, 2.02f), At(i, 2.02f), new(x, 2.5f, 0), Facing.Plain(0x9C9486).InDry);
                pen.Quad(At(i, 1.87f), At(i + 1, 1.87f), At(i + 1, 2.02f), At(i, 2.02f), s);
            }
            pen.Furled(x, 2.4f, 4);
            pen.Box(x, 0.3f, 1, 0.6f, 0.1f, 1.6f, Facing.Plain(0xF4F1E8), bottom: true);
        }
        foreach (float x in (ReadOnlySpan<float>)[-2.3f, 2.3f]) pen.Box(x, 0.08f, -1.7f, 0.5f, 0.9f, 0.5f, Facing.Plain(0x5F7F45), 0.8f, 0.8f);
    });

    /// <summary>The end of a log in a wall.</summary>
    public static readonly PropKind Beam = new("beam end", Prop.Parts(
        new Form(40, pen => Log(pen, 7)),
        new Form(Reach, pen => Log(pen, 4))));

    static void Log(PropPen pen, int sides) =>
        pen.Lathe(new Vector3(0, 0, 0.1f), -Vector3.UnitZ, sides, Facing.Plain(0x7A5638), (0.1f, 0), (0.1f, 0.55f), (0, 0.56f));

    /// <summary>Stands in a row along a balcony's rail, a metre wide; the tint is that of its blossoms.</summary>
    public static readonly PropKind BalconyFlowers = new("balcony flowers", Prop.Parts(
        new Form(40, pen =>
        {
            Trough(pen);
            FlowerThings.Border(pen, new(0, 0.86f, -1.22f), 0.8f);
        }),
        new Form(Reach * 0.6f, pen => Flowers(pen, 3))));

    /// <summary>Below a window, which becomes a door with it; as wide as the balcony and as high as a floor.</summary>
    public static readonly PropKind BalconyDoor = new("balcony door", Prop.Parts(new Form(Reach * 0.4f, pen =>
    {
        const float half = 0.25f, top = 0.285f, rim = 0.028f, foot = 0.02f;
        void Pane(float left, float right, float low, float high, float before, Facing s) =>
            pen.Quad(new(left, low, -before), new(right, low, -before), new(right, high, -before), new(left, high, -before), s);
        Pane(-half, half, 0, top, 0.03f, Facing.Plain(0xFAF6EC));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float near = side * 0.012f, far = side * (half - rim);
            Pane(MathF.Min(near, far), MathF.Max(near, far), foot + 0.04f, top, 0.04f, Facing.Plain(0x2E3E4A, 0.4f));
        }
    })));

    public static readonly PropKind[] RoofThings = [Hut, Cooler, Tank, Panels, Mast, Parasol, Cooler];
    public static readonly PropKind[] All = [IronBalcony, SolidBalcony, GlassBalcony, BalconyFlowers, BalconyDoor, Awning, ShopBoard, SnowCaps.Eaves, Chimney, Hut, Cooler,
        Tank, Panels, Mast, Parasol, Beam];

    static PropKind Roof(string name, Action<PropPen> draw) => new(name, Prop.Parts(new Form(RoofReach, draw)));

    /// <summary>It goes as a whole: first its brackets, which one can't make out, and in the end slab and railing together.</summary>
    static PropKind Balcony(string name, Action<PropPen> rail, Action<PropPen>? posts = null) => new(name, Prop.Parts(
        new Form(Reach * 0.4f, pen => { Held(pen); rail(pen); posts?.Invoke(pen); Snowed(pen); }),
        new Form(Reach * 2.4f, pen => { Floor(pen); rail(pen); Snowed(pen); })));

    /// <summary>Snow lies on the rail, and at its foot as far as one sees from the street.</summary>
    static void Snowed(PropPen pen)
    {
        pen.Box(0, RailTop, Edge, 1.03f, 0.11f, 0.14f, SnowCaps.Snow, 0.97f, 0.5f, bottom: true);
        foreach (float x in (ReadOnlySpan<float>)[-0.49f, 0.49f]) pen.Box(x, RailTop, Edge / 2, 0.055f, 0.09f, -Edge, SnowCaps.Snow, 0.5f, 0.98f, bottom: true);
        pen.Box(0, 0.05f, -0.55f, 1.02f, 0.15f, 1.13f, SnowCaps.Snow, 0.97f, 0.94f);
    }

    static void Floor(PropPen pen) => pen.Box(0, -0.08f, -0.55f, 1.03f, 0.14f, 1.14f, Slab, bottom: true);

    /// <summary>The slab on two brackets, so flat that the name of a shop has room below.</summary>
    static void Held(PropPen pen)
    {
        Floor(pen);
        foreach (float x in (ReadOnlySpan<float>)[-0.34f, 0.34f]) pen.Box(x, -0.26f, -0.3f, 0.09f, 0.18f, 0.6f, Slab, taperZ: 1.5f, shiftZ: -0.15f, bottom: true);
    }

    /// <summary>Taken in before winter.</summary>
    static void Trough(PropPen pen) => pen.Box(0, 0.66f, -1.22f, 0.86f, 0.2f, 0.2f, Facing.Plain(0x8A4A32).InSummer, 1.02f, 1.25f, bottom: true);

    static void Flowers(PropPen pen, int bushes)
    {
        Trough(pen);
        for (int i = 0; i < bushes; i++)
        {
            float x = 0.8f * ((i + 0.5f) / bushes - 0.5f), high = 1 + 0.09f * (i * 7 % 3);
            pen.Box(x, 0.84f, -1.22f, 0.8f / bushes, high - 0.84f, 0.34f, Facing.Plain(i % 2 == 0 ? 0x4E7A38 : 0x5E8A42).InSummer, 0.6f, 0.5f);
            foreach (float side in (ReadOnlySpan<float>)[-0.05f, 0.05f])
                pen.Box(x + side * 0.8f, high - 0.1f + side, -1.3f + side, 0.05f, 0.11f, 0.12f, Paint.InSummer, 0.6f, 0.6f, bottom: true);
        }
    }
}
