using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A milder sun than by the sea, and a moon that still shows roofs and castle.</summary>
static class EldergateLight
{
    public static readonly Look Day = Look.Day with { Name = "eldergate day", SunLight = new(3.6f, 2.9f, 2.05f), SkyLight = new(1.02f, 1.06f, 1.14f),
        Horizon = new(0.84f, 0.86f, 0.84f), Clouds = 0.62f, Haze = 0.00052f };
    public static readonly Look Night = Look.Night with { Name = "eldergate night", SunLight = new(0.62f, 0.72f, 1.05f), SkyLight = new(0.13f, 0.165f, 0.28f),
        Zenith = new(0.03f, 0.045f, 0.14f), Horizon = new(0.40f, 0.36f, 0.50f), Clouds = 0.45f, Windows = 2.1f, Haze = 0.0006f };
}
