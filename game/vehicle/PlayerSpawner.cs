using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Puts the player's car onto the map when a ride begins.</summary>
public sealed class PlayerSpawner : Component
{
    const float Above = 0.05f;
    const int Choices = 24;

    /// <summary>Metres of a car that fits wherever one may begin, and those before and behind a longer one.</summary>
    const float Usual = 5, Gap = 0.3f;

    /// <summary>Seconds that whoever comes along has to see the new car.</summary>
    const float Warning = 3;

    /// <summary>Metres that a trailer reaches out behind its car.</summary>
    const float Train = 8.4f;

    protected override void OnStarted()
    {
        var place = Start();
        // What is longer than a bay would stand in whoever parks behind it.
        if (Put(place).Get<VHC_CarControllerV3>() is not { } car || 2 * car.Half.Z < Usual || Fits(car, place)) return;
        foreach (var start in WorldMap.Instance?.Starts ?? [])
            if (OnWheels(start) is var next && Fits(car, next))
            {
                car.StandAt(next.Position, next.Rotation);
                return;
            }
    }

    /// <summary>Whether a car would stand in nothing there.</summary>
    public static bool Fits(VHC_CarControllerV3 car, Pose at) =>
        Physics.InBox(at.Position + 0.6f * Vector3.UnitY, 2 * car.Half with { Y = 0.5f }, at.Rotation, except: car.Rigid).Count == 0;

    /// <summary>The car that the player drives, or the first one where that is not to be had.</summary>
    public static SceneObject Put(Pose place, Action<SceneObject>? set = null) =>
        (Assets.Load<Template>(Database.Instance.CurrentCar) ?? Assets.Load<Template>(Database.StarterCar)!).Create(null, car =>
        {
            car.LocalPose = place;
            set?.Invoke(car);
        });

    /// <summary>The first place at a kerb where nothing stands.</summary>
    public static Pose Start() => FirstFree(WorldMap.Instance?.Starts ?? []);

    public static bool IsOnRoad(SceneObject car) => WorldMap.Instance is not { } map || map.Layout.Walkside(car.Position) is not null;

    /// <summary>The side of the nearest road on which nobody comes along, for a car that is stuck somewhere. With a goal one drives on towards it.</summary>
    /// <param name="isStuck">Where it stands now is no place for it.</param>
    public static Pose Roadside(Pose stood, bool isStuck = true)
    {
        if (WorldMap.Instance is not { } map) return FirstFree([]);
        bool fitsBay = ThisPlayer.Car is not { } car || car.attachedTrailer is null && 2 * car.Half.Z <= SpawnablePoint.BayLength;
        Pose[] places = [.. map.Roadsides(stood.Position, stood.Forward, ThisPlayer.Car?.Half.X ?? 1, fitsBay).Take(Choices)];
        if (DGraph.Instance is { endNode: not null } way) places = [.. places.OrderByDescending(way.LeadsOn)];
        // What stands there has to be felt, however far it is.
        if (Scenes.Find<SolidWorld>() is { } solid)
            foreach (var place in places) solid.Harden(new(place.Position.X, place.Position.Z));
        return FirstFree(places.Concat(map.Starts.OrderBy(start => Vector3.DistanceSquared(start.Position, stood.Position)).Take(Choices)), isStuck);
    }

    /// <summary>Somebody comes along and could not stop before it.</summary>
    public static bool IsDrivenOver(Vector3 place)
    {
        foreach (var car in Physics.Bodies)
        {
            if (car.Object.Get<TrafficCar>() is { Loose: false } driven)
            {
                if (driven.Passes(place, Warning)) return true;
                continue;
            }
            Vector3 speed = car.Velocity with { Y = 0 }, to = (place - car.Object.Position) with { Y = 0 };
            float fast = speed.Length(), ahead = fast < 1 ? 0 : Vector3.Dot(to, speed) / fast;
            if (ahead > 0 && ahead < 6 + fast * Warning && (to - speed * (ahead / fast)).Length() < 2.4f) return true;
        }
        return false;
    }

    /// <summary>For the car that the player has now, and what it pulls.</summary>
    public static bool IsFree(Pose place) => IsFree(place, isStuck: true);

    static bool IsFree(Pose place, bool isStuck)
    {
        var (car, trailer) = (ThisPlayer.Car, ThisPlayer.Car?.attachedTrailer);
        float behind = trailer is null ? 0 : Train, length = MathF.Max(Usual, 2 * (car?.Half.Z ?? 0) + 2 * Gap) + behind;
        return Physics.InBox(place.Position + Vector3.UnitY * 1.2f - place.Forward * (behind / 2), new(2, 1, length), place.Rotation)
            .TrueForAll(other => !isStuck && other.Body is { } body && (body == car?.Rigid || body == trailer?.rigid));
    }

    static Pose FirstFree(IEnumerable<Pose> places, bool isStuck = true)
    {
        Pose[] free = [.. places.Where(place => IsFree(place, isStuck))];
        var start = free.Length == 0 ? Pose.Identity : free[Math.Max(Array.FindIndex(free, place => !IsDrivenOver(place.Position)), 0)];
        return OnWheels(start);
    }

    /// <summary>A car's own place when it stands there.</summary>
    public static Pose OnWheels(Pose ground) => ground with { Position = ground.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + Above) };
}
