using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public sealed partial class House
{
    static readonly int[] Awnings = [0xB8412F, 0x2F6B6B, 0xE2C27A, 0x3E5C8A, 0xF0ECE0, 0x6E8B4E];

    /// <summary>Which parts of a front signs take, in metres along it and over the ground: there no balcony is.</summary>
    readonly List<(float From, float To, float Low, float High)> taken = [];

    void Front(Vector2 a, Vector2 b, Vector2 outwards, int storeys)
    {
        float length = Vector2.Distance(a, b), sill = Ground + HouseStyle.GroundFloor, top = sill + storeys * style.FloorHeight;
        bool shops = length > 3.5f && Chance(0.17f) < style.Shops;
        int units = Count(length, shops ? HouseStyle.ShopWidth : style.WindowSpacing);
        if (!shops) LowestFloor(a, b, outwards, units, isFront: true);

        int windows = Count(length, style.WindowSpacing);
        Storeys(a, b, sill, top, windows, storeys);

        Ledges(a, b, outwards, storeys);
        taken.Clear();
        if (shops) for (int i = 0; i < units; i++) Shop(a, b, outwards, i, units);
        if (Chance(0.43f) < style.Balconies && length > 6) Balconies(a, b, outwards, windows, storeys);
        if (style.HasStairs) IronStairs(a, b, outwards, windows, storeys);
        if (style.HasBays && length >= 5 && Chance(0.31f) < 0.75f)
            Bay(Vector2.Lerp(a, b, Chance(0.61f) < 0.5f ? 0.3f : 0.7f), Vector2.Normalize(b - a), outwards, sill, top, storeys);
    }

    /// <summary>Where a corner is rounded off, its sides have no room for windows: they would be slits.</summary>
    void Storeys(Vector2 a, Vector2 b, float sill, float top, int windows, int storeys)
    {
        const float room = 0.6f, pier = 0.07f;
        var cells = Facing.Cells(style.Upper, wall, seed, style.Lit);
        if (style.Upper is not (CellRow.Office or CellRow.Curtain) && Vector2.Distance(a, b) < room * style.WindowSpacing)
            Pane(mesh, a, b, sill, top, cells, default, new(pier, storeys));
        else mesh.Wall(a, b, sill, top, cells, windows, storeys);
    }

    /// <summary>Windows that stand out over all floors, with a small roof.</summary>
    void Bay(Vector2 middle, Vector2 along, Vector2 outwards, float sill, float top, int storeys)
    {
        const float wide = 1.5f, narrow = 0.95f, deep = 0.85f;
        Vector2[] edge = [middle - along * wide, middle - along * narrow + outwards * deep, middle + along * narrow + outwards * deep, middle + along * wide];
        // Its sides are as narrow as a window without its shutters.
        for (int i = 0; i < 3; i++)
            Pane(trim, edge[i], edge[i + 1], sill, top, Facing.Cells(style.Upper, wall, seed, style.Lit), new(i == 1 ? 1.09f : 2 * i + 0.29f, 0), new(i == 1 ? 1.91f : 2 * i + 0.71f, storeys));
        var white = Moulding;
        // The ledges of the wall lead round it.
        for (int floor = 0; floor <= storeys; floor++)
        {
            float high = float.Lerp(sill, top, floor / (float)storeys);
            var (bottom, height, out_) = floor == 0 ? SillLedge(sill) : floor == storeys ? EavesLedge(top) : (high - 0.09f, 0.18f, 0.08f);
            // Between them a belt of the wall's own colour runs from wall to wall.
            bool isBelt = floor > 0 && floor < storeys;
            var s = isBelt ? Facing.Plain(wallColour) : white;
            Vector2[] rim = [.. edge.Select((p, i) => isBelt && i is (0 or 3) ? p + along * (i - 1.5f) * 0.8f * out_ : p + outwards * out_ + along * (i < 2 ? -0.54f : 0.54f) * out_)];
            for (int i = 0; i < 3; i++)
            {
                detail.Wall(rim[i], rim[i + 1], bottom, bottom + height, s);
                if (floor == storeys) detail.Triangle(CityMesh.Up(rim[i], bottom + height), CityMesh.Up(rim[i + 1], bottom + height), CityMesh.Up(middle, top + 0.8f), Facing.Plain(0x5E5A60));
                if (floor < storeys) Slab(detail, rim[i], rim[i + 1], edge[i + 1], edge[i], bottom + height, s);
                if (floor > 0) Slab(detail, edge[i], edge[i + 1], rim[i + 1], rim[i], bottom, s);
            }
            if (floor == 0) Slab(detail, rim[0], rim[3], rim[2], rim[1], bottom, white);
        }
    }

    static void Slab(CityMesh into, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float high, Facing s) =>
        into.Quad(CityMesh.Up(a, high), CityMesh.Up(b, high), CityMesh.Up(c, high), CityMesh.Up(d, high), s);

    /// <summary>A wall that shows a part of its cells.</summary>
    static void Pane(CityMesh into, Vector2 a, Vector2 b, float bottom, float top, Facing s, Vector2 from, Vector2 to) =>
        into.Quad(CityMesh.Up(a, bottom), CityMesh.Up(b, bottom), CityMesh.Up(b, top), CityMesh.Up(a, top), s, from, to);

    /// <summary>The same answer for all sides of a house.</summary>
    float Chance(float salt) => (seed * 173.31f + salt * 97.7f) % 1;

    void Shop(Vector2 a, Vector2 b, Vector2 outwards, int unit, int units)
    {
        const float door = 0.216f;
        var middle = Vector2.Lerp(a, b, (unit + 0.5f) / units);
        Steps(Vector2.Lerp(a, b, (unit + door) / units), outwards);
        float width = Vector2.Distance(a, b) / units * 0.88f, heading = MathF.Atan2(-outwards.X, -outwards.Y), kind = dice.NextSingle();
        // Each shop throws light of its own onto the pavement: mostly warm, here and there rosy or cool.
        site.Lamps.Add(new Lamp(CityMesh.Up(middle + outwards * 1.7f, Ground), 0.9f * Shine[(int)(seed * 61 + unit * 3) % Shine.Length], 4.8f, Halo: false));
        float name = site.Signs.Shop(middle, outwards, dice, site.ShopsBefore), room = (int)(seed * 97) + unit;
        string? show = style.HasNeon ? ShowAt(unit, units) : null;
        // Its place in the row of rooms settles when its lamps burn.
        Pane(mesh, Vector2.Lerp(a, b, unit / (float)units), Vector2.Lerp(a, b, (unit + 1f) / units), Ground, Ground + HouseStyle.GroundFloor,
            Facing.Shop(show is null ? site.Signs.WaresOf(name) : Trades.Of(show), wall, 0.9f), new(room, 0), new(room + 1, 1));
        if (style.HasNeon) Neon(a, b, outwards, unit, units, heading, show);
        if (show is not null) return;
        // As wide as its letters need, so that each name stands by itself.
        site.Props.Add(HouseParts.ShopBoard, CityMesh.Up(middle, Ground + 3.25f), heading, new Vector3(MathF.Min(width, 3), 1, 1), variant: name);
        // Seen along the street, one beside the other would run into it.
        if (kind is > 0.1f and < 0.9f && !site.Awnings.Exists(other => Vector2.Distance(other, middle) < 1.5f * HouseStyle.ShopWidth))
        {
            site.Awnings.Add(middle);
            site.Props.Add(HouseParts.Awning, CityMesh.Up(middle, Ground + 3.2f), heading, new Vector3(width, 1, 1),
                Awnings[(int)(seed * 97 + (kind > 0.6f ? unit : 0)) % Awnings.Length]);
        }
        if (dice.NextSingle() < 0.13f)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                var table = middle + outwards * 1.5f + Vector2.Normalize(b - a) * side * 1.25f;
                // Some pavements are too narrow.
                if (table + outwards * 0.9f is var far && !site.Network.IsRoad(far) && !site.Network.IsOpen(far))
                    site.Props.Add(StreetThings.Cafe, site.Mesh.On(table, RoadSizes.KerbHeight), seed * 6 + side, tint: Awnings[(int)(seed * 53) % Awnings.Length]);
            }
        else Before(a, b, outwards, unit, units, heading, site.Signs.WaresOf(name));
    }

    static readonly Vector3[] Shine = [new(1.2f, 0.82f, 0.44f), new(1.15f, 0.86f, 0.56f), new(1.3f, 0.56f, 0.46f), new(1.2f, 0.82f, 0.44f), new(0.6f, 0.85f, 1.1f), new(1.3f, 0.74f, 0.34f), new(1.15f, 0.86f, 0.56f)];

    /// <summary>A board on the pavement, or flowers on both sides of the window.</summary>
    void Before(Vector2 a, Vector2 b, Vector2 outwards, int unit, int units, float heading, Wares wares)
    {
        float chance = Chance(0.37f + 0.61f * unit);
        if (chance < 0.18f) Put(wares is Wares.Meals or Wares.Bread or Wares.Tea or Wares.Drinks ? StreetThings.Menu : StreetThings.Offers, 0.2f, 1.3f, 1, 0xFFFFFF);
        else if (chance < 0.3f)
            foreach (float at in (ReadOnlySpan<float>)[0.08f, 0.92f]) Put(StreetThings.Tub, at, 0.5f, 0.8f, FlowerThings.TubColours[(int)(chance * 97) % FlowerThings.TubColours.Length]);

        void Put(PropKind kind, float at, float before, float size, int tint)
        {
            var foot = Vector2.Lerp(a, b, (unit + at) / units) + outwards * before;
            if (!site.Network.IsRoad(foot + outwards * 0.6f) && !site.Network.IsOpen(foot)) site.Props.Add(kind, site.Mesh.On(foot, RoadSizes.KerbHeight), heading + (kind == StreetThings.Tub ? 0 : 1.2f), size, tint);
        }
    }

    static readonly int[] Flowers = [0xE0484A, 0xF2C040, 0xF4F0F4, 0xC060B0, 0xF08848];

    void Balconies(Vector2 a, Vector2 b, Vector2 outwards, int windows, int storeys)
    {
        float heading = MathF.Atan2(-outwards.X, -outwards.Y), width = Vector2.Distance(a, b) / windows * 0.84f;
        var kind = style.Upper == CellRow.Stone || seed >= 0.5f ? HouseParts.IronBalcony : seed < 0.14f ? HouseParts.GlassBalcony
            : HouseParts.SolidBalcony;
        int rhythm = 1 + (int)(Chance(0.71f) * 3), columns = (int)(Chance(0.53f) * 6);
        // Every house mixes two forms: some columns have narrow ones, always with bars. Walled ones so small would be drawers that stand open.
        // Where a ledge runs there are none, as their slabs would stand in it.
        int last = HasUpperLedge(storeys) ? storeys - 1 : storeys;
        for (int floor = 1; floor < Math.Min(last, 9); floor++)
            for (int i = 0; i < windows; i++)
                if (rhythm == 1 || i % rhythm == rhythm / 2)
                {
                    float along = (i + 0.5f) / windows * Vector2.Distance(a, b), up = HouseStyle.GroundFloor + floor * style.FloorHeight;
                    if (taken.Exists(sign => along + width / 2 > sign.From && along - width / 2 < sign.To && up + 1.3f > sign.Low && up - 0.3f < sign.High)) continue;
                    var foot = CityMesh.Up(Vector2.Lerp(a, b, (i + 0.5f) / windows), Ground + up);
                    bool isSlim = kind != HouseParts.GlassBalcony && (Math.Min(i, windows - 1 - i) / rhythm + columns) % 2 == 1;
                    float deep = isSlim ? 0.55f : 1, wide = isSlim ? 0.72f * width : width;
                    site.Props.Add(isSlim ? HouseParts.IronBalcony : kind, foot, heading, new Vector3(wide, 1, deep), wallColour);
                    if (style.Upper == CellRow.Plaster) site.Props.Add(HouseParts.BalconyDoor, foot, heading, new Vector3(width, style.FloorHeight, 1));
                    // Not everybody cares for flowers.
                    float chance = Chance(0.13f + 0.37f * i + 0.71f * floor);
                    if (floor < 5 && chance < 0.4f) site.Props.Add(HouseParts.BalconyFlowers, foot, heading, new Vector3(wide * 0.9f, 1, deep), Flowers[(int)(chance * 97) % Flowers.Length]);
                }
    }
}
