using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>On the car that a city follows, in every game of the room. Its owner drives it, and all hear it honk.</summary>
public sealed class MultiplayerQuestAICar : Component
{
    const float Between = 30, Stuck = 6, Slow = 5, Onward = 20, Impatient = 30, Honks = 0.8f;

    double honked;
    float stands;

    static MultiplayerQuestGuilty? Quest => MultiplayerQuestGuilty.Instance;

    protected override void OnStarted()
    {
        if (Quest is not { } quest || Object.Get<MultiplayerQuestAICarController>() is not { } driver) return;
        quest.Car = this;
        // Each game has its own traffic, and here somebody may wait for green.
        TrafficSpawner.Clear(Object.Position);
        var places = quest.Quest.Route.Every(Between).Select(place => place.Position).ToList();
        var path = VHC_AIWaypointsContainer.Lay(places);
        driver.waypointsContainer = path;
        // A new owner goes on from where it was.
        driver.currentWaypoint = Math.Min(places.Count - 1, places.IndexOf(places.MinBy(place => Vector3.DistanceSquared(place, Object.Position))) + 1);
        driver.Enabled = true;
    }

    protected override void OnDestroyed() => Object.Get<MultiplayerQuestAICarController>()?.waypointsContainer?.Object.Destroy();

    protected override void OnFrame()
    {
        if (Object.Get<VHC_CarControllerV3>() is not { } car) return;
        if (car.speed < Impatient && Clock.Time - honked > 3 + MathF.Abs(Object.Position.X % 3))
        {
            honked = Clock.Time;
            if (Object.Find("RES")?.Get<SoundSource>() is { } horn)
            {
                horn.Volume = Volumes.Street;
                horn.Play();
                After(Honks, horn.Stop);
            }
        }
        if (!Rooms.Owns(Object) || Quest is not { } quest) return;
        stands = car.speed < Slow ? stands + Clock.Delta : 0;
        if (stands < Stuck) return;
        stands = 0;
        // Whatever has stopped it, the others have come to drive.
        var route = quest.Quest.Route;
        var place = route.At(route.Past(Object.Position) + Onward);
        car.StandAt(place.Position + VHC_CarControllerV3.RootHeight * Vector3.UnitY, place.Rotation);
    }

}

/// <summary>Wants to lose those who follow: he weaves, and looks for gaps.</summary>
public sealed class MultiplayerQuestAICarController : VHC_AICarController
{
    const float Weaves = 0.09f, PerSecond = 2.2f;

    public MultiplayerQuestAICarController() => (limitSpeed, maximumSpeed, nextWaypointPassRadius, Enabled) = (true, 50, 18, false);

    protected override float Steer(float steer) =>
        base.Steer(steer) + (raycasting ? 0 : Weaves * MathF.Sin((float)(Clock.Time % 1000) * PerSecond) * carController.direction);
}
