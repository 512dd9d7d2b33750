using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A high white sun under a deep sky: shade is dark, and red where rock throws light into it.</summary>
static class DesertLight
{
    public static readonly Look Day = Look.Day with { Name = "desert day", Sun = new(-0.6627f, 0.588f, -0.464f), SunLight = new(4.3f, 3.7f, 2.8f), SkyLight = new(1.00f, 1.01f, 1.10f), GroundLight = new(1.10f, 0.72f, 0.46f),
        Zenith = new(0.10f, 0.33f, 0.74f), Horizon = new(0.84f, 0.86f, 0.84f), Clouds = 0.34f, Haze = 0.00062f, Exposure = 0.47f, Heat = 1 };
}
