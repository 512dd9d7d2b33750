using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Sun that comes in from the ends of the streets, and a night that a million lamps keep from getting dark.</summary>
static class UrbanLight
{
    public static readonly Look Day = Look.Day with { Name = "urban day", SunLight = new(3.5f, 3.04f, 2.4f), Horizon = new(0.80f, 0.84f, 0.88f), Haze = 0.0005f };

    public static readonly Look Night = Look.Night with
    {
        Name = "urban night", SunLight = new(0.10f, 0.13f, 0.22f), SkyLight = new(0.115f, 0.12f, 0.19f), GroundLight = new(0.15f, 0.105f, 0.075f),
        Zenith = new(0.02f, 0.028f, 0.075f),
        Horizon = new(0.33f, 0.22f, 0.24f), CloudLit = new(0.26f, 0.2f, 0.26f), CloudShade = new(0.09f, 0.075f, 0.12f), Stars = 0.6f, Windows = 1.9f, Haze = 0.0005f,
    };
}
