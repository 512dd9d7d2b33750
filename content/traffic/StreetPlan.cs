using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Who lives in the streets of a world. Their ways are worked out once for all its scenes.</summary>
public sealed class StreetPlan
{
    /// <summary>How far ahead a street wakes up, and how near a group is seen.</summary>
    const float Wakes = 60, Seen = 85;

    readonly List<(Strip Strip, List<(string Name, Vector3[] Line)> Paths)> streets;
    readonly List<Stroll> strolls;
    readonly List<(Vector3 Place, float Heading)[]> gatherings;
    readonly List<Herd> herds;

    public StreetPlan(WorldLayout layout, Copy[] props)
    {
        var dice = new Random(layout.Plan.Seed);
        var obstacles = new Obstacles(props);
        var paths = new Footpaths(layout, obstacles);
        var pavements = layout.Footpaths.ToArray().Spread(path => new Pavement(path, obstacles));
        var doors = pavements.Select(pavement => (Pavement: pavement, Back: dice.Next(2) == 0)).ToArray()
            .Spread(way => (way.Pavement.Path, Line: paths.FromDoorToDoor(way.Pavement, way.Back)));
        streets = [.. doors.Where(way => way.Line is not null).GroupBy(way => way.Path.Strip).Select(street => (street.Key, street.Select(way => (way.Path.Name, way.Line!)).ToList()))];
        (Approach Arm, int? Light)[] crossings = [.. layout.LightGroups.SelectMany(group => group.Phases).SelectMany(arms => arms).Select((arm, light) => (arm, (int?)light)),
            .. layout.Approaches.Where(Footpaths.HasOnlyZebra).Select(arm => (arm, (int?)null))];
        strolls = [.. pavements.Select(pavement => (Pavement: pavement, Walkers: paths.Crowd(pavement.Path, dice))).ToArray().Spread(way => paths.UpAndDown(way.Pavement, way.Walkers)).OfType<Stroll>(),
            .. crossings.Spread(crossing => paths.OverTheRoad(crossing.Arm, crossing.Light)).OfType<Stroll>()];
        gatherings = Gatherings.Find(layout, obstacles, dice);
        var market = new MarketPeople(layout, props, obstacles, dice);
        gatherings.AddRange(market.AtStalls());
        strolls.AddRange(market.Strolls());
        strolls.AddRange(Promenaders.Along(layout, obstacles, dice));
        strolls.AddRange(SquareWalkers.Across(layout, obstacles, dice));
        herds = Herds.Find(layout, obstacles);
    }

    /// <summary>Where people walk, each way from its beginning to its end. Who strolls goes on from there to the second point.</summary>
    public IEnumerable<Vector3[]> Ways => streets.SelectMany(street => street.Paths).Select(path => path.Line)
        .Concat(strolls.SelectMany(stroll => Enumerable.Range(0, stroll.People).Select(stroll.WayOf)).Select(way => (Vector3[])[.. way, way[1]]));

    public void Build(SceneObject root, WorldMap map, TrafficSignals signals)
    {
        root.Add(new TrafficWays(map));
        root.Add(new TrafficRuleSystemGameManager { laneManager = map.Lanes, RuleTriggerBlueprint = RuleTrigger.Blueprint });
        var posts = root.AddChild("Traffic Lights");
        var groups = Signals.Build(posts, map, signals);
        var lights = groups.SelectMany(group => group).ToList();
        var shared = root.AddChild("Shared Lights");
        shared.Add(new OnlineTrafficSystemController { trafficLight = posts,
            OTLGroupInfo = [.. groups.Select(group => new OTLGroup { OTLSubInfo = [.. group.Select(light => new OTLSub { light = light })] })] });
        shared.Add(new OnlineTrafficRoomnetController());
        string[] cars = TrafficCars.Of(map.Plan);
        var spawner = root.AddChild("Traffic").Add(new TrafficSpawner { Shaping = TrafficCars.Shape(cars) });
        spawner.totalCars = (int)(spawner.totalCars * map.Traffic);
        spawner.Blueprints.AddRange(cars.Select(id => Assets.Load<Template>(TrafficCars.Folder + id)).OfType<Template>());
        var herd = root.AddChild("Pastures");
        herd.Add(new Pastures(herds));
        AddPeople(root.AddChild("People"), map, lights, herd);
        AddCrowds(root.AddChild("Crowds"));
        StreetSounds.Build(root.AddChild("Sounds"), map.Layout);
    }

    void AddPeople(SceneObject root, WorldMap map, List<LaneTrafficLight> lights, SceneObject herd)
    {
        SceneObject walkers = root.AddChild("Walkers"), always = root.AddChild("Strollers"), town = root.AddChild("NPC Spawner"),
            paths = root.AddChild("Footpaths");
        var gone = new GameEvent();
        var spawner = town.Add(new NPCSpawner { decreaseEvent = gone });
        town.Add(new GameEventListener { Event = gone }).Response += spawner.DecreaseCurrentNPC;
        always.Add(new Strollers(strolls, lights));
        foreach (var (strip, lines) in streets) AddPaths(paths, map.Layout, strip, lines);
        var controller = root.Add(new NPCController { NpcSpawner = town, NpcMoverObjects = walkers, closingItems = [always], deleteAnimals = [herd] });
        Listen(root, controller.ChangeState);
    }

    static void AddPaths(SceneObject root, WorldLayout layout, Strip strip, List<(string Name, Vector3[] Line)> lines)
    {
        Vector3 from = layout.On(strip, 0, 0), to = layout.On(strip, strip.Length, 0);
        float wide = strip.Path.Max(p => Lines.Nearest([new(from.X, from.Z), new(to.X, to.Z)], p).Away) + strip.HalfWidth + 40;
        var node = root.AddChild(strip.Edge.Street);
        (node.Layer, node.LocalPose) = (GameLayers.Footpaths, new((from + to) / 2, Euler.Along((to - from) with { Y = 0 }), Vector3.One));
        node.Add(new BoxCollider { Size = new(2 * wide, 60, Vector3.Distance(from, to) + 2 * Wakes), Trigger = true });
        node.Add(new PathNode
        {
            myPaths = [.. lines.Select(line =>
            {
                var path = root.AddChild(line.Name);
                foreach (var point in line.Line) path.AddChild("Waypoint", point);
                return path;
            })],
        });
    }

    void AddCrowds(SceneObject root)
    {
        var crowds = root.Add(new HumanModelsSpawnController());
        foreach (var people in gatherings)
        {
            var group = root.AddChild("Group");
            (group.Layer, group.LocalPosition) = (GameLayers.Crowds, people[0].Place);
            group.Add(new SphereCollider { Radius = Seen, Trigger = true });
            group.Add(new ModelGroupController { Enabled = false });
            StreetSounds.AddVoices(group, people.Length);
            foreach (var (place, heading) in people)
            {
                var spot = group.AddChild("Spot");
                spot.LocalPose = new(place - people[0].Place, Euler.ToRotation(new(0, heading, 0)), Vector3.One);
                spot.Add(new TalkingAnimController());
            }
        }
        Listen(root, crowds.OpenClosePublicUpdater);
    }

    /// <summary>The switch for people in the options.</summary>
    static void Listen(SceneObject place, Action changed) =>
        place.Add(new GameEventListener { Event = Assets.Load<GameEvent>("Events/OpenClosePublic") }).Response += changed;
}
