using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Somebody drives off with what isn't his, and doesn't want to be followed.</summary>
sealed class PursuitMission() : MissionKind(DriverMissionType.Pursuit, Icons.CarFront, 0xFF6B4A, 40)
{
    const float Radius = 4;

    static readonly (string Offer, string Done)[] thefts =
    [
        ("\"That was my bicycle on his roof! Stay close to him, then he gives up.\"", "The bicycle is back, and the bell still rings."),
        ("\"He has taken the wedding cake. All three floors of it!\"", "One floor is missing. Nobody will notice."),
        ("\"My accordion! He can't even play it. Don't let him out of sight.\"", "He has tried. The whole street has heard it."),
    ];

    static readonly string[] people = ["woman_2", "man_7", "man_1"];

    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => PursuitPlace.In(world);

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, Radius), end = Hidden(root, "Witness"), chase = Hidden(root, "Chase"), person = Person(root, people[0]);
        MissionMarks.Beacon(end, new DriverPursuitMissionCompletedController(), Icons.Flag, Colour, Radius);
        var mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end, chase, person) });
        chase.Add(new DriverPursuitMissionActiveController { mission = mission });
        int turn = index;
        mission.Placed += () =>
        {
            var (offer, done) = thefts[++turn % thefts.Length];
            person.Get<DriverMissionNPCLoader>()!.loaderName = people[turn % people.Length];
            mission.texts = new("Stop the thief", offer, done, "Stay close behind him until he gives up", "He gets away! Catch up with him",
                "He has given up. Tell it where you set off");
        };
        return mission;
    }
}
