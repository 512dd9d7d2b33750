namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Trampled grass with tents, stalls and a stage.</summary>
    public static readonly BuiltQuarter Fairground = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Trampled);
        new Festival(blocks.Site).Build(area);
    }) { IsMeetingPlace = true, Land = Paving.Trampled, OnMap = new(0xD8C27A, 0x5A3A5E) };
}
