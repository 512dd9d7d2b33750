using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A way to play. Those without a number come later.</summary>
public sealed record Mode(string Name, string What, Icon Icon, Artwork Picture, PlayMode? Number = null)
{
    public static readonly IReadOnlyList<Mode> All =
    [
        new("Single player", "Levels, and free driving", Icons.Star, ModePictures.Levels, PlayMode.Offline),
        new("Free ride", "Your city, with others", Icons.Globe, ModePictures.FreeRide, PlayMode.Realtime),
        new("Ranked race", "One rival, one route", Icons.Trophy, ModePictures.Ranked, PlayMode.RankedRacing),
        new("Arena", "The last car inside wins", Icons.Target, ModePictures.Arena),
        new("Team arena", "Two against two", Icons.Clan, ModePictures.TeamArena),
        new("Traffic", "Keep to the rules, be first", Icons.Lights, ModePictures.Traffic, PlayMode.OnlineTrafficDriving),
        new("Parking", "Careful beats fast", Icons.Parking, ModePictures.Parking, PlayMode.ParkingRaceMode),
        new("Quiz", "Who knows the road?", Icons.Question, ModePictures.Quiz, PlayMode.Quiz),
    ];

    public static Mode Chosen => All.FirstOrDefault(mode => mode.Number == ModeSwitcher.Instance?.CurrentPlayMode) ?? All[0];

    public bool IsOpen => Number is not null;
    public bool IsOnline => this != All[0];
}
