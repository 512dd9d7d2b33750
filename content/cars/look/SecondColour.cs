using System.Numerics;

namespace Quarv.Content;

/// <summary>The factory colour of roofs, bands and load boxes.</summary>
static class SecondColour
{
    static readonly Vector3 gloss = new(0.008f), white = new(0.70f), red = new(0.46f, 0.006f, 0.010f);

    public static Vector3 Of(CarRow car) => car switch
    {
        { Id: "ambulance_transit" } => red,
        { Id: "police_mustang" } => gloss,
        { BodyStyle: BodyStyle.FireEngine } => red,
        { BodyStyle: BodyStyle.RetroVan } => white,
        { TrimLevel: TrimLevel.Stripes, FactoryPaint: FactoryPaint.Blue } => FactoryPaint.Orange.Colour(),
        { TrimLevel: TrimLevel.Stripes, FactoryPaint: FactoryPaint.White } => FactoryPaint.Teal.Colour(),
        { TrimLevel: TrimLevel.Stripes, FactoryPaint: FactoryPaint.Navy or FactoryPaint.Green } => FactoryPaint.Cream.Colour(),
        { TrimLevel: TrimLevel.TwoTone, Maker.Name: "Kronberg" or "Aldwin" } => FactoryPaint.Silver.Colour(),
        { TrimLevel: TrimLevel.TwoTone, Year: < 1990 } => FactoryPaint.Cream.Colour(),
        _ => gloss,
    };
}
