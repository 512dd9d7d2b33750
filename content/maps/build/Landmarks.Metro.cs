using Quarv.Engine;

namespace Quarv.Content;

public static partial class Landmarks
{
    /// <summary>Metres between the two, from middle to middle.</summary>
    public const float TwinsApart = 62;

    /// <summary>One of two towers that narrow towards their tips. The southern one carries the bridge to the other.</summary>
    static void TwinTower(Site site, PropPen pen, bool carries)
    {
        const float wide = 33, tall = 176, narrow = 0.62f, bridge = 104;
        Facing glass = Facing.Cells(CellRow.Curtain, Facing.Rgb(0x5E7C92), 0.57f, 0.42f), white = Facing.Plain(0xF0EFEA, 0.3f), line = Facing.Plain(0xBFE4FF, 0.3f, 3.5f);
        var soft = pen.Soft;
        pen.Box(0, 0, 0, wide - 5, 9, wide - 5, new(Matter.Plain, Facing.Rgb(0xC49A68), -0.7f));
        for (int i = -2; i <= 2; i++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                soft.Box(i * 7.4f, 0, side * (wide / 2 - 0.6f), 1.1f, 9, 1.1f, white);
                soft.Box(side * (wide / 2 - 0.6f), 0, i * 7.4f, 1.1f, 9, 1.1f, white);
            }
        soft.Box(0, 9, 0, wide + 1, 1.4f, wide + 1, white, bottom: true);
        soft.Box(0, 8.9f, 0, wide - 1, 0.1f, wide - 1, new(Matter.Plain, Facing.Rgb(0xF4E2C0), -1.2f), bottom: true);
        site.Block(new(pen.At(0, 0, 0).X, pen.At(0, 0, 0).Z), pen.Heading, wide, wide, pen.At(0, 0, 0).Y - 1, pen.At(0, tall, 0).Y);
        soft.Box(0, 10.4f, 0, wide, tall, wide, glass, narrow, narrow, cell: new(3.2f, 3.5f));
        float top = 10.4f + tall, crown = wide * narrow;
        // Ribs along the corners, two of light between them.
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1])
            {
                soft.Bar(new(x * wide / 2, 9, z * wide / 2), new(x * crown / 2, top + 8, z * crown / 2), 1.5f, white);
                soft.Bar(new(x * wide / 2 * 1.01f, 10, z * 2.2f), new(x * crown / 2 * 1.01f, top, z * 1.4f), 0.35f, line);
            }
        soft.Box(0, top, 0, crown - 2, 7, crown - 2, Facing.Plain(0xA8C4D0, 0.5f, 2), 0.86f, 0.86f);
        soft.Box(0, top + 7, 0, crown, 1.2f, crown, white, bottom: true);
        soft.Box(0, top + 8.2f, 0, crown - 4, 17, crown - 4, white, 0.06f, 0.06f);
        soft.Bar(new(0, top + 24, 0), new(0, top + 44, 0), 0.6f, Steel);
        soft.Box(0, top + 44, 0, 0.9f, 0.9f, 0.9f, Facing.Plain(0xFF3020, 0, 7));
        if (!carries) return;

        float edge = wide / 2 * (1 - (1 - narrow) * (bridge - 10) / tall), far = TwinsApart - edge;
        soft.Box(0, bridge, TwinsApart / 2, 7, 7.4f, far - edge + 1.5f, Facing.Cells(CellRow.Curtain, Facing.Rgb(0x9CB4C0), 0.31f, 0.9f), cell: new(3, 3.7f), bottom: true);
        soft.Box(0, bridge + 7.4f, TwinsApart / 2, 8, 0.6f, far - edge + 1, white, bottom: true);
        soft.Box(0, bridge - 0.5f, TwinsApart / 2, 8, 0.5f, far - edge + 1, white, bottom: true);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            soft.Bar(new(x * 3.2f, bridge, TwinsApart / 2), new(x * 4, bridge - 26, edge + 1), 0.9f, white);
            soft.Bar(new(x * 3.2f, bridge, TwinsApart / 2), new(x * 4, bridge - 26, far - 1), 0.9f, white);
        }
    }

    public const float ScreenTowerHalf = 6.5f;

    /// <summary>A dark core in a white frame; its pictures hang on it with the scene.</summary>
    static void ScreenTower(PropPen pen)
    {
        const float tall = 29, wide = 2 * ScreenTowerHalf;
        pen.Box(0, 0, 0, wide, tall, wide, Facing.Plain(0x20262C, 0.4f));
        pen.Soft.Box(0, 0, 0, wide + 4, 0.22f, wide + 4, Facing.Plain(0xC9C2B4));
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Soft.Box(x * ScreenTowerHalf, 0, z * ScreenTowerHalf, 0.7f, tall + 3, 0.7f, White);
        pen.Soft.Box(0, tall, 0, wide + 0.6f, 0.7f, wide + 0.6f, White);
        pen.Soft.Box(0, 5.6f, 0, wide + 1.4f, 0.4f, wide + 1.4f, White, bottom: true);
    }
}
