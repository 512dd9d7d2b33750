using Quarv.Engine;

namespace Quarv.Content;

static class SceneCatalogue
{
    public static void Fill()
    {
        Scenes.Define("Gameplay", Gameplay.Build);
    }
}
