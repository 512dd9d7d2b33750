using System.Numerics;

namespace Quarv.Engine;

/// <summary>Groups that hang on the edges and corners of the window.</summary>
public sealed class Screen(float margin, Pin[] pins) : Widget(pins)
{
    protected override Vector2 Measure(Vector2 room) => room;

    protected override void Arrange(Box box)
    {
        var safe = box.Inset(margin);
        // What hangs in the middle gets the room that the bars leave.
        var (above, below) = (0f, 0f);
        foreach (var pin in Parts.OfType<Pin>().Where(pin => pin.IsBar))
            if (pin.Y == 0) above = MathF.Max(above, pin.Wants(safe.Size).Y + Space.L);
            else below = MathF.Max(below, pin.Wants(safe.Size).Y + Space.L);
        var between = new Box(safe.X, safe.Y + above, safe.W, safe.H - above - below);
        foreach (var part in Parts)
            if (part is Pin pin) pin.PlaceIn(pin.Y == 0.5f ? between : safe);
            else part.Place(box);
    }
}

/// <summary>One such group. It slides in from its edge whenever it is shown, unless it takes the place of another.</summary>
public sealed class Pin(float x, float y, Widget content, bool fillsX = false, bool fillsY = false) : Widget(content)
{
    const float Travel = 46;

    float age;

    public float Y => y;
    public bool IsBar => fillsX && !fillsY;

    public void PlaceIn(Box room)
    {
        var wanted = Wants(room.Size);
        float w = fillsX ? room.W : MathF.Min(wanted.X, room.W);
        float h = fillsY ? room.H : MathF.Min(wanted.Y, room.H);
        Place(new(room.X + (room.W - w) * x, room.Y + (room.H - h) * y, w, h));
    }

    public bool Slides { get; init; } = true;

    protected override void OnEnabled() => Arrive(Slides ? -Object.Index * Pace.Stagger : Pace.Arrive);

    protected override void OnFrame()
    {
        if (age < Pace.Arrive) Arrive(age + Clock.RealDelta);
    }

    void Arrive(float at)
    {
        age = at;
        Opacity = Ease.Out(age / Pace.Arrive);
        Moved = new Vector2(x * 2 - 1, y * 2 - 1) * (1 - Opacity) * Travel;
    }
}
