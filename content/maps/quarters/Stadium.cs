namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Wide paved ground with a bowl of brick and steel in its middle. Its gates are open.</summary>
    public static readonly BuiltQuarter Stadium = new OpenQuarter((blocks, area) => new Bowl(blocks).Lay(area))
        { IsOpen = true, IsPaved = true, IsMeetingPlace = true, OnMap = new(0xC2A08A, 0x2E2A3A) };
}
