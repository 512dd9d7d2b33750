using Quarv.Content;

namespace Quarv.Tests;

public class ShopGoodsTests
{
    /// <summary>The shader draws the wall behind the front goods, and both side walls, from there.</summary>
    [Fact]
    public void Between_shelves_and_front_goods_and_at_the_edges_a_window_shows_its_wall_alone()
    {
        foreach (var wares in Enum.GetValues<Wares>())
        {
            var (all, front) = ShopGoods.Paint(wares);
            using (all) using (front)
            {
                var wall = all.GetPixel(2, 126);
                for (int i = 0; i < all.Width; i++)
                {
                    var here = all.GetPixel(i, 126);
                    Assert.True(Math.Abs(here.Red - wall.Red) + Math.Abs(here.Green - wall.Green) + Math.Abs(here.Blue - wall.Blue) < 60, $"{wares} at {i}");
                    foreach (int x in (ReadOnlySpan<int>)[1, all.Width - 2]) Assert.True(front.GetPixel(x, i).Alpha < 40, $"{wares} at the edge, {i} down");
                }
            }
        }
    }
}
