using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

// The inner mirror hangs on an arm from the upper edge of the windscreen, where it hides no road.
partial class CabinBuilder
{
    /// <summary>It is turned to the driver.</summary>
    public const float MirrorTurn = 0.38f;

    /// <summary>Degrees by which it hangs aslant, so that the driver sees it level.</summary>
    public const float MirrorRoll = -7;

    /// <summary>Half its glass and how far that lies before the middle.</summary>
    public static readonly Vector2 MirrorGlass = new(0.170f, 0.040f);
    public const float MirrorBefore = 0.0115f;

    // As shares of how far it is from the eye: so it takes the same part of the view in each car.
    const float Wide = 0.38f, High = 0.108f, Aside = 0.76f, Gap = 0.045f, Highest = 0.50f;

    /// <summary>The middle of the inner mirror.</summary>
    public static Vector3 MirrorOf(CarShape car)
    {
        var eye = new Seating(car).Eye;
        var (ahead, rise) = UpperEdge(car, eye);
        float far = Math.Clamp(ahead - 0.03f, 0.18f, 0.42f);
        return eye + far * new Vector3(Aside, MathF.Min(rise, Highest) - Gap - High / 2, 1);
    }

    /// <summary>How far before the eye the roof's lining ends, and how steeply he looks up there.</summary>
    static (float Ahead, float Rise) UpperEdge(CarShape car, Vector3 eye)
    {
        var edge = new CabinForm(car, new(car)).Shell(0, CarBuilder.ScreenTop);
        return (edge.Z - eye.Z, (edge.Y - 0.03f - eye.Y) / (edge.Z - eye.Z));
    }

    /// <summary>Its round foot sits on the glass where one looks past its upper edge.</summary>
    static Vector3 MirrorFoot(CarShape car)
    {
        CabinForm cabin = new(car, new(car));
        bool Holds(Vector3 p)
        {
            float x = MathF.Abs(p.X), low = cabin.Shell(0, 0).Y, top = cabin.RoofTop(x, p.Z) - 0.034f;
            return p.Y < top && cabin.OutlineAt(Math.Clamp((p.Y - low) / (top - low), 0, 1)).Distance(x, p.Z) < -0.03f;
        }
        Vector3 at = MirrorOf(car), eye = new Seating(car).Eye;
        float far = at.Z - eye.Z, high = High * far;
        Vector3 way = Vector3.Normalize(at - eye + new Vector3(0, high * 0.5f + Gap * far, 0)), foot = at + new Vector3(0, high * 0.5f + Gap * far, 0);
        while (Holds(foot) && foot.Z < at.Z + 0.3f) foot += 0.003f * way;
        return foot;
    }

    /// <summary>From the foot of the mirror up behind the edge of the roof that the driver sees.</summary>
    static void AddMirrorHolder(CarModel model, CarShape car, Vector3 eye)
    {
        Vector3 foot = MirrorFoot(car), top = foot;
        while (OverRoofEdge(top, eye) < 0.02f) top.Y += 0.005f;
        float far = foot.Z - eye.Z;
        model.Add(CarSlot.Interior, Solids.Box((foot + top) / 2, new(0.04f * far, top.Y - foot.Y + 0.01f, 0.012f), 0.005f));
    }

    static void AddMirror(CarModel model, CarShape car)
    {
        Vector3 at = MirrorOf(car), eye = new Seating(car).Eye;
        float far = at.Z - eye.Z, wide = Wide * far, high = High * far;
        var turn = Matrix4x4.CreateRotationZ(MirrorRoll * MathF.PI / 180) * Matrix4x4.CreateRotationY(MirrorTurn);
        // A shell with a round back, and a frame whose round corners lie over those of the glass.
        model.Add(CarSlot.Interior, Solids.Pebble(at + Vector3.TransformNormal(new(0, 0, 0.0095f), turn), new(wide * 0.985f, high * 0.97f, 0.034f), 3.6f, 40, 12, turn));
        model.Add(CarSlot.Gloss, Solids.Box(at + Vector3.TransformNormal(new(0, 0, -0.0075f), turn), new(wide * 0.90f, high * 0.76f, 0.005f), 0.002f, turn));
        (float Wide, float High, float Round, float Z)[] frame = [(0.5f, 0.5f, 5, 0.001f), (0.5f, 0.5f, 5, -0.0090f), (0.492f, 0.475f, 5, -0.0135f), (0.466f, 0.405f, 6, -0.0145f), (0.436f, 0.352f, 8, -0.0122f)];
        var (halves, heights, rounds, deep) = (new Curve([.. frame.Select((at, i) => ((float)i, at.Wide))]), new Curve([.. frame.Select((at, i) => ((float)i, at.High))]),
            new Curve([.. frame.Select((at, i) => ((float)i, at.Round))]), new Curve([.. frame.Select((at, i) => ((float)i, at.Z))]));
        model.Add(CarSlot.Interior, Skin.Of((way, part) =>
        {
            var (half, tall, round, z) = (halves.At(part), heights.At(part), rounds.At(part), deep.At(part));
            var (sin, cos) = MathF.SinCos(way * MathF.PI);
            static float Squared(float x, float round) => MathF.CopySign(MathF.Pow(MathF.Abs(x), 2 / round), x);
            return at + Vector3.TransformNormal(new(half * wide * Squared(sin, round), tall * high * Squared(cos, round), z), turn);
        }, [.. Enumerable.Range(0, 73).Select(i => i / 36f)], [0, 1, 2, 3, 4]));
        var foot = MirrorFoot(car);
        CabinForm cabin = new(car, new(car));
        var joint = at + Vector3.TransformNormal(new(0, high * 0.15f, 0.010f), turn);
        Vector3 arm = foot - joint, glass = cabin.Shell(0, 0.95f) - cabin.Shell(0, 0.85f);
        static Matrix4x4 Along(Vector3 way) => Matrix4x4.CreateRotationX(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length())) * Matrix4x4.CreateRotationY(MathF.Atan2(way.X, way.Z));
        model.Add(CarSlot.Accent, Solids.Pebble((foot + joint) / 2, new(0.022f * far, 0.022f * far, arm.Length() + 0.004f), 4, 16, 8, Along(arm)));
        model.Add(CarSlot.Interior, Solids.Pebble(foot, new(0.10f * far, 0.03f * far, 0.10f * far), 2.6f, 28, 8, Along(-glass)));
        if (UpperEdge(car, eye).Rise <= Highest) return;
        // Under a high roof a flat housing on the glass leads up to its edge.
        Vector3 roof = cabin.Shell(0, CarBuilder.ScreenTop) with { X = foot.X } - new Vector3(0, 0.01f, 0.03f), up = roof - foot;
        model.Add(CarSlot.Interior, Solids.Pebble((foot + roof) / 2, new(0.09f * far, 0.02f * far, up.Length() + 0.05f * far), 6, 20, 8, Along(up)));
    }
}
