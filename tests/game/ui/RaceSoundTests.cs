using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class RaceSoundTests : WorldTest
{
    /// <summary>Whoever lives far away hears late that the count has begun.</summary>
    [Theory]
    [InlineData(RaceSounds.Counted), InlineData(RaceSounds.Counted - 0.3f)]
    public void The_last_stroke_of_the_drums_falls_on_go(float untilGo)
    {
        Catalogue.Fill();
        RaceSounds.Count(untilGo);
        float[] heard = new float[2 * 6 * Source.Rate];
        Sound.Mixer.Render(heard);
        float[] strokes = [.. heard.Chunk(2 * Source.Rate / 20).Select(part => part.Max(MathF.Abs))];
        Assert.InRange(strokes.IndexOf(strokes.Max()) / 20f, untilGo - 0.1f, untilGo + 0.1f);
    }
}
