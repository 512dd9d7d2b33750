using Quarv.Engine;

namespace Quarv;

/// <summary>The spokes of a wheel that turns fast melt into one another.</summary>
public sealed class SpunRim(Visible near, Visible middle, Func<float> turns) : Component
{
    /// <summary>Radians a second from which on they do, and below which one can tell them apart again.</summary>
    const float Melts = 24, Clears = 18;

    public required WheelShapes Shapes { get; set { field = value; Wear(); } }

    /// <summary>Seconds: a tyre that spins on the spot grips and slips in turn, and its spokes would flicker.</summary>
    const float Lasts = 0.3f;

    bool melted;
    float slow;

    /// <summary>To a wheel that is drawn from near and from farther off; what runs on a track has none to see.</summary>
    /// <param name="turns">Radians a second.</param>
    public static void AddTo(SceneObject wheel, Shape spun, Func<float> turns)
    {
        if (wheel.All<Visible>(hiddenToo: true).ToArray() is [{ Shape: { } near } first, { Shape: { } middle } second])
            wheel.Add(new SpunRim(first, second, turns) { Shapes = new(near, middle, spun) });
    }

    protected override void OnFrame()
    {
        bool fast = MathF.Abs(turns()) > (melted ? Clears : Melts);
        slow = fast ? 0 : slow + Clock.Delta;
        if (fast == melted || melted && slow < Lasts) return;
        melted = !melted;
        Wear();
    }

    void Wear() => (near.Shape, middle.Shape) = melted ? (Shapes.Spun, Shapes.Spun) : (Shapes.Near, Shapes.Middle);
}
