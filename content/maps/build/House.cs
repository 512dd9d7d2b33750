using System.Numerics;
using Clipper2Lib;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>
/// One house on any outline, in one or more tiers. A wall is a single face whose windows are repeated by the shader;
/// ledges, balconies, awnings and signs are real, because they throw the shadows.
/// </summary>
public sealed partial class House
{
    readonly Site site;
    readonly CityMesh mesh, trim, detail;
    readonly Random dice;
    readonly HouseStyle style;
    readonly Vector2[] outline;
    readonly PathsD block;
    readonly List<Vector2[]> neighbours;
    readonly float low, high, seed;
    readonly int floors, wallColour;
    readonly Color wall;
    readonly List<(Vector2 A, Vector2 B, int Storeys)> shared = [];

    /// <summary>Up to here it fills its outline.</summary>
    float full = float.MinValue;

    public House(Site site, HouseStyle style, Vector2[] outline, PathsD block, List<Vector2[]> neighbours, int usualFloors)
    {
        (this.site, mesh, trim, detail, dice) = (site, site.Mesh, site.Trim, site.Detail, site.Dice);
        (this.style, this.outline, this.block, this.neighbours) = (style, outline, block, neighbours);
        (low, high) = (outline.Min(mesh.Ground), outline.Max(mesh.Ground));
        wallColour = style.Walls[dice.Next(style.Walls.Length)];
        wall = Facing.Rgb(wallColour);
        seed = dice.NextSingle() * 0.98f + 0.01f;
        floors = Math.Clamp(usualFloors + dice.Next(-1, 2) + style.Extra(dice), style.FewestFloors, style.MostFloors);
    }

    public Vector2[] Outline => outline;

    /// <summary>All its sides are fronts.</summary>
    public bool StandsFree { get; init; }

    /// <summary>On a slope the upper corner sinks in a little and the lower one stands on a plinth.</summary>
    float Ground => float.Lerp(low, high, 0.4f) + RoadSizes.KerbHeight;
    float Eaves => EavesOver(floors);

    /// <summary>Plans and builds one after the other, because they share their dice, and then the walls between them.</summary>
    public static IReadOnlyList<House> BuildRow(IEnumerable<House> planned)
    {
        List<House> row = [];
        foreach (var house in planned)
        {
            int first = house.site.Props.Copies.Count;
            house.Build();
            house.site.Props.Hang(first, house.Ground);
            row.Add(house);
        }
        foreach (var house in row) house.Join(row);
        return row;
    }

    void Build()
    {
        bool hasLobby = style.Skyline != Skyline.None && SkylineTower();
        site.Solids.Add(new(outline, low - 1, Eaves) { Windows = hasLobby ? Columns : style.WindowSpacing });
        if (hasLobby || style.Roof == Roof.Tower && Tower()) return;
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
        full = EavesOver(storeys);
        bool stands = StandsFree || IsFront(a, b), meets = !stands && Meets(a, b);
        if (meets && style.Roof != Roof.Steps) { shared.Add((a, b, storeys)); return; }
        Plinth(mesh, a, b);
        if (stands)
        {
            entrance = null;
            Front(a, b, outwards, storeys);
            // In a village a lamp burns at each door.
            if (style == HouseStyle.Cottage && Vector2.Distance(a, b) > 5) site.Props.Add(GardenThings.PorchLight, CityMesh.Up((entrance ?? (a + b) / 2) + outwards * 0.3f, Ground + 2.5f), 0, 0.5f);
        }
        else if (meets) Bare(a, b, EavesOver(storeys));
        else
        {
            Back(a, b, storeys);
            if (HasLedges(a, b)) Ledges(a, b, outwards, storeys);
        }
    }

    /// <summary>Whether another house stands right against this side.</summary>
    bool Meets(Vector2 a, Vector2 b)
    {
        var beside = (a + b) / 2 + Outwards(a, b) * 0.4f;
        return neighbours.Exists(other => other != outline && Lines.Encloses(other, beside));
    }

    float EavesOver(int storeys) => Ground + HouseStyle.GroundFloor + storeys * style.FloorHeight;

    void Plinth(CityMesh into, Vector2 a, Vector2 b)
    {
        if (high - low > 0.05f) into.Wall(a, b, low - 0.2f, Ground, Facing.Plain(0xA69D8E));
    }

    /// <summary>Builds the walls between houses of a row that all stand. What hides behind others only keeps light out of chinks, which nobody sees from afar.</summary>
    void Join(IReadOnlyList<House> row)
    {
        foreach (var (a, b, storeys) in shared)
        {
            float hidden = row.Where(other => other != this && other.Covers(a, b)).Select(other => other.full).DefaultIfEmpty(float.MinValue).Max();
            Plinth(hidden > Ground ? detail : mesh, a, b);
            Blank(a, b, storeys, hidden);
        }
    }

    bool Covers(Vector2 a, Vector2 b)
    {
        var outwards = Outwards(a, b) * 0.4f;
        foreach (float part in (ReadOnlySpan<float>)[0.04f, 0.5f, 0.96f])
            if (!Lines.Encloses(outline, Vector2.Lerp(a, b, part) + outwards)) return false;
        return true;
    }

    void Back(Vector2 a, Vector2 b, int storeys)
    {
        int windows = Count(Vector2.Distance(a, b), style.WindowSpacing);
        float sill = Ground + HouseStyle.GroundFloor;
        LowestFloor(a, b, Outwards(a, b), windows, isFront: false);
        Storeys(a, b, sill, sill + storeys * style.FloorHeight, windows, storeys);
    }

    void Blank(Vector2 a, Vector2 b, int storeys, float hidden)
    {
        if (style.Upper is CellRow.Office or CellRow.Curtain) { Back(a, b, storeys); return; }
        var plaster = Facing.Cells(CellRow.Blank, new((byte)(wall.R * 0.9f), (byte)(wall.G * 0.88f), (byte)(wall.B * 0.85f), (byte)255), seed);
        int rows = storeys + 1, below = (int)Math.Clamp((hidden - Ground) / (EavesOver(storeys) - Ground) * rows, 0, rows), across = Count(Vector2.Distance(a, b), 3.2f);
        float split = float.Lerp(Ground, EavesOver(storeys), below / (float)rows);
        if (below > 0) detail.Wall(a, b, Ground, split, plaster, across, below);
        if (below < rows) mesh.Wall(a, b, split, EavesOver(storeys), plaster, across, rows - below);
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
        bool stepped = floors > 14 && dice.Next(2) == 0 || floors > 10 && Chance(0.47f) < 0.6f;
        float step = stepped ? sill + MathF.Round((floors - podium) * (0.58f + 0.24f * Chance(0.59f))) * style.FloorHeight : top;
        Shaft(shaft, sill, step);
        if (stepped && Polygons.Inset(shaft, 3) is { } upper && Clipper.Area(Polygons.Path(upper)) > 80)
        {
            mesh.Level(Polygons.Area(shaft), step, Flat, 3);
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
        // Some end in a last narrow part, by which one tells them apart from afar.
        float tall = floors > 10 && Chance(0.23f) < 0.55f ? (2 + (int)(3 * Chance(0.71f))) * style.FloorHeight : 0, head = top + 3.4f + 2 * seed + tall;
        int[] lights = [0xFFE2B0, 0xBFE4FF, 0xFFF4E0, 0xFFC890];
        for (int i = 0; i < core.Length; i++)
        {
            Vector2 a = core[i], b = core[(i + 1) % core.Length];
            if (tall > 0) mesh.Wall(a, b, top, top + tall, Facing.Cells(style.Upper, wall, seed, style.Lit), Count(Vector2.Distance(a, b), style.WindowSpacing), (int)MathF.Round(tall / style.FloorHeight));
            mesh.Wall(a, b, top + tall, head - 0.6f, Facing.Plain(0x8E979B, 0.3f));
            mesh.Wall(a, b, head - 0.6f, head, Facing.Plain(lights[(int)(seed * 97) % lights.Length], 0, 3));
        }
        mesh.Level(Polygons.Area(core), head, Facing.Plain(0x9A9D9B));
        if (floors > 16) site.Props.Add(HouseParts.Mast, CityMesh.Up(core.Aggregate((p, q) => p + q) / core.Length, head), seed * 6, 2.2f);
    }

    static int Count(float length, float spacing) => Math.Max(1, (int)MathF.Round(length / spacing));
}
