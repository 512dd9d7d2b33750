using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A milder sun than by the sea, and a moon that still shows roofs and castle.</summary>
static class EldergateLight
{
    public static readonly Look Day = Look.Day with { Name = "eldergate day", SunLight = new(3.6f, 2.9f, 2.05f), SkyLight = new(1.02f, 1.06f, 1.14f),
        Horizon = new(0.84f, 0.86f, 0.84f), Clouds = 0.62f, Haze = 0.00052f };
    public static readonly Look Night = Look.Night with { Name = "eldergate night", SunLight = new(0.20f, 0.24f, 0.38f), SkyLight = new(0.08f, 0.105f, 0.19f),
        Zenith = new(0.018f, 0.02f, 0.06f), Horizon = new(0.14f, 0.12f, 0.2f), Clouds = 0.55f, Haze = 0.0011f };
}
