using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>A pedal of the driving panel. The light in it shows how far it is pressed.</summary>
public sealed class Pedal : Widget
{
    readonly Icon icon;
    readonly Color colour;

    public Pedal(Icon icon, Color colour, params KeyboardKey[] keys) : this(icon, colour, false, false, keys) { }

    /// <param name="gradual">The hand pushes it as far as it wants.</param>
    /// <param name="stays">And there it stays.</param>
    public Pedal(Icon icon, Color colour, bool gradual, bool stays, params KeyboardKey[] keys)
    {
        (this.icon, this.colour) = (icon, colour);
        Touch = new() { Keys = keys, Gradual = gradual, Stays = stays };
        this.With(new Pointer { TakesDrags = gradual }).With(Touch);
    }

    public TouchButton Touch { get; }

    internal bool IsBrake => icon == Icons.Brake;

    /// <summary>None has the standard look.</summary>
    internal Artwork? Skin { get; set; }

    /// <summary>0 to 1.</summary>
    public float Pressure => Touch.input;

    protected override Vector2 Measure(Vector2 room) => new(116, 190);

    protected override void Draw(Painter painter)
    {
        using var pushed = painter.Zoom(Box.Centre, 1 - 0.04f * Touch.input);
        if (Skin is { } skin)
        {
            painter.Shadow(Box.Moved(0, 5), Corner.L, 20, Colours.Black.At(0.45f));
            painter.Moving(skin, Box.Centre, Box.Size);
            DrawLight(painter);
            return;
        }
        painter.On(Panes.Panel with { Fill = Colours.Glass.At(0.75f), Edge = Colours.White.At(0.26f), Shadow = 20 }, Box);
        DrawLight(painter);
        if (Touch.Gradual)
            for (int i = 1; i < 8; i++)
                painter.Fill(new(Box.Right - 24, Box.Bottom - Box.H * i / 8, i % 2 == 0 ? 12 : 8, 3), Corner.Round, Colours.White.At(0.4f));
        else
            for (int i = 0; i < 3; i++)
                painter.Fill(new(Box.X + 30, Box.Bottom - 58 + i * 15, Box.W - 60, 5), Corner.Round, Colours.White.At(0.55f));
        painter.Icon(icon, new(Box.X, Box.Y + 24, Box.W, 52), Colours.Text);
    }
    void DrawLight(Painter painter)
    {
        var light = Box.Inset(7);
        float height = light.H * Touch.input;
        if (height > 8) painter.Fill(new(light.X, light.Bottom - height, light.W, height), Corner.L - 7, colour.At(0.85f), colour.At(0.4f));
    }
}
