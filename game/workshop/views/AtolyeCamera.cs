using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The camera of the workshop: nearer, and led to what the player works on. A hand on it ends each glide.</summary>
public sealed class AtolyeCamera : MenuCamera
{
    public static readonly (float Min, float Max) Usual = (2.4f, 9);

    public AtolyeCamAnimations? Views { get => field.Live(); set; }

    public void ResetAtolyeCamera() => ResetCamera();

    public override void Turn(Vector2 step)
    {
        Views?.Stop();
        base.Turn(step);
    }

    public override void ResetCamera()
    {
        base.ResetCamera();
        (Range, Pitch, Aside, RotateAmount) = (Usual, 5, default, CarHeight);
        zAxis = 7;
    }

    protected override void Preview() { }
}
