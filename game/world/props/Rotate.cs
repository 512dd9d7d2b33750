using Quarv.Engine;

namespace Quarv;

/// <summary>Turns a thing slowly about its upright axis.</summary>
public sealed class Rotate : Component
{
    const float DegreesPerSecond = 10;

    protected override void OnFrame() => Object.LocalRotation *= Euler.ToRotation(new(0, DegreesPerSecond * Clock.Delta, 0));
}
