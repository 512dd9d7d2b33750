using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Finds places where cars of a shared ride begin.</summary>
public sealed class SpawnablePoint : SingletonBehaviour<SpawnablePoint>
{
    const int Choices = 4;
    const float BayLength = 6, MetresApart = 9;

    /// <summary>As long as somebody may be on his way to it.</summary>
    const double SecondsHeld = 10;

    readonly List<(Vector3 Place, double Until)> given = [];

    /// <summary>One of the next free ones, so that players meet. It is kept for whoever asked.</summary>
    public Pose GetRandomTransform(Vector3 near)
    {
        given.RemoveAll(one => one.Until < Clock.RealTime);
        Pose[] free = [.. (WorldMap.Instance?.SpawnPoints ?? []).OrderBy(place => Vector3.DistanceSquared(place.Position, near)).Where(IsAvailable).Take(Choices)];
        if (free.Length == 0) return PlayerSpawner.Start();
        var chosen = Random.Shared.GetItems(free, 1)[0];
        given.Add((chosen.Position, Clock.RealTime + SecondsHeld));
        return PlayerSpawner.OnWheels(chosen);
    }

    /// <summary>One drives off forwards, so the bay ahead has to be free, too.</summary>
    bool IsAvailable(Pose place) => given.TrueForAll(one => Vector3.Distance(one.Place, place.Position) > MetresApart)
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
