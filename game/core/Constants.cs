namespace Quarv;

/// <summary>The kinds of maps: one set of spawn points and of places to change the map each.</summary>
public enum MapType
{
    OceanCity, OffroadDesert, OffroadTrack01, OffroadTrack02, MountainTrackSummer06, DocksWinterNight, UrbanCity, Sf, FestivalNight, CountryCity,
    CountryCityOpenWorldDay, MetroCityMedium, UrbanCityNight, NewCity2, Ravenport, BrookhavenDay, BrookhavenNight, EldergateDay, EldergateNight,
}

/// <summary>Names that all areas share: scenes, maps, regions and countries.</summary>
public static partial class Constants
{
    public const string MultiplayerSceneNight = "ocean_city_night";
    public const string MultiplayerSceneDay = "ocean_city_dusk";
    public const string OffroadDesert = "offroad_desert";
    public const string OffroadTrack_01 = "OffroadTrack_01";
    public const string MountainTrackSummer06 = "Mountain_track_06_summer";
    public const string OffroadTrack_02 = "OffroadTrack_02";
    public const string DocksWinterNight = "Docks_Winter_Night";
    public const string UrbanCityDay = "urban_city_day";
    public const string ParkingRaceSceneName = "PARKINGRACE";
    public const string Menu = "0-ASIL MENU";
    public const string Quiz = "Quiz";
    public const string AslBolum = "1-ASIL BOLUM";
    public const string LoadingSc = "LoadingScreen";
    public const string SFDay = "sf_day";
    public const string SFNight = "sf_night";
    public const string OBR = "OnlineBattleRoyale";
    public const string CountryCity = "CountryCity";
    public const string FestivalNight = "festival_night";
    public const string CharacterDayHouse = "DayHouse";
    public const string CharacterNightHouse = "NightHouse";
    public const string CountryCityOpenWorldDay = "CountryCityOpenWorldDay";
    public const string MetroCityMedium = "MetroCityMedium";
    public const string CharacterBurgerShop = "BurgerShop";
    public const string CharacterCaffeeShop = "CaffeeShop";
    public const string UrbanCityNight = "urban_city_night";
    public const string NewCity2 = "NewCity2";
    public const string Ravenport = "Ravenport";
    public const string EldergateDay = "EldergateDay";
    public const string EldergateNight = "EldergateNight";

    public static readonly string[] RaceMaps = [CountryCity, FestivalNight];

    /// <summary>What players read for the regions of the room service.</summary>
    public static readonly IReadOnlyDictionary<string, string> RoomnetRegionNames = new Dictionary<string, string>
    {
        ["asia"] = "Asia",
        ["au"] = "Australia",
        ["cae"] = "Canada, East",
        ["eu"] = "Europe",
        ["in"] = "India",
        ["jp"] = "Japan",
        ["kr"] = "South Korea",
        ["ru"] = "Russia",
        ["rue"] = "Russia, East",
        ["sa"] = "South America",
        ["us"] = "USA, East",
        ["usw"] = "USA, West",
    };

    /// <summary>The map and the scene for each choice of map; the quiz has neither.</summary>
    static readonly (Weather Weather, MapType Map, string Scene)[] maps =
    [
        (Weather.Night, MapType.OceanCity, MultiplayerSceneNight),
        (Weather.Day, MapType.OceanCity, MultiplayerSceneDay),
        (Weather.DesertOffroad, MapType.OffroadDesert, OffroadDesert),
        (Weather.OffroadTrack_01, MapType.OffroadTrack01, OffroadTrack_01),
        (Weather.OffroadTrack_02, MapType.OffroadTrack02, OffroadTrack_02),
        (Weather.MountainTrackSummer_06, MapType.MountainTrackSummer06, MountainTrackSummer06),
        (Weather.Docks_Winter_Night, MapType.DocksWinterNight, DocksWinterNight),
        (Weather.Urban_City_Day, MapType.UrbanCity, UrbanCityDay),
        (Weather.Urban_City_Night, MapType.UrbanCityNight, UrbanCityNight),
        (Weather.SFDay, MapType.Sf, SFDay),
        (Weather.SFNight, MapType.Sf, SFNight),
        (Weather.CountryCity, MapType.CountryCity, CountryCity),
        (Weather.FestivalNight, MapType.FestivalNight, FestivalNight),
        (Weather.CountryCityOpenWorldDay, MapType.CountryCityOpenWorldDay, CountryCityOpenWorldDay),
        (Weather.MetroCityMedium, MapType.MetroCityMedium, MetroCityMedium),
        (Weather.NewCity2, MapType.NewCity2, NewCity2),
        (Weather.Ravenport, MapType.Ravenport, Ravenport),
        (Weather.EldergateDay, MapType.EldergateDay, EldergateDay),
        (Weather.EldergateNight, MapType.EldergateNight, EldergateNight),
    ];

    public static readonly IReadOnlyDictionary<Weather, MapType> weatherMapCouple = maps.ToDictionary(map => map.Weather, map => map.Map);
    public static readonly IReadOnlyDictionary<Weather, string> weatherStringCouple = maps.ToDictionary(map => map.Weather, map => map.Scene);
}
