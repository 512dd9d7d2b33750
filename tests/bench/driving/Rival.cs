/*
 * Puts a computer driver on a closed route and keeps account of how he fares. The constructor
 * builds the car with its TimedDriver; afterwards Watch has to be called once after each world
 * step, as it adds one Clock.Step per call. It sums the way driven and moves a car that is stuck
 * back to a road. TimedDriver adds up the time that the driver's own code takes.
 */
using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>A car with a driver of its own, which is put back when it gets nowhere.</summary>
sealed class Rival
{
    const float Patience = 15, Moves = 12;

    static readonly string[] cars = ["308", "golf", "m4", "civic", "q7", "mustang"];

    readonly WorldMap map;
    readonly VHC_CarControllerV3 car;
    /// <summary>
    /// One is the position at the last call, for measuring the way; the other is where the car last
    /// got more than 12 m away from.
    /// </summary>
    Vector3 before, left;
    float waits;

    public TimedDriver Driver { get; } = new() { limitSpeed = true, maximumSpeed = 110 };
    public float Metres { get; private set; }

    /// <summary>Where it was put back.</summary>
    public List<Vector3> Resets { get; } = [];

    public Rival(WorldMap map, IReadOnlyList<Vector2> round, int number)
    {
        this.map = map;
        Driver.waypointsContainer = VHC_AIWaypointsContainer.Lay([.. round.Select(map.OnGround)]);
        // Numbers beyond the list start over: 7 % 6 is 1, a golf.
        SceneObject place = Assets.Load<Template>(cars[number % cars.Length])!.Create(null, place =>
        {
            place.Get<VHC_CarControllerV3>()!.externalController = true;
            Vector3 start = map.OnGround(round[0]), next = map.OnGround(round[1]);
            var heading = Euler.Along(next - start);
            // The offset is turned with the heading, so the car starts 2.5 m beside the line of
            // the route.
            place.LocalPose = new(start + Vector3.Transform(new(2.5f, VHC_CarControllerV3.RootHeight, 0), heading), heading, Vector3.One);
            place.Add(Driver);
        });
        car = place.Get<VHC_CarControllerV3>()!;
        before = left = place.Position;
    }

    public void Watch()
    {
        var now = car.Object.Position;
        Metres += Vector3.Distance(before, now);
        before = now;
        // If no road is found the wait stays above its limit, and the next call tries again.
        if (Vector3.Distance(left, now) > Moves) (left, waits) = (now, 0);
        else if ((waits += Clock.Step) > Patience && map.NearestRoad(now) is { } road)
        {
            // Noted before the teleport, or the place of the trouble would be lost. Both positions
            // are then reset, so the jump does not count as metres driven.
            Resets.Add(now);
            car.Rigid.Teleport(road.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, road.Rotation);
            (before, left, waits) = (car.Object.Position, car.Object.Position, 0);
        }
    }
}

/// <summary>Knows how long it has been thinking.</summary>
sealed class TimedDriver : VHC_AICarController
{
    long ticks;

    /// <summary>
    /// The sum is in raw stopwatch ticks; taking it as the end of a span that starts at 0 converts
    /// it to time.
    /// </summary>
    public TimeSpan Thought => Stopwatch.GetElapsedTime(0, ticks);

    protected override void OnStep()
    {
        long start = Stopwatch.GetTimestamp();
        base.OnStep();
        ticks += Stopwatch.GetTimestamp() - start;
    }

    protected override void OnFrame()
    {
        long start = Stopwatch.GetTimestamp();
        base.OnFrame();
        ticks += Stopwatch.GetTimestamp() - start;
    }
}
