using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Towers that one tells apart from afar, over lobbies full of light.</summary>
public sealed partial class House
{
    const float LobbyHigh = 8.6f, Fascia = 1.3f, LeastShaft = 230, Columns = 7.2f;

    static readonly Facing Stone = Facing.Plain(0xE4E0D6), Metal = Facing.Plain(0x59646C, 0.45f), DarkMetal = Facing.Plain(0x2C343A, 0.5f);
    /// <summary>It shines by day, too.</summary>
    static readonly Facing Ceiling = new(Matter.Plain, Facing.Rgb(0xF0DDB8), -1.1f);

    /// <summary>By day they are as pale as the metal round them.</summary>
    static readonly int[] Glows = [0xC4B28C, 0x84AABC, 0xC0BAAC, 0xAA8298, 0x86AC9E];

    /// <summary>Of what shines on this house by night.</summary>
    int GlowColour => Glows[(int)(seed * 131) % Glows.Length];

    bool SkylineTower()
    {
        if (Polygons.Inset(outline, 1.2f) is not { } shaft || Clipper.Area(Polygons.Path(shaft)) < LeastShaft || !Lobby()) return false;
        float foot = Ground + LobbyHigh + Fascia, top = foot + floors * style.FloorHeight;
        site.Solids.Add(new(shaft, foot, top));
        switch (style.Skyline)
        {
            case Skyline.Blade: Blade(shaft, foot, top); break;
            case Skyline.Stack: Stack(shaft, foot, top); break;
            default: Lantern(shaft, foot, top); break;
        }
        return true;
    }

    /// <summary>Columns round a hall of wood and stone that is lit by day and by night.</summary>
    bool Lobby()
    {
        if (Polygons.Inset(outline, 6) is not { } core || Clipper.Area(Polygons.Path(core)) < 60) return false;
        float ceiling = Ground + LobbyHigh;
        mesh.Level(Polygons.Area(outline), ceiling + Fascia, Flat, 3);
        detail.Level(Polygons.Area(outline), Ground + 0.03f, Facing.Plain(0x9A948A, 0.6f));
        var middle = outline.Aggregate((p, q) => p + q) / outline.Length;
        for (int i = 0; i < outline.Length; i++)
        {
            int k = (i + 1) % outline.Length;
            Vector2 a = outline[i], b = outline[k], along = Vector2.Normalize(b - a), outwards = new(along.Y, -along.X);
            float length = Vector2.Distance(a, b);
            Arcade(core[i], core[k], outwards, ceiling);
            mesh.Quad(CityMesh.Up(b, ceiling), CityMesh.Up(a, ceiling), CityMesh.Up(core[i], ceiling), CityMesh.Up(core[k], ceiling), Ceiling);
            mesh.Wall(a, b, ceiling, ceiling + Fascia, DarkMetal);
            detail.Wall(a + outwards * 0.06f, b + outwards * 0.06f, ceiling + 0.06f, ceiling + 0.2f, Facing.Plain(GlowColour, 0, 3));
            int bays = Count(length, Columns);
            for (int c = 0; c <= bays; c++)
            {
                var at = a + (b - a) * (c / (float)bays) - outwards * 0.5f + along * (c == 0 ? 0.5f : c == bays ? -0.5f : 0);
                new PropPen(trim, CityMesh.Up(at, Ground), MathF.Atan2(along.X, along.Y)).Box(0, 0, 0, 0.8f, LobbyHigh, 0.8f, Stone);
            }
            if (length < 16) continue;
            // Plants, and the name over the door.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                site.Props.Add(StreetThings.Tub, CityMesh.Up(Vector2.Lerp(core[i], core[k], 0.5f) + outwards * 2 + along * side * 4.6f, Ground), 0, 1.5f, 0xE0484A);
            site.Lamps.Add(new Lamp(CityMesh.Up(Vector2.Lerp(a, b, 0.5f) + outwards, Ground), new(0.9f, 0.72f, 0.46f), 9, Halo: false));
            if (Vector2.Distance(middle, Vector2.Lerp(a, b, 0.5f)) > 12 && Chance(i * 0.21f) < 0.75f)
                site.Props.Add(HouseParts.ShopBoard, CityMesh.Up(Vector2.Lerp(a, b, 0.5f) + outwards * 0.1f, ceiling + 0.3f), MathF.Atan2(-outwards.X, -outwards.Y),
                    new Vector3(9, 1.5f, 1), variant: site.Signs.Shop(Vector2.Lerp(a, b, 0.5f), outwards, dice, site.ShopsBefore));
        }
        return true;
    }

    /// <summary>Shops behind the columns, piers of stone between them, and offices above.</summary>
    void Arcade(Vector2 a, Vector2 b, Vector2 outwards, float ceiling)
    {
        float length = Vector2.Distance(a, b), sill = Ground + HouseStyle.GroundFloor, heading = MathF.Atan2(-outwards.X, -outwards.Y);
        int units = Count(length, HouseStyle.ShopWidth + 0.6f);
        // Of their own, so that no house beside them changes.
        Random own = new((int)(seed * 1e6f) + units);
        List<(Vector2, int)> before = [];
        for (int i = 0; i < units; i++)
        {
            Vector2 from = Vector2.Lerp(a, b, i / (float)units), to = Vector2.Lerp(a, b, (i + 1f) / units), middle = (from + to) / 2;
            float name = site.Signs.Shop(middle, outwards, own, before);
            int room = (int)(seed * 97) + i;
            Pane(mesh, from, to, Ground, sill, Facing.Shop(site.Signs.WaresOf(name), Stone.Colour, 0.95f), new(room, 0), new(room + 1, 1));
            site.Props.Add(HouseParts.ShopBoard, CityMesh.Up(middle, Ground + 3.25f), heading, new Vector3(length / units * 0.8f, 1, 1), variant: name);
            new PropPen(detail, CityMesh.Up(from, Ground), heading).Box(0, 0, -0.12f, 0.7f, ceiling - Ground, 0.5f, Stone);
        }
        mesh.Wall(a, b, sill, ceiling, Facing.Cells(CellRow.Curtain, wall, seed, 0.8f), Count(length, 2.4f));
        detail.Wall(a + outwards * 0.16f, b + outwards * 0.16f, sill - 0.1f, sill + 0.35f, Stone);
    }

    /// <summary>Its roof falls from one end to the other, with a line of light along the edge.</summary>
    void Blade(Vector2[] shaft, float foot, float top)
    {
        var way = Vector2.Normalize(shaft[1] - shaft[0]) * (Chance(0.31f) < 0.5f ? 1 : -1);
        if (Chance(0.77f) < 0.5f) way = new(way.Y, -way.X);
        float low = shaft.Min(p => Vector2.Dot(p, way)), high = shaft.Max(p => Vector2.Dot(p, way)), fall = MathF.Min((top - foot) * 0.3f, (high - low) * 0.95f);
        float Roof(Vector2 p) => top - fall * (Vector2.Dot(p, way) - low) / (high - low);
        var pen = new PropPen(mesh, Vector3.Zero);
        for (int i = 0; i < shaft.Length; i++)
        {
            Vector2 a = shaft[i], b = shaft[(i + 1) % shaft.Length];
            float windows = Count(Vector2.Distance(a, b), style.WindowSpacing);
            Vector3 p = CityMesh.Up(a, Roof(a)), q = CityMesh.Up(b, Roof(b));
            mesh.Quad(CityMesh.Up(a, foot), CityMesh.Up(b, foot), q, p, Facing.Cells(style.Upper, wall, seed, style.Lit).Between(windows),
                Vector2.Zero, new(windows, 0), new(windows, (q.Y - foot) / style.FloorHeight), new(0, (p.Y - foot) / style.FloorHeight));
            pen.Bar(p, q, 0.7f, Facing.Plain(GlowColour, 0.3f, 3));
        }
        foreach (var (a, b, c) in Polygons.Area(shaft).Triangles())
            mesh.Triangle(CityMesh.Up(a, Roof(a)), CityMesh.Up(b, Roof(b)), CityMesh.Up(c, Roof(c)), Metal);
    }

    /// <summary>Three boxes, each a little aside from the one below, with gardens on what is left of the roofs.</summary>
    void Stack(Vector2[] shaft, float foot, float top)
    {
        const int boxes = 3;
        var tier = shaft;
        var aside = Vector2.Normalize(shaft[1] - shaft[0]);
        for (int i = 0; i < boxes; i++)
        {
            float from = foot + (top - foot) * (i == 0 ? 0 : i == 1 ? 0.4f : 0.74f), to = foot + (top - foot) * (i == 0 ? 0.4f : i == 1 ? 0.74f : 1);
            // A dark floor lets each box float.
            if (i > 0)
            {
                if (Polygons.Inset(tier, 4) is not { } neck || Polygons.Inset(tier, 3.2f) is not { } next || Clipper.Area(Polygons.Path(next)) < 120) { Terrace(tier, from, wall); return; }
                Terrace(tier, from, wall, false);
                foreach (var corner in neck) site.Props.Plant(TreeKind.Bush, CityMesh.Up(Vector2.Lerp(corner, tier.MinBy(p => Vector2.Distance(p, corner)), 0.45f), from + 0.3f), 2.3f, dice);
                for (int k = 0; k < tier.Length; k++) Overgrow(tier[k], tier[(k + 1) % tier.Length], from + 0.9f);
                for (int k = 0; k < neck.Length; k++) mesh.Wall(neck[k], neck[(k + 1) % neck.Length], from, from + style.FloorHeight, Facing.Plain(0xE8C890, 0.3f, 0.8f));
                tier = [.. next.Select(p => p + aside * (i == 1 ? 2.6f : -2.6f))];
                from += style.FloorHeight;
                Under(tier, from);
            }
            Shaft(tier, from, to);
        }
        Crown(tier, top);
    }

    /// <summary>Green along a roof's whole edge: single tufts would look stuck to the glass.</summary>
    void Overgrow(Vector2 a, Vector2 b, float at)
    {
        const float piece = 5;
        int pieces = (int)(Vector2.Distance(a, b) / piece);
        for (int i = 0; i < pieces; i++)
        {
            Vector2 middle = Vector2.Lerp(a, b, (i + 0.5f) / pieces), way = Vector2.Normalize(b - a);
            site.Props.Add(RoofParts.Overhang, CityMesh.Up(middle, at), MathF.Atan2(way.X, way.Y), new Vector3(1, 1, Vector2.Distance(a, b) / pieces / piece), 0x66804A);
        }
    }

    /// <summary>What one sees of a floor from below.</summary>
    void Under(Vector2[] area, float at)
    {
        foreach (var (a, b, c) in Polygons.Area(area).Triangles()) mesh.Triangle(CityMesh.Up(a, at), CityMesh.Up(c, at), CityMesh.Up(b, at), DarkMetal);
    }

    /// <summary>Its corners are cut; white ribs run up to three floors of light and a needle.</summary>
    void Lantern(Vector2[] shaft, float foot, float top)
    {
        const float cut = 0.2f;
        Vector2[] eight = [.. Enumerable.Range(0, shaft.Length).SelectMany(i =>
            (Vector2[])[Vector2.Lerp(shaft[i], shaft[(i + 1) % shaft.Length], cut), Vector2.Lerp(shaft[i], shaft[(i + 1) % shaft.Length], 1 - cut)])];
        Shaft(eight, foot, top);
        Level(shaft, foot);
        var pen = new PropPen(mesh, Vector3.Zero);
        for (int i = 0; i < eight.Length; i++)
        {
            Vector2 a = eight[i], b = eight[(i + 1) % eight.Length], outwards = Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X)) * 0.3f;
            int ribs = Math.Max(1, (int)(Vector2.Distance(a, b) / 6.4f));
            for (int r = 0; r < ribs; r++)
            {
                var at = Vector2.Lerp(a, b, r / (float)ribs) + outwards;
                pen.Bar(CityMesh.Up(at, foot), CityMesh.Up(at, top + 9), 0.5f, Stone);
            }
        }
        Terrace(eight, top, wall, false, 0.5f);
        if (Polygons.Inset(eight, 1.6f) is not { } lamp) return;
        // Four rings of light, each dimmer than the one below it.
        for (int i = 0; i < lamp.Length; i++)
            for (int ring = 0; ring < 4; ring++)
            {
                Vector2 a = lamp[i], b = lamp[(i + 1) % lamp.Length];
                mesh.Wall(a, b, top + 2 * ring, top + 2 * ring + 1.5f, Facing.Plain(GlowColour, 0.5f, 0.9f / (1 + 0.9f * ring)));
                mesh.Wall(a, b, top + 2 * ring + 1.5f, top + 2 * ring + 2, DarkMetal);
            }
        mesh.Level(Polygons.Area(eight), top + 9, Metal);
        var middle = eight.Aggregate((p, q) => p + q) / eight.Length;
        if (floors > 22) site.Props.Add(HouseParts.Mast, CityMesh.Up(middle, top + 9), seed * 6, 3.4f);
    }

    void Level(Vector2[] area, float at) => mesh.Level(Polygons.Area(area), at, Flat, 3);
}
