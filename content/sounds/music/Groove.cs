using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One bar of rhythm in sixteenths: X loud, x soft, . silent. For the bass: 0 root, 5 fifth, 8 octave, - held.</summary>
public sealed record Groove(string Kick, string Snare, string Hat, string Bass, string Keys, string Arpeggio)
{
    public static readonly Groove Easy = new(
        "X.....x...X.....", "....X.......X..x", "x.x.x.x.x.x.x.xx", "0-----0-..5---8-", "X-----..x-------", "x..x..x..x..x.x.");
    public static readonly Groove Cruise = new(
        "X.......X.x.....", "....X.......X...", "x.x.X.x.x.x.X.x.", "0-0-0-8-0-0-8-5-", "..x-..x-..x-x---", "x.x.x.x.x.x.x.x.");
    public static readonly Groove Push = new(
        "X...X...X...X.x.", "....X.......X...", "..X.x.X.x.X.x.Xx", "0.000.000.080.08", "X--x--x-..x--x--", "xxx.xxx.xxx.xxxx");
}
