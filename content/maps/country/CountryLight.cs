using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Six hours of one valley, so that nobody takes one card for another.</summary>
static class CountryLight
{
    public static readonly Look Day = Look.Day with { Name = "valley day", SkyLight = new(1.14f, 1.24f, 1.36f), Haze = 0.00030f, Clouds = 0.45f };

    public static readonly Look Morning = Look.Dusk with { Name = "valley morning", SunLight = new(2.7f, 1.9f, 1.15f), SkyLight = new(1.02f, 0.98f, 1.02f),
        Zenith = new(0.36f, 0.50f, 0.70f), Horizon = new(0.95f, 0.86f, 0.78f), CloudLit = new(1, 0.88f, 0.78f), CloudShade = new(0.62f, 0.62f, 0.70f),
        Clouds = 0.35f, Lamps = 0.25f, Windows = 0.4f, Exposure = 0.72f, Haze = 0.0016f, Hollows = 0.42f };

    /// <summary>The moon stands high: seen from the hills, the shade of each tree lies round its foot.</summary>
    public static readonly Look Festival = Look.Night with { Name = "festival night", Sun = Look.Towards(140, 70), SunLight = new(0.22f, 0.26f, 0.56f), SkyLight = new(0.13f, 0.12f, 0.28f),
        Horizon = new(0.50f, 0.27f, 0.50f), Zenith = new(0.045f, 0.04f, 0.17f), Haze = 0.0005f };

    /// <summary>A moon that shows the mountain.</summary>
    public static readonly Look Moon = Look.Night with { Name = "moonlight", SunLight = new(0.50f, 0.64f, 1.02f), SkyLight = new(0.115f, 0.16f, 0.29f),
        Zenith = new(0.025f, 0.075f, 0.21f), Horizon = new(0.17f, 0.27f, 0.46f), Clouds = 0.25f, Haze = 0.0005f, Towns = new(0.52f, 0.27f, 0.05f), Hollows = 0.32f };

    public static readonly Look Forest = Look.Day with { Name = "forest day", SunLight = new(3.9f, 3.3f, 2.3f), SkyLight = new(0.72f, 0.86f, 0.82f), Haze = 0.0011f, Clouds = 0.35f };

    public static readonly Look Snow = Look.Day with { Name = "snow light", SunLight = new(3.3f, 3.1f, 2.9f), Zenith = new(0.14f, 0.34f, 0.70f), Clouds = 0.3f, Haze = 0.0002f };
}
