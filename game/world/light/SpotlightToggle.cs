using Quarv.Engine;

namespace Quarv;

/// <summary>Lets a light of the scene fall on cars, or past them.</summary>
public sealed class SpotlightToggle : Component
{
    static readonly string[] cars = ["CAR", "trafficcars"];

    public void Task()
    {
        if (Object.Get<Light>() is { } light) light.Mask ^= Layers.Mask(cars);
    }
}
