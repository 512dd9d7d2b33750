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
    public static readonly Groove Sunny = new(
        "X.....X.X.....x.", "....X.......X...", "X.x.X.x.X.x.X.xx", "0---..0-5---8-5-", "X-..x-x-..x-x-x-", "x.x...x.x...x.x.");
    public static readonly Groove Lazy = new(
        "X......x..X.....", "....X.......X...", "x..xx..xx..xx..x", "0------5..0--8--", "X-------..x-----", "x.....x...x.....");
    public static readonly Groove Rock = new(
        "X..x..X.X.......", "....X.......X...", "X.x.X.x.X.x.X.x.", "0-0-0-0-0-0-5-0-", "X---X-x-X-x-X---", "x.x.x.x.x.x.x.x.");
    public static readonly Groove Bossa = new(
        "X..xX..xX..xX..x", "X..X..X...X..X..", "x.xxx.xxx.xxx.xx", "0--50--50--50--5", "x-.x-.x-..x-.x-.", "x..x..x..x..x..x");
    public static readonly Groove Club = new(
        "X...X...X...X...", "....X.......X..x", "x.X.x.X.x.X.x.Xx", "..0-..0-..0-.08-", "..X-..x-.x-...X-", "x..x..x.x..x..x.");
    public static readonly Groove Ballad = new(
        "X.........X.....", "........X.......", "x...x...x...x...", "0-------..5---0-", "X-x-x-x-X-x-x-x-", "x...x.x...x.x...");
    public static readonly Groove OneDrop = new(
        "........X.......", "........X......x", "x.x.x.x.x.x.x.xx", "0--0..5-0---..8-", "....X-......X-..", "..x...x...x...x.");
    public static readonly Groove Broken = new(
        "X.....X...X.....", "....X..x.x..X...", "x.x.x.x.x.x.x.x.", "0-------..0-----", "X-------........", "x..x..x.x..x..x.");
    public static readonly Groove Train = new(
        "X...x...X...x...", "..xxX.xx..xxX.xx", "x...x...x...x...", "0---5---0---5---", "..X-..x-..X-..x-", "x.xxx.x.x.xxx.x.");
}
