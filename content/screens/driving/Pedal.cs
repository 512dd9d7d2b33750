using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// Held down by hand or key. Its pressure rises and falls in time; the light shows it.
public sealed class Pedal : Widget
{
    readonly Icon icon;
    readonly Color colour;
    readonly KeyboardKey key;
    readonly Pointer pointer = new();

    public Pedal(Icon icon, Color colour, KeyboardKey key)
    {
        (this.icon, this.colour, this.key) = (icon, colour, key);
        this.With(pointer);
    }

    /// 0 to 1.
    public float Pressure { get; private set; }
    public float SecondsDown { get; set; } = 0.35f;
    public float SecondsUp { get; set; } = 0.2f;

    protected override void OnDisabled() => Pressure = 0;

    protected override void OnFrame()
    {
        var step = pointer.Held || Hand.Holds(key) ? Clock.Delta / SecondsDown : -Clock.Delta / SecondsUp;
        Pressure = Math.Clamp(Pressure + step, 0, 1);
    }

    protected override Vector2 Measure(Vector2 room) => new(116, 190);

    protected override void Draw(Painter painter)
    {
        using var pushed = painter.Zoom(Box.Centre, 1 - 0.04f * Pressure);
        painter.On(Panes.Panel with { Fill = Colours.Glass.At(0.5f), Edge = Colours.White.At(0.26f), Shadow = 20 }, Box);
        var light = Box.Inset(7);
        var height = light.H * Pressure;
        if (height > 8) painter.Fill(new(light.X, light.Bottom - height, light.W, height), Corner.L - 7, colour.At(0.85f), colour.At(0.4f));
        for (var i = 0; i < 3; i++)
            painter.Fill(new(Box.X + 30, Box.Bottom - 58 + i * 15, Box.W - 60, 5), Corner.Round, Colours.White.At(0.55f));
        painter.Icon(icon, new(Box.X, Box.Y + 24, Box.W, 52), Colours.Text);
    }
}
