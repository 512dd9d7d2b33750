using Quarv.Engine;

namespace Quarv.Content;

static class MapCatalogue
{
    const MapFeatures City = MapFeatures.DriverMissions | MapFeatures.Businesses | MapFeatures.Houses | MapFeatures.Races | MapFeatures.Border | MapFeatures.Career | MapFeatures.TrafficDriving;

    public static readonly MapScene[] Scenes =
    [
        new(Constants.MultiplayerSceneDay, "Ocean City", "Evening by the sea", "ocean", OceanPlan.Create, Look.Dusk, City) { Snowmen = [1] },
        new(Constants.MultiplayerSceneNight, "Ocean City", "Night by the sea", "ocean", OceanPlan.Create, Look.Night, City | MapFeatures.ParkingRace | MapFeatures.Pumpkins) { Snowmen = [2] },
        new(Constants.EldergateDay, "Eldergate", "The walled town by day", "eldergate", EldergatePlan.Create, EldergateLight.Day),
        new(Constants.EldergateNight, "Eldergate", "Lamplight on old stones", "eldergate", EldergatePlan.Create, EldergateLight.Night),
    ];

    public static void Fill()
    {
        foreach (var scene in Scenes) MapMaker.Define(scene);
    }
}
