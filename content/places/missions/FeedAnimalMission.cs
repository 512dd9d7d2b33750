using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hungry animals on the meadows around. One brings them hay on a trailer, and stops beside three of them.</summary>
sealed class FeedAnimalMission() : MissionKind(DriverMissionType.FeedAnimal, Icons.Cow, 0x8BE04A, 52)
{
    const float Radius = 4.5f;

    static readonly string[] animals = ["cow_1", "sheep_1", "horse_1", "goat_1", "pig_1", "cow_2"];

    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => FeedAnimalPlace.In(world);

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, 4), end = Hidden(root, "End"), meadows = Hidden(root, "Meadows"), person = Person(root, "man_6"),
            herd = Hidden(meadows, "Herd");
        SceneObject[] hungry = [.. animals.Select(name => Hidden(herd, name))];
        var mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end, meadows, person), targets = hungry });
        meadows.Add(new MissionTrailerControl { TrailerName = MissionTrailers.Hay }).TrailerConnected += () => herd.Active = true;
        herd.Add(new FeedAnimalMissionManager { missionAnimals = hungry });
        for (int i = 0; i < hungry.Length; i++)
        {
            MissionMarks.Beacon(hungry[i], new FeedAnimal(), Icon, Colour, Radius);
            var place = hungry[i].AddChild("Animal");
            place.LocalPosition = new(-3.4f, 0, 3.2f);
            place.Add(new DriverMissionNPCLoader { loaderName = animals[i] });
        }
        mission.texts = new("Hungry animals", "\"My tractor won't start, and the animals look at me like that. Could you take the hay out to them?\"",
            "Listen: nobody is complaining any more.", "Hitch the trailer: drive round it and back up to its drawbar",
            "Bring hay to the animals on the meadows", "Stop beside it and feed it");
        return mission;
    }
}
