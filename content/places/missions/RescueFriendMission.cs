using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A friend waits at a kerb, and the police wait round the corner.</summary>
sealed class RescueFriendMission() : MissionKind(DriverMissionType.RescueFriend, Icons.Siren, 0x7C9CFF, 84)
{
    const float Radius = 4;

    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => RescueFriendPlace.In(world);

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, Radius, new RescueFriendMissionStartController()), end = Hidden(root, "End"), flight = Hidden(root, "Flight");
        SceneObject[] waiting = [.. Enumerable.Range(0, 4).Select(i => Hidden(flight, $"Friend {i}"))];
        var mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end, flight), targets = waiting });
        var manager = flight.Add(new RescueFriendMissionManager { mission = mission });
        foreach (var place in waiting)
        {
            MissionMarks.Beacon(place, new RescueFriendEndController { manager = manager }, Icons.Person, Colour, Radius);
            var friend = place.AddChild("Friend", new(2.6f, 0, 0.5f));
            friend.Add(new DriverMissionNPCLoader { loaderName = PeopleCatalogue.Known("man_6") });
        }
        mission.Placed += () => mission.texts = new("A friend in need", "\"It is me. Don't ask. Can you fetch me before they find me?\"",
            "You are the best. I will explain it all, one day.", "Fetch your friend", "Shake the police off, and keep out of their reach");
        return mission;
    }
}
