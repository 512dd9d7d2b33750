using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The wheel of the driving panel, turned as far as the driver has it.</summary>
public sealed class SteeringWheel : Widget
{
    const float Side = 270, Hub = 88;

    public SteeringWheel()
    {
        this.With(new Pointer { TakesDrags = true }).With(Steering);
        Contains(Middle(Gap(Hub).With(new Pointer()).With(Horn)));
    }

    /// <summary>In its middle, as in a car.</summary>
    public TouchButton Horn { get; } = new();

    public VHC_UISteeringWheelController Steering { get; } = new();

    /// <summary>None has the standard look.</summary>
    internal TurningWheel? Skin { get; set; }

    protected override Vector2 Measure(Vector2 room) => new(Side, Side);

    protected override void Draw(Painter painter) => Draw(painter, Box, Skin, Steering.steeringWheelAngle / 2, Horn.Pressed);

    internal static void Draw(Painter painter, Box box, TurningWheel? skin, float degrees, bool isHorn)
    {
        float size = box.W / Side;
        if (skin is null)
        {
            using var zoom = painter.Zoom(box.Centre, size);
            DrawStandard(painter, box.Middle(Side, Side), degrees, isHorn);
            return;
        }
        skin.Draw(painter, box, degrees);
        using var turn = painter.Turn(box.Centre, degrees);
        if (isHorn) painter.Fill(Box.Around(box.Centre, Hub * 0.36f * size), Corner.Round, Colours.Accent.At(0.85f));
        painter.Icon(Icons.Horn, Box.Around(box.Centre, 19 * size), Colours.White.At(0.92f));
    }

    static void DrawStandard(Painter painter, Box box, float degrees, bool isHorn)
    {
        var (centre, radius) = (box.Centre, box.W / 2);
        var (leather, lit) = (Colours.Hex(0x1B2540, 0.97f), Colours.Hex(0x33415F, 0.97f));
        painter.Shadow(box.Inset(10), Corner.Round, 40, Colours.Black.At(0.5f));
        using var turn = painter.Turn(centre, degrees);
        for (int side = -1; side <= 1; side += 2)
            painter.Stroke([centre + new Vector2(side * 20, 6), centre + new Vector2(side * (radius - 24), -6)], 38, lit, leather);
        painter.Stroke([centre + new Vector2(0, 20), centre + new Vector2(0, radius - 24)], 46, lit, leather);
        painter.Arc(centre, radius - 18, 36, 0, 360, leather, leather);
        painter.Arc(centre, radius - 18, 22, -90, 90, leather, lit);
        painter.Arc(centre, radius - 18, 22, 90, 270, lit, leather);
        painter.Arc(centre, radius - 2, 3, 0, 360, Colours.White.At(0.42f));
        painter.Arc(centre, radius - 18, 36, -4.5f, 4.5f, Colours.Accent);
        painter.Fill(Box.Around(centre, Hub / 2), 26, Colours.Hex(0x3A4968), isHorn ? Colours.Accent : Colours.Hex(0x1B2540));
        painter.Edge(Box.Around(centre, Hub / 2), 26, Colours.White.At(0.3f));
        painter.Icon(Icons.Horn, Box.Around(centre, 23), Colours.Text);
    }
}
