using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Tests;

public sealed class ArtworkTests : WorldTest
{
    [Fact]
    public void A_picture_that_fails_stays_as_far_as_it_came_and_the_game_goes_on()
    {
        Artwork picture = new((canvas, _, _) =>
        {
            canvas.Clear(SKColors.Red);
            throw new InvalidOperationException("There is no such wrap.");
        });
        using var painted = picture.Paint(4, 4);
        Assert.Equal(SKColors.Red, painted.GetPixel(2, 2));
        Assert.Contains("There is no such wrap.", Assert.Single(TakeErrors()));
    }
}
