namespace Quarv;

/// <summary>The map and its light that an online room plays in. The numbers travel in the room property "Map".</summary>
public enum Weather
{
    Day, Night, Quiz, FestivalNight, CountryCity, SFDay, SFNight, Urban_City_Day, MountainTrackSummer_06, Docks_Winter_Night,
    DesertOffroad, OffroadTrack_02, CountryCityOpenWorldDay, MetroCityMedium, NewCity2, Urban_City_Night, Ravenport,
    EldergateDay, EldergateNight, OffroadTrack_01,
}
