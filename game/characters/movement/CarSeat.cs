using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The way between the seat at the wheel and the road beside a car.</summary>
/// <param name="Place">Of the cushion.</param>
/// <param name="Outwards">Through the door that is used.</param>
public sealed record CarSeat(SceneObject Car, Vector3 Place, Vector3 Outwards, string Door, float Ground)
{
    const float BesideDoor = 0.55f, Walks = 2;

    Vector3 OnRoad => Place with { Y = Ground };

    /// <summary>Where he stands when the door is open.</summary>
    Vector3 Beside
    {
        get
        {
            float half = DriverDistanceController.SizeOf(Car).X / 2, inside = Vector3.Dot(Place - Car.Position, Outwards);
            return OnRoad + Outwards * (half + BesideDoor - inside);
        }
    }

    float Away => Heading(Outwards);

    static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;

    /// <summary>None for a place before or behind the car: there is no door.</summary>
    /// <param name="stands">Where he goes to, or comes from.</param>
    public static CarSeat? Of(SceneObject car, Vector3 stands)
    {
        if (car.Get<AvatarHandler>()?.avatarRoot is not { } root) return null;
        var to = car.WorldPose.Inward(Pose.Identity with { Position = stands }).Position;
        var half = DriverDistanceController.SizeOf(car) / 2;
        if (MathF.Abs(to.X) < half.X) return null;
        var way = Vector3.Normalize(car.Right with { Y = 0 }) * MathF.Sign(to.X);
        return new(car, root.Position, way, to.X < 0 ? CarDoors.Driver : CarDoors.Beside, stands.Y);
    }

    float Cushion => Math.Clamp(Place.Y - Ground, 0.25f, 1.1f);

    /// <summary>A leg out, up, and a few steps aside.</summary>
    public LedWay Out(Vector3 place, float looks)
    {
        float heading = Euler.From(Car.Rotation).Y, walk = Vector3.Distance(Beside, place) / Walks;
        return new(new(0, OnRoad, heading, 1), new(0.45f, OnRoad + Outwards * 0.2f, Away, 0.9f), new(1.05f, Beside, Away),
            new(1.05f + walk, place, looks)) { Free = 1.05f, Cushion = Cushion };
    }

    /// <summary>To the door, and down onto the seat.</summary>
    public LedWay In(Vector3 from, float looks, Action ends)
    {
        float walk = MathF.Max(0.15f, Vector3.Distance(from, Beside) / Walks), heading = Euler.From(Car.Rotation).Y;
        return new(new(0, from, looks), new(walk, Beside, Away + 180), new(walk + 0.3f, Beside, heading), new(walk + 0.8f,
            OnRoad + Outwards * 0.15f, heading, 0.9f),
            new(walk + 1, OnRoad, heading, 1)) { Cushion = Cushion, Ends = ends };
    }
}
