namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Where a city frays: painted houses with room between them, and orchards where the meadows begin.</summary>
    public static readonly BuiltQuarter Outskirts = new GardenQuarter(
        [0x9CC4C0, 0xE7B7A0, 0xF1D58C, 0xB7A6CF, 0xF4EDE0, 0x8FB08A, 0xD98C84, 0x8FA9CE], [0x8A5646, 0x6F6866, 0x7C5C50, 0x935040])
        { Front = 17, Back = 4, Gables = 0.8f, Upper = 0.7f, IsWooden = true, Tree = TreeKind.Plane, IsGreen = true };
}
