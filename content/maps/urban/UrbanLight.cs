using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Low sun that comes in from the ends of the streets.</summary>
static class UrbanLight
{
    public static readonly Look Day = Look.Day with { Name = "urban day" };

    public static readonly Look Night = Look.Night with { Name = "urban night" };
}
