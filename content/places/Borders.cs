using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Where one shared city ends, the next one begins, if this game has it.</summary>
sealed class Borders : CityPlace
{
    const float Deep = 48, High = 5;

    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Border) || DropDownMapSelects.InfoOf(MapChangeSystem.Next) is null) return;
        var home = root.AddChild("Borders");
        home.Active = false;
        home.Add(new MapChangeSystem());
        foreach (var border in map.Places("Border"))
        {
            var road = Zone.Across(map.Layout, map.PoseOf(border), Deep);
            var line = home.AddChild("Border");
            line.WorldPose = road.Pose;
            line.Add(new BoxCollider { Center = new(0, High / 2, 0), Size = new(road.Width, High, road.Length), Trigger = true });
            line.Add(new MapChangeSystemCollider());
        }
        home.Active = true;
    }
}
