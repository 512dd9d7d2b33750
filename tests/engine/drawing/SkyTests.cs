using Quarv.Engine;

namespace Quarv.Tests;

public class SkyTests
{
    /// <summary>Higher up they would stand as columns of light beside a dark sky.</summary>
    [Fact]
    public void Far_towns_light_the_sky_low_over_the_land_only()
    {
        var towns = Look.Night with { Clouds = 0 };
        var (lit, dark) = (SkyPicture.Of(towns).Take(), SkyPicture.Of(towns with { Towns = default }).Take());
        Assert.InRange(Most(2), 40, 255);
        Assert.InRange(Most(30), 0, 10);

        // How much redder any part of the sky gets at so many degrees.
        int Most(float high)
        {
            int row = (int)((90 - high) / 180 * lit.Height) * lit.Width;
            return Enumerable.Range(row, lit.Width).Max(i => lit.Rgba[i * 4] - dark.Rgba[i * 4]);
        }
    }
}
