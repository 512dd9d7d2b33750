using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Points from the edge of the minimap to the target of a mission. Features set the target and switch its object on and off.</summary>
public sealed class MinimapIndicator : Component
{
    const float Range = 120;

    static readonly string[] quietLevels = ["ta", "rl"];

    public static MinimapIndicator? instance { get => field.Live(); private set; }

    public SceneObject? targetPoint { get => field.Live(); set; }

    protected override void OnStarted()
    {
        if (ModeManager.Played == ModeManager.FreeRide || quietLevels.Contains(Prefstore.GetString("levelHeader"))) Object.Active = false;
        instance = this;
    }

    protected override void OnLateFrame()
    {
        if (targetPoint is not { } target || ThisPlayer.Position is not { } centre) return;
        var way = (target.Position - centre) with { Y = 0 };
        float metres = way.Length();
        var at = metres <= Range ? target.Position : centre + way * (Range / metres);
        Object.WorldPose = new(at, metres < 0.1f ? Object.Rotation : Euler.Along(way), Vector3.One);
    }
}
