using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Walks, runs, jumps, rolls, crouches, swims and climbs as its inputs say. A capsule is moved by physics above the ground, so that kerbs and stairs
/// pass below it; what others see of it follows from these values, here as in the games of other players.
/// </summary>
public sealed partial class ThirdPersonController : Component, IOnFoot
{
    public const float Runs = 3.4f, Sprints = 6.3f, Creeps = 1.3f, Strolls = 1.7f;

    /// <summary>What lies lower is stepped over.</summary>
    public const float Step = 0.42f;

    const float Radius = 0.27f, Mass = 80, Gravity = 15, JumpSpeed = 5.1f;
    const float SpeedsUp = 13, SlowsDown = 17, InAir = 5, Turns = 11, Reach = 0.5f, Forgives = 0.12f;

    // Metres beyond the border of the map that one can still go, and a depth where nothing is.
    const float Shelf = 40, Lost = -40;

    static readonly Surface skin = new("clothes", 0);

    /// <summary>The stick: x to the right, y ahead, at most 1 long.</summary>
    public Vector3 input;

    /// <summary>The way that he is told to go, in the world.</summary>
    public Vector3 moveDirection;
    public bool isRolling, isStrafing, isCrouching, isSprinting, isJumping, isAttack;

    /// <summary>He rolls on out of a roll.</summary>
    public bool isSecondRolling;

    /// <summary>Something else than his inputs moves him: getting in, climbing, a dance.</summary>
    public bool customAction;

    /// <summary>Climbs, out of the water or onto a wall.</summary>
    public bool isLadder;

    /// <summary>Keeps looking where he looks.</summary>
    public bool lockRotation;
    public float moveSpeed, horizontalSpeed, verticalSpeed;

    /// <summary>Inside a house nobody runs.</summary>
    public bool IsIndoors { get; set; }

    /// <summary>Height of the eyes and of the whole person, in metres.</summary>
    public required float Height { get; init; }

    /// <summary>False for the copies of other players' people: those are shown as their owners say.</summary>
    public bool IsOwn { get; set; } = true;

    /// <summary>Stands or walks on something; its kind tells how steps sound.</summary>
    public bool IsGrounded { get; private set; } = true;
    public GroundKind Ground { get; private set; } = GroundKind.Asphalt;

    /// <summary>Degrees clockwise from above: where he looks while he strafes.</summary>
    public float Facing { get; set; }

    /// <summary>He begins to sprint, or ends it.</summary>
    public Signal StartSprinting = new(), FinishSprinting = new();

    /// <summary>Metres a second with which he came down.</summary>
    public Signal<float> Landed = new();

    RigidBody body = null!;
    CapsuleCollider hull = null!;
    float sinceGround, sinceAsked = 1, lowness, sinceSafe;
    Vector3 safe;
    bool wasSprinting;

    public RigidBody Rigid => body;

    /// <summary>Between his feet, as it is drawn.</summary>
    public Vector3 Feet => Object.DrawnPose.Position;

    protected override void OnCreated()
    {
        var place = Object.AddChild("Hull");
        place.Tag = GameTags.Player;
        hull = new() { Radius = Radius, Surface = skin };
        Lower(0);
        place.Add(hull);
        body = Object.Add(new RigidBody { Mass = Mass, Weightless = true, Frozen = Axes.TurnX | Axes.TurnZ, CenterOfMass = new(0, Height / 2, 0),
            InertiaBox = new(0.5f, Height, 0.5f), Kinematic = !IsOwn });
        Facing = Euler.From(Object.Rotation).Y;
    }

    /// <summary>Puts him somewhere at rest, looking along a heading.</summary>
    public void StandAt(Vector3 place, float heading)
    {
        Facing = heading;
        body.Teleport(place, Euler.ToRotation(new(0, heading, 0)));
        (isRolling, isJumping, isCrouching, isLadder, IsSwimming, verticalSpeed, sinceGround) = (false, false, false, false, false, 0, 0);
        (moves, Sits, customAction, safe) = (null, 0, false, place);
        body.Kinematic = !IsOwn;
    }

    /// <param name="share">0 stands upright, 1 is as low as he gets.</param>
    void Lower(float share)
    {
        lowness = share;
        float high = float.Lerp(Height, Height * 0.62f, share) - Step;
        (hull.Height, hull.Center) = (high, new(0, Step + high / 2, 0));
    }

    protected override void OnStep()
    {
        if (!IsOwn || body.Kinematic && moves is null) return;
        if (moves is not null) Follow();
        else if (FindWater()) Swim();
        else Walk();
        StayInWorld();
        TellSprint();
    }

    /// <summary>Out at sea a current turns him back, and who falls out of the world stands where he stood.</summary>
    void StayInWorld()
    {
        if (IsIndoors || moves is not null) return;
        var place = Object.Position;
        if (IsGrounded && (sinceSafe += Clock.Step) > 0.5f) (safe, sinceSafe) = (place, 0);
        if (place.Y < Lost) StandAt(safe + Vector3.UnitY * 0.1f, Facing);
        if (WorldMap.Instance?.Plan.Size / 2 is not { } half) return;
        var speed = body.Velocity;
        var over = Vector3.Max(default, Vector3.Abs(place with { Y = 0 }) - new Vector3(half.X + Shelf, 0, half.Y + Shelf));
        if (over == default) return;
        if (over.X > 0) speed.X = -MathF.Sign(place.X) * MathF.Min(over.X, 3);
        if (over.Z > 0) speed.Z = -MathF.Sign(place.Z) * MathF.Min(over.Z, 3);
        body.Velocity = speed;
    }

    void TellSprint()
    {
        bool sprints = isSprinting && horizontalSpeed > Runs + 0.5f;
        if (sprints == wasSprinting) return;
        wasSprinting = sprints;
        (sprints ? StartSprinting : FinishSprinting).Raise();
    }
}
