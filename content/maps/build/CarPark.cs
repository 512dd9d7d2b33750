using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Rows of parking bays and what makes each kind hard: walls, ramps, doors, a deck.</summary>
public sealed class CarPark(Site site)
{
    readonly CityMesh mesh = site.Mesh;

    static readonly Facing Line = Facing.Plain(0xE8E6DF), Concrete = Facing.Plain(0xB8B4AA), Brick = Facing.Plain(0xA96A4E), Yellow = Facing.Plain(0xE3B43A);

    public void Build()
    {
        foreach (var row in site.Plan.Bays)
        {
            var size = row.Size;
            var pen = new PropPen(mesh, mesh.On(row.First, RoadSizes.KerbHeight), row.Heading * MathF.PI / 180);
            float wide = size.X * row.Count, up = row.Raised;
            Around(pen, row.Kind, wide, size.Y);
            for (int i = 0; i <= row.Count; i++) pen.Box(i * size.X, up, 0, 0.12f, 0.03f, size.Y, Line);
        }
        foreach (var bay in site.Network.Layout.ParkingBays)
            if (bay.Taken) site.Props.Park(bay.Pose, mesh.Ground, site.Dice);
    }

    /// <summary>The way up to the deck.</summary>
    void Slope(PropPen pen, float from, float to, float high, float half)
    {
        Vector3 a = pen.At(from, high, -half), b = pen.At(from, high, half), c = pen.At(to, 0, half), d = pen.At(to, 0, -half);
        mesh.Quad(a, d, c, b, Concrete);
        mesh.Drive(a, b, c, d, GroundKind.Concrete);
        mesh.Quad(pen.At(from, 0, -half), d, d, a, Concrete);
        mesh.Quad(c, pen.At(from, 0, half), b, c, Concrete);
    }

    /// What wheels find between two sides, from back to front.
    void Drive(PropPen pen, float left, float right, params (float Z, float Y)[] profile)
    {
        for (int i = 1; i < profile.Length; i++)
        {
            var ((z0, y0), (z1, y1)) = (profile[i - 1], profile[i]);
            mesh.Drive(pen.At(left, y0, z0), pen.At(right, y0, z0), pen.At(right, y1, z1), pen.At(left, y1, z1), GroundKind.Concrete);
        }
    }

    void Around(PropPen pen, string kind, float wide, float deep)
    {
        float middle = wide / 2;
        switch (kind)
        {
            case "dock":
                pen.Box(middle, 0, deep / 2 + 2, wide + 2, 1.2f, 4, Concrete);
                for (float x = 2; x < wide; x += 4) { pen.Box(x, 1.2f, deep / 2 + 3.6f, 3, 3.2f, 0.3f, Facing.Plain(0x6F7C84)); pen.Box(x, 0.4f, deep / 2 - 0.1f, 2.4f, 0.7f, 0.2f, Yellow); }
                pen.Box(middle, 0, deep / 2 + 7.8f, wide + 2, 6, 8, Brick);
                break;
            case "ramp":
                pen.Box(middle, 0, 0, wide, 0.5f, 16, Concrete, 1, 0.25f);
                Drive(pen, 0, wide, (-8, 0), (-2, 0.5f), (2, 0.5f), (8, 0));
                break;
            case "deck":
                pen.Box(middle, 2.8f, 0, wide + 6, 0.4f, deep + 12, Concrete, bottom: true);
                Drive(pen, -3, wide + 3, (-deep / 2 - 6, 3.2f), (deep / 2 + 6, 3.2f));
                for (float x = -2; x <= wide + 2; x += 6) foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Box(x, 0, z * (deep / 2 + 5), 0.5f, 2.8f, 0.5f, Concrete);
                foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Box(middle, 3.2f, z * (deep / 2 + 5.8f), wide + 6, 0.9f, 0.2f, Yellow);
                // The way up begins where no road runs.
                var foot = pen.At(wide + 27, 0, 0);
                if (site.Network.Roads.Contains(new Vector2(foot.X, foot.Z))) Slope(pen, -3, -27, 3.2f, -6); else Slope(pen, wide + 3, wide + 27, 3.2f, 6);
                break;
            case "alley":
                foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Box(middle, 0, z * (deep / 2 + 1.8f + z), wide, 2.6f, 0.4f, Brick);
                break;
            case "yard":
                pen.Box(middle, 0, -deep / 2 - 0.5f, wide + 1, 2.2f, 0.4f, Brick);
                foreach (float x in (ReadOnlySpan<float>)[-0.5f, wide + 0.5f]) pen.Box(x, 0, 2, 0.4f, 2.2f, deep + 5, Brick);
                break;
            case "garage":
                pen.Box(middle, 2.6f, 0, wide + 0.6f, 0.5f, deep, Concrete, bottom: true);
                pen.Box(middle, 0, -deep / 2, wide + 0.6f, 2.6f, 0.3f, Brick);
                for (float x = 0; x <= wide + 0.1f; x += 3.2f) pen.Box(x, 0, 0, 0.25f, 2.6f, deep, Brick);
                break;
        }
    }
}
