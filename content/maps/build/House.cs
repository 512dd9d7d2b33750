using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>
/// One house on any outline, in one or more tiers. A wall is a single face whose windows are repeated by the shader;
/// ledges, balconies, awnings and signs are real, because they throw the shadows.
/// </summary>
public sealed partial class House
{
    readonly Site site;
    readonly CityMesh mesh, detail;
    readonly Random dice;
    readonly HouseStyle style;
    readonly Vector2[] outline;
    readonly PathsD block;
    readonly List<Vector2[]> neighbours;
    readonly float low, high, seed;
    readonly int floors, wallColour;
    readonly Color wall;

    public House(Site site, HouseStyle style, Vector2[] outline, PathsD block, List<Vector2[]> neighbours, int usualFloors)
    {
        (this.site, mesh, detail, dice) = (site, site.Mesh, site.Detail, site.Dice);
        (this.style, this.outline, this.block, this.neighbours) = (style, outline, block, neighbours);
        (low, high) = (outline.Min(mesh.Ground), outline.Max(mesh.Ground));
        wallColour = style.Walls[dice.Next(style.Walls.Length)];
        wall = Facing.Rgb(wallColour);
        seed = dice.NextSingle() * 0.98f + 0.01f;
        floors = Math.Clamp(usualFloors + dice.Next(-1, 2) + style.Extra(dice), style.FewestFloors, style.MostFloors);
    }

    /// <summary>All its sides are fronts.</summary>
    public bool StandsFree { get; init; }

    /// <summary>On a slope the upper corner sinks in a little and the lower one stands on a plinth.</summary>
    float Ground => float.Lerp(low, high, 0.4f) + RoadSizes.KerbHeight;
    float Eaves => Ground + HouseStyle.GroundFloor + floors * style.FloorHeight;

    public void Build()
    {
        site.Solids.Add(new(outline, low - 1, Eaves));
        if (style.Skyline != Skyline.None && SkylineTower() || style.Roof == Roof.Tower && Tower()) return;
        if (style.Roof == Roof.Steps) { Steps(); return; }
        for (int i = 0; i < outline.Length; i++) Side(outline[i], outline[(i + 1) % outline.Length], floors);
        switch (style.Roof)
        {
            case Roof.Tiles: TiledRoof(); break;
            case Roof.Mansard: Mansard(); break;
            case Roof.Attic: Attic(); break;
            default: Terrace(outline, Eaves, wall); break;
        }
        CrownCorner();
    }

    /// <summary>Towards the street, towards the yard, or against a neighbour.</summary>
    void Side(Vector2 a, Vector2 b, int storeys)
    {
        var outwards = Outwards(a, b);
        var beside = (a + b) / 2 + outwards * 0.4f;
        if (high - low > 0.05f) mesh.Wall(a, b, low - 0.2f, Ground, Facing.Plain(0xA69D8E));
        if (StandsFree || !block.Contains(beside)) Front(a, b, outwards, storeys);
        else if (neighbours.Exists(n => n != outline && Lines.Encloses(n, beside))) Blank(a, b, storeys);
        else Back(a, b, storeys);
    }

    void Back(Vector2 a, Vector2 b, int storeys)
    {
        int windows = Count(Vector2.Distance(a, b), style.WindowSpacing);
        float sill = Ground + HouseStyle.GroundFloor;
        mesh.Wall(a, b, Ground, sill, Facing.Cells(CellRow.Entrance, wall, seed, 0.2f), windows);
        mesh.Wall(a, b, sill, sill + storeys * style.FloorHeight, Facing.Cells(style.Upper, wall, seed, style.Lit), windows, storeys);
    }

    void Blank(Vector2 a, Vector2 b, int storeys)
    {
        if (style.Upper is CellRow.Office or CellRow.Curtain) { Back(a, b, storeys); return; }
        if (style.Roof == Roof.Steps) { Bare(a, b, Ground + HouseStyle.GroundFloor + storeys * style.FloorHeight); return; }
        var plaster = new Color((byte)(wall.R * 0.9f), (byte)(wall.G * 0.88f), (byte)(wall.B * 0.85f), (byte)255);
        mesh.Wall(a, b, Ground, Ground + HouseStyle.GroundFloor + storeys * style.FloorHeight, Facing.Cells(CellRow.Blank, plaster, seed),
            Count(Vector2.Distance(a, b), 3.2f), storeys + 1);
    }

    /// <summary>A base as wide as the lot, a shaft that stands back from the street, and a crown that shines at night.</summary>
    bool Tower()
    {
        const int podium = 2;
        if (floors < 8 || Polygons.Inset(outline, 3) is not { } shaft || Clipper.Area(Polygons.Path(shaft)) < 160) return false;
        float sill = Ground + HouseStyle.GroundFloor + podium * style.FloorHeight, top = Eaves;
        for (int i = 0; i < outline.Length; i++) Side(outline[i], outline[(i + 1) % outline.Length], podium);
        Terrace(outline, sill, wall, false);
        site.Solids.Add(new(shaft, sill, top));
        bool stepped = floors > 14 && dice.Next(2) == 0;
        float step = stepped ? sill + MathF.Round((floors - podium) * 0.68f) * style.FloorHeight : top;
        Shaft(shaft, sill, step);
        if (stepped && Polygons.Inset(shaft, 3) is { } upper && Clipper.Area(Polygons.Path(upper)) > 80)
        {
            Terrace(shaft, step, wall, false);
            Shaft(shaft = upper, step, top);
        }
        else Shaft(shaft, step, top);
        Crown(shaft, top);
        return true;
    }

    void Shaft(Vector2[] shaft, float from, float to)
    {
        if (to - from < 1) return;
        int storeys = (int)MathF.Round((to - from) / style.FloorHeight);
        for (int i = 0; i < shaft.Length; i++)
        {
            Vector2 a = shaft[i], b = shaft[(i + 1) % shaft.Length];
            mesh.Wall(a, b, from, to, Facing.Cells(style.Upper, wall, seed, style.Lit), Count(Vector2.Distance(a, b), style.WindowSpacing), storeys);
        }
    }

    void Crown(Vector2[] shaft, float top)
    {
        Terrace(shaft, top, wall, false, 1.6f);
        if (Polygons.Inset(shaft, 2.5f) is not { } core) return;
        float head = top + 3.4f + 2 * seed;
        int[] lights = [0xFFE2B0, 0xBFE4FF, 0xFFF4E0, 0xFFC890];
        for (int i = 0; i < core.Length; i++)
        {
            Vector2 a = core[i], b = core[(i + 1) % core.Length];
            mesh.Wall(a, b, top, head - 0.6f, Facing.Plain(0x8E979B, 0.3f));
            mesh.Wall(a, b, head - 0.6f, head, Facing.Plain(lights[(int)(seed * 97) % lights.Length], 0, 3));
        }
        mesh.Level(Polygons.Area(core), head, Facing.Plain(0x9A9D9B));
        if (floors > 16) site.Props.Add(HouseParts.Mast, CityMesh.Up(core.Aggregate((p, q) => p + q) / core.Length, head), seed * 6, 2.2f);
    }

    static int Count(float length, float spacing) => Math.Max(1, (int)MathF.Round(length / spacing));
}
