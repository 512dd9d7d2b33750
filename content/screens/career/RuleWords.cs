using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the player reads of the rules of the road.</summary>
static class RuleWords
{
    static readonly Dictionary<string, string> sentences = new()
    {
        ["Light Rule Succeeded"] = "Right at the lights",
        ["Stop Rule Succeeded"] = "Stopped at the sign",
        ["Turn Rule Succeeded"] = "Turn signalled",
        ["Seat Belt Rule Succeeded"] = "Belt fastened",
        ["Night Light Rule Succeeded"] = "Lights on",
        ["Light Rule Failed"] = "Red light",
        ["Pedestrain Rule Failed"] = "Halted on the crossing",
        ["Wrong Way Rule Failed"] = "Wrong side of the road",
        ["Speed Limit Rule Failed"] = "Too fast",
        ["Turn Rule Failed"] = "Turned without indicator",
        ["Seat Belt Rule Failed"] = "No seat belt",
        ["Overtaking Rule Failed"] = "Too long on the other side",
        ["Stop Rule Failed"] = "Rolled past a stop sign",
        ["Double Lane Rule Failed"] = "Changed lanes without indicator",
        ["Night Light Rule Failed"] = "Drives without lights",
        ["Crash Rule Failed"] = "Crash",
    };

    /// <summary>Keys without a sentence speak for themselves.</summary>
    public static string Say(string key) => sentences.GetValueOrDefault(key, key);

    public static Icon IconOf(RuleType rule) => rule switch
    {
        RuleType.LightRule or RuleType.StopRule => Icons.Lights,
        RuleType.PedestrianCrossingRule => Icons.OnFoot,
        RuleType.SpeedLimitRule => Icons.Gauge,
        RuleType.TurnRule => Icons.BlinkRight,
        RuleType.DoubleLaneRule => Icons.BlinkLeft,
        RuleType.SeatBeltRule => Icons.Belt,
        RuleType.NightLightRule => Icons.LowBeam,
        RuleType.CrashRule => Icons.Warning,
        _ => Icons.Road,
    };
}
