using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

public sealed partial class House
{
    static readonly Facing Boards = Facing.Plain(0xB8A488);

    void TiledRoof()
    {
        var tiles = Facing.Picture(CellRow.Ground, 3, Facing.Rgb(style.Tiles[dice.Next(style.Tiles.Length)]));
        var eaves = Polygons.Inset(outline, -0.5f) ?? outline;
        float inset = 5.6f;
        Vector2[]? ridge = null;
        while (inset > 1 && (ridge = Polygons.Inset(eaves, inset)) is null) inset -= 0.4f;
        if (ridge is null) { Terrace(outline, Eaves, wall); return; }

        float low = Eaves + 0.02f, high = low + inset * style.Pitch;
        for (int i = 0; i < eaves.Length; i++)
        {
            int k = (i + 1) % eaves.Length;
            Slope(eaves[i], eaves[k], ridge[k], ridge[i], low, high, inset, tiles);
            site.Props.Row(SnowCaps.Eaves, CityMesh.Up(eaves[i], low), CityMesh.Up(eaves[k], low), 5);
            // From below one would look between roof and wall at the sky.
            if (eaves.Length == outline.Length)
                site.Detail.Quad(CityMesh.Up(eaves[k], low), CityMesh.Up(eaves[i], low), CityMesh.Up(outline[i], low), CityMesh.Up(outline[k], low), Boards);
        }
        mesh.Level(Polygons.Area(ridge), high, tiles, 2);
        Vector2? first = null;
        for (int i = dice.Next(1, 3); i > 0; i--)
            if (Inside(ridge) is { } p && (first is not { } other || Vector2.Distance(other, p) > 2))
            {
                site.Props.Add(HouseParts.Chimney, CityMesh.Up(p, high), Along);
                first = p;
            }
    }

    void Slope(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float low, float high, float inset, Facing s)
    {
        var along = Vector2.Normalize(b - a);
        float length = Vector2.Distance(a, b) / 2, up = MathF.Sqrt(inset * inset + (high - low) * (high - low)) / 2;
        mesh.Quad(CityMesh.Up(a, low), CityMesh.Up(b, low), CityMesh.Up(c, high), CityMesh.Up(d, high), s,
            Vector2.Zero, new(length, 0), new(Vector2.Dot(c - a, along) / 2, up), new(Vector2.Dot(d - a, along) / 2, up));
    }

    /// <summary>A steep storey of slate with windows in it, and a flat lid.</summary>
    void Mansard()
    {
        const float tall = 3.1f, back = 1.1f;
        if (Polygons.Inset(outline, back) is not { } lid) { Terrace(outline, Eaves, wall); return; }
        for (int i = 0; i < outline.Length; i++)
        {
            int k = (i + 1) % outline.Length;
            int windows = Count(Vector2.Distance(outline[i], outline[k]), style.WindowSpacing);
            mesh.Quad(CityMesh.Up(outline[i], Eaves), CityMesh.Up(outline[k], Eaves), CityMesh.Up(lid[k], Eaves + tall),
                CityMesh.Up(lid[i], Eaves + tall), Facing.Cells(CellRow.Mansard, Facing.Rgb(0x6B7680), seed, style.Lit),
                Vector2.Zero, new(windows, 1));
        }
        mesh.Level(Polygons.Area(lid), Eaves + tall, Facing.Plain(0x7C868C), 3);
        for (int i = dice.Next(1, 4); i > 0; i--)
            if (Polygons.Inset(lid, 1) is { } room && Inside(room) is { } p)
                site.Props.Add(HouseParts.Chimney, CityMesh.Up(p, Eaves + tall + 0.6f), Along);
    }

    /// <summary>The last storey stands back behind a terrace.</summary>
    void Attic()
    {
        if (Polygons.Inset(outline, 2.4f) is not { } back || Clipper2Lib.Clipper.Area(Polygons.Path(back)) < 40) {
            Terrace(outline, Eaves, wall); return; }
        Terrace(outline, Eaves, wall, false);
        float top = Eaves + style.FloorHeight;
        for (int i = 0; i < back.Length; i++)
        {
            Vector2 a = back[i], b = back[(i + 1) % back.Length];
            mesh.Wall(a, b, Eaves, top, Facing.Cells(style.Upper, Facing.Rgb(0xF2EDE2), seed, style.Lit),
                Count(Vector2.Distance(a, b), style.WindowSpacing));
        }
        if (Polygons.Inset(back, -0.6f) is { } brim)
        {
            var paint = Facing.Plain(0xEDE6D8);
            for (int i = 0; i < brim.Length; i++)
            {
                int k = (i + 1) % brim.Length;
                trim.Wall(brim[i], brim[k], top, top + 0.3f, paint);
                // From the street one looks up under it.
                trim.Quad(CityMesh.Up(back[i], top), CityMesh.Up(back[k], top), CityMesh.Up(brim[k], top), CityMesh.Up(brim[i], top), paint);
            }
            mesh.Level(Polygons.Area(brim), top + 0.3f, Flat, 3);
            RoofThings(back, top + 0.3f);
        }
    }

    Facing Flat => Facing.Picture(CellRow.Ground, 4, Facing.Rgb(style.Roof == Roof.Steps ? Tar[(int)(seed * 53) % Tar.Length]
        : style.Upper is CellRow.Office or CellRow.Curtain ? 0xA9ABA8 : 0xC9B7A0));

    /// <summary>A flat roof behind a parapet.</summary>
    void Terrace(Vector2[] area, float at, Color parapet, bool things = true, float rise = 0.9f)
    {
        // Round a tower of glass it is as dark as the frames: a pale one, seen from its end, would be a row of white dashes against the sky.
        bool isGlass = style.Upper == CellRow.Curtain;
        var coping = Facing.Plain(isGlass ? 0x8A9296 : 0xE6DFD2);
        if (isGlass) parapet = new((byte)(parapet.R * 0.55f), (byte)(parapet.G * 0.55f), (byte)(parapet.B * 0.58f), (byte)255);
        float top = at + rise;
        mesh.Level(Polygons.Area(area), at, Flat, 3);
        if (Polygons.Inset(area, 0.3f) is { } inner)
            for (int i = 0; i < area.Length; i++)
            {
                int k = (i + 1) % area.Length;
                trim.Wall(area[i], area[k], at, top, new Facing(Matter.Plain, parapet));
                detail.Wall(inner[k], inner[i], at, top, new Facing(Matter.Plain, parapet));
                trim.Quad(CityMesh.Up(area[i], top), CityMesh.Up(area[k], top), CityMesh.Up(inner[k], top), CityMesh.Up(inner[i], top), coping);
            }
        if (things) RoofThings(area, at);
        if (style == HouseStyle.Adobe) Beams(area, at);
    }

    /// <summary>The logs that carry a roof of clay come out under its edge.</summary>
    void Beams(Vector2[] area, float at)
    {
        const float apart = 1.15f, corner = 0.8f, below = 0.42f;
        for (int i = 0; i < area.Length; i++)
        {
            Vector2 a = area[i], b = area[(i + 1) % area.Length], outwards = Outwards(a, b);
            float length = Vector2.Distance(a, b);
            int count = (int)((length - 2 * corner) / apart);
            for (int k = 0; k <= count && length > 3; k++)
                site.Props.Add(HouseParts.Beam, CityMesh.Up(Vector2.Lerp(a, b, (corner + (length - 2 * corner) * k / MathF.Max(count, 1)) / length), at - below), MathF.Atan2(-outwards.X, -outwards.Y));
        }
    }

    float Along => MathF.Atan2(outline[1].X - outline[0].X, outline[1].Y - outline[0].Y);

    void RoofThings(Vector2[] area, float at)
    {
        if (Polygons.Inset(area, 3) is not { } room) return;
        List<Vector2> taken = [];
        int most = style.Roof == Roof.Steps ? Math.Max(5, (int)(Clipper2Lib.Clipper.Area(Polygons.Path(room)) / 90)) : 6;
        for (int i = dice.Next(2, most); i > 0; i--)
        {
            if (Inside(room) is not { } p || taken.Exists(q => Vector2.Distance(p, q) < 4.5f)) continue;
            taken.Add(p);
            var kind = HouseParts.RoofThings[dice.Next(HouseParts.RoofThings.Length)];
            site.Props.Add(kind, CityMesh.Up(p, at), Along, 1, kind == HouseParts.Hut ? wallColour : Awnings[dice.Next(Awnings.Length)]);
        }
    }

    Vector2? Inside(Vector2[] area)
    {
        Vector2 low = area.Aggregate(Vector2.Min), high = area.Aggregate(Vector2.Max);
        for (int i = 0; i < 8; i++)
        {
            var p = low + (high - low) * new Vector2(dice.NextSingle(), dice.NextSingle());
            if (Lines.Encloses(area, p)) return p;
        }
        return null;
    }
}
