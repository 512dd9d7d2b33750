using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Sends people and animals onto the footpaths round the player's car, one at a time.</summary>
public sealed class NPCSpawner : Component
{
    const string Models = "Blueprints/AIThings/";

    /// <summary>Metres from where on a person is so small in the picture that nobody misses him.</summary>
    const float Small = 70;

    static readonly string[] keys = ["man", "woman", "man", "woman", "dog", "cat", "man", "woman"];

    static readonly string[] children = ["man_5", "woman_4"];

    /// <summary>Families and the number after their last model.</summary>
    static readonly Dictionary<string, int> blueprintNamesCount = new() { ["dog"] = 8, ["cat"] = 3, ["man"] = 7, ["woman"] = 5 };

    /// <summary>In use now; a path that two nodes name is drawn twice as often.</summary>
    public List<SceneObject> activePaths = [];

    public static NPCSpawner? Instance { get => field.Live(); private set; }

    readonly Random rand = new();

    /// <summary>How many walk on each path, by its name.</summary>
    public Dictionary<string, int> pathCounts = [];
    public Dictionary<int, Template> allNPCs = [];
    public int npcLimit = 20, currentNpcCount, qualityLevel;
    public GameEvent? decreaseEvent { get => field.Live(); set; }
    public float npcCreationTime = 1;

    /// <summary>Of one path.</summary>
    public int currentLimit = 3;

    protected override void OnEnabled()
    {
        currentNpcCount = 0;
        qualityLevel = Database.Instance.QualityLevel;
        npcLimit = qualityLevel switch { 0 => 20, 2 => 35, 4 => 45, 5 => 65, _ => npcLimit };
    }

    protected override void OnStarted()
    {
        Instance ??= this;
        if (!Database.Instance.IsOpenPublic) return;
        for (int key = 0; key < 6; key++)
        {
            string family = keys[rand.Next(keys.Length)];
            // Two dogs that look alike would walk behind each other.
            if (IsAnimal(family) && allNPCs.Values.Any(model => model.Name.StartsWith(family, StringComparison.Ordinal))) family = keys[rand.Next(4)];
            // With the same few figures everybody would soon meet his double.
            int[] all = [.. Enumerable.Range(1, blueprintNamesCount[family] - 1)];
            int[] others = [.. all.Where(number => !allNPCs.Values.Any(model => model.Name == $"{family}_{number}"))];
            if (Assets.Load<Template>($"{Models}{family}_{rand.GetItems(others.Length > 0 ? others : all, 1)[0]}") is { } model) allNPCs[key] = model;
        }
        foreach (var detector in Scenes.FindAll<NodeDetector>()) detector.HandOver(this);
    }

    protected override void OnFrame()
    {
        npcCreationTime -= Clock.Delta;
        if (npcCreationTime > 0 || currentNpcCount >= npcLimit || activePaths.Count == 0) return;
        CreateNPC();
        npcCreationTime = 2 + 2 * Random.Shared.NextSingle();
    }

    void CreateNPC()
    {
        var path = activePaths[Random.Shared.Next(activePaths.Count)];
        if (GetPathCount(path.Name) > currentLimit || !allNPCs.TryGetValue(Random.Shared.Next(6), out var model) || !IsOut(model.Name)) return;
        // Out of the door, or from farther on if the player looks there.
        int from = path.Children.TakeWhile(point => IsSeen(point.Position)).Count();
        if (from == path.Children.Count) return;
        model.Create(NPCController.Instance?.NpcMoverObjects, walker =>
        {
            var steps = walker.Add(new FollowPath { waypointIndex = from });
            steps.SetDatas(decreaseEvent, path.Name);
            steps.waypoints.AddRange(path.Children);
            if (MayStayIn(model.Name)) walker.Add(new GoesHome(model.Name));
        });
        AddPathCount(path.Name);
        currentNpcCount++;
    }

    /// <summary>Whether somebody who comes or goes there would do so before the player's eyes.</summary>
    public static bool IsSeen(Vector3 place) => ThisPlayer.Position is not null && Vector3.Distance(Sound.Ear.Place, place) < Small && TrafficSpawner.IsSeen(place);

    /// <summary>Of a family or a model.</summary>
    public static bool IsAnimal(string name) => IsDog(name) || name.StartsWith("cat", StringComparison.Ordinal);

    public static bool IsDog(string name) => name.StartsWith("dog", StringComparison.Ordinal);

    /// <summary>Whether there is weather, or an hour, in which it isn't out.</summary>
    public static bool MayStayIn(string name) => IsAnimal(name) || children.Contains(name);

    /// <summary>Dogs and cats stay at home in heavy rain, and children by night.</summary>
    public static bool IsOut(string name) => IsAnimal(name) ? WetRoads.Rain < 0.5f : !children.Contains(name) || WorldPicture.Look.Stars < 0.5f;

    public void GetCurrentLimit() => currentLimit = activePaths.Count == 0 ? 0 : npcLimit / activePaths.Count;

    public void RemovePath(int index)
    {
        pathCounts.Remove(activePaths[index].Name);
        activePaths.RemoveAt(index);
        GetCurrentLimit();
        NPCController.Instance?.CheckNPCRoads();
    }

    public void DecreaseCurrentNPC() => currentNpcCount--;

    public void DecreasePathCount(string name)
    {
        if (pathCounts.ContainsKey(name)) pathCounts[name]--;
    }

    public int GetPathCount(string name) => pathCounts.GetValueOrDefault(name);
    public void AddPathCount(string name) => pathCounts[name] = GetPathCount(name) + 1;
}
