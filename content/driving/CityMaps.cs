using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the maps of a scene consist of beside their panels.</summary>
static class CityMaps
{
    public static void Fill() => Assets.Add("carSprite", place => place.Add(new MapArrow()));

    public static MinimapZoom AddTo(Scene scene)
    {
        var eye = scene.Add("MiniMapCamera");
        eye.Add(new MiniMapCamera { carIconBlueprint = Assets.Load<Template>("carSprite") });
        eye.Add(new NavigationTilter());
        if (WorldMap.Instance is { } world) {
            var navigation = scene.Add("Navigation");
            navigation.Add(new DGraph(world.Layout));
            navigation.Add(new BendArrows());
            if (MapSideChanges.Of(world.Plan) is { } sides) navigation.Add(sides);
        }
        eye.Add(new RouteTarget());
        scene.Add("MinimapIndicator").Add(new MinimapIndicator());
        return eye.Add(new MinimapZoom());
    }
}
