using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Puts the player's car onto the map when a ride begins.</summary>
public sealed class PlayerSpawner : Component
{
    const float Above = 0.05f;
    const int Choices = 12;

    protected override void OnStarted()
    {
        var template = Assets.Load<Template>(Database.Instance.CurrentCar) ?? Assets.Load<Template>("308");
        template?.Create(null, car => car.LocalPose = Start());
    }

    /// <summary>The first place at a kerb where nothing stands.</summary>
    public static Pose Start() => FirstFree(WorldMap.Instance?.Starts ?? []);

    /// <summary>Any such place in the quarter where a car is now.</summary>
    public static Pose Anywhere(Vector3 near)
    {
        Pose[] places = [.. (WorldMap.Instance?.Starts ?? []).OrderBy(place => Vector3.DistanceSquared(place.Position, near)).Take(Choices)];
        Random.Shared.Shuffle(places);
        return FirstFree(places);
    }

    static Pose FirstFree(IEnumerable<Pose> places)
    {
        var start = Pose.Identity;
        foreach (var place in places)
            if (Physics.InBox(place.Position + Vector3.UnitY * 1.2f, new(2, 1, 5), place.Rotation).Count == 0)
            {
                start = place;
                break;
            }
        return start with { Position = start.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + Above) };
    }
}
