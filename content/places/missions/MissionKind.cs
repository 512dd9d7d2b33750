using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>One kind of errand: where it may wait, and the objects that it is made of. These are made once, and move from place to place.</summary>
/// <param name="ids">One mission for each; what it pays follows from its id.</param>
abstract class MissionKind(DriverMissionType type, Icon icon, int colour, params int[] ids)
{
    protected Icon Icon => icon;
    protected Color Colour => Colours.Hex(colour);

    /// <summary>So many wait at a time.</summary>
    public int Count => ids.Length;

    public abstract IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world);

    /// <summary>Adds the objects of one mission below its root.</summary>
    protected abstract DriverMission Build(SceneObject root, int id, int index);

    /// <summary>What cannot be played is left out, and said.</summary>
    public MissionPool Make(SceneObject home, IReadOnlyList<MissionPlace> places)
    {
        List<DriverMission> missions = [];
        for (int i = 0; i < ids.Length; i++)
            if (DriverMissionRewards.Of(ids[i]) is null) Log.Warning($"{type} {ids[i]} has no reward and is left out.");
            else if (i >= places.Count) Log.Warning($"{type} {ids[i]} has no place here and is left out.");
            else
            {
                var root = home.AddChild($"{type} {ids[i]}");
                root.Active = false;
                missions.Add(Build(root, ids[i], i));
            }
        return new(missions, places);
    }

    protected DriverMissionInfo Info(int id, int index, SceneObject start, SceneObject end, SceneObject? between = null, SceneObject? person = null) =>
        new(id, type) { driverMissionIndex = index, startObject = start, completedObject = end, endObject = between, npcObject = person };

    protected SceneObject Start(SceneObject root, float radius, DriverMissionStartController? zone = null)
    {
        var start = Hidden(root, "Start");
        MissionMarks.Ring(start, zone ?? new DriverMissionStartController(), icon, Colour, radius);
        start.Add(new MapMark(type switch
        {
            DriverMissionType.FindKey => MissionType.key,
            DriverMissionType.Taxi => MissionType.taxi,
            DriverMissionType.Package => MissionType.package,
            DriverMissionType.Speed => MissionType.speed,
            DriverMissionType.Pursuit => MissionType.thief,
            DriverMissionType.RescueFriend => MissionType.rescuefriend,
            _ => MissionType.feedanimals,
        }));
        return start;
    }

    protected static SceneObject Hidden(SceneObject parent, string name)
    {
        var place = parent.AddChild(name);
        place.Active = false;
        return place;
    }

    /// <summary>What the player reads next, when the way is known.</summary>
    protected static void Tell(DriverMission mission, int step, Phrase text)
    {
        mission.texts.Steps[step] = text;
        DriverMissionSystem.Instance?.driverMissionUI.ChangeMissionInfo(step);
    }

    protected static string StreetAt(Pose place) => WorldMap.Instance?.Layout.StripAt(place.Position).Strip.Edge.Street ?? "";

    protected static SceneObject Person(SceneObject root, string who)
    {
        var place = root.AddChild("Person");
        place.Add(new DriverMissionNPCLoader { loaderName = who });
        return place;
    }
}
