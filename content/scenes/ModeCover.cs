using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

/// <summary>Hides a map until its mode is there; online that takes as long as the others need to answer.</summary>
static class ModeCover
{
    public static void AddTo(Scene scene, kq_SceneLoaderInfo info)
    {
        var cover = scene.Add("Cover");
        cover.Put(new Canvas(Depth.ModeCover, LoadingPanel.Arrived(info)) { Veils = true });
        var mode = scene.Add("LoadAdditive").Add(new LoadAdditive { loadingCanvas = cover });
        scene.Add("On foot references").Add(new DriverMovementReferenceSystem { loadAdditive = mode });
    }
}
