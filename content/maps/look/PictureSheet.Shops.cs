using SkiaSharp;

namespace Quarv.Content;

public sealed partial class PictureSheet
{
    /// <summary>Rows in which only so many pictures differ; the first stands for all others, and shops have their places.</summary>
    const int Few = 3;

    /// <summary>A shop's picture, counted from the first of the sheet.</summary>
    public static int ShopPicture(Wares wares) => (int)wares switch
    {
        < 8 and var i => (int)CellRow.Shop * 8 + i,
        < 16 - Few and var i => (int)CellRow.Curtain * 8 + i - 8 + Few,
        var i => (int)CellRow.Blank * 8 + i - 16 + 2 * Few,
    };

    /// <summary>The goods fill the whole cell: the shader builds the house's front round them. The fourth channel says what stands in front.</summary>
    void Shop(Wares wares)
    {
        var (all, front) = ShopGoods.Paint(wares);
        using (all) using (front)
        {
            colour.DrawBitmap(all, 0, 0, SKSamplingOptions.Default);
            using var white = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn);
            using var mask = new SKPaint { ColorFilter = white };
            kind.DrawBitmap(front, 0, 0, SKSamplingOptions.Default, mask);
        }
    }
}
