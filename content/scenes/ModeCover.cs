using Quarv.Engine;

namespace Quarv.Content;

/// Hides a map until its mode is there.
static class ModeCover
{
    const int Order = 800;

    public static void AddTo(Scene scene)
    {
        var cover = scene.Add("Cover");
        cover.Put(new Canvas(Order, new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night))) { Veils = true });
        scene.Add("LoadAdditive").Add(new LoadAdditive { loadingCanvas = cover });
    }
}
