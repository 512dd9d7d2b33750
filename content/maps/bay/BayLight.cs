using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Clear air, and a sun so low that trees throw their shadows across the hill streets.</summary>
static class BayLight
{
    /// <summary>By night it comes in from the ocean under the bridge, and ends before the quay.</summary>
    static readonly Mist Fog = new(42, 0.3f, new(-900, 250), new(800, 330));

    public static readonly Look Day = Look.Day with { Name = "bay day", SunLight = new(3.45f, 3.05f, 2.42f), Zenith = new(0.16f, 0.40f, 0.78f), Haze = 0.00042f,
        Clouds = 0.35f, Sun = new(-0.391f, 0.731f, -0.559f) };

    public static readonly Look Night = Look.Night with { Name = "bay night", Horizon = new(0.14f, 0.14f, 0.26f), Haze = 0.0006f, Mist = Fog };
}
