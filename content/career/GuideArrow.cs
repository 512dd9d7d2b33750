using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Lies on the ground before the car and points to where the level goes on, where no line leads along the streets.</summary>
sealed class GuideArrow : Component
{
    const float Hidden = 14, Softness = 8, Over = 0.06f;

    readonly Finishes finishes = LevelShapes.Light(Colours.White);
    Visible arrow = null!;

    /// <summary>Where to, and in whose colour. In a level it is the next place.</summary>
    public Func<SceneObject?> Leads { get; init; } = static () => StartPointScript.Instance is { IsOver: false } level ? level.Goal : null;
    public Func<Color> Colour { get; init; } = static () => SeriesLook.Of(StartPointScript.Instance!.Level).Colour;

    Quaternion way = Quaternion.Identity;

    protected override void OnCreated() =>
        (arrow = Object.Add(new Visible { Shape = LevelShapes.Marker.Value, Finishes = finishes, Glass = true, Mirrors = false })).Enabled = false;

    protected override void OnLateFrame()
    {
        var goal = Leads();
        var car = ThisPlayer.Car?.Object;
        bool wasShown = arrow.Enabled, isLed = DGraph.Instance is { Line.Count: > 1 };
        arrow.Enabled = goal is not null && !isLed && car is not null && Vector3.Distance(goal.Position, car.Position) > Hidden;
        if (!arrow.Enabled) return;
        LevelShapes.Paint(finishes, Colour(), 0.8f);
        var there = Euler.Along((goal!.Position - car!.Position) with { Y = 0 });
        way = wasShown ? Quaternion.Slerp(way, there, 1 - MathF.Exp(-Softness * Clock.Delta)) : there;
        // On a ramp it lies as the car stands.
        var pose = car.DrawnPose;
        Vector3 up = Vector3.Transform(Vector3.UnitY, pose.Rotation), to = Vector3.Transform(Vector3.UnitZ, way);
        Object.WorldPose = new(pose.Position - (VHC_CarControllerV3.RootHeight - Over) * up, Euler.Along(Vector3.Normalize(to - up * Vector3.Dot(to, up))), Vector3.One);
    }
}
