using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>The five leagues of ranked races.</summary>
static class Leagues
{
    public static readonly LeaugeTypeData All = new()
    {
        [Leauge.Bronze] = new("Bronze", Colours.Hex(0xE0A27A), Icons.Medal, 0, 1499),
        [Leauge.Silver] = new("Silver", Colours.Hex(0xC9D3E6), Icons.Medal, 1500, 1999),
        [Leauge.Gold] = new("Gold", Colours.Hex(0xFFC545), Icons.Medal, 2000, 2499),
        [Leauge.Platinium] = new("Platinum", Colours.Hex(0x8FDFFF), Icons.Trophy, 2500, 2999),
        [Leauge.Diamond] = new("Diamond", Colours.Hex(0xB9A5FF), Icons.Trophy, 3000, 3000),
    };

    public static Color ColourOf(string label) =>
        All.Values.FirstOrDefault(league => label.StartsWith(league.label, StringComparison.Ordinal))?.color ?? Colours.TextSoft;
}
