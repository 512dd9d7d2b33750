using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public sealed partial class House
{
    const float BladeFoot = 4.9f;

    /// <summary>A blade now and then, a theatre's roof more seldom; both colour the pavement before them.</summary>
    /// <returns>Whether there is no room for anything else.</returns>
    bool Neon(Vector2 a, Vector2 b, Vector2 outwards, int unit, int units, float heading)
    {
        int colour = NeonThings.Colours[dice.Next(NeonThings.Colours.Length)];
        var middle = Vector2.Lerp(a, b, (unit + 0.5f) / units);
        var light = Facing.Light(colour);
        light *= light;
        if (unit % 2 == 0 && dice.Next(5) < 3)
        {
            site.Props.Add(NeonThings.Blade, CityMesh.Up(Vector2.Lerp(a, b, (unit + 0.02f) / units), Ground + BladeFoot), heading, 1, colour,
                site.Signs.Variant(site.Plan.Neons[dice.Next(site.Plan.Neons.Length)]));
            site.Lamps.Add(new Lamp(CityMesh.Up(middle + outwards * 2, Ground), light * 1.5f, 5.5f, Halo: false));
        }
        if (unit % 4 != 2 || units - unit < 2) return false;
        site.Props.Add(NeonThings.Marquee, CityMesh.Up(middle, Ground + 3.3f), heading, 1, variant: site.Signs.Variant(site.Plan.Neons[dice.Next(site.Plan.Neons.Length)]));
        site.Lamps.Add(new Lamp(CityMesh.Up(middle + outwards * 1.6f, Ground), new(1.3f, 1, 0.6f), 4.2f, Halo: false));
        return true;
    }
}
