using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

static class LoadingPictures
{
    public static void Fill()
    {
        foreach (var name in LoadingScreenUIManager.bgSprites) Assets.Add("Sprites/Common/" + name, () => new Artwork(Paint));
    }

    static void Paint(SKCanvas canvas, int w, int h) => canvas.Clear(new SKColor(30, 40, 90));
}
