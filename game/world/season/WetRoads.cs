using Quarv.Engine;

namespace Quarv;

/// <summary>Rain and slush both wet the roads of a scene; the wetter of them is seen.</summary>
public static class WetRoads
{
    public static float Rain { get; set { field = value; Show(); } }
    public static float Slush { get; set { field = value; Show(); } }

    /// <summary>Another scene begins dry.</summary>
    public static void Dry() => (Rain, Slush, WorldPicture.Overcast) = (0, 0, 0);

    static void Show() => WorldPicture.Wet = MathF.Max(Rain, Slush);
}
