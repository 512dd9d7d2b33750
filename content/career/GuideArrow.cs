using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Floats before the camera and points to where the level goes on, where no line leads along the streets.</summary>
sealed class GuideArrow : Component
{
    const float Ahead = 4, High = 1.15f, Hidden = 14, Softness = 8;

    /// <summary>Degrees by which it leans towards the eye, or one would see only its edge.</summary>
    const float Leans = 42;

    readonly Finishes finishes = LevelShapes.Light(Colours.White);
    Visible arrow = null!;

    /// <summary>Where to, and in whose colour. In a level it is the next place.</summary>
    public Func<SceneObject?> Leads { get; init; } = static () => StartPointScript.Instance is { IsOver: false } level ? level.Goal : null;
    public Func<Color> Colour { get; init; } = static () => SeriesLook.Of(StartPointScript.Instance!.Level).Colour;

    Quaternion way = Quaternion.Identity;

    protected override void OnCreated() =>
        arrow = Object.Add(new Visible { Shape = LevelShapes.Needle.Value, Finishes = finishes, Glass = true, Mirrors = false });

    protected override void OnLateFrame()
    {
        var goal = Leads();
        var car = ThisPlayer.Position;
        bool isLed = DGraph.Instance is { Line.Count: > 1 };
        arrow.Enabled = goal is not null && !isLed && car is { } at && Vector3.Distance(goal.Position, at) > Hidden;
        if (!arrow.Enabled || VHC_SceneManager.Instance?.activePlayerCamera?.cam.Object.DrawnPose is not { } eye) return;
        LevelShapes.Paint(finishes, Colour(), 1);
        way = Quaternion.Slerp(way, Euler.Along((goal!.Position - car!.Value) with { Y = 0 }), 1 - MathF.Exp(-Softness * Clock.Delta));
        Vector3 up = Vector3.Transform(Vector3.UnitY, eye.Rotation), right = Vector3.Transform(Vector3.UnitX, eye.Rotation);
        var leans = Quaternion.CreateFromAxisAngle(right, -Leans * MathF.PI / 180);
        Object.WorldPose = new(eye.Position + eye.Forward * Ahead + up * High, leans * way, Vector3.One);
    }
}
