using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What a player sees and reads of a series: one colour for its rings, bays and pages, and its first sentence.</summary>
/// <param name="One">One of its levels, before the number.</param>
/// <param name="What">In the menu.</param>
/// <param name="Task">What to do, as the level begins.</param>
sealed record SeriesLook(string Header, string Name, string One, string What, string Task, Icon Icon, Color Colour, Artwork Picture)
{
    public static readonly IReadOnlyList<SeriesLook> All =
    [
        new("pa", "Parking", "Parking", "Into bays, kerbs and garages, without a scratch", "Park between the lines and stand still", Icons.Parking,
            Colours.Hex(0x35C4FF), ModePictures.Parking),
        new("ta", "Time attack", "Time attack", "Ring after ring before the clock runs out", "Take every ring before the clock runs out", Icons.Stopwatch,
            Colours.Hex(0xFF9A2E), CareerPictures.Clock),
        new("rl", "Races", "Race", "One rival, one road, first at the finish", "Take every ring and be first at the finish", Icons.Flag,
            Colours.Hex(0xFF4B5C), ModePictures.Ranked),
        new("cd", "Errands by day", "Day errands", "Stop after stop through the busy city", "Run your errands through the traffic", Icons.Sun,
            Colours.Hex(0x9BE53C), ModePictures.Traffic),
        new("cn", "Errands by night", "Night errands", "The same streets, dark and full of lights", "Run your errands through the night", Icons.Moon,
            Colours.Hex(0xB08CFF), CareerPictures.Night),
    ];

    public CareerSeries Series => CareerSeries.Find(Header)!;

    /// <summary>Levels outside the career look like the one that they are most like.</summary>
    public static SeriesLook Of(string level) => All.FirstOrDefault(look => CareerSeries.Of(level)?.Series.Header == look.Header)
        ?? All[level.StartsWith("cn", StringComparison.Ordinal) ? 4 : level.StartsWith("cd", StringComparison.Ordinal) || level.StartsWith("td", StringComparison.Ordinal) ? 3 : 0];

    /// <summary>Heard when something in the level is done.</summary>
    public Clip? Sound => Assets.Load<Clip>("Sounds/level/" + Header);

    /// <summary>What a bay of some kind asks for.</summary>
    public static string TaskOf(string bay) => bay switch
    {
        "kerb" => "Park along the kerb, between the lines",
        "yard" => "Into the yard, and park between the lines",
        "deck" => "Up to the parking deck, and find your bay",
        "ramp" => "Take the ramp, and park at its end",
        "dock" => "Back up to the loading dock",
        "alley" => "Through the alley, and park between the walls",
        "garage" => "Into the garage, without touching its walls",
        _ => "Park between the lines and stand still",
    };
}
