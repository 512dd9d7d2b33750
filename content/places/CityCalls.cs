using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Where a whole shared city is called together: to follow a car, or to be in a square in time.</summary>
sealed class CityCalls : CityPlace
{
    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Races)) return;
        var home = root.AddChild("City calls");
        home.Active = false;
        var chase = ChaseQuest.In(map.Layout) is not { } quest ? null
            : home.Add(new MultiplayerQuestGuilty { Quest = quest, questArea = [.. quest.Areas.Select(area => AddArea(home, area.Zone, Icons.Siren))] });
        var squares = home.Add(new OnlineQuestTimer { questArea = [.. QuestArea.In(map.Layout).Select((area, i) => AddSquare(home, area.Zone, i))] });
        home.Add(new MultiplayerQuestSystem { Chase = chase, Areas = squares });
        home.Active = true;
    }

    public static OnlineQuestRoomnetArea AddSquare(SceneObject home, Zone zone, int number) =>
        home.AddChild("Square").Add(new OnlineQuestRoomnetArea(number) { Zone = zone, areaObject = AddArea(home, zone, Icons.Star) });

    static SceneObject AddArea(SceneObject home, Zone zone, Icon icon)
    {
        var place = home.AddChild("Area");
        place.LocalPose = zone.Pose;
        MissionMarks.Circle(place, Colours.Accent, zone.Width / 2);
        MissionMarks.Light(place, Colours.Accent, zone.Width, 2 * zone.Width);
        MissionMarks.AddSign(place, icon, Colours.Accent);
        return place;
    }
}
