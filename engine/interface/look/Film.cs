using System.Numerics;

namespace Quarv.Engine;

/// <summary>A clip that is drawn anew for each moment, from 0 to its length in seconds.</summary>
public sealed class Film(float length, Action<Painter, Box, float> draw) : Widget
{
    public float Length => length;
    public float Time { get; private set; }
    public bool Playing { get; private set; }
    public bool Looping { get; set; }

    public void Play() => (Time, Playing) = (0, true);

    protected override Vector2 Measure(Vector2 room) => room;

    protected override void OnFrame()
    {
        if (!Playing) return;
        Time += Clock.RealDelta;
        if (Time < length) return;
        Playing = Looping;
        Time = Looping ? Time % length : length;
    }

    protected override void Draw(Painter painter) => draw(painter, Box, Time);
}
