using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a level teaches, said once as it begins.</summary>
static class LevelHints
{
    static Dictionary<string, Phrase> Hints => new()
    {
        ["pa1"] = $"S only brakes here. Ctrl pulls the lever to R: then {KeyNames.Of("W")} reverses",
        ["pa2"] = "Ctrl pulls the lever to R, Shift pushes it back to D",
        ["pa4"] = "Drive past the gap, then back into it",
        ["pa8"] = "The deck has a ramp: take it slowly",
        ["pa13"] = "From here on others stand on both sides",
        ["pa15"] = $"In a garage the mirrors help: {KeyNames.Of("M")}",
        ["ta1"] = "Each ring gives you more seconds",
        ["ta8"] = "The next ring shows faintly where it goes on",
        ["ta25"] = "Half of them are done",
        ["ta50"] = "Once round the whole city. Good luck",
        ["rl1"] = "Touching the rival costs you nothing",
        ["rl5"] = "On the runway only your top speed counts",
        ["rl10"] = "The last one. He knows every bend",
        ["cd1"] = "First the belt: click its red lamp in the gauge",
        ["cd2"] = $"{KeyNames.Of("Q")} and E indicate. Say so before you turn",
        ["cd3"] = "At a stop sign stand still for a second",
        ["cd4"] = "Another car that you hit ends the level",
        ["cd6"] = "The points at the traffic light are yours to lose",
        ["cd13"] = "The docks are wide, but their corners are not",
        ["cn1"] = "Switch on your lights with L",
        ["cn12"] = "Tonight the streets are all yours",
        ["co1"] = "From the seat, without a scratch",
    };

    public static Phrase? Of(string level) => Hints.TryGetValue(level, out var hint) ? (Phrase?)hint : null;
}
