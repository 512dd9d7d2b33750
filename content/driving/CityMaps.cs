using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the maps of a scene consist of beside their panels.</summary>
static class CityMaps
{
    public static void Fill() => Assets.Add("carSprite", place => place.Add(new FixMainMapIndicatorScale { mainMapIndicator = place.Add(new MapArrow()) }));

    public static MinimapZoom AddTo(Scene scene)
    {
        var eye = scene.Add("MiniMapCamera");
        eye.Add(new MiniMapCamera { carIconBlueprint = Assets.Load<Template>("carSprite") });
        eye.Add(new NavigationTilter());
        if (WorldMap.Instance is { } world) {
            var navigation = scene.Add("Navigation");
            navigation.Add(new DGraph(world.Layout));
            navigation.Add(new BendArrows());
            if (MapSideChanges.Of(world.Plan) is { } sides) AddSides(navigation.Add(sides), world.Layout);
        }
        eye.Add(new RouteTarget());
        scene.Add("MinimapIndicator").Add(new MinimapIndicator());
        return eye.Add(new MinimapZoom());
    }

    /// <summary>Whoever comes off a bridge sees the map of that shore.</summary>
    static void AddSides(MapSideChanges sides, WorldLayout world)
    {
        foreach (var bridge in world.Strips.Where(strip => strip.Edge.Over == Over.Bridge))
            foreach (float end in (ReadOnlySpan<float>)[bridge.Span.From, bridge.Span.To])
            {
                var line = sides.Object.AddChild("Border");
                line.WorldPose = world.PoseOn(bridge, end, 0);
                line.Layer = Layers.Number("Ignore Raycast");
                line.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(2 * bridge.HalfWidth, 5, 3), Trigger = true });
                line.Add(new MainMapSideChangerCollider { mapType = sides.SideAt(line.Position) });
            }
    }
}
