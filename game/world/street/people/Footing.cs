using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps whoever waits somewhere on what lies there: a kerb, a ditch or a lawn. It is known as soon as the ground round him is hard.</summary>
public sealed class Footing : Component
{
    const float Above = 0.8f, Below = 0.8f, Every = 0.4f;

    double next;

    protected override void OnFrame()
    {
        if (Clock.Time < next) return;
        next = Clock.Time + Every;
        if (Physics.Ray(Object.Position + Above * Vector3.UnitY, -Vector3.UnitY, out var ground, Above + Below, Layers.Mask("Road"))) Object.Position = ground.Point;
    }
}
