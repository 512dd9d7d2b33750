using Quarv.Engine;

namespace Quarv.Tests;

public sealed class WindTests
{
    [Fact]
    public void At_full_speed_it_is_about_as_loud_as_an_engine_that_pulls()
    {
        float[] heard = new float[Source.Rate * 8];
        new Wind { Speed = 100 }.Read(heard);
        var sides = heard.Chunk(2).ToArray();
        Assert.Equal(-17, Loudness.Of([.. sides.Select(side => side[0])], [.. sides.Select(side => side[1])]), 3f);
    }
}
