using System.Numerics;

namespace Quarv.Tests;

public class ColorPickUtilTests
{
    [Theory]
    [InlineData(1, 0, 0, 0, 1, 1)]
    [InlineData(1, 1, 0, 60, 1, 1)]
    [InlineData(0, 0, 0, 0, 0, 0)]
    [InlineData(0.5f, 0.5f, 0.5f, 0, 0, 127 / 255.0)]
    [InlineData(0.999f, 0, 0, 0, 1, 254 / 255.0)]
    [InlineData(1, 0, 0.5f, 360 - 60 * 127 / 255.0, 1, 1)]
    [InlineData(0, 0, 1, 240, 1, 1)]
    public void Colours_turn_into_hue_strength_and_brightness(float r, float g, float b, double h, double s, double v)
    {
        var found = ColorPickUtil.ConvertRgbToHsv(new Vector4(r, g, b, 1));
        Assert.Equal((Math.Round(h, 9), s, v), (Math.Round(found.H, 9), found.S, found.V));
    }

    [Theory]
    [InlineData(0, 1, 1, 1, 0, 0)]
    [InlineData(360, 1, 1, 1, 0, 0)]
    [InlineData(330, 1, 1, 1, 0, 0.5f)]
    [InlineData(150, 1, 1, 0, 1, 0.5f)]
    [InlineData(77, 0, 0.3, 0.3f, 0.3f, 0.3f)]
    [InlineData(400, 0.5, 1, 1, 0.5f, 0.6666667f)]
    public void Hue_strength_and_brightness_turn_into_colours(double h, double s, double v, float r, float g, float b) =>
        Assert.True(Vector4.Distance(new(r, g, b, 0.4f), ColorPickUtil.ConvertHsvToRgb(h, s, v, 0.4f)) < 1e-5f);
}
