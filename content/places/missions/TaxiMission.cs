using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Somebody at the kerb has to get somewhere. The farther, the better he pays.</summary>
sealed class TaxiMission() : MissionKind(DriverMissionType.Taxi, Icons.Taxi, 0x5AC8FF, 15, 16)
{
    const float Radius = 3.2f;

    /// <param name="Why">What he says at the kerb.</param>
    /// <param name="Thanks">And when he gets out.</param>
    sealed record Passenger(string Name, string Who, string Why, string Thanks);

    static readonly Passenger[] all =
    [
        new("Mirela", "woman_1", "My sister marries in half an hour, and I have the rings.", "In time! Come in, there will be cake."),
        new("Oskar", "man_2", "I have cooked for twelve, and nobody told me where the party is. Now I know.", "Smell that? You may have a bowl."),
        new("Tamsin", "woman_2", "The last ferry leaves soon, and my cello hates to run.", "You drive like an adagio. Thank you."),
        new("Bruno", "man_1", "I said I would be there in five minutes. That was an hour ago.", "If anybody asks: the traffic was terrible."),
        new("Ilse", "woman_3", "My cat sits on a roof again, and only I can talk to her.", "There she is. She pretends not to know me."),
        new("Dario", "man_7", "My boat is in the water, and I believe I have left the plug at home.", "It still floats! Mostly."),
        new("Noor", "woman_5", "I have an interview at a bakery. They start early, and so should I.", "Wish me luck. Or better: wish me bread."),
        new("Henrik", "man_6", "I collect old maps. A man sells one that shows where we stand now.", "You found it without a map. I am impressed."),
        new("Pilar", "woman_1", "The choir sings without its alto unless you are quick.", "Listen, they are only at the second verse."),
        new("Anton", "man_3", "Somebody has to switch the crane on, and the somebody is me.", "Look up there later: that will be me waving."),
        new("Wanda", "woman_3", "My grandson plays his first match. He says he is nervous. I am, too.", "Which ones are ours? Never mind, I cheer for all."),
        new("Milo", "man_4", "I have walked the wrong way for an hour, very fast.", "So that is where it was. Hardly a secret."),
        new("Greta", "woman_2", "The sunset is best from there, and it does not wait.", "Just in time. Turn round and look!"),
        new("Yusuf", "man_1", "I proposed by letter, and the answer lies in my letter box.", "If you hear a shout, it was a yes."),
    ];

    public override IReadOnlyList<MissionPlace> PlacesIn(WorldLayout world) => TaxiPlace.In(world);

    protected override DriverMission Build(SceneObject root, int id, int index)
    {
        SceneObject start = Start(root, Radius), end = Hidden(root, "Ends"), waiting = Person(root, all[0].Who),
            leaving = Hidden(root.Parent!, "Passenger");
        leaving.Add(new DriverMissionNPCLoader());
        SceneObject[] ends = [.. Enumerable.Range(0, 4).Select(i => Hidden(end, $"End {i}"))];
        var mission = root.Add(new DriverMission { missionInfo = Info(id, index, start, end, person: waiting), targets = ends });
        end.Add(new DriverFindMissionRandomEndPoint { mission = mission });
        for (int i = 0; i < ends.Length; i++)
            MissionMarks.Beacon(ends[i], new DriverTaxiMissionCompletedController { mission = mission, end = i, npcObject = leaving }, Icon, Colour, Radius);
        // Two never speak of the same, and whoever has ridden comes last.
        var line = new Queue<Passenger>(all.Where((_, i) => i % 2 == index).OrderBy(_ => Random.Shared.Next()));
        var passenger = line.Peek();
        mission.Placed += () =>
        {
            line.Enqueue(passenger = line.Dequeue());
            waiting.Get<DriverMissionNPCLoader>()!.loaderName = leaving.Get<DriverMissionNPCLoader>()!.loaderName = PeopleCatalogue.Known(passenger.Who);
            mission.texts = new($"A ride for {passenger.Name}", passenger.Why, passenger.Thanks, "");
        };
        mission.Drawn += drawn => Tell(mission, 0, $"Take {passenger.Name} to {StreetAt(mission.place!.Targets[drawn])}");
        return mission;
    }
}
