using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>On a dog: it walks at its owner's left, or behind him where somebody else is, and goes when he does.</summary>
public sealed class AtHeel : Component
{
    const float Away = 0.75f, Left = -81, Behind = -180, Room = 1.2f, Quick = 3;

    float falls;

    public required SceneObject? Owner { get => field.Live(); init; }

    /// <summary>Before the first picture of it.</summary>
    protected override void OnCreated() => OnLateFrame();

    protected override void OnLateFrame()
    {
        if (Owner is not { } owner)
        {
            Object.Destroy();
            return;
        }
        float step = Quick * Clock.Delta;
        falls = Math.Clamp(falls + (OnFoot.IsTaken(At(Left), Room, Object, owner) ? step : -step), 0, 1);
        Object.WorldPose = owner.WorldPose with { Position = At(float.Lerp(Left, Behind, falls)), Scale = Object.WorldPose.Scale };

        Vector3 At(float degrees)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            return owner.Position + Away * (cos * owner.Forward + sin * owner.Right);
        }
    }
}
