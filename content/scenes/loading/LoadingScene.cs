using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Holds nothing but its loader, so that the last scene can leave the memory before the next one comes.</summary>
static class LoadingScene
{
    public static void Build(Scene scene) => scene.Add("Picture").Put(new Canvas(0, LoadingPanel.Backdrop()));
}
