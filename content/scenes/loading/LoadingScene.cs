using Quarv.Engine;

namespace Quarv.Content;

/// Holds nothing but its loader, so that the last scene can leave the memory before the next one comes.
static class LoadingScene
{
    public static void Build(Scene scene) { }
}
