using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Parcels on a trailer that have to get to a yard. One backs up to it, hitches it, and minds the bends.</summary>
sealed class PackageMission() : MissionKind(DriverMissionType.Package, Icons.Parcel, 0xFF9142, 5, 6)
{
    const float Radius = 4;

    static readonly string[] people = ["man_3", "woman_5", "man_7", "woman_2"];
    static readonly (string Offer, string Done)[] loads =
    [
        ("\"Forty parcels, and the van has a flat tyre. The trailer is packed.\"", "All forty are there, and only one rattles."),
        ("\"A kitchen in pieces. The screws are in one of the boxes, nobody knows in which.\"", "They are already looking for the screws."),
        ("\"Books for the new library. They are heavier than they look.\"", "The first one is lent already."),
        ("\"Lamps, glasses, plates. If you hear a clink, don't tell me.\"", "Not a single clink. You are hired again."),
        ("\"The whole theatre wardrobe. The curtain rises tonight.\"", "The king has his crown. On with the play!"),
    ];

    /// <summary>Where keys are missed, parcels may wait as well.</summary>
    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => [.. PackagePlace.In(world), .. PackagePlace.BesideKeys(world)];

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, Radius), end = Hidden(root, "Yards"), person = Person(root, people[index]);
        SceneObject[] yards = [.. Enumerable.Range(0, 4).Select(i => Hidden(end, $"Yard {i}"))];
        var mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end, person: person), targets = yards });
        var picker = end.Add(new DriverFindMissionRandomEndPoint { mission = mission, isTrailerMission = true });
        end.Add(new MissionTrailerControl { TrailerName = MissionTrailers.Parcels }).TrailerConnected += picker.Draw;
        foreach (var yard in yards) MissionMarks.Beacon(yard, new DriverMissionCompletedController(), Icon, Colour, Radius + 1);
        int turn = 2 * index;
        mission.Placed += () =>
        {
            person.Get<DriverMissionNPCLoader>()!.loaderName = people[++turn % people.Length];
            var (offer, done) = loads[turn % loads.Length];
            mission.texts = new("Parcels", offer, done, "Hitch the trailer: drive round it and back up to its drawbar", "");
        };
        mission.Drawn += drawn => Tell(mission, 1, $"Take the parcels to the yard at {StreetAt(mission.place!.Targets[drawn])}. Mind the bends");
        return mission;
    }
}
