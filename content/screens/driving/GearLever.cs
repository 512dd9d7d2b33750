using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Drive, neutral or reverse, by pulling the knob or by a click on the letter.</summary>
public sealed class GearLever : Widget
{
    static readonly string[] letters = ["D", "N", "R"];

    readonly Func<int> place;
    Glide knob;

    /// <param name="place">0 drive, 1 neutral, 2 reverse.</param>
    public GearLever(Func<int> place, Action<float> moved)
    {
        this.place = place;
        var pointer = new Pointer { TakesDrags = true };
        pointer.Down += touch => moved(Nearest(touch.At));
        pointer.Dragged += touch => moved(Nearest(touch.At));
        this.With(pointer);
    }

    float Nearest(Vector2 at) => MathF.Round(Math.Clamp((at.Y - Box.Y) / Box.H, 0, 1) * 2) / 2;

    protected override Vector2 Measure(Vector2 room) => new(62, 190);

    protected override void OnFrame() => knob.Follow(place(), Pace.Move, Clock.RealDelta);

    protected override void Draw(Painter painter)
    {
        painter.On(Panes.Hud, Box);
        float third = Box.H / 3;
        painter.Fill(new Box(Box.X + 7, Box.Y + 7 + knob.Value * third, Box.W - 14, third - 14), Corner.Round, Colours.White, Colours.Hex(0xD5DCEE));
        for (int i = 0; i < letters.Length; i++)
            painter.TextIn(new(Box.X, Box.Y + i * third, Box.W, third), letters[i], TextStyles.Heading,
                MathF.Abs(knob.Value - i) < 0.5f ? Colours.Night : Colours.TextSoft, 0.5f);
    }
}
