using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Two headlights come on in the dark, the car rushes past, and its tail lights write the name.</summary>
public static class IntroClip
{
    /// <summary>Seconds until the loading screen may come; the clip itself rests a little longer on its last picture.</summary>
    public const float Shown = 1.7f;

    const string Name = "QUARV DRIVE";
    const float Pass = 0.6f, Below = 92;

    public static Film Film() => new(Shown + 1, Draw);

    static void Draw(Painter painter, Box box, float time)
    {
        painter.Fill(box, 0, Colours.Night, Colours.Night.Towards(Colours.Black, 0.4f));
        var (middle, width) = (box.Centre, Fonts.Width(Name, TextStyles.Hero));
        var (left, line) = (middle.X - width / 2, middle.Y + Below);

        float near = MathF.Pow(Math.Clamp(time / Pass, 0, 1), 3);
        foreach (int side in new[] { -1, 1 })
            Shine(painter, middle + new Vector2(side * (34 + near * 1300), near * 190), 0.5f + near * 7,
                Colours.White.At(MathF.Min(1, time * 9) * (1 - near)));

        float shown = Ease.Out((time - Pass * 0.6f) / 0.55f);
        using (painter.Clip(new(left - 20, middle.Y - 120, (width + 40) * shown, 260)))
            painter.Text(Name, left, middle.Y, TextStyles.Hero, Colours.Text);

        var (tail, head) = (left + width * Ease.Out((time - 0.95f) / 0.9f), left + width * shown);
        if (head - tail > 2) painter.Stroke([new(tail, line), new(head, line)], 7, Colours.Accent.At(0), Colours.Accent);
        Shine(painter, new(head, line), 0.35f, Colours.Accent.At(shown > 0 ? 1 - shown : 0));
    }

    /// <summary>A lamp with its glow and the streak that it leaves in a lens.</summary>
    static void Shine(Painter painter, Vector2 at, float size, Color colour)
    {
        if (colour.A == 0) return;
        using var larger = painter.Zoom(at, size);
        var lamp = new Box(at.X - 14, at.Y - 14, 28, 28);
        painter.Shadow(lamp, Corner.Round, 70, colour);
        painter.Fill(lamp, Corner.Round, colour);
        painter.Stroke([at - new Vector2(240, 0), at], 3, colour.At(0), colour);
        painter.Stroke([at, at + new Vector2(240, 0)], 3, colour, colour.At(0));
    }
}
