using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A closed way that people walk for ever; where it crosses a road they wait for the light or, if there is none, for a gap.</summary>
public sealed record Stroll(Vector3[] Line, int People, int? CrossesAfter = null, float Width = 0, int? Light = null)
{
    /// <summary>Metres between two who wait at a kerb.</summary>
    public const float Abreast = 1.1f;

    const float StepBehind = 0.7f;

    public Vector3 Middle { get; } = Line.Aggregate(Vector3.Add) / Line.Length;

    /// <summary>Whether one waits there until the road is free.</summary>
    public bool IsKerb(int point) => CrossesAfter is { } kerb && point % (Line.Length / 2) == kerb;

    /// <summary>The way of one of its people. Who waits at a kerb needs a place of his own, and beside others he starts a step behind them.</summary>
    public Vector3[] WayOf(int walker)
    {
        if (CrossesAfter is null || walker == 0) return Line;
        var shift = Vector3.Normalize(Line[0] - Line[1]) * walker * Abreast;
        return [.. Line.Select((point, i) => point + shift + (IsKerb(i) ? StepBehind * Vector3.Normalize(Line[i - 1] - point) : default))];
    }
}

/// <summary>Keeps the pavements round the player from ever being empty. The others come and go one by one.</summary>
public sealed class Strollers(IReadOnlyList<Stroll> strolls, IReadOnlyList<LaneTrafficLight> lights) : Component
{
    const float Begins = 105, Ends = 135, Room = 0.8f;

    readonly Dictionary<Stroll, SceneObject> walked = [];
    float wait;

    protected override void OnFrame()
    {
        if ((wait -= Clock.Delta) > 0 || NPCSpawner.Instance is not { allNPCs.Count: > 0 } town) return;
        wait = 0.5f;
        if (ThisPlayer.Position is not { } player) return;
        foreach (var (stroll, place) in walked.ToArray())
            if (Vector3.Distance(stroll.Middle, player) > Ends)
            {
                place.Destroy();
                walked.Remove(stroll);
            }
        // There may be more than the limit allows: the nearest ones are seen.
        var near = from stroll in strolls
                   let away = Vector3.Distance(stroll.Middle, player)
                   where away < Begins && !walked.ContainsKey(stroll)
                   orderby away
                   select stroll;
        // Where the player has just come to, they are there when he opens his eyes.
        bool arrives = walked.Count == 0;
        foreach (var stroll in near.Take(town.npcLimit - walked.Count).ToArray()) walked[stroll] = Begin(stroll, [.. town.allNPCs.Values.Where(model => NPCSpawner.IsOut(model.Name))], arrives);
    }

    SceneObject Begin(Stroll stroll, Template[] models, bool arrives)
    {
        var place = Object.AddChild("Stroll");
        Template[] people = [.. models.Where(model => !NPCSpawner.IsAnimal(model.Name))], dogs = [.. models.Where(model => NPCSpawner.IsDog(model.Name))];
        SceneObject? owner = null;
        int[] starts = [.. Enumerable.Range(0, stroll.Line.Length)];
        Random.Shared.Shuffle(starts);
        if (!arrives) starts = [.. starts.OrderBy(start => NPCSpawner.IsSeen(stroll.Line[start]))];
        for (int i = 0; i < stroll.People && models.Length > 0; i++)
        {
            var fit = people.Length > 0 ? people : models;
            // One of them has a dog with him.
            if (i == 1 && owner is not null && dogs.Length > 0 && Random.Shared.Next(3) == 0)
            {
                var dog = dogs[Random.Shared.Next(dogs.Length)];
                dog.Create(place, walker =>
                {
                    walker.Add(new AtHeel { Owner = owner });
                    walker.Add(new GoesHome(dog.Name));
                });
                continue;
            }
            var waypoints = Waypoints(stroll, place, i);
            // Two who begin at one spot would walk inside each other, and ways share points.
            int start = Array.Find(starts, start => !OnFoot.IsTaken(waypoints[start].Position, Room, place));
            var model = fit[Random.Shared.Next(fit.Length)];
            owner = model.Create(place, walker =>
            {
                walker.Add(new FollowPathRepeatly { waypoints = waypoints, waypointIndex = start });
                if (NPCSpawner.MayStayIn(model.Name)) walker.Add(new GoesHome(model.Name));
            });
        }
        return place;
    }

    List<SceneObject> Waypoints(Stroll stroll, SceneObject place, int walker)
    {
        List<SceneObject> waypoints = [];
        foreach (var point in stroll.WayOf(walker))
        {
            var waypoint = place.AddChild("Waypoint");
            waypoint.Position = point;
            if (stroll.IsKerb(waypoints.Count)) waypoint.Add(new Crossing { Light = stroll.Light is { } light ? lights[light] : null, Width = stroll.Width });
            waypoints.Add(waypoint);
        }
        return waypoints;
    }
}
