namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Mown turf with boards, lights and a stand, round the anchor that lies in it.</summary>
    public static readonly BuiltQuarter Pitch = new OpenQuarter((blocks, area) => new FootballGround(blocks).Lay(area))
        { IsGreen = true, IsMeetingPlace = true, OnMap = new(0x6FA24C, 0x1A3A22) };
}
