using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A clear sky for the glass to mirror, a sun that looks along the avenues, and nights that are never quite dark.</summary>
static class MetroLight
{
    public static readonly Look Day = Look.Day with { Name = "metro day", Sun = new(-0.180f, 0.788f, -0.589f), SunLight = new(2.7f, 2.42f, 2.02f),
        Zenith = new(0.15f, 0.36f, 0.74f), Haze = 0.0005f, Clouds = 0.5f };

    public static readonly Look Night = Look.Night with { Name = "metro night", SunLight = new(0.14f, 0.18f, 0.30f), SkyLight = new(0.09f, 0.12f, 0.22f),
        Horizon = new(0.20f, 0.13f, 0.24f), Haze = 0.0007f };
}
