using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Snow on the streets and in the air, in its months or all year.</summary>
sealed class Winter : CityPlace
{
    /// <summary>Metres from the road up to what lies over it.</summary>
    const float Clear = 5.6f;

    /// <summary>How much farther than the road on it a bridge covers what lies below.</summary>
    const float Eaves = 3.5f;

    IReadOnlyList<Shelter> bridges = [];

    public override ModeType[] Modes => Always;

    public override void Prepare(WorldLayout world) => bridges = Bridges(world);

    public static IReadOnlyList<Shelter> Bridges(WorldLayout world) => [.. Roads(world), .. world.Plan.Halls.Select(hall => Under(world, hall))];

    /// <summary>Where roads run under others, or under the land.</summary>
    public static IEnumerable<Shelter> Roads(WorldLayout world) => CoveredRoad.In(world).Select(zone =>
        new Shelter(zone.Pose with { Position = zone.Pose.Position + Vector3.UnitY * (Clear / 2) }, new(zone.Width / 2 + 4, Clear / 2 + 0.5f,
            zone.Length / 2 + Eaves)));

    public static Shelter Under(WorldLayout world, RoofedPlace hall)
    {
        var middle = WorldLayout.Facing(world.OnGround(hall.Middle), new(MathF.Sin(hall.Heading * MathF.PI / 180), MathF.Cos(hall.Heading * MathF.PI / 180)));
        return new(middle with { Position = middle.Position + Vector3.UnitY * (hall.High / 2) }, new(hall.Size.X / 2, hall.High / 2 + 0.5f, hall.Size.Y / 2));
    }

    public override void Build(SceneObject root, WorldMap map)
    {
        if ((map.Features & (MapFeatures.Winter | MapFeatures.Snow)) == 0) return;
        var winter = root.AddChild("Winter");
        var flakes = winter.AddChild("Flakes");
        flakes.Add(new DryCabin(flakes.Add(new Falling { Count = 2200, Side = 22, Size = 0.048f }), bridges));
        winter.Add(new WinterSeasonController { IsWhiteAllYear = map.Features.HasFlag(MapFeatures.Snow), snowParticle = flakes });
        winter.AddChild("Breath").Add(new ColdBreath());
        winter.Add(new WinterController());
        winter.Add(new WinterTireGameplayManager { Warns = Warn });
    }

    /// <summary>Nothing falls under bridges, nor inside the car that carries the player.</summary>
    internal sealed class DryCabin(Falling falling, IEnumerable<Shelter> bridges) : Component
    {
        static readonly Vector3 room = new(14, 6, 14);
        readonly Shelter[] shelters = [default, .. bridges];

        protected override void OnFrame()
        {
            falling.Shelters = shelters;
            // Nor does it fall in the houses that he enters.
            if (CharacterHouseSystem.Instance is { Inside: not null } && ThisPlayer.Place is { } guest) shelters[0] = new(guest.DrawnPose, room);
            else if ((ThisPlayer.Place?.Get<VHC_CarControllerV3>() ?? ThisPlayer.Car) is { } car) shelters[0] = VHC_Camera.BodyOf(car);
        }
    }

    static void Warn() => Scenes.Find<Toasts>()?.Show(Icons.Snow, "Summer tyres slide",
        "The garage has winter tyres for this car, and the options end the snow");
}
