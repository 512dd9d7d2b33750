using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

public sealed partial class House
{
    /// <summary>A theatre's roof hangs over the names of all shops: from the road it hides none of them. Nor does their ledge cut into its ends.</summary>
    const float MarqueeFoot = HouseStyle.GroundFloor + 0.22f;

    /// <summary>So high that no theatre's roof hides its first letters from the road.</summary>
    const float BladeFoot = 6.9f;

    /// <summary>What is played behind these doors, if they are a theatre's: it has two shops' width.</summary>
    string? ShowAt(int unit, int units)
    {
        int first = unit / 4 * 4 + 2;
        return unit >= first && first + 1 < units ? site.Plan.Neons[(int)(Chance(0.47f + first) * site.Plan.Neons.Length)] : null;
    }

    /// <summary>There a blade would cut through moving pictures and words.</summary>
    bool IsBeforeScreen(Vector2 at)
    {
        const float near = 3, beside = 1.5f;
        return Array.Exists(site.Plan.Screens, screen =>
        {
            var (sin, cos) = MathF.SinCos(screen.Heading * MathF.PI / 180);
            var away = at - screen.Position;
            return screen.Low < BladeFoot + NeonThings.BladeHigh && MathF.Abs(Vector2.Dot(away, new(sin, cos))) < near
                && MathF.Abs(Vector2.Dot(away, new(cos, -sin))) < screen.Size.X / 2 + beside;
        });
    }

    /// <summary>A blade now and then, a theatre's roof more seldom; both colour the pavement before them.</summary>
    void Neon(Vector2 a, Vector2 b, Vector2 outwards, int unit, int units, float heading, string? show)
    {
        float wide = Vector2.Distance(a, b) / units;
        int colour = NeonThings.Colours[dice.Next(NeonThings.Colours.Length)];
        var middle = Vector2.Lerp(a, b, (unit + 0.5f) / units);
        var light = Facing.Light(colour);
        light *= light;
        if (unit % 2 == 0 && dice.Next(5) < 3)
        {
            int word = dice.Next(site.Plan.Neons.Length);
            var at = Vector2.Lerp(a, b, (unit + 0.02f) / units);
            if (!IsBeforeScreen(at))
            {
                site.Props.Add(NeonThings.Blade, CityMesh.Up(at, Ground + BladeFoot), heading, 1, colour, site.Signs.Variant(show ?? site.Plan.Neons[word]));
                taken.Add((unit * wide - 0.3f, unit * wide + 0.5f, BladeFoot, BladeFoot + NeonThings.BladeHigh));
            }
            site.Lamps.Add(new Lamp(CityMesh.Up(middle + outwards * 2, Ground), light * 1.2f, 5.5f, Halo: false));
        }
        if (show is null || unit % 4 != 2) return;
        middle = Vector2.Lerp(a, b, (unit + 1f) / units);
        site.Props.Add(NeonThings.Marquee, CityMesh.Up(middle, Ground + MarqueeFoot), heading, 1, variant: site.Signs.Variant(show));
        site.Lamps.Add(new Lamp(CityMesh.Up(middle + outwards * 1.6f, Ground), new(1, 0.76f, 0.45f), 4.2f, Halo: false));
        taken.Add((unit * wide, (unit + 2) * wide, MarqueeFoot, MarqueeFoot + 1.3f));
    }
}
