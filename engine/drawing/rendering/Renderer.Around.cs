using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>What lies round the thing that shines most, as a picture of all directions for paint, glass and wet roads to mirror.</summary>
sealed partial class Renderer
{
    const int Wide = 512, FaceSize = 128;
    const float FaceFov = 94, Reach = 260, Near = 0.4f;

    /// <summary>Large things that are not worth mirroring from farther off.</summary>
    const float MovedTooFar = 12;

    /// <summary>So small a picture shows forms that are meant for so many times the distance.</summary>
    const float Coarse = 5;

    /// <summary>Three of its points, at a metre.</summary>
    const float Speck = 0.04f;

    static readonly (Vector3 Way, Vector3 Up)[] faces =
    [
        (Vector3.UnitZ, Vector3.UnitY), (Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitY),
        (Vector3.UnitY, -Vector3.UnitZ), (-Vector3.UnitY, Vector3.UnitZ),
    ];

    readonly Brush fold = new(Shaders.SheetCorners, Shaders.Fold);
    readonly Negative face = new(FaceSize, FaceSize);
    readonly Plate globe = new(Wide, Wide / 2);
    Vector3 stood = new(float.MaxValue);
    Look? lookedIn;
    int nextFace;
    float owed;

    /// <summary>With a probe, its picture is mirrored instead.</summary>
    (uint Picture, float Blur) Surroundings() =>
        ReflectionProbe.Shown is [.., { Mirrored: { } painted }] ? (SkyOf(painted), 2) : effort.Plain ? (skyPicture, 2) : (globe.Picture, 0);

    void LookAround(in Sight sight)
    {
        if (effort.Plain || ReflectionProbe.Shown is [.., { Mirrored: not null }]) return;
        var at = Shining(sight);
        bool anew = lookedIn != look || Vector3.Distance(at, stood) > MovedTooFar;
        (stood, lookedIn) = (at, look);
        owed = anew ? faces.Length : owed + effort.Mirrored;
        if (owed < 1) return;
        for (; owed >= 1; owed--)
        {
            Draw(nextFace, at);
            nextFace = (nextFace + 1) % faces.Length;
        }
        globe.Blurred(TextureWrap.Repeat);
    }

    /// <summary>The middle of what is largest on the screen among things with a clear coat; the eye itself if there is none.</summary>
    Vector3 Shining(in Sight sight)
    {
        var (best, place) = (0f, sight.Eye);
        foreach (ref readonly var thing in CollectionsMarshal.AsSpan(solids))
        {
            if (thing.Of is not { Finishes.Shines: true, Mirrors: true, IsExtra: false, Stands: false, Figure: null }) continue;
            var middle = Vector3.Transform(thing.Shape.Centre, thing.Pose);
            // Whatever was mirrored last keeps its place until something else is clearly larger.
            float size = thing.Shape.Radius / (Vector3.Distance(middle, sight.Eye) + 0.1f) * (Vector3.Distance(middle, stood) < 3 ? 1.5f : 1);
            if (size > best) (best, place) = (size, middle with { Y = middle.Y + 0.3f });
        }
        return place;
    }

    void Draw(int number, Vector3 at)
    {
        var (way, up) = faces[number];
        var lens = new Lens(new Sight(at, at + way, FaceFov, up), 1, Near, Horizon.Farthest);
        Onto(face.Whole, FaceSize, FaceSize, lens);
        SetLight(lens);
        foreach (var visible in Visible.Shown)
        {
            if (visible.Shape is not { } shape || visible.Glass || visible.Figure is not null) continue;
            var pose = visible.Object.DrawnPose;
            var matrix = pose.ToMatrix();
            var middle = Vector3.Transform(shape.Centre, matrix);
            float away = Vector3.Distance(middle, at), form = away * Coarse;
            if (form < visible.From || form >= visible.To) continue;
            // Not the thing itself, nor its parts.
            if (away + shape.Radius < 3.2f || shape.Radius < 1.6f && away < 3.5f || away > shape.Radius + 60 || Holds(shape, matrix, at) || !lens.Sees(middle, shape.Radius)) continue;
            Draw(new Thing(visible, shape, matrix, away, middle, shape.Radius));
        }
        foreach (var part in sceneries)
        {
            part.Look(lens, 1 / Coarse, Speck);
            DrawScenery(part);
        }
        // Mirrored stars would glitter on every car.
        DrawSky(lens, soft: look.Stars > 0 ? 3 : 0);
        Rlgl.DisableDepthTest();
        Rlgl.EnableFramebuffer(globe.Target);
        Rlgl.Viewport(0, 0, globe.Width, globe.Height);
        fold.Set("ahead", way);
        fold.Set("right", lens.Right);
        fold.Set("up", lens.Up);
        fold.Set("wide", lens.Reading.Z);
        fold.With(0, face.Colours.Picture).Draw(sheet);
        Rlgl.EnableDepthTest();
    }

    static bool Holds(Shape shape, in Matrix4x4 pose, Vector3 place)
    {
        if (!Matrix4x4.Invert(pose, out var back)) return true;
        var within = Vector3.Transform(place, back);
        return within == Vector3.Clamp(within, shape.Low, shape.High);
    }
}
