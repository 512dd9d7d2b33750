using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Shows a ring: bright while it is open, faint while it is the next one. Its strokes turn.</summary>
sealed class RingView(Checkpoint ring, Finishes finishes, Color colour, SceneObject beam, SceneObject strokes) : Component
{
    const float Faint = 0.3f, DegreesPerSecond = 30;

    CheckpointState shown;

    protected override void OnFrame()
    {
        strokes.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, DegreesPerSecond * MathF.PI / 180 * Clock.Delta);
        if (shown == ring.State) return;
        shown = ring.State;
        beam.Active = shown == CheckpointState.Open;
        LevelShapes.Paint(finishes, colour, shown == CheckpointState.Open ? 1 : Faint);
    }
}

/// <summary>Tells the driver by its colour how his car stands in a bay.</summary>
sealed class BayView(StopArea area, Finishes finishes, Color colour) : Component
{
    StopFit? shown;

    protected override void OnFrame()
    {
        if (shown == area.Fit) return;
        shown = area.Fit;
        LevelShapes.Paint(finishes, shown switch { StopFit.Away => colour, StopFit.Lined => Colours.Cash, _ => Colours.Gold }, 1);
    }
}
