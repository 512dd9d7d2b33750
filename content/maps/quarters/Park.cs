namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Lawns and paths round a fountain.</summary>
    public static readonly BuiltQuarter Park = new OpenQuarter((blocks, area) => blocks.Park(area)) { IsOpen = true, IsGreen = true, OnMap = MapInk.Green };
}
