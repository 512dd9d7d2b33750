using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>All pictures of the loading screen.</summary>
sealed class LoadingArt : Stage
{
    public override void Open() => new SceneObject("Canvas").Put(new Canvas(0, Grid(2,
        [.. LoadingScreenUIManager.bgSprites.Select(name => new ImageBox(ResourceHandler.Get<Artwork>(RT.CommonSpr, name), 480, 270))])));
}
