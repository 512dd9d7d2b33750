using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>How parking ground ends: bars before the wheels, planted islands beside the rows, rails along what is high up.</summary>
sealed class ParkingEdges(Site site)
{
    const float Island = 1.9f, FromRow = 1.25f, RailHeight = 0.55f;

    static readonly Facing Concrete = Facing.Plain(0xB8B4AA), Kerb = Paving.KerbStone.Look, Lawn = Paving.Lawn.Look, Yellow = Facing.Plain(0xE3B43A);

    /// <summary>Whoever doesn't stop is lifted over it.</summary>
    public void WheelStop(PropPen pen, float deep)
    {
        const float half = 0.85f, high = 0.09f, thick = 0.16f, foot = 0.3f;
        float z = deep / 2 - 0.42f;
        PropPen fine = new(site.Detail, pen.At(0, 0, z), pen.Heading);
        fine.Box(0, 0, 0, 2 * half, high, thick, Concrete, 0.97f, 0.7f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) fine.Box(side * (half - 0.22f), 0, 0, 0.16f, high + 0.006f, thick + 0.01f, Yellow, 1, 0.72f);
        (float Z, float Y)[] lift = [(-foot, 0), (-thick / 3, high), (thick / 3, high), (foot, 0)];
        for (int i = 1; i < lift.Length; i++)
            site.Mesh.Drive(pen.At(-half, lift[i - 1].Y, z + lift[i - 1].Z), pen.At(half, lift[i - 1].Y, z + lift[i - 1].Z),
                pen.At(half, lift[i].Y, z + lift[i].Z), pen.At(-half, lift[i].Y, z + lift[i].Z), GroundKind.Concrete);
    }

    /// <summary>At both ends of a row, where no road runs.</summary>
    public void Islands(PropPen pen, float wide, float deep)
    {
        const float high = 0.15f, stone = 0.18f;
        float length = deep - 0.5f;
        foreach (float x in (ReadOnlySpan<float>)[-FromRow, wide + FromRow])
        {
            var island = pen.Moved(new(x, 0, 0)).Soft;
            Vector3 middle = island.At(0, 0, 0);
            if (site.Network.IsRoad(new Vector2(middle.X, middle.Z))) continue;
            island.Box(0, 0, 0, Island, high, length, Kerb, 0.97f, 0.99f);
            island.Box(0, high, 0, Island - 2 * stone, 0.02f, length - 2 * stone, Lawn);
            site.Mesh.Drive(island.At(-Island / 2, high, -length / 2), island.At(Island / 2, high, -length / 2), island.At(Island / 2, high, length / 2),
                island.At(-Island / 2, high, length / 2), GroundKind.Grass);
            site.Props.Plant(TreeKind.Plane, island.At(0, high, 0.6f), 5 + 1.5f * site.Dice.NextSingle(), site.Dice);
            foreach (float z in (ReadOnlySpan<float>)[-1.5f, 1.9f]) site.Props.Plant(TreeKind.Bush, island.At(0, high, z), 0.6f + 0.3f * site.Dice.NextSingle(), site.Dice);
        }
    }

    /// <summary>Laid on a deck, where the ground under it is as even.</summary>
    public void Asphalt(PropPen pen, float left, float right, float half, float up)
    {
        Vector3[] places = [pen.At(left, 0, -half), pen.At(right, 0, -half), pen.At(right, 0, half), pen.At(left, 0, half)];
        Vector2[] corners = [.. places.Select(p => new Vector2(p.X, p.Z))];
        float ground = site.Mesh.Ground(corners[0]);
        if (Array.TrueForAll(corners, corner => MathF.Abs(site.Mesh.Ground(corner) - ground) < 0.01f))
            site.Mesh.Floor(Polygons.Area(corners), Paving.Asphalt, RoadSizes.KerbHeight + up + 0.012f);
    }

    /// <summary>Along both sides of a way up, which rises from one x to the other.</summary>
    public void Rails(PropPen pen, float top, float foot, float high, float half)
    {
        const int steps = 12;
        float length = MathF.Abs(top - foot);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float z = side * (half - 0.1f);
            PropPen leaning = new(site.Mesh, pen.At((top + foot) / 2, high / 2, z), pen.Heading, riseRight: high / (top - foot));
            leaning.Box(0, -0.05f, 0, length, RailHeight, 0.2f, Concrete);
            leaning.Box(0, RailHeight - 0.05f, 0, length, 0.08f, 0.28f, Yellow);
            for (int i = 0; i < steps; i++)
            {
                float part = (i + 0.5f) / steps;
                var at = pen.At(float.Lerp(foot, top, part), high * part, z);
                site.Block(new(at.X, at.Z), pen.Heading, length / steps, 0.2f, at.Y - 0.2f, at.Y + RailHeight);
            }
        }
    }
}
