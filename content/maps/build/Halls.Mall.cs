using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public static partial class Halls
{
    /// <summary>Metres to the ceiling of the lower deck, and to the floor and the ceiling of the upper one.</summary>
    const float Lower = 4.4f, Upper = 4.8f, Sky = 8.8f;

    /// <summary>Where the ramps run, seen from the middle, and their length.</summary>
    const float RampLeft = 27, RampRight = 34, RampFoot = 66, RampTop = 22;

    static readonly Facing Panel = Facing.Plain(0xFFE6BC, 0, 0.9f);

    /// <summary>Rows of bays on both decks.</summary>
    public static IEnumerable<BayRow> MallBays(RoofedPlace hall)
    {
        foreach (string kind in (string[])["mall", "upper"])
            for (int i = 0; i < 10; i++)
            {
                // Two rows back to back, then a way between them.
                float z = -59 + i / 2 * 26 + i % 2 * 5.3f + (i / 2 > 2 ? 3 : 0);
                foreach (var (x, count) in ((float, int)[])[(-54, 6), (-25, 6), (8.8f, 6), (37.8f, 6)])
                    // The ramps cut off their corners.
                    if (!(x == -54 && z < -14) && !(x > 30 && z > 14)) yield return new(kind, hall.Middle + new Vector2(x, z), 0, count);
            }
    }

    /// <summary>Two decks for cars below three floors of shops. One drives up on one side and comes down on the other.</summary>
    static void Mall(Site site, PropPen pen, RoofedPlace hall, float name)
    {
        float wide = hall.Size.X / 2, deep = hall.Size.Y / 2;
        var (soft, mesh) = (pen.Soft, site.Mesh);

        void Floor(float x0, float x1, float z0, float z1)
        {
            const float top = 0.02f;
            soft.Box((x0 + x1) / 2, Lower, (z0 + z1) / 2, x1 - x0, Upper - Lower - top, z1 - z0, Concrete, bottom: true);
            var plates = Paving.Dock;
            soft.Quad(new(x0, Upper, z0), new(x1, Upper, z0), new(x1, Upper, z1), new(x0, Upper, z1), plates.Look, new Vector2(x0, z0) / plates.Tile, new Vector2(x1, z1) / plates.Tile);
            // By night one sees what the lamps hang from.
            foreach (float ceiling in (ReadOnlySpan<float>)[Lower, Sky]) soft.Box((x0 + x1) / 2, ceiling - 0.05f, (z0 + z1) / 2, x1 - x0, 0.04f, z1 - z0, LitConcrete, bottom: true);
            mesh.Drive(pen.At(x0, Upper, z0), pen.At(x1, Upper, z0), pen.At(x1, Upper, z1), pen.At(x0, Upper, z1), GroundKind.Concrete);
        }
        Floor(-wide, -RampRight, -deep, deep);
        Floor(-RampRight, -RampLeft, -RampTop, deep);
        Floor(-RampLeft, RampLeft, -deep, deep);
        Floor(RampLeft, RampRight, -deep, RampTop);
        Floor(RampRight, wide, -deep, deep);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Ramp(site, pen.Turned(side > 0 ? MathF.PI : 0));

        // Columns stand between the rows.
        for (int i = 0; i < 5; i++)
            foreach (float x in (ReadOnlySpan<float>)[-44.6f, -26, -16, -7.4f, 7.4f, 16, 26, 44.6f])
            {
                float z = -56.3f + i * 26 + (i > 2 ? 3 : 0);
                Column(site, soft, x, z, 0, Lower);
                Column(site, soft, x, z, Upper, Sky);
            }
        for (float x = -50; x <= 50; x += 12.5f)
            for (float z = -deep + 8; z < deep; z += 13)
            {
                soft.Box(x, Lower - 0.12f, z, 0.25f, 0.1f, 4, Shine, bottom: true);
                // From the street one would see these between the slats, as loose dashes of light.
                if (MathF.Abs(x) < 45 && MathF.Abs(z) < deep - 15) soft.Box(x, Sky - 0.09f, z, 0.7f, 0.05f, 4, Panel, bottom: true);
            }

        // Walls with room for the street and for both ways in.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var front = pen.Turned(side > 0 ? MathF.PI : 0);
            foreach (var (from, to) in ((float, float)[])[(-wide, -RampRight - 3), (-RampLeft + 3, -9), (9, wide)]) Screen(site, front, from, to, -deep);
            Screen(site, pen.Turned(side * MathF.PI / 2), -deep, deep, -wide);
            soft = front.Soft;
            soft.Box(0, Lower - 0.1f, -deep - 0.5f, 20, 1.9f, 0.5f, Facing.Plain(0x1E262C, 0.5f), bottom: true);
            soft.Board(0, Lower + 0.1f, -deep - 0.8f, 15, 1.5f, Sign(name));
        }
        soft = pen.Soft;

        // Shops over the cars: glass, a white brim, and screens at the corners.
        float top = Sky + 15;
        soft.Box(0, Sky, 0, wide * 2 + 3, 1, deep * 2 + 3, White, bottom: true);
        soft.Box(0, Sky + 1, 0, wide * 2, top - Sky - 1, deep * 2, Facing.Cells(CellRow.Curtain, Facing.Rgb(0x7E9CB4), 0.37f, 0.8f), cell: new(3.2f, 4.6f));
        soft.Box(0, top, 0, wide * 2 + 4, 1.2f, deep * 2 + 4, White, bottom: true);
        soft.Box(0, top + 1.2f, 0, 40, 5, 70, Pane, 0.6f, 0.8f);
        site.Block(hall.Middle, pen.Heading, wide * 2, deep * 2, mesh.Ground(hall.Middle) + Sky + 0.5f, mesh.Ground(hall.Middle) + top + 1);
    }

    static void Column(Site site, PropPen soft, float x, float z, float from, float to)
    {
        soft.Box(x, from, z, 0.7f, to - from, 0.7f, Concrete);
        soft.Box(x, from + 0.3f, z, 0.74f, 0.9f, 0.74f, Yellow);
        var foot = soft.At(x, from, z);
        site.Block(new(foot.X, foot.Z), soft.Heading, 0.7f, 0.7f, foot.Y, foot.Y + to - from);
    }

    /// <summary>Shops along the street, and slats before the deck above them; a car does not get through.</summary>
    static void Screen(Site site, PropPen pen, float from, float to, float z)
    {
        var soft = pen.Soft;
        float middle = (from + to) / 2, wide = to - from;
        foreach (float foot in (ReadOnlySpan<float>)[0, Upper])
        {
            soft.Box(middle, foot, z + 0.2f, wide, foot == 0 ? Lower : 1.1f, 0.3f, Concrete);
            var at = soft.At(middle, foot, z + 0.2f);
            site.Block(new(at.X, at.Z), soft.Heading, wide, 0.4f, at.Y, at.Y + 1.6f);
        }
        soft.Box(middle, Lower - 0.1f, z, wide, 0.7f, 0.8f, White, bottom: true);
        Shops(site, soft, from, to, z);
        // They begin and end within a rail.
        const float sill = Upper + 1.1f;
        int slats = (int)MathF.Round(wide / 1.3f);
        foreach (float rail in (ReadOnlySpan<float>)[sill - 0.06f, Sky - 0.14f]) soft.Box(middle, rail, z, wide, 0.16f, 0.5f, White, bottom: true);
        for (int i = 0; i < slats; i++) soft.Box(from + (i + 0.5f) * wide / slats, sill, z, 0.12f, Sky - sill, 0.32f, Facing.Plain(0xC9A36A, 0.2f));
    }

    /// <summary>Windows and doors between piers, each with a name, below a row of lamps.</summary>
    static void Shops(Site site, PropPen soft, float from, float to, float z)
    {
        const float high = Lower - 0.1f;
        int units = Math.Max(1, (int)MathF.Round((to - from) / (HouseStyle.ShopWidth + 0.4f)));
        float wide = (to - from) / units;
        Random own = new((int)(from * 7 + z * 3) & 0xFFFF);
        List<(Vector2, int)> before = [];
        for (int i = 0; i < units; i++)
        {
            float left = from + i * wide, middle = left + wide / 2;
            Vector3 at = soft.At(middle, 0, z), out_ = soft.Turn(-Vector3.UnitZ);
            float name = site.Signs.Shop(new(at.X, at.Z), new(out_.X, out_.Z), own, before);
            soft.Quad(new(left, 0, z), new(left + wide, 0, z), new(left + wide, high, z), new(left, high, z),
                Facing.Shop(site.Signs.WaresOf(name), Facing.Rgb(0xD8D2C4), 1), new(i, 0), new(i + 1, 1));
            soft.Board(middle, 3.3f, z - 0.1f, wide * 0.8f, 0.66f, Sign(name));
            soft.Box(left, 0, z - 0.1f, 0.5f, high, 0.4f, White);
            if (i % 3 == 1) site.Lamps.Add(new Lamp(soft.At(middle, 0, z - 1.4f), new(0.9f, 0.72f, 0.46f), 4, Halo: false));
        }
        soft.Box((from + to) / 2, high - 0.06f, z - 0.3f, to - from, 0.05f, 0.12f, Shine, bottom: true);
    }

    /// <summary>On the left of whoever looks along z, up from the front.</summary>
    static void Ramp(Site site, PropPen pen)
    {
        Vector3 P(float x, float z, float y) => pen.At(x, y, z);
        const int pieces = 11;
        for (int i = 0; i < pieces; i++)
        {
            float a = i / (float)pieces, b = (i + 1f) / pieces, za = float.Lerp(-RampFoot, -RampTop, a), zb = float.Lerp(-RampFoot, -RampTop, b), low = Upper * a, high = Upper * b;
            Vector3 p = P(-RampRight, za, low), q = P(-RampLeft, za, low), r = P(-RampLeft, zb, high), s = P(-RampRight, zb, high);
            site.Mesh.Quad(p, q, r, s, Paving.Dock.Look, new Vector2(-RampRight, za) / Paving.Dock.Tile, new Vector2(-RampLeft, zb) / Paving.Dock.Tile);
            site.Mesh.Quad(p - 0.4f * Vector3.UnitY, s - 0.4f * Vector3.UnitY, r - 0.4f * Vector3.UnitY, q - 0.4f * Vector3.UnitY, Concrete);
            site.Mesh.Drive(p, q, r, s, GroundKind.Concrete);
            foreach (float x in (ReadOnlySpan<float>)[-RampRight - 0.15f, -RampLeft + 0.15f])
            {
                PropPen leaning = new(site.Mesh, P(x, (za + zb) / 2, (low + high) / 2), pen.Heading, riseForward: (high - low) / (zb - za));
                // A little before the edge of the floor, or both would flicker.
                leaning.Box(0, -0.1f, 0, 0.34f, 1, zb - za, i % 2 == 0 ? Yellow : Concrete);
                var at = pen.At(x, low, (za + zb) / 2);
                site.Block(new(at.X, at.Z), pen.Heading, 0.3f, zb - za, pen.At(0, 0, 0).Y, at.Y + 1.2f);
            }
        }
        // Nobody falls into the hole from above. It begins below the floor's edge, or one would see between the two from the ramp.
        foreach (float x in (ReadOnlySpan<float>)[-RampRight - 0.15f, -RampLeft + 0.15f])
        {
            pen.Soft.Box(x, Upper - 0.1f, (-RampFoot - RampTop) / 2, 0.25f, 1.15f, RampFoot - RampTop, Concrete);
            var at = pen.At(x, Upper, (-RampFoot - RampTop) / 2);
            site.Block(new(at.X, at.Z), pen.Heading, 0.3f, RampFoot - RampTop, at.Y, at.Y + 1.2f);
        }
    }
}
