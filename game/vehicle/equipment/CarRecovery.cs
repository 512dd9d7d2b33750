using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Brings a car back that left the land, or fell into the sea, where it floats for a moment and goes down.</summary>
public sealed class CarRecovery : Component
{
    /// <summary>The height of the water in all worlds.</summary>
    public const float Sea = -1.5f;

    const float Patience = 3, Sinks = 0.6f, Deep = 4;

    /// <summary>In the arena it is looked at until the end.</summary>
    static float Floats => OBRManager.Instance is null ? 1.2f : 60;

    /// <summary>From the high deck it would dive out of sight.</summary>
    static float MostLift => OBRManager.Instance is null ? 30 : 120;

    /// <summary>Metres beyond the borders from which on nobody drives farther.</summary>
    const float Reach = 130;

    /// <summary>Of the car's object over the water that carries it.</summary>
    const float Draught = 0.15f;

    /// <summary>The player's car stands on land again: out of the water (true), or from beyond the borders.</summary>
    public static Signal<bool> Returned = new();

    /// <summary>Nothing that can be driven on lies so low.</summary>
    public float epsY = -1;

    public bool isStartTimer;
    public float holdTimer;
    float tempY;
    Quaternion tempRotation;

    /// <summary>Where it stood a moment ago, and a little before.</summary>
    Pose? last, shore;
    float since;

    VHC_CarControllerV3? car { get => field.Live(); set; }

    protected override void OnStarted()
    {
        car = Object.Root.Get<VHC_CarControllerV3>();
        if (car is not null) (tempY, tempRotation) = (Object.Root.Position.Y, Object.Root.LocalRotation);
    }

    protected override void OnFrame()
    {
        if (car is null) return;
        bool fell = Object.LocalPosition.Y < epsY || IsLost;
        if (fell && !isStartTimer && WorldMap.Instance is not null && !IsLost) Splash();
        isStartTimer = fell;
        holdTimer = fell ? holdTimer + Clock.Delta : 0;
        float outside = WorldMap.Instance?.Outside(Object.Root.Position) ?? 0;
        bool left = outside > Reach;
        if (!fell && outside == 0) Remember();
        // From the arena no way leads back.
        if (holdTimer < Patience && !left || !Rooms.Owns(Object) || OBRManager.Instance is not null) return;
        if (OnlineRankedRaceSystem.Instance is { } race && race.Car == car)
        {
            holdTimer = 0;
            race.RecoveryCar();
            return;
        }
        var place = Back(Object.Root.Position);
        if (!left && holdTimer < 2 * Patience && PlayerSpawner.IsDrivenOver(place.Position)) return;
        holdTimer = 0;
        car.StandAt(place.Position, place.Rotation);
        if (car == ThisPlayer.Car) Returned.Raise(!left);
    }

    /// <summary>Outside the borders nothing holds a car, whatever one sees there.</summary>
    bool IsLost => WorldMap.Instance is { } map && Object.Root.Position is var at && map.Plan.Size / 2 is var half
        && (MathF.Abs(at.X) > half.X || MathF.Abs(at.Z) > half.Y) && at.Y < map.Height(at.X, at.Z) - Deep && !map.Layout.IsWater(new(at.X, at.Z));

    void Remember()
    {
        since += Clock.Delta;
        if (since < 0.5f || !Array.TrueForAll(car!.allWheelColliders, wheel => wheel.wheelCollider.Grounded)) return;
        var now = Object.Root.WorldPose;
        (shore, last, since) = (last ?? now, now with { Rotation = Euler.ToRotation(new(0, Euler.From(now.Rotation).Y, 0)) }, 0);
    }

    protected override void OnStep()
    {
        if (!isStartTimer || IsLost || car is not { Rigid: { Kinematic: false } body } || WorldMap.Instance is null) return;
        float goal = Sea + Draught - MathF.Max(holdTimer - Floats, 0) * Sinks;
        Vector3 speed = body.Velocity, up = Object.Root.Up;
        float lift = 9.81f + Math.Clamp((goal - Object.Root.Position.Y) * 18 - speed.Y * (MostLift > 30 && speed.Y < -3 ? 9 : 5), -9, MostLift);
        body.Push(new Vector3(-speed.X * 1.5f, lift, -speed.Z * 1.5f) * (body.Mass * Clock.Step));
        // The engine goes down first.
        var upright = Vector3.Normalize(Vector3.UnitY + Object.Root.Forward with { Y = 0 } * 0.12f);
        body.Spin((Vector3.Cross(up, upright) * 8 - body.AngularVelocity * 3) * Clock.Step);
    }

    void Splash()
    {
        if (car!.VhcSettings.splash?.Create() is not { } splash) return;
        splash.Position = Object.Root.Position with { Y = Sea };
        foreach (var drops in splash.All<Particles>()) drops.Burst((int)drops.Rate);
        CarSounds.NewAudioSource(Object.Root, "Splash AudioSource", 5, 25, Volumes.Street, car.VhcSettings.splashClip, plays: true, removes: true);
        car.After(3, splash.Destroy);
    }

    /// <summary>Where it left the land; without a map, at the height of the start.</summary>
    Pose Back(Vector3 fallen)
    {
        Pose above = new(fallen with { Y = tempY }, tempRotation, Vector3.One);
        return WorldMap.Instance is not null ? PlayerSpawner.Roadside(shore ?? above) : above;
    }
}
