using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Fires the nitro. The ring round it shows what is left.</summary>
sealed class NitroButton : Widget
{
    public static readonly Color Blue = Colours.Hex(0x56C7FF);

    readonly NosController nitro;
    readonly NOSFillControl ring = new() { isActive = true };

    public NitroButton(NosController nitro)
    {
        this.nitro = nitro;
        Touch = new() { Keys = [KeyboardKey.F] };
        Touch.WentDown += nitro.EnableDisableNos;
        this.With(new Pointer()).With(Touch).With(ring).Keyed("Nitro", "F").Always(_ => ring.maxSize = nitro.Tank * 100);
    }

    public TouchButton Touch { get; }

    protected override Vector2 Measure(Vector2 room) => new(78, 78);

    protected override void Draw(Painter painter)
    {
        using var pushed = painter.Zoom(Box.Centre, 1 - 0.1f * Touch.input);
        painter.On(nitro.IsOn ? Panes.Lit : Panes.Hud, Box);
        float radius = (Box.W / 2 - 5) * ring.Scale;
        painter.Arc(Box.Centre, radius, 6, -135, -135 + 270, Colours.White.At(0.18f));
        if (ring.fillImage > 0.01f) painter.Arc(Box.Centre, radius, 6, -135, -135 + ring.fillImage * 360, Blue);
        painter.Icon(Icons.Nitro, Box.Middle(38, 38), nitro.IsOn ? Colours.Night : Colours.Text);
    }
}

/// <summary>Lies round the speed gauge: the higher the car's nitro level, the longer it is.</summary>
sealed class NitroBar(NosController nitro) : Widget
{
    const float From = -128, Radius = SpeedGauge.Side / 2 - 4, Thick = 6;

    protected override Vector2 Measure(Vector2 room) => new(SpeedGauge.Side, SpeedGauge.Side);

    protected override void Draw(Painter painter)
    {
        if (!nitro.IsFitted) return;
        float end = From + nitro.Fill * 360;
        painter.Arc(Box.Centre, Radius, Thick, From, From + nitro.FullBar * 360, Colours.White.At(0.16f));
        if (nitro.Fill < 0.003f) return;
        painter.Arc(Box.Centre, Radius, Thick, From, end, NitroButton.Blue.At(0.55f), NitroButton.Blue);
        var tip = Painter.OnCircle(Box.Centre, Radius, end);
        float size = 7 * nitro.Scale;
        painter.Shadow(Box.Around(tip, size), Corner.Round, 18, NitroButton.Blue.At(nitro.IsOn ? 1 : 0.5f));
        painter.Fill(Box.Around(tip, size), Corner.Round, Colours.White);
    }
}
