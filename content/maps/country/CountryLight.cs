using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Six hours of one valley, so that nobody takes one card for another.</summary>
static class CountryLight
{
    public static readonly Look Day = Look.Day with { Name = "valley day", SkyLight = new(1.14f, 1.24f, 1.36f), Haze = 0.00030f, Clouds = 0.45f };

    public static readonly Look Morning = Look.Dusk with { Name = "valley morning", SunLight = new(2.7f, 1.9f, 1.15f), SkyLight = new(1.02f, 0.98f, 1.02f),
        Zenith = new(0.36f, 0.50f, 0.70f), Horizon = new(0.95f, 0.86f, 0.78f), CloudLit = new(1, 0.88f, 0.78f), CloudShade = new(0.62f, 0.62f, 0.70f),
        Clouds = 0.35f, Lamps = 0.25f, Windows = 0.4f, Exposure = 0.72f, Haze = 0.0016f };

    public static readonly Look Festival = Look.Night with { Name = "festival night", Horizon = new(0.20f, 0.12f, 0.26f), Zenith = new(0.03f, 0.02f, 0.09f), Haze = 0.0005f };

    /// <summary>A moon that shows the mountain.</summary>
    public static readonly Look Moon = Look.Night with { Name = "moonlight", SunLight = new(0.26f, 0.33f, 0.5f), SkyLight = new(0.085f, 0.11f, 0.2f),
        Zenith = new(0.02f, 0.045f, 0.12f), Horizon = new(0.13f, 0.19f, 0.33f), Clouds = 0.25f, Haze = 0.0004f };

    public static readonly Look Forest = Look.Day with { Name = "forest day", SunLight = new(3.9f, 3.3f, 2.3f), SkyLight = new(0.72f, 0.86f, 0.82f), Haze = 0.0011f, Clouds = 0.35f };

    public static readonly Look Snow = Look.Day with { Name = "snow light", SunLight = new(3.3f, 3.1f, 2.9f), Zenith = new(0.14f, 0.34f, 0.70f), Clouds = 0.3f, Haze = 0.0002f };
}
