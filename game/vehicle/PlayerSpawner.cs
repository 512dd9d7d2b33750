using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Puts the player's car onto the map when a ride begins.</summary>
public sealed class PlayerSpawner : Component
{
    const float Above = 0.05f, Beside = 30, Quarter = 250;
    const int Choices = 12;

    /// <summary>Metres of a car that fits wherever one may begin, and those before and behind a longer one.</summary>
    const float Usual = 5, Gap = 0.3f;

    /// <summary>Seconds that whoever comes along has to see the new car.</summary>
    const float Warning = 3;

    protected override void OnStarted()
    {
        var place = Start();
        // What is longer than a bay would stand in whoever parks behind it.
        if (Put(place).Get<VHC_CarControllerV3>() is not { } car || 2 * car.Half.Z < Usual || Fits(place, car.Rigid)) return;
        foreach (var start in WorldMap.Instance?.Starts ?? [])
            if (OnWheels(start) is var next && Fits(next, car.Rigid))
            {
                car.StandAt(next.Position, next.Rotation);
                return;
            }

        bool Fits(Pose at, RigidBody own) => Physics.InBox(at.Position + 0.6f * Vector3.UnitY, 2 * car.Half with { Y = 0.5f }, at.Rotation, except: own).Count == 0;
    }

    /// <summary>The car that the player drives, or the first one where that is not to be had.</summary>
    public static SceneObject Put(Pose place, Action<SceneObject>? set = null) =>
        (Assets.Load<Template>(Database.Instance.CurrentCar) ?? Assets.Load<Template>(Database.StarterCar)!).Create(null, car =>
        {
            car.LocalPose = place;
            set?.Invoke(car);
        });

    /// <summary>The first place at a kerb where nothing stands.</summary>
    public static Pose Start() => FirstFree(WorldMap.Instance?.Starts ?? []);

    /// <summary>Any such place in the quarter where a car is now, out of town on the nearest road; with a goal the nearest from which one drives on towards it.</summary>
    public static Pose Anywhere(Vector3 near)
    {
        var places = Around(near);
        if (DGraph.Instance is { endNode: not null } way) return FirstFree(places.OrderByDescending(way.LeadsOn));
        Random.Shared.Shuffle(places);
        return FirstFree(places);
    }

    /// <summary>Where a car that is stuck there may stand next.</summary>
    public static Pose[] Around(Vector3 near)
    {
        if (WorldMap.Instance is not { } map) return [];
        Pose[] bays = [.. map.Starts.OrderBy(place => Vector3.DistanceSquared(place.Position, near)).Take(Choices)];
        Pose[] here = [.. bays.TakeWhile(place => Vector3.Distance(place.Position, near) < Quarter)];
        if (here.Length > 0) return here;
        Pose[] roads = [.. map.AlongRoads(new(near.X, near.Z)).Take(Choices)];
        return roads.Length > 0 ? roads : bays;
    }

    /// <summary>The road beside a place where a car has stood, or that place itself with the road ahead, or the first free one at a kerb.</summary>
    public static Pose Near(WorldMap map, Pose stood)
    {
        var ground = stood with { Position = stood.Position - Vector3.UnitY * VHC_CarControllerV3.RootHeight };
        var road = ground;
        if (map.NearestRoad(stood.Position, DGraph.Instance?.WayFrom(stood) ?? stood.Forward) is { } lane && Vector3.Distance(lane.Position, ground.Position) < Beside)
            road = lane;
        else if (map.Layout.StripAt(ground.Position) is var (strip, along) && map.Layout.PoseOn(strip, along, 0).Position is var middle
            && Vector3.Distance(middle, ground.Position) > strip.HalfWidth + 1)
            road = ground with { Rotation = Euler.Along((middle - ground.Position) with { Y = 0 }) };
        return FirstFree(IsFree(road) ? [road] : [.. map.Starts.OrderBy(start => Vector3.DistanceSquared(start.Position, stood.Position)).Take(Choices)]);
    }

    /// <summary>Somebody comes along and could not stop before it.</summary>
    public static bool IsDrivenOver(Vector3 place)
    {
        foreach (var car in Physics.Bodies)
        {
            Vector3 speed = car.Velocity with { Y = 0 }, to = (place - car.Object.Position) with { Y = 0 };
            float fast = speed.Length(), ahead = fast < 1 ? 0 : Vector3.Dot(to, speed) / fast;
            if (ahead > 0 && ahead < 6 + fast * Warning && (to - speed * (ahead / fast)).Length() < 2.4f) return true;
        }
        return false;
    }

    /// <summary>For the car that the player has now.</summary>
    public static bool IsFree(Pose place) => Physics.InBox(place.Position + Vector3.UnitY * 1.2f,
        new(2, 1, MathF.Max(Usual, 2 * (ThisPlayer.Car?.Half.Z ?? 0) + 2 * Gap)), place.Rotation).Count == 0;

    static Pose FirstFree(IEnumerable<Pose> places)
    {
        Pose[] free = [.. places.Where(IsFree)];
        var start = free.Length == 0 ? Pose.Identity : free[Math.Max(Array.FindIndex(free, place => !IsDrivenOver(place.Position)), 0)];
        return OnWheels(start);
    }

    /// <summary>A car's own place when it stands there.</summary>
    public static Pose OnWheels(Pose ground) => ground with { Position = ground.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + Above) };
}
