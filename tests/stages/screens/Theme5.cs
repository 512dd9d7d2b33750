using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>The pictures that players choose for themselves.</summary>
sealed class Theme5 : ThemeStage
{
    protected override Screen Show() => Screen(Body(Middle(Panel(
        Heading($"{ResourceHandler.IconCount} profile pictures"),
        Grid(7, [.. Enumerable.Range(0, ResourceHandler.IconCount)
            .Select(id => (Widget)Middle(new ImageBox(null, 150, 150)
            .With(new AssetLoader { assetType = RT.IconSpr, assetInfo = new AssetInfo { assetName = $"{id}" } })))])).Wide(1260))));
}
