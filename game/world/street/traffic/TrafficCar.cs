using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A car of the town's people. It follows the lanes until somebody throws it off them, and goes on when it can.</summary>
public sealed partial class TrafficCar : Component
{
    const float Gathering = 2.3f, Hardest = 7, Caught = 60;

    /// <summary>Metres within which a car in a jam goes back and forth.</summary>
    const float Shuffles = 3;

    public required float Length { get; init; }
    public required float Width { get; init; }

    /// <summary>Of the object over the road.</summary>
    public required float RootHeight { get; init; }

    /// <summary>Before and behind the object.</summary>
    public required float FrontAxle { get; init; }
    public required float RearAxle { get; init; }

    /// <summary>What it stands on when nobody drives it; while it drives it floats along its way.</summary>
    public required Collider[] Feet { get; init; }

    readonly Random dice = new(Seeds.Next());
    RigidBody body = null!;
    Route route = null!;
    float wished, thinks, stands;
    Vector3 stoodAt;

    public static List<TrafficCar> All { get; } = [];

    /// <summary>With the same one the same traffic comes again.</summary>
    public static Random Seeds { get; set; } = Random.Shared;

    public float Speed { get; private set; }

    /// <summary>That it drives on, or comes into; asked only of those who drive.</summary>
    public LaneRun Lane => route.Lane;
    public bool Braking => Speed > wished + 0.4f || Speed < 0.3f;

    /// <summary>No red light lasts so long.</summary>
    public bool IsCaught => stands > Caught;

    /// <summary>Degrees of the front wheels, to the right.</summary>
    public float Steering { get; private set; }

    protected override void OnCreated()
    {
        body = Object.Get<RigidBody>()!;
        route = new(dice) { Left = Leave };
    }

    void Leave(JunctionWay way)
    {
        way.Holders.Remove(this);
        if (way.Impatient == this) way.Impatient = null;
    }

    protected override void OnEnabled() => All.Add(this);

    protected override void OnDisabled()
    {
        All.Remove(this);
        route.Leave();
        // Shown again, it finds its lane anew.
        (Loose, rested) = (true, Rest);
    }

    /// <summary>Puts it onto a lane as if it were another one: whole, already under way, but able to stop before whatever is there.</summary>
    public void Drive(LaneRun lane, float along)
    {
        damage?.Mend();
        route.Begin(lane, along);
        (Speed, thinks, waited, held, still, stands) = (lane.PaceAt(lane.After(along) - 1) * 0.7f, 0, 0, 0, 0, 0);
        route.Extend(Sight + 20);
        (swerve, drift) = (default, default);
        Hold(false);
        var (position, rotation) = Pose();
        body.Teleport(position, rotation);
        wished = Speed;
        Allow(0, lane.Length - lane.StopsBefore - along - Nose);
        if (Hindrance(Sight) is { } ahead) Allow(ahead.Speed, ahead.Away - RoomToTurn);
        Speed = wished;
        body.Velocity = Speed * Object.Forward;
    }

    /// <summary>Drives over a place within so many seconds.</summary>
    public bool Passes(Vector3 place, float seconds)
    {
        const float step = 2, wide = 2.2f, stands = 0.3f;
        for (float ahead = 0; Speed > stands && ahead < Nose + 6 + Speed * seconds; ahead += step)
            if (Vector3.DistanceSquared(On(route.Along + ahead).Position, place) < Sq(wide)) return true;
        return false;
    }

    protected override void OnStep()
    {
        stands += Clock.Step;
        if (Vector3.DistanceSquared(Object.Position, stoodAt) > Sq(Shuffles)) (stoodAt, stands) = (Object.Position, 0);
        if (Loose)
        {
            Recover();
            return;
        }
        if ((thinks -= Clock.Step) <= 0)
        {
            thinks = 0.1f;
            Think();
        }
        Speed += Math.Clamp(wished - Speed, -Hardest * Clock.Step, Gathering * Clock.Step);
        route.Along += Speed * Clock.Step;
        float shift = route.Forget(Length + 6);
        (swerve, drift) = (swerve with { From = swerve.From - shift }, drift with { From = drift.From - shift });
        Glide();
    }

    /// <summary>A place on its way, or beside it where it gets round something.</summary>
    (Vector3 Position, float Lean) On(float along)
    {
        var (at, lean) = route.At(along);
        float aside = swerve.At(along);
        if (aside == 0) return (at, lean);
        var way = route.At(along + 0.5f).Position - route.At(along - 0.5f).Position;
        return (at + Vector3.Normalize(new(way.Z, 0, -way.X)) * aside + Vector3.UnitY * aside * lean, lean);
    }

    /// <summary>Both axles stand on the way.</summary>
    (Vector3 Position, Quaternion Rotation) Pose()
    {
        var (front, lean) = On(route.Along);
        var (back, _) = On(route.Along - FrontAxle + RearAxle);
        var forward = Vector3.Normalize(front - back);
        var right = Vector3.Normalize(new Vector3(forward.Z, 0, -forward.X) + Vector3.UnitY * lean);
        var up = Vector3.Normalize(Vector3.Cross(forward, right));
        var rotation = Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y,
            forward.Z, 0, 0, 0, 0, 1));
        return drift.Add(Vector3.Lerp(back, front, RearAxle / (RearAxle - FrontAxle)) + up * RootHeight, rotation, route.Along);
    }

    /// <summary>A body with weight that is led: whoever hits it feels the weight of a car, not of a wall.</summary>
    void Glide()
    {
        var (position, rotation) = Pose();
        var turn = rotation * Quaternion.Conjugate(Object.Rotation);
        if (turn.W < 0) turn = -turn;
        body.Velocity = (position - Object.Position) / Clock.Step;
        body.AngularVelocity = new Vector3(turn.X, turn.Y, turn.Z) * (2 / Clock.Step);
        var ahead = route.At(route.Along + 2.2f).Position - route.At(route.Along).Position;
        var nose = Vector3.Transform(Vector3.UnitZ, rotation);
        Steering += (Math.Clamp(MathF.IEEERemainder(MathF.Atan2(ahead.X, ahead.Z) - MathF.Atan2(nose.X, nose.Z), MathF.Tau) * 57, -35,
            35) - Steering) * 0.15f;
    }
}
