using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Lets arrows of light glide through the next corner on the way to the target.</summary>
sealed class BendArrows : Component
{
    /// <summary>Metres ahead from which a corner is marked, and of it that the arrows run.</summary>
    const float Seen = 170, Leads = 30, Leaves = 30, Spacing = 9, Rounding = 13;

    /// <summary>Degrees from which on a bend is one where one could go wrong.</summary>
    const float Sharp = 35;

    /// <summary>To the right of the road's middle, and above it.</summary>
    const float Lane = 2.4f, High = 1.5f;

    /// <summary>Metres from the eye; nearer ones would lie on the own car, and fade before they do.</summary>
    const float Size = 4.8f, Floats = 0.9f, Near = 12, Fades = 12;

    public static readonly Template Arrow = new("Arrow", Build);

    Vector3? marked;
    SceneObject? Shown { get => field.Live(); set; }

    protected override void OnFrame()
    {
        var line = DGraph.Instance?.Line ?? [];
        int corner = Next(line);
        Vector3? at = corner < 0 ? null : line[corner];
        if (at == marked) return;
        marked = at;
        Shown?.Destroy();
        Shown = null;
        if (corner > 0) Mark(line, corner);
    }

    /// <summary>The first corner ahead, or -1; the line begins at the car.</summary>
    static int Next(IReadOnlyList<Vector3> line)
    {
        float metres = 0;
        for (int i = 1; i + 1 < line.Count && metres < Seen; i++)
        {
            Vector3 before = line[i] - line[i - 1], after = line[i + 1] - line[i];
            metres += before.Length();
            // The first piece leads from beside the road onto it.
            if (i > 1 && Vector3.Dot(before, after) < MathF.Cos(Sharp * MathF.PI / 180) * before.Length() * after.Length()) return i;
        }
        return -1;
    }

    void Mark(IReadOnlyList<Vector3> line, int corner)
    {
        Vector3 turn = line[corner], to = Vector3.Normalize(turn - line[corner - 1]), on = Vector3.Normalize(line[corner + 1] - turn);
        // In the lane that one drives in.
        var aside = new Vector2(to.Z, -to.X) * Lane + new Vector2(on.Z, -on.X) * Lane;
        Vector2 middle = Flat(turn) + aside, start = middle - Flat(to) * Leads, end = middle + Flat(on) * Leaves;
        var path = Lines.Rounded([start, middle, end], Rounding);
        Shown = Object.AddChild("Arrows");
        var waypoints = Shown.AddChild("Path");
        float length = Lines.Length(path);
        for (float along = 0; along <= length; along += Spacing)
        {
            var at = Lines.At(path, along).Position;
            waypoints.AddChild("Waypoint", new(at.X, turn.Y + High, at.Y));
        }
        Shown.AddChild("Movers").Add(new ArrowSpawnerNew { arrowPool = Arrow, path = waypoints });
    }

    static Vector2 Flat(Vector3 way) => new(way.X, way.Z);

    static void Build(SceneObject place)
    {
        SceneObject ground = place.AddChild("Ground"), light = ground.AddChild("Light");
        light.Add(new Visible { Shape = LevelShapes.Arrow.Value, Finishes = LevelShapes.Light(Colours.Accent), Glass = true, Mirrors = false, From = Near, Appears = Fades });
        light.LocalPose = new(new(0, Floats, 0), Quaternion.Identity, new(Size));
        light.Add(new Leaning());
        place.Add(new ArrowFollowRepeatly());
        place.Add(new RayCastFollower { Following = ground });
    }

    /// <summary>Leans towards the eye: what lies flat on a road far ahead is only a line.</summary>
    sealed class Leaning : Component
    {
        const float Degrees = 50;

        protected override void OnLateFrame()
        {
            if (VHC_SceneManager.Instance?.mainCamera is not { } eye) return;
            var right = Vector3.Transform(Vector3.UnitX, eye.Object.DrawnPose.Rotation);
            Object.Rotation = Quaternion.CreateFromAxisAngle(right, -Degrees * MathF.PI / 180) * Euler.Along(Object.Parent!.Forward with { Y = 0 });
        }
    }
}
