/*
 * Paints the decals of the price list on pages of 14 by 7. The step raises page, and Live passes
 * the new value on to the painting.
 */
using Quarv.Content;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>All designs of the workshop, set by set.</summary>
sealed class DecalSheets : ThemeStage
{
    const int Across = 14, Down = 7;

    static readonly IReadOnlyList<string> keys = [.. WorkShopDecalPriceInfo.DecalPrice.Keys];

    int page;

    public DecalSheets() => Step("Turn the pages", robot =>
    {
        // Pictures each page but the last, which stays on screen when the step ends. With 200 keys
        // and 98 to a page, pages 0 and 1 are pictured and page 2 remains.
        for (; (page + 1) * Across * Down < keys.Count; page++)
        {
            robot.Wait(0.3f);
            robot.Picture($"{page + 1}");
        }
        robot.Wait(0.3f);
    });

    protected override Screen Show() => Screen(Body(Live(() => page, shown => Painting($"decals {shown}", 10, 10, (canvas, wide, high) =>
    {
        float size = MathF.Min(wide / (float)Across, high / (float)Down);
        int first = shown * Across * Down;
        for (int i = first; i < Math.Min(first + Across * Down, keys.Count); i++)
        {
            canvas.Save();
            canvas.Translate((i - first) % Across * size, (i - first) / Across * size);
            canvas.SaveLayer();
            Decals.Draw(canvas, keys[i], size);
            // Two restores match the two saves: the first closes the layer, the second undoes the
            // shift to the cell.
            canvas.Restore();
            canvas.Restore();
        }
    })).Grow()));
}
