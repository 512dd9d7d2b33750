/*
 * Hangs lamps under covered roads and in halls, and leaves their switching to a trigger for each
 * area. Prepare works out the lamps' places from the layout and keeps them in covered; Build turns
 * them into objects. Prepare must therefore run first, or covered is empty and no lamp is made.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Under other roads, under the land and in halls it is dark; whoever drives in finds light.</summary>
sealed class IndoorLights : CityPlace
{
    const float Apart = 9, Ceiling = 4.8f, Shortest = 9, Grid = 13, FromCeiling = 0.4f;

    /// <summary>With the places of the lamps, seen from the middle.</summary>
    IReadOnlyList<(Shelter Area, Vector3[] Lamps)> covered = [];

    public override ModeType[] Modes => Always;

    /// <summary>
    /// Roads covered for 9 or less get no lamps, while halls get them whatever their size.
    /// </summary>
    public override void Prepare(WorldLayout world) => covered =
    [
        .. Winter.Roads(world).Where(place => place.Half.Z * 2 > Shortest).Select(place => (place, Rows(place))),
        .. world.Plan.Halls.Select(hall => (Winter.Under(world, hall), Over(hall))),
    ];

    /// <summary>Two rows along a road.</summary>
    static Vector3[] Rows(Shelter place)
    {
        // A cover 40 long gets 4 pairs, at -15, -5, 5 and 15 from its middle. Half the height is
        // taken off because lamps are placed from the middle, not from the floor.
        int count = Math.Max(1, (int)(place.Half.Z * 2 / Apart));
        return [.. from i in Enumerable.Range(0, count) from side in (float[])[-0.4f, 0.4f]
            select new Vector3(side * place.Half.X, Ceiling - place.Half.Y, ((i + 0.5f) / count * 2 - 1) * place.Half.Z)];
    }

    /// <summary>All over each floor of a hall.</summary>
    static Vector3[] Over(RoofedPlace hall)
    {
        // Rounds down but keeps at least one: 30 across gives 2 lamps, at -7.5 and 7.5.
        int across = Math.Max(1, (int)(hall.Size.X / Grid)), along = Math.Max(1, (int)(hall.Size.Y / Grid));
        // Ceilings count from the floor, so half of High is taken off to reach the middle, and a
        // little more to hang below the ceiling.
        return [.. from ceiling in hall.Ceilings from i in Enumerable.Range(0, across) from k in Enumerable.Range(0, along)
            select new Vector3(((i + 0.5f) / across - 0.5f) * hall.Size.X, ceiling - FromCeiling - hall.High / 2, ((k + 0.5f) / along - 0.5f) * hall.Size.Y)];
    }

    public override void Build(SceneObject root, WorldMap map)
    {
        foreach (var (area, lamps) in covered)
        {
            var middle = root.AddChild("Indoors");
            middle.WorldPose = area.Pose;
            // The lamps are children of the area's middle, so their local places turn with its
            // pose.
            middle.Add(new MetroCityPointLightTrigger { Area = area, lights = [.. lamps.Select(at => Lamp(middle, at))] });
        }
    }

    static SceneObject Lamp(SceneObject middle, Vector3 at)
    {
        var lamp = middle.AddChild("Lamp");
        (lamp.LocalPosition, lamp.LocalRotation, lamp.Active) = (at, Euler.ToRotation(new(90, 0, 0)), false);
        lamp.Add(new Glow { Colour = Colours.Hex(0xFFE2B4), Size = 0.9f });
        lamp.Add(new Light { Colour = Colours.Hex(0xFFE2B4), Power = 5, Reach = 14, Angle = 150 });
        return lamp;
    }
}
