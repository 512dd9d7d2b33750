using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A closed track by night: a straight for full speed, bends, a crest, and no way off it.</summary>
static class TestGround
{
    const float Wide = 15, Step = 8, LampsApart = 4;

    static readonly Vector3 place = new(0, 0, 1400);

    /// <summary>The middle of the road, once round. The second value is its height.</summary>
    static readonly Vector3[] keys =
    [
        new(-560, 0, -110), new(-300, 0, -110), new(0, 0, -110), new(300, 0, -110), new(560, 0, -110), new(655, 0, -85), new(690, 0, -15),
        new(650, 0, 55), new(560, 0, 70), new(480, 0, 30), new(400, 0, 20), new(320, 0, 65), new(235, 0, 95), new(140, 0, 70),
        new(60, 0, 60), new(-40, 0.4f, 62), new(-110, 3.4f, 64), new(-180, 0.4f, 66), new(-300, 0, 70), new(-400, 0, 100), new(-490, 0, 95),
        new(-560, 0, 45), new(-640, 0, 35), new(-690, 0, -25), new(-650, 0, -95),
    ];

    static readonly Look night = Look.Night with { Name = "test ground", SkyLight = new(0.10f, 0.13f, 0.24f),
        GroundLight = new(0.05f, 0.05f, 0.08f), Lamps = 2.6f };

    public static void Build(Scene scene)
    {
        var ground = scene.Add("Ground");
        ground.LocalPosition = place;
        WorldPicture.Look = night;
        Vector3[] road = [.. Round()];
        AddSurface(ground, road);
        AddWalls(ground, road);
        AddLamps(ground, road);
        AddCity(ground);
        CarRadioSet.Build(scene.Add("Radio"));
        CameraRig.Build(scene.Add("VHC_Camera"));
        CameraRig.BuildFixed(scene.Add("Fixed Camera"));
        CameraRig.BuildCinematic(scene.Add("Cinematic Camera"));
        scene.Add("Driving").Put(new Canvas(Depth.Road, new TestDrivePanel()));
        AllCarsTestDrive.Instance?.Start = new(place + keys[0], Euler.ToRotation(new(0, 90, 0)), Vector3.One);
    }

    static IEnumerable<Vector3> Round()
    {
        for (int i = 0; i < keys.Length; i++)
        {
            Vector3 Key(int k) => keys[(i + k + keys.Length) % keys.Length];
            int steps = (int)MathF.Ceiling(Vector3.Distance(Key(0), Key(1)) / Step);
            for (int s = 0; s < steps; s++) yield return Between(Key(-1), Key(0), Key(1), Key(2), (float)s / steps);
        }
    }

    /// <summary>A curve through the middle two.</summary>
    static Vector3 Between(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    static Vector3 Side(Vector3[] road, int i)
    {
        var way = road[(i + 1) % road.Length] - road[(i - 1 + road.Length) % road.Length];
        return Vector3.Normalize(new(way.Z, 0, -way.X));
    }

    static void AddSurface(SceneObject ground, Vector3[] road)
    {
        Patch asphalt = new(), lines = new(), grass = Surfaces.Level(1800, 700, -0.25f);
        Vector3[] corners = new Vector3[road.Length * 2];
        List<int> order = [];
        for (int i = 0; i < road.Length; i++)
        {
            int next = (i + 1) % road.Length;
            var (side, nextSide) = (Side(road, i), Side(road, next));
            void Strip(Patch patch, float from, float to, float above)
            {
                SurfacePoint At(Vector3 middle, Vector3 right, float off) => new(middle + right * off + new Vector3(0, above, 0), Vector3.UnitY);
                patch.Quad(At(road[i], side, from), At(road[next], nextSide, from), At(road[next], nextSide, to), At(road[i], side, to));
            }
            Strip(asphalt, -Wide / 2, Wide / 2, 0);
            foreach (int edge in (int[])[-1, 1]) Strip(lines, edge * (Wide / 2 - 0.6f) - 0.1f, edge * (Wide / 2 - 0.6f) + 0.1f, 0.02f);
            if (i % 2 == 0) Strip(lines, -0.08f, 0.08f, 0.02f);
            (corners[2 * i], corners[2 * i + 1]) = (road[i] - side * (Wide / 2 + 1), road[i] + side * (Wide / 2 + 1));
            order.AddRange([2 * i, 2 * next, 2 * next + 1, 2 * i, 2 * next + 1, 2 * i + 1]);
        }
        Show(ground, asphalt, new(new(0.045f, 0.047f, 0.053f)));
        Show(ground, lines, new(new(0.62f, 0.62f, 0.58f)));
        Show(ground, grass, new(new(0.016f, 0.026f, 0.014f)));
        // Under all of it, for whoever comes over a wall.
        ground.Add(new BoxCollider { Center = new(0, -1.25f, 0), Size = new(1800, 2, 700), Surface = GroundKind.Asphalt });
        ground.Add(new MeshCollider { Mesh = new(corners, [.. order]), Surface = GroundKind.Asphalt });
    }

    /// <summary>White and red by turns, on both sides.</summary>
    static void AddWalls(SceneObject ground, Vector3[] road)
    {
        for (int first = 0; first < road.Length; first += 40)
        {
            Patch white = new(), red = new();
            for (int i = first; i < Math.Min(first + 40, road.Length); i++)
                foreach (int edge in (int[])[-1, 1])
                {
                    int next = (i + 1) % road.Length;
                    Vector3 from = road[i] + Side(road, i) * edge * (Wide / 2 + 0.7f),
                        to = road[next] + Side(road, next) * edge * (Wide / 2 + 0.7f), way = to - from;
                    var turn = Euler.Along(way);
                    Vector3 size = new(0.5f, 1.0f, way.Length() + 0.3f), middle = (from + to) / 2 + new Vector3(0, 0.45f, 0);
                    (i / 2 % 2 == 0 ? white : red).Add(Solids.Box(middle, size, 0.06f, Matrix4x4.CreateFromQuaternion(turn)));
                    var wall = ground.AddChild("Wall");
                    (wall.LocalPosition, wall.LocalRotation) = (middle + new Vector3(0, 1.5f, 0), turn);
                    wall.Add(new BoxCollider { Size = size with { Y = 4 }, Surface = GroundKind.Asphalt });
                }
            Show(ground, white, new(new(0.5f, 0.5f, 0.48f)));
            Show(ground, red, new(new(0.42f, 0.02f, 0.04f)));
        }
    }

    static void AddLamps(SceneObject ground, Vector3[] road)
    {
        Patch masts = new(), heads = new();
        for (int i = 0; i < road.Length; i += (int)LampsApart)
        {
            int edge = i / (int)LampsApart % 2 == 0 ? -1 : 1;
            var side = Side(road, i) * edge;
            Vector3 foot = road[i] + side * (Wide / 2 + 1.6f), head = foot - side * 2.6f + new Vector3(0, 9, 0);
            masts.Add(Solids.Box(foot + new Vector3(0, 4.5f, 0), new(0.16f, 9, 0.16f), 0.02f));
            masts.Add(Solids.Box((foot + head) / 2 + new Vector3(0, 4.5f, 0), new(0.1f, 0.1f, 2.8f), 0.02f,
                Matrix4x4.CreateFromQuaternion(Euler.Along(side))));
            heads.Add(Solids.Box(head, new(0.4f, 0.08f, 0.9f), 0.03f, Matrix4x4.CreateFromQuaternion(Euler.Along(side))));
            var lamp = ground.AddChild("Lamp");
            (lamp.LocalPosition, lamp.LocalRotation) = (head, Euler.ToRotation(new(90, 0, 0)));
            lamp.Add(new Light { Colour = new(255, 220, 176, 255), Power = 9, Reach = 34, Angle = 128 });
        }
        Show(ground, masts, new(new(0.08f, 0.085f, 0.1f)));
        Show(ground, heads, HallThings.Glowing(4, 3.4f, 2.5f));
    }

    /// <summary>Lights of a town behind the fields.</summary>
    static void AddCity(SceneObject ground)
    {
        Patch houses = new(), windows = new();
        Random dice = new(5);
        for (int i = 0; i < 90; i++)
        {
            float turn = i * MathF.Tau / 90, high = 14 + dice.NextSingle() * dice.NextSingle() * 110, wide = 22 + dice.NextSingle() * 26;
            var way = Matrix4x4.CreateRotationY(turn);
            Vector3 At(float x, float y, float z) => Vector3.Transform(new(x, y, z), way) * new Vector3(1.35f, 1, 0.75f);
            houses.Add(Solids.Box(At(0, high / 2, 900), new(wide, high, wide), 0.5f, way));
            for (int k = 0; k < high / 4; k++)
                windows.Add(Solids.Box(At((dice.NextSingle() - 0.5f) * wide * 0.8f, 4 + dice.NextSingle() * (high - 8), 900 - wide * 0.75f),
                    new(3.4f, 2.2f, 0.5f), 0.1f, way));
        }
        Show(ground, houses, new(new(0.012f, 0.014f, 0.024f)));
        Show(ground, windows, HallThings.Glowing(4, 2.9f, 1.5f));
    }

    static void Show(SceneObject ground, Patch patch, Finish finish)
    {
        Finishes finishes = new();
        finishes.Set(0, finish);
        ground.AddChild("Part").Add(new Visible { Shape = patch.ToShape(), Finishes = finishes });
    }
}
