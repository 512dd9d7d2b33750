using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Finds places where cars of a shared ride begin.</summary>
public sealed class SpawnablePoint : SingletonBehaviour<SpawnablePoint>
{
    const int Choices = 3, Quarter = 30;
    public const float BayLength = 6;
    const float MetresApart = 8, StreetWidth = 20, MetresTogether = 40;

    /// <summary>How much farther off a place may lie if no parked car fills the picture there, and if it is no other street.</summary>
    const float MetresForView = 30, MetresForStreet = 80;

    /// <summary>As long as somebody may be on his way to it.</summary>
    const double SecondsHeld = 10;

    readonly List<(Vector3 Place, double Until)> given = [];

    static IReadOnlyList<(Pose Pose, bool IsOpen)> All => WorldMap.Instance?.SpawnPoints ?? [];

    /// <summary>Where the first one begins: not far from where one drives alone, and with many more places round him.</summary>
    public static Vector3 Meeting
    {
        get
        {
            var start = WorldMap.Instance?.Starts.FirstOrDefault().Position ?? default;
            Vector3[] open = [.. All.Where(place => place.IsOpen).Select(place => place.Pose.Position).OrderBy(place => Vector3.Distance(place, start)).Take(Quarter)];
            return open.Length == 0 ? start : open.MaxBy(place => open.Count(other => Vector3.Distance(other, place) < MetresTogether));
        }
    }

    /// <summary>One of the next free ones, so that players meet. It is kept for whoever asked.</summary>
    public Pose GetRandomTransform(Vector3 middle)
    {
        given.RemoveAll(one => one.Until < Clock.RealTime);
        var near = All.OrderBy(place => Detour(place.Pose, place.IsOpen, middle)).Select(place => place.Pose);
        Pose[] free = [.. near.Where(IsAvailable).Take(Choices)];
        var chosen = free.Length > 0 ? Random.Shared.GetItems(free, 1)[0] : Otherwise();
        given.Add((chosen.Position, Clock.RealTime + SecondsHeld));
        return PlayerSpawner.OnWheels(chosen);
    }

    /// <summary>For what is longer than a bay: the next free one with an empty one behind it. None when it has such a place.</summary>
    public Pose? GetLongTransform(VHC_CarControllerV3 car, Pose place)
    {
        float Away(Pose bay) => Vector2.Distance(new(bay.Position.X, bay.Position.Z), new(place.Position.X, place.Position.Z));
        // Another player may stand there, too.
        if (!All.Any(bay => !bay.IsOpen && Away(bay.Pose) < 1) && PlayerSpawner.Fits(car, place)) return null;
        Pose[] free = [.. All.Where(bay => bay.IsOpen).Select(bay => bay.Pose).OrderBy(Away).Where(IsAvailable).Take(1)];
        return free.Length > 0 ? PlayerSpawner.OnWheels(free[0]) : null;
    }

    /// <summary>Out of town there are few bays, but long roads.</summary>
    Pose Otherwise()
    {
        Pose[] places = [.. WorldMap.Instance?.Starts ?? []];
        return places.Where(IsOfNobody).Concat(places).FirstOrDefault(PlayerSpawner.IsFree, Pose.Identity);
    }

    static float Detour(Pose place, bool isOpen, Vector3 middle)
    {
        var way = place.Position - middle;
        float aside = (way - place.Forward * Vector3.Dot(way, place.Forward)).Length();
        return way.Length() + (isOpen ? 0 : MetresForView) + (aside < StreetWidth ? 0 : MetresForStreet);
    }

    bool IsOfNobody(Pose place) => given.TrueForAll(one => Vector3.Distance(one.Place, place.Position) >= MetresApart);

    /// <summary>One drives off forwards, so the bay ahead has to be free, too.</summary>
    bool IsAvailable(Pose place) => IsOfNobody(place)
        && PlayerSpawner.IsFree(place) && PlayerSpawner.IsFree(place with { Position = place.Position + place.Forward * BayLength });
}

/// <summary>The place that a newcomer is given, as it travels.</summary>
public sealed class SpawnPointTransforms
{
    public float posx, posy, posz, rotx, roty, rotz, rotw;

    public SpawnPointTransforms() { }

    public SpawnPointTransforms(Pose place)
    {
        (posx, posy, posz) = (place.Position.X, place.Position.Y, place.Position.Z);
        (rotx, roty, rotz, rotw) = (place.Rotation.X, place.Rotation.Y, place.Rotation.Z, place.Rotation.W);
    }

    /// <summary>None when it is no place on this map.</summary>
    public Pose? Read(WorldMap map)
    {
        Vector3 position = new(posx, posy, posz);
        Quaternion rotation = new(rotx, roty, rotz, rotw);
        bool isPlace = map.Region.Contains(new(posx, posz)) && MathF.Abs(posy - map.Height(posx, posz)) < 20 && MathF.Abs(rotation.Length() - 1) < 0.01f;
        return isPlace ? Pose.Identity with { Position = position, Rotation = Quaternion.Normalize(rotation) } : null;
    }
}
