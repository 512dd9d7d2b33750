using Quarv.Engine;

namespace Quarv;

/// <summary>The spokes of a wheel that turns fast melt into one another.</summary>
public sealed class SpunRim : Component
{
    /// <summary>Radians a second from which on they do, and below which one can tell them apart again.</summary>
    const float Melts = 24, Clears = 18;

    public required Func<float> Turns { get; init; }
    public required Visible Near { get; init; }
    public required Visible Middle { get; init; }
    public required WheelShapes Shapes { get; set { field = value; Wear(); } }

    bool melted;

    protected override void OnFrame()
    {
        if (MathF.Abs(Turns()) > (melted ? Clears : Melts) == melted) return;
        melted = !melted;
        Wear();
    }

    void Wear()
    {
        // They are given one after the other when it is made.
        if (Near is null || Middle is null) return;
        (Near.Shape, Middle.Shape) = melted ? (Shapes.Spun, Shapes.Spun) : (Shapes.Near, Shapes.Middle);
    }
}
