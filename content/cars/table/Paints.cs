using System.Numerics;

namespace Quarv.Content;

/// <summary>Factory colours.</summary>
public enum FactoryPaint
{
    White, Cream, Silver, Grey, Graphite, Black, Sand, Bronze, Wine, Red, Orange, Amber, Yellow,
    Lime, Green, Forest, Mint, Teal, Sky, Blue, Navy, Violet, Pink,
}

public static class Paints
{
    /// <summary>Linear light, dark enough that the gloss still shows.</summary>
    public static Vector3 Colour(this FactoryPaint paint) => paint switch
    {
        FactoryPaint.White => new(0.66f, 0.67f, 0.68f),
        FactoryPaint.Cream => new(0.62f, 0.52f, 0.34f),
        FactoryPaint.Silver => new(0.34f, 0.36f, 0.38f),
        FactoryPaint.Grey => new(0.12f, 0.13f, 0.14f),
        FactoryPaint.Graphite => new(0.032f, 0.036f, 0.042f),
        FactoryPaint.Black => new(0.006f, 0.006f, 0.008f),
        FactoryPaint.Sand => new(0.30f, 0.22f, 0.12f),
        FactoryPaint.Bronze => new(0.17f, 0.075f, 0.022f),
        FactoryPaint.Wine => new(0.13f, 0.004f, 0.014f),
        FactoryPaint.Red => new(0.46f, 0.006f, 0.010f),
        FactoryPaint.Orange => new(0.72f, 0.11f, 0.003f),
        FactoryPaint.Amber => new(0.70f, 0.27f, 0.006f),
        FactoryPaint.Yellow => new(0.76f, 0.50f, 0.01f),
        FactoryPaint.Lime => new(0.22f, 0.46f, 0.012f),
        FactoryPaint.Green => new(0.010f, 0.16f, 0.030f),
        FactoryPaint.Forest => new(0.008f, 0.042f, 0.022f),
        FactoryPaint.Mint => new(0.20f, 0.46f, 0.34f),
        FactoryPaint.Teal => new(0.003f, 0.13f, 0.16f),
        FactoryPaint.Sky => new(0.10f, 0.28f, 0.50f),
        FactoryPaint.Blue => new(0.008f, 0.06f, 0.36f),
        FactoryPaint.Navy => new(0.006f, 0.022f, 0.09f),
        FactoryPaint.Violet => new(0.085f, 0.012f, 0.20f),
        _ => new(0.62f, 0.12f, 0.24f),
    };
}
