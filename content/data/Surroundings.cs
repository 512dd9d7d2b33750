using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What shining things mirror where the real sky would look wrong: the lamps and walls of halls.</summary>
static class Surroundings
{
    static readonly Look
        studio = Hall("studio", new(0.03f, 0.04f, 0.07f), new(0.30f, 0.34f, 0.42f), new(0.96f, 0.98f, 1)),
        party = Hall("party", new(0.10f, 0.02f, 0.10f), new(0.62f, 0.16f, 0.34f), new(1, 0.86f, 0.72f)),
        garage = Hall("garage", new(0.02f, 0.03f, 0.05f), new(0.22f, 0.20f, 0.18f), new(0.95f, 0.88f, 0.76f));

    public static void Fill()
    {
        Assets.Add("ReflectionProbes/AllCars/ReflectionProbe-0", () => studio);
        Assets.Add("ReflectionProbes/AllCars/_ReflectionProbe-0", () => party);
        Assets.Add("ReflectionProbes/ReflectionProbe-1", () => garage);
        Assets.Add("ReflectionProbes/gokyuzu_gunduz4", () => Look.Day);
    }

    /// <summary>Bright fields overhead, as strips of lamps, over walls in the colour of the horizon.</summary>
    static Look Hall(string name, Vector3 roof, Vector3 walls, Vector3 lamps) =>
        Look.Day with { Name = name, Zenith = roof, Horizon = walls, SunGlow = lamps, CloudLit = lamps, CloudShade = lamps * 0.4f,
            Clouds = 0.62f, Stars = 0 };
}
