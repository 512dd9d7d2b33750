using SkiaSharp;

namespace Quarv.Engine;

/// <summary>
/// The few shapes that panels are stretched from, drawn once for each corner radius in pixels.
/// Looking up and adding are apart because a method with a lambda allocates on every call.
/// </summary>
public sealed partial class Painter
{
    Stamp Filled(int radius) => sheet.Find(new("fill", radius)) ?? AddFilled(radius);
    Stamp Outlined(int radius, int line) => sheet.Find(new("edge", radius, line)) ?? AddOutlined(radius, line);
    Stamp Blurred(int radius, int reach) => sheet.Find(new("shadow", radius, reach)) ?? AddBlurred(radius, reach);
    Stamp Ribbon(int across) => sheet.Find(new("ribbon", across)) ?? AddRibbon(across);

    Stamp AddFilled(int radius) => sheet.Add(new("fill", radius), 2 * radius + 3, 2 * radius + 3, canvas =>
    {
        using var white = White();
        canvas.DrawRoundRect(1, 1, 2 * radius + 1, 2 * radius + 1, radius, radius, white);
    });

    Stamp AddOutlined(int radius, int line) => sheet.Add(new("edge", radius, line), 2 * radius + 3, 2 * radius + 3, canvas =>
    {
        using var pen = White();
        pen.Style = SKPaintStyle.Stroke;
        pen.StrokeWidth = line;
        var (half, inner) = (line / 2f, MathF.Max(0, radius - line / 2f));
        canvas.DrawRoundRect(1 + half, 1 + half, 2 * radius + 1 - line, 2 * radius + 1 - line, inner, inner, pen);
    });

    /// <summary>The blur reaches outwards and inwards by the same length.</summary>
    Stamp AddBlurred(int radius, int reach)
    {
        int side = 2 * (radius + 2 * reach) + 1;
        return sheet.Add(new("shadow", radius, reach), side, side, canvas =>
        {
            using var soft = White();
            soft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, reach * 0.42f);
            canvas.DrawRoundRect(reach, reach, side - 2 * reach, side - 2 * reach, radius + reach * 0.5f, radius + reach * 0.5f, soft);
        });
    }

    Stamp AddRibbon(int across) => sheet.Add(new("ribbon", across), across, 6, canvas =>
    {
        using var white = White();
        canvas.DrawRect(1, 0, across - 2, 6, white);
    });

    static SKPaint White() => new() { Color = SKColors.White, IsAntialias = true };
}
