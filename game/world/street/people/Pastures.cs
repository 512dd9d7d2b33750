using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Animals that graze together, each with its kind, its spot and where it looks.</summary>
public sealed record Herd(Vector3 Middle, IReadOnlyList<(string Kind, Vector3 Place, float Heading)> Animals);

/// <summary>Shows the herds that the player comes near to.</summary>
public sealed class Pastures(IReadOnlyList<Herd> herds) : Component
{
    const float Begins = 125, Ends = 155;
    const int Most = 3;

    public IReadOnlyList<Herd> Herds => herds;

    readonly Dictionary<Herd, SceneObject> shown = [];
    float wait;

    protected override void OnFrame()
    {
        if ((wait -= Clock.Delta) > 0) return;
        wait = 0.5f;
        if (ThisPlayer.Position is not { } player) return;
        foreach (var (herd, place) in shown.ToArray())
            if (Vector3.Distance(herd.Middle, player) > Ends)
            {
                place.Destroy();
                shown.Remove(herd);
            }
        var near = herds.Where(herd => !shown.ContainsKey(herd) && Vector3.Distance(herd.Middle, player) < Begins)
            .OrderBy(herd => Vector3.Distance(herd.Middle, player)).Take(Most - shown.Count);
        foreach (var herd in near.ToArray()) shown[herd] = Begin(herd);
    }

    SceneObject Begin(Herd herd)
    {
        var place = Object.AddChild("Herd");
        foreach (var (kind, spot, heading) in herd.Animals)
            Assets.Load<Template>("Blueprints/AIThings/" + kind)?.Create(place, animal =>
            {
                animal.WorldPose = new(spot, Euler.ToRotation(new(0, heading, 0)), Vector3.One);
                animal.Add(new Grazer(spot));
            });
        return place;
    }
}

/// <summary>Eats, looks up, and goes on a few steps where the grass is longer.</summary>
sealed class Grazer(Vector3 home) : Component
{
    const float Strays = 2.2f, Pace = 0.65f, Ahead = 1.2f, Room = 1, Turns = 1.6f;

    readonly Random dice = Random.Shared;
    Vector2? goal;
    float wait = 12 * Random.Shared.NextSingle();

    protected override void OnStarted() => Object.Get<Animator>()?.SetBool("Grazing", dice.Next(4) > 0);

    protected override void OnFrame()
    {
        if (goal is { } to) Go(to);
        else if ((wait -= Clock.Delta) < 0)
        {
            wait = 9 + 16 * dice.NextSingle();
            if (dice.Next(3) == 0) Object.Get<Animator>()?.SetBool("Grazing", dice.Next(4) > 0);
            else goal = new Vector2(home.X, home.Z) + Strays * new Vector2(2 * dice.NextSingle() - 1, 2 * dice.NextSingle() - 1);
        }
    }

    void Go(Vector2 to)
    {
        Vector3 at = Object.Position;
        var way = to - new Vector2(at.X, at.Z);
        if (way.Length() < 0.3f)
        {
            goal = null;
            Object.Get<Animator>()?.SetBool("Grazing", true);
            return;
        }
        Object.Rotation = Quaternion.Slerp(Object.Rotation, Euler.Along(new(way.X, 0, way.Y)), Math.Min(1, Turns * Clock.Delta));
        // It goes where it looks, so that no leg slides aside.
        var forward = Object.Forward;
        if (OnFoot.IsTaken(at + Ahead * forward, Room, Object))
        {
            goal = null;
            return;
        }
        var next = new Vector2(at.X, at.Z) + Pace * Clock.Delta * new Vector2(forward.X, forward.Z);
        Object.Position = WorldMap.Instance is { } map ? map.OnGround(next) + RoadSizes.KerbHeight * Vector3.UnitY : at;
    }
}
