using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A high white sun under a deep sky: shade is dark, and red where rock throws light into it.</summary>
static class DesertLight
{
    public static readonly Look Day = Look.Day with { Name = "desert day", Sun = new(-0.6627f, 0.588f, -0.464f), SunLight = new(4.3f, 3.7f, 2.8f), SkyLight = new(1.00f, 1.01f, 1.10f), GroundLight = new(1.10f, 0.72f, 0.46f),
        Zenith = new(0.10f, 0.33f, 0.74f), Horizon = new(0.84f, 0.86f, 0.84f), Clouds = 0.34f, Haze = 0.00062f, Exposure = 0.47f, Heat = 1 };

    /// <summary>The moon is all that lights it, so it draws ruts, stones and ledges.</summary>
    public static readonly Look Night = Look.Night with { Name = "desert night", SunLight = new(0.55f, 0.73f, 1.12f), SkyLight = new(0.11f, 0.155f, 0.27f) };
}
