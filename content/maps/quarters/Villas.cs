namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Pale houses of two storeys under flat tiled roofs, in gardens with hedges and walls.</summary>
    public static readonly BuiltQuarter Villas = new GardenQuarter(
        [0xF0D9A8, 0xE8B98A, 0xF3E7CF, 0xD99A78, 0xE9C4B0, 0xF6EFE0, 0xCFD8C0, 0xE6CF8E], [0xB9653F, 0xC4744A, 0xA9583A])
        { Front = 22, Back = 6, Gables = 0, Upper = 0.75f, Garages = 0.5f, Pitch = 0.5f, HasFields = true, Tree = TreeKind.Pine, IsGreen = true };
}
