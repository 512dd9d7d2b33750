using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LensFlareTests
{
    [Theory]
    [InlineData(10, 4, 2.667f)]
    [InlineData(10, 0.2f, 3)]
    [InlineData(10, 40, 0.2667f)]
    [InlineData(120, 4, 0)]
    public void A_lamp_flares_for_whoever_looks_into_it_but_never_without_end(float degrees, float metres, float brightness)
    {
        var to = Vector3.Transform(Vector3.UnitZ, Euler.ToRotation(new(0, degrees, 0))) * metres;
        Assert.Equal(brightness, new LensFlareToCam().Brightness(to, Vector3.UnitZ), 0.003f);
    }
}
