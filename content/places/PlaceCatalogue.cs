using Quarv.Engine;

namespace Quarv.Content;

static class PlaceCatalogue
{
    static readonly CityPlace[] all =
    [
        new Winter(),
        new Rain(),
        new Slipstream(),
        new IndoorLights(),
        new Snowmen(),
        new HalloweenCity(),
        new ChristmasTree(),
        new BellTower(),
        new Trains(),
        new StreetSteam(),
        new GirderDrops(),
        new BrightScreens(),
        new ShopLife(),
        new CityBirds(),
        new Boats(),
        new DesertAir(),
        new AtLeisure(),
        new StopShelters(),
        new FountainWater(),
        new CarWash(),
        new FestivalNight(),
        new DriverMissions(),
        new DriftMissions(),
        new Valet(),
        new Dealer(),
        new Businesses(),
        new Pickups(),
        new SpeedTraps(),
        new DragRaces(),
        new StreetRacing(),
        new CityCalls(),
        new Borders(),
        new FootballPitch(),
        new Houses(),
        new LockedDoors(),
    ];

    public static void Prepare(WorldLayout world)
    {
        foreach (var place in all) place.Prepare(world);
    }

    public static void Build(SceneObject root, WorldMap map)
    {
        foreach (var place in all)
            if (place.Modes.Contains(ModeManager.type)) place.Build(root, map);
    }
}
