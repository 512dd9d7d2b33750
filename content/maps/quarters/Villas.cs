namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Pale houses under flat tiled roofs, in gardens with hedges and walls.</summary>
    public static readonly BuiltQuarter Villas = new GardenQuarter(HouseStyle.Villa)
        { Front = 22, Back = 6, Gables = 0, Upper = 0.75f, Garages = 0.5f, HasFields = true, Tree = TreeKind.Pine, IsGreen = true };
}
