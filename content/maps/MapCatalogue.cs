using Quarv.Engine;

namespace Quarv.Content;

static class MapCatalogue
{
    const MapFeatures Port = MapFeatures.City | MapFeatures.DriverMissions | MapFeatures.Businesses | MapFeatures.Houses | MapFeatures.Races | MapFeatures.Border | MapFeatures.Career | MapFeatures.TrafficDriving;

    const MapFeatures Bay = MapFeatures.City | MapFeatures.DriverMissions | MapFeatures.Businesses | MapFeatures.Houses | MapFeatures.Races | MapFeatures.Drift | MapFeatures.Winter;

    const MapFeatures Urban = MapFeatures.City | MapFeatures.Businesses | MapFeatures.Races | MapFeatures.Border | MapFeatures.Winter;
    const MapFeatures Metro = MapFeatures.City | MapFeatures.DriverMissions | MapFeatures.Businesses | MapFeatures.Houses | MapFeatures.Races;

    public static readonly MapScene[] Scenes =
    [
        new(Constants.MultiplayerSceneDay, "Zadu City", "Evening by the sea", "ocean", OceanPlan.Create, Look.Dusk, Port | MapFeatures.Winter) { Rain = 0.1f },
        new(Constants.MultiplayerSceneNight, "Zadu City", "Night by the sea", "ocean", OceanPlan.Create, Look.Night, Port | MapFeatures.ParkingRace | MapFeatures.Pumpkins | MapFeatures.Winter) { Rain = 0.2f },
        new(Constants.DocksWinterNight, "Container Docks", "Snow on the quays", "ocean", OceanPlan.Create, Look.Night, MapFeatures.Drift | MapFeatures.Snow, "docks"),
        new(Constants.EldergateDay, "Eldergate", "The walled town by day", "eldergate", EldergatePlan.Create, EldergateLight.Day, MapFeatures.City) { Rain = 0.1f },
        new(Constants.EldergateNight, "Eldergate", "Lamplight on old stones", "eldergate", EldergatePlan.Create, EldergateLight.Night, MapFeatures.City) { Rain = 0.25f },
        new(Constants.Ravenport, "Ravenport", "Brick and smoke over the bridge", "eldergate", EldergatePlan.Create, EldergateLight.Night, Region: "port") { Rain = 0.6f },
        new(Constants.CountryCityOpenWorldDay, "Green Valley", "A village, and a day to get lost in", "country", CountryPlan.Create, CountryLight.Day, MapFeatures.City | MapFeatures.DriverMissions | MapFeatures.Businesses | MapFeatures.Houses | MapFeatures.Winter) { Rain = 0.1f },
        new(Constants.CountryCity, "Lake at Dawn", "Mist over the water, empty roads", "country", CountryPlan.Create, CountryLight.Morning, MapFeatures.RankedRace) { Shows = "lake", Traffic = 0.07f },
        new(Constants.FestivalNight, "Festival Night", "Music and lights on the plain", "country", CountryPlan.Create, CountryLight.Festival, MapFeatures.RankedRace, Region: "festival"),
        new(Constants.MountainTrackSummer06, "The Pass", "Thirteen hairpins under the moon", "country", CountryPlan.Create, CountryLight.Moon, MapFeatures.Drift, "pass"),
        new(Constants.OffroadTrack_01, "Old Forest", "Soft ground between tall trees", "country", CountryPlan.Create, CountryLight.Forest, Region: "forest"),
        new(Constants.OffroadTrack_02, "High Track", "Snow, rock and a long way down", "country", CountryPlan.Create, CountryLight.Snow, MapFeatures.Snow, "high"),
        new(Constants.SFDay, "Halyard Bay", "Steep streets, red bridge, blue bay", "bay", BayPlan.Create, BayLight.Day, Bay) { Rain = 0.1f },
        new(Constants.SFNight, "Halyard Bay", "Lights that climb the hills", "bay", BayPlan.Create, BayLight.Night, Bay) { Rain = 0.25f },
        new(Constants.UrbanCityDay, "Zevevada City", "Yellow cabs under the railway", "urban", UrbanPlan.Create, UrbanLight.Day, Urban | MapFeatures.DriverMissions) { Rain = 0.1f },
        new(Constants.UrbanCityNight, "Zevevada City", "Neon, steam and a late train", "urban", UrbanPlan.Create, UrbanLight.Night, Urban) { Rain = 0.25f },
        new(Constants.OffroadDesert, "Amber Flats", "One road, red rock, hot air", "desert", DesertPlan.Create, DesertLight.Day, MapFeatures.DriverMissions) { Rain = 0.05f, Traffic = 0.33f },
        new(Constants.MetroCityMedium, "Meridian", "Glass towers, and rain on neon", "metro", MetroPlan.Create, MetroLight.Day, Metro | MapFeatures.Winter, "centre") { Night = MetroLight.Night, Rain = 0.1f, NightRain = 0.55f },
        new(Constants.NewCity2, "Meridian East", "Courtyards, a canal and a football pitch", "metro", MetroPlan.Create, MetroLight.Day, Metro | MapFeatures.Football, "new town"),
    ];

    public static void Fill()
    {
        foreach (var scene in Scenes)
        {
            foreach (var hour in scene.Hours) Assets.Add($"Sprites/Multiplayer/{hour.PictureName}", () => MapPicture.Of(hour));
            MapMaker.Define(scene);
        }
        // No city: only a match leads there.
        MapMaker.Define(new(Constants.OBR, "The Platform", "Four cars and no rail", "arena", ArenaPlan.Create, Look.Dusk));
    }
}
