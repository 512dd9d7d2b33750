using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>How to start the car, above the gauge of whoever waits in a silent one.</summary>
sealed class StartHint : Widget
{
    readonly StartEngineHint hint = new();
    readonly Widget words = Card(Panes.Panel, Space.L, Space.M, Row(Space.M,
        Picture(Icons.Engine, 46),
        Column(0, Strong("The engine is off"), Small("This starts it")),
        Key("I"))).Hidden();

    public StartHint()
    {
        Contains(words);
        this.With(hint);
    }

    protected override Vector2 Measure(Vector2 room) => default;

    protected override void Arrange(Box box)
    {
        var (w, h) = words.Wants(Canvas.Window) is var size ? (size.X, size.Y) : default;
        words.Place(new(box.X, box.Y - Space.M - h, w, h));
    }

    /// <summary>With the gauge in the corner it would end beyond the window.</summary>
    protected override void OnFrame() =>
        words.Moved = new(MathF.Min(0, Canvas.Window.X - Space.Edge - InWindow().X - words.Box.W), 0);

    protected override void OnCreated() => hint.hintObj = words.Object;

    static Card Key(string letter) => Card(new Pane(Colours.White, Colours.Hex(0xD5DCEE)) { Corner = Corner.S }, 0, 0,
        Middle(Say(letter, TextStyles.Strong with { Size = 30 }, Colours.Night).AsWritten())).Sized(52, 52);
}
