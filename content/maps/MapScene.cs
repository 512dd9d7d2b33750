using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A scene that can be driven in: the world that it shows, in what light, and what one finds there.</summary>
/// <param name="Region">The part of the world that it plays in; none for all of it.</param>
sealed record MapScene(string Name, string Title, string Description, string World, Func<WorldPlan> Plan, Look Look,
    MapFeatures Features = MapFeatures.None, string? Region = null)
{
    /// <summary>A second look for a city that rooms can have by night, too.</summary>
    public Look? Night { get; init; }

    /// <summary>Follows a scene's name in that of its other picture.</summary>
    public const string ByNight = " by night";

    /// <summary>What a card offers: the city as it is, and by night if it knows both.</summary>
    public IEnumerable<MapScene> Hours => Night is null ? [this] : [this, this with { Look = Night, Night = null, IsOtherHour = true }];
    public bool IsOtherHour { get; private init; }
    public string PictureName => Name + (IsOtherHour ? ByNight : "");

    /// <summary>As the room has chosen. By day snow falls from a pale sky.</summary>
    public Look Shown => DayAndNightController.Of(Look, Night) is var look && look.Lamps == 0 && Features.HasFlag(MapFeatures.Winter)
        && WinterSeasonController.FallsNow ? look.Snowing : look;

    public string Hour => Look.Stars > 0 ? "Night" : Look == Look.Dusk ? "Evening" : "Day";

    /// <summary>Share of the time in which it rains.</summary>
    public float Rain { get; init; }

    /// <summary>The same by night, of a city that knows both.</summary>
    public float NightRain { get; init; }

    public float RainShown => Night is not null && DayAndNightController.Of(Look, Night) == Night ? NightRain : Rain;

    /// <summary>Share of the cars that a town has on its streets: on some roads one meets one now and then.</summary>
    public float Traffic { get; init; } = 1;

    /// <summary>The part in which one begins, and that its card shows, if not the one that it plays in.</summary>
    public string? Shows { get => field ?? Region; init; }
}
