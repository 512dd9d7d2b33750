using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the weather asks of those who are out.</summary>
enum Outdoors { Fair, Night, Rain, Snow }

static class Outside
{
    public static Outdoors Now => WorldPicture.Snow > 0.5f ? Outdoors.Snow : WetRoads.Rain > 0.5f ? Outdoors.Rain : WorldPicture.Look.Stars > 0.5f ? Outdoors.Night : Outdoors.Fair;

    /// <summary>Whether a place is on sand with water near by; a desert has none.</summary>
    public static bool IsBeach(Vector3 place)
    {
        const float near = 20, far = 80;
        if (WorldMap.Instance is not { } map || !Physics.Ray(place + Vector3.UnitY, -Vector3.UnitY, out var hit, 2.5f, Layers.Mask("Road"))
            || GroundKind.Of(hit.Surface) != GroundKind.Sand) return false;
        for (float away = near; away <= far; away += near)
            for (int way = 0; way < 8; way++)
                if (map.Layout.IsWater(new(place.X + away * MathF.Cos(way * MathF.PI / 4), place.Z + away * MathF.Sin(way * MathF.PI / 4)))) return true;
        return false;
    }
}
