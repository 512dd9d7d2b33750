using System.Numerics;

namespace Quarv.Content;

public sealed partial class House
{
    /// <summary>Metres between a door and the ground before it that nobody minds, and that stairs still overcome.</summary>
    const float Even = 0.12f, Highest = 0.95f;

    /// <summary>A narrower piece of wall has room for none.</summary>
    const float Doorway = 1.7f;

    /// <summary>The lowest wall. On level ground its doors and gates are anywhere; on a slope one door is left, where the way up to it is shortest.</summary>
    void LowestFloor(Vector2 a, Vector2 b, Vector2 outwards, int cells, bool isFront)
    {
        var row = isFront && style.Upper == CellRow.Warehouse ? CellRow.Warehouse : CellRow.Entrance;
        float lit = isFront ? 0.5f : 0.2f;
        // A lamp or stairs belong to one door.
        bool hasStairs = (isFront || style == HouseStyle.Adobe) && row == CellRow.Entrance, hasOne = hasStairs && (style.HasBays || style == HouseStyle.Cottage || style == HouseStyle.Adobe);
        float[] rises = [.. Enumerable.Range(0, cells).Select(i => Rise(At(i), outwards))];
        if (!hasOne && Array.TrueForAll(rises, IsEven)) { mesh.Wall(a, b, Ground, Ground + HouseStyle.GroundFloor, Facing.Cells(row, wall, seed, lit), cells); return; }
        int door = Vector2.Distance(a, b) < Doorway ? -1 : Enumerable.Range(0, cells).Where(i => rises[i] > -Even && rises[i] < (hasStairs ? Highest : Even) && (IsEven(rises[i]) || !HasStairs(At(i) + outwards * 0.4f)))
            .OrderBy(i => MathF.Max(rises[i], Even) + 0.01f * MathF.Abs(i + 0.4f - cells / 2f)).FirstOrDefault(-1);
        for (int i = 0; i < cells; i++)
        {
            int picture = row == CellRow.Warehouse ? i == door ? 1 : 0 : i == door ? 1 : IsEven(rises[i]) && Chance(0.19f + 0.43f * i) < 0.2f ? 3 : windows[(int)(windows.Length * Chance(0.29f + 0.37f * i))];
            mesh.Wall(Vector2.Lerp(a, b, i / (float)cells), Vector2.Lerp(a, b, (i + 1f) / cells), Ground, Ground + HouseStyle.GroundFloor, Facing.Picture(row, picture, wall, lit, seed));
        }
        if (door < 0) return;
        entrance = At(door);
        Doors.Add((At(door), outwards));
        Steps(At(door), outwards);

        Vector2 At(int cell) => Vector2.Lerp(a, b, (cell + 0.5f) / cells);
    }

    /// <summary>Pictures of the row of entrances without any.</summary>
    static readonly int[] windows = [0, 2, 4, 6, 7];

    /// <summary>Those that stand alone in a wall, and where they lead.</summary>
    public List<(Vector2 At, Vector2 Outwards)> Doors { get; } = [];

    /// <summary>The last one that was built.</summary>
    Vector2? entrance;

    /// <summary>Whether those to another door are in the way.</summary>
    bool HasStairs(Vector2 place) => site.Props.Copies.Exists(copy => copy.Model == HouseParts.Step && Vector2.Distance(new(copy.Position.X, copy.Position.Z), place) < 1.3f);

    static bool IsEven(float rise) => MathF.Abs(rise) < Even;

    /// <summary>How much higher than the ground before it the house stands here.</summary>
    float Rise(Vector2 place, Vector2 outwards) => Ground - RoadSizes.KerbHeight - mesh.Ground(place + outwards * 0.7f);

    /// <summary>Up to a door.</summary>
    void Steps(Vector2 door, Vector2 outwards)
    {
        const float rise = 0.19f, tread = 0.3f, wide = 1.5f, below = 0.4f;
        float high = Rise(door, outwards);
        if (high is < Even or > Highest) return;
        int count = (int)MathF.Ceiling(high / rise);
        for (int i = 1; i <= count; i++)
        {
            Engine.Copy step = new(HouseParts.Step, Matrix4x4.CreateScale(wide, below + high * i / count, tread) * Matrix4x4.CreateRotationY(MathF.Atan2(-outwards.X, -outwards.Y))
                * Matrix4x4.CreateTranslation(CityMesh.Up(door + outwards * tread * (count + 0.5f - i), Ground - high - below)), Vector3.One);
            // In a corner two doors share some.
            if (!site.Props.Copies.Exists(other => other.Model == HouseParts.Step && PropList.Meets(other, step))) site.Props.Copies.Add(step);
        }
    }
}
