using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A way to play.</summary>
/// <param name="Number">None when PLAY never starts it: its card does.</param>
/// <param name="Queue">Where the game server brings its players together.</param>
public sealed record Mode(string Name, string What, Icon Icon, Artwork Picture, PlayMode? Number = null, string? Queue = null)
{
    public static readonly IReadOnlyList<Mode> All =
    [
        new("Single player", "Levels, and free driving", Icons.Star, ModePictures.Levels, PlayMode.Offline),
        new("Free ride", "Your city, with others", Icons.Globe, ModePictures.FreeRide, PlayMode.Realtime),
        new("Ranked race", "One rival, one route", Icons.Trophy, ModePictures.Ranked, PlayMode.RankedRacing),
        new("Arena", "The last car inside wins", Icons.Target, ModePictures.Arena, Queue: MatchmakingSystem.Arena),
        new("Team arena", "Two against two", Icons.Clan, ModePictures.TeamArena, Queue: MatchmakingSystem.TeamArena),
        new("Traffic", "Keep to the rules, be first", Icons.Lights, ModePictures.Traffic, PlayMode.OnlineTrafficDriving, MatchmakingSystem.Traffic),
        new("Parking", "Careful beats fast", Icons.Parking, ModePictures.Parking, PlayMode.ParkingRaceMode, MatchmakingSystem.Parking),
        new("Quiz", "Who knows the road?", Icons.Question, ModePictures.Quiz, PlayMode.Quiz),
    ];

    public static Mode Chosen => All.FirstOrDefault(mode => mode.Number == ModeSwitcher.Instance?.CurrentPlayMode) ?? All[0];

    /// <summary>The server may close one for a while.</summary>
    public bool IsOpen => Queue is null || MatchmakingSystem.Check(Queue);

    /// <summary>Whether it can be played now. If not, he reads so.</summary>
    public bool Opens()
    {
        if (IsOpen) return true;
        Cues.Heard(Cue.Error);
        Scenes.Find<Toasts>()?.Show(Icon, $"{(Phrase)Name} is closed", "It opens again in a while", Colours.Gold);
        return false;
    }

    public static Mode Of(string queue) => All.First(mode => mode.Queue == queue);
    public bool IsOnline => this != All[0];
}
