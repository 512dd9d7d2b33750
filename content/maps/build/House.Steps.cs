using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

public sealed partial class House
{
    /// <summary>Metres that each part stands back from the one below, and what it needs to stand there at all.</summary>
    const float StepBack = 3.4f, LeastTop = 130;

    static readonly int[] Tar = [0x6E6A66, 0x7C7872, 0x5C5A5A, 0x8E8A82, 0x9A8F82];

    static readonly int[] Common = [0xA98A70, 0x9A7A62, 0xB49A80, 0x8C7260];

    static readonly int[] Copper = [0x5E8F84, 0x6E7E74, 0x4E5A5E, 0x8A5A3C, 0x3E4448];

    /// <summary>Straight up from the pavement, then back from the street again and again, so that some light falls into it.</summary>
    void Steps()
    {
        int wallFloors = Math.Min(floors, style.StreetWall + (int)(Chance(0.37f) * 5) - 2);
        for (int i = 0; i < outline.Length; i++) Side(outline[i], outline[(i + 1) % outline.Length], wallFloors);
        float at = Ground + HouseStyle.GroundFloor + wallFloors * style.FloorHeight;
        Cornice(outline, at);
        var tier = outline;
        for (int left = floors - wallFloors; left > 1;)
        {
            if (Polygons.Inset(tier, StepBack * (0.8f + 0.5f * Chance(left * 0.13f))) is not { } next || Clipper.Area(Polygons.Path(next)) < LeastTop) break;
            Terrace(tier, at, wall, false);
            if (floors > 20) Floodlight(next, at);
            int part = left < 6 ? left : Math.Max(3, (int)(left * (0.35f + 0.4f * Chance(left * 0.29f))));
            float top = at + part * style.FloorHeight;
            Shaft(tier = next, at, top);
            left -= part;
            at = top;
        }
        Top(tier, at);
    }

    /// <summary>Towards a lower neighbour stands nothing but brick.</summary>
    void Bare(Vector2 a, Vector2 b, float top)
    {
        const float wide = 11, high = 2.75f, below = 4.5f;
        float length = Vector2.Distance(a, b);
        var brick = style.Upper == CellRow.Loft ? wall : Facing.Rgb(Common[(int)(seed * 61) % Common.Length]);
        mesh.Wall(a, b, Ground, top, Facing.Picture(CellRow.Ground, PictureSheet.BrickCell, brick), length / 3, (top - Ground) / 3);
        if (length < wide + 3 || dice.Next(2) > 0) return;
        // What was sold here once is still painted on it.
        Vector2 along = (b - a) / length, from = (a + b - along * wide) / 2 + new Vector2(along.Y, -along.X) * 0.05f;
        detail.Wall(from, from + along * wide, top - below, top - below + high, Facing.Picture(CellRow.Sign, 0, new(220, 205, 190, 255), -1) with
            { P2 = site.Signs.Shop(from, new(along.Y, -along.X), dice, site.ShopsBefore) });
    }

    static readonly int[] washes = [0xFFD9A0, 0xFFD9A0, 0xBFE0FF, 0xFFF0D8, 0xC8FFD8];

    /// <summary>The highest are lit from their own terraces, and one knows them by that from the other shore.</summary>
    void Floodlight(Vector2[] tier, float at)
    {
        const float strong = 0.9f, high = 5;
        int colour = washes[(int)(seed * 89) % washes.Length];
        for (int i = 0; i < tier.Length; i++)
        {
            Vector2 a = tier[i], b = tier[(i + 1) % tier.Length], along = Vector2.Normalize(b - a), off = new Vector2(along.Y, -along.X) * 0.12f;
            float length = Vector2.Distance(a, b);
            // Between the windows run strips of light.
            int piers = Count(length, style.WindowSpacing);
            for (int pier = 0; pier <= piers; pier++)
            {
                var foot = Vector2.Lerp(a, b, pier / (float)piers) + off;
                mesh.Wall(foot - along * 0.22f, foot + along * 0.22f, at + 0.2f, at + high, Facing.Plain(colour, 0, strong));
            }
        }
    }

    /// <summary>What stands over the last floor of old houses, towards the street.</summary>
    void Cornice(Vector2[] area, float at)
    {
        if (floors > 12 || style.Upper != CellRow.Loft) return;
        const float high = 0.9f, deep = 0.7f;
        var paint = Facing.Plain(Copper[(int)(seed * 71) % Copper.Length]);
        int n = area.Length;
        for (int i = 0; i < n; i++)
        {
            if (!IsOpen(i)) continue;
            Vector2 a = area[i], b = area[(i + 1) % n], along = Vector2.Normalize(b - a) * deep, outwards = new(along.Y, -along.X), c = a + outwards, d = b + outwards;
            // Round a corner it meets the next one.
            if (IsOpen((i + n - 1) % n)) c -= along * Mitre(area[(i + n - 1) % n], a, b);
            if (IsOpen((i + 1) % n)) d += along * Mitre(a, b, area[(i + 2) % n]);
            mesh.Wall(c, d, at - 0.1f, at + high, paint);
            detail.Quad(CityMesh.Up(c, at + high), CityMesh.Up(d, at + high), CityMesh.Up(b, at + high), CityMesh.Up(a, at + high), paint);
            detail.Quad(CityMesh.Up(a, at - 0.5f), CityMesh.Up(b, at - 0.5f), CityMesh.Up(d, at - 0.1f), CityMesh.Up(c, at - 0.1f), paint);
        }

        bool IsOpen(int side)
        {
            Vector2 a = area[side], b = area[(side + 1) % n];
            return !block.Contains((a + b) / 2 + Vector2.Normalize(new Vector2(b.Y - a.Y, a.X - b.X)) * 0.4f);
        }
    }

    /// <summary>A tank for the water on most, a crown on the highest.</summary>
    void Top(Vector2[] area, float at)
    {
        bool isHigh = floors > 18;
        Terrace(area, at, wall, !isHigh, 1.2f);
        if (isHigh && Polygons.Inset(area, 3) is { } core && Clipper.Area(Polygons.Path(core)) > 40)
        {
            Spire(core, at);
            return;
        }
        if (floors > 4 && Polygons.Inset(area, 3.5f) is { } room && Chance(0.83f) < 0.62f && Inside(room) is { } place)
            site.Props.Add(RoofParts.WaterTower, CityMesh.Up(place, at), Along, 0.85f + 0.4f * Chance(0.19f));
    }

    void Spire(Vector2[] core, float at)
    {
        var paint = Facing.Plain(Copper[(int)(seed * 71) % 3], 0.15f, 0.55f);
        float high = at + 5 + 3 * Chance(0.7f);
        for (int i = 0; i < core.Length; i++)
        {
            Vector2 a = core[i], b = core[(i + 1) % core.Length];
            mesh.Wall(a, b, at, high, Facing.Cells(style.Upper, wall, seed, 0.9f), Count(Vector2.Distance(a, b), style.WindowSpacing), 1);
        }
        var middle = core.Aggregate((p, q) => p + q) / core.Length;
        float peak = high + (floors > 26 ? 16 : 8);
        if (Chance(0.57f) < 0.6f || floors > 26)
            for (int i = 0; i < core.Length; i++)
                mesh.Triangle(CityMesh.Up(core[i], high), CityMesh.Up(core[(i + 1) % core.Length], high), CityMesh.Up(middle, peak), paint);
        else Terrace(core, high, wall);
        if (floors > 26) site.Props.Add(RoofParts.Needle, CityMesh.Up(middle, peak - 1), seed);
    }

    /// <summary>Landings before the windows and stairs from one to the next, to get out by when it burns.</summary>
    void IronStairs(Vector2 a, Vector2 b, Vector2 outwards, int windows, int storeys)
    {
        float heading = MathF.Atan2(-outwards.X, -outwards.Y), length = Vector2.Distance(a, b);
        if (length < 9 || storeys < 3) return;
        int first = windows > 7 ? 2 : windows / 2;
        for (int column = first; column < windows - 1; column += 7)
            for (int floor = 0; floor < storeys; floor++)
                site.Props.Add(floor == storeys - 1 ? RoofParts.LastLanding : floor % 2 == 0 ? RoofParts.StairsRight : RoofParts.StairsLeft,
                    CityMesh.Up(Vector2.Lerp(a, b, column / (float)windows), Ground + HouseStyle.GroundFloor + floor * style.FloorHeight), heading,
                    new Vector3(1, style.FloorHeight / 3.5f, 1));
    }
}
