using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps the streets round the player in use. Cars come and go where he does not look.</summary>
public sealed class TrafficSpawner : Component
{
    const float Popping = 135, Apart = 14, FromJunction = 9, Covered = 2, OwnReach = 230, Beside = 12;

    /// <summary>Farther from the player than so, nobody is needed who drives round the corner.</summary>
    const float Aside = 95, Leap = 150;
    const int OnOwnStreet = 6;

    /// <summary>Some car of the town each.</summary>
    public List<Template> Blueprints { get; } = [];

    /// <summary>Ends when their shapes are there.</summary>
    public Task Shaping { get; init; } = Task.CompletedTask;

    public int totalCars = Database.Instance.QualityLevel < 2 ? 12 : 32;

    /// <summary>Metres from the player.</summary>
    public float offset = 30, maxDistance = 150;

    /// <summary>Room for the longest of them, with a little before it.</summary>
    static readonly Vector3 longest = new(2.4f, 2, 14);

    readonly Random dice = new(TrafficCar.Seeds.Next());
    readonly List<LaneRun> near = [];
    Vector3 nearWhat = new(float.MaxValue);
    Vector3? lastSeen;
    string? ownStreet;
    float wait;
    double? since;
    bool filled;

    protected override void OnFrame()
    {
        // Whoever is put elsewhere finds a street in use there, too.
        if (ThisPlayer.Position is { } now)
        {
            if (filled && lastSeen is { } before && Vector3.Distance(before, now) > Leap) Refill();
            lastSeen = now;
        }
        if ((wait -= Clock.Delta) > 0 || Blueprints.Count == 0) return;
        // Who had to wait for them must not see them appear.
        since ??= Clock.Time;
        if (!Shaping.IsCompleted) return;
        filled |= Clock.Time - since > Covered;
        var player = ThisPlayer.Position;
        // The first cars are there when the player opens his eyes.
        do
        {
            var idle = TrafficCar.All.Find(car => IsGone(car, player));
            if (TrafficCar.All.Count > totalCars && idle is not null) idle.Object.Destroy();
            else if ((idle is not null || TrafficCar.All.Count < totalCars) && Place(player) is { } free) Put(idle, free);
            else break;
        }
        while (!filled);
        filled |= TrafficCar.All.Count >= totalCars;
        wait = filled ? 0.2f : 0;
    }

    /// <summary>The player is somewhere else all at once, and they with him.</summary>
    public void Refill()
    {
        (filled, since, wait) = (false, null, 0);
        foreach (var car in TrafficCar.All.ToArray())
            if (Place(ThisPlayer.Position) is { } free) Put(car, free);
        filled = TrafficCar.All.Count >= totalCars;
    }

    /// <summary>The player's car comes to stand there.</summary>
    public static void Clear(Vector3 place)
    {
        foreach (var car in TrafficCar.All.ToArray())
            if (Vector3.Distance(car.Object.Position, place) < Apart) car.Object.Destroy();
    }

    /// <summary>Some levels are played without them.</summary>
    public void Switch(bool on)
    {
        // Whoever has driven on meanwhile was not put elsewhere: they come back where he doesn't look.
        (Enabled, lastSeen) = (on, null);
        if (on) return;
        foreach (var car in TrafficCar.All.ToArray()) car.Object.Destroy();
    }

    /// <summary>Out of reach and out of sight. A jam dissolves as soon as he looks elsewhere.</summary>
    bool IsGone(TrafficCar car, Vector3? player)
    {
        if (player is not { } here) return false;
        float away = Vector3.Distance(car.Object.Position, here);
        float reach = car.Loose || IsOwnStreet(car.Lane) ? maxDistance + 30 : Aside;
        return (away > reach || car.Loose && away > offset * 2 || car.IsCaught && away > Beside) && !IsSeen(car.Object.Position);
    }

    void Put(TrafficCar? car, (LaneRun Lane, float Along) place)
    {
        car ??= Blueprints[dice.Next(Blueprints.Count)].Create(Object, made => made.Position = place.Lane.First).Get<TrafficCar>()!;
        car.Drive(place.Lane, place.Along);
    }

    (LaneRun Lane, float Along)? Place(Vector3? player)
    {
        FindLanes(player ?? default);
        for (int tries = 0; tries < 12 && near.Count > 0; tries++)
        {
            var lane = near[dice.Next(near.Count)];
            float along = FromJunction + dice.NextSingle() * (lane.Length - 2 * FromJunction);
            var at = lane.At(along).Position;
            if (player is { } here && (Vector3.Distance(at, here) is var away && (away < offset || away > Reach(lane)) || filled && away < Popping
                && IsSeen(at))) continue;
            if (TrafficCar.All.Exists(car => Vector3.DistanceSquared(car.Object.Position, at) < Apart * Apart)) continue;
            if (!Physics.InBox(at + 1.3f * Vector3.UnitY, longest, Euler.Along(lane.At(along + 1).Position - at)).Exists(solid => solid.Body is not null)) return (lane, along);
        }
        return null;
    }

    /// <summary>Long enough to begin on, and within reach of the player if there is one.</summary>
    void FindLanes(Vector3 player)
    {
        if (Vector3.Distance(player, nearWhat) < 40) return;
        nearWhat = player;
        near.Clear();
        ownStreet = ThisPlayer.Car is { } car && TrafficWays.Instance?.Nearest(player, car.Object.Forward, 12)?.Way is LaneRun own
            ? own.Strip.Edge.Street : null;
        foreach (var lane in TrafficWays.Instance?.Lanes ?? [])
            if (lane.Length > 2 * FromJunction + 4 && lane.Strip.Edge.Kind < RoadKind.Slip
                && (ThisPlayer.Car is null || Vector3.Distance(lane.At(lane.Length / 2).Position, player) < Reach(lane) + lane.Length / 2))
                near.AddRange(Enumerable.Repeat(lane, IsOwnStreet(lane) ? OnOwnStreet : 1));
    }

    /// <summary>Most of them are where the player drives: round the corner nobody sees them.</summary>
    bool IsOwnStreet(LaneRun lane)
    {
        const float aside = 12;
        if (lane.Strip.Edge.Street == ownStreet) return true;
        if (ThisPlayer.Car is not { } car) return false;
        var to = lane.At(lane.Length / 2).Position - car.Object.Position;
        return MathF.Abs(Vector3.Dot(to, car.Object.Right)) < aside;
    }

    /// <summary>Down his own street the player sees far: there they come from beyond the place where one would see them appear.</summary>
    float Reach(LaneRun lane) => IsOwnStreet(lane)
        ? MathF.Max(maxDistance, OwnReach) : ThisPlayer.Car is null ? maxDistance : MathF.Min(maxDistance, Aside);

    /// <summary>Whether the camera looks there and no house stands between.</summary>
    public static bool IsSeen(Vector3 place)
    {
        const float edge = 0.45f;
        var ear = Sound.Ear;
        var to = place + Vector3.UnitY - ear.Place;
        return Vector3.Dot(Vector3.Normalize(to), ear.Forward) > edge
            && !(Physics.Line(ear.Place, place + Vector3.UnitY, out var hit) && hit.Collider.Body is null);
    }
}
