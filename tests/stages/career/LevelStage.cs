using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A level of the career, opened as its button does.</summary>
abstract class LevelStage : DrivingStage
{
    protected static StartPointScript Runner => StartPointScript.Instance!;

    /// <summary>Puts the car before something, in metres along its z, and lets it roll.</summary>
    protected static void Before(SceneObject place, float metres, float kmh = 0)
    {
        var pose = place.WorldPose;
        Roll(pose with { Position = pose.Position - pose.Forward * metres }, kmh);
    }
}
