using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Sends how the player's person moves, and moves the copies of the others' people as their owners say.</summary>
public sealed class Character_RoomnetNetwork : Component
{
    const float StatesPerSecond = 10, Fastest = 60;

    /// <summary>Metres a second up to which he stands.</summary>
    const float Still = 0.1f;

    readonly RemoteMotion motion = new();
    RoomView? view;
    double lastSent, lastForAll;

    public required ThirdPersonController characterController { get; init; }
    public bool isMine { get; private set; } = true;

    /// <summary>Nothing stops him here, so while he moves he must push nobody.</summary>
    public bool IsWild { get; private set; }

    public Vector3 correctCharacterPos { get; private set; }
    public Quaternion correctPlayerRot { get; private set; }
    public Vector3 currentVelocity { get; private set; }

    protected override void OnCreated()
    {
        view = Rooms.ViewOf(Object);
        if (view is null) return;
        characterController.IsOwn = isMine = view.IsMine;
        Object.Name += view.Id;
        IsWild = !isMine;
        view.StateArrived += Read;
        view.On(AvatarCalls.Attack, (sender, _) => Act(sender, () => characterController.Punch()));
        view.On(AvatarCalls.Roll, (sender, _) => Act(sender, () => characterController.Roll()));
    }

    void Act(RoomPlayer sender, Action does)
    {
        if (!isMine && sender == view!.Owner) does();
    }

    public void WeakAttackRPC()
    {
        if (view is { IsMine: true }) view.Call(AvatarCalls.Attack, RoomSession.Current?.Me?.Name);
    }

    public void RollRPC()
    {
        if (view is { IsMine: true }) view.Call(AvatarCalls.Roll, RoomSession.Current?.Me?.Name);
    }

    protected override void OnLateFrame()
    {
        if (view is not { IsMine: true } || Clock.RealTime - lastSent < 1 / StatesPerSecond) return;
        lastSent = Clock.RealTime;
        bool forAll = lastSent - lastForAll >= 1;
        if (forAll) lastForAll = lastSent;
        view.Group = forAll ? (byte)0 : (byte)(RoomnetNetworkCulling.Instance?.MyArea ?? 0);
        view.SendState(Write);
    }

    void Write(WireWriter values)
    {
        var he = characterController;
        values.Put(he.isRolling).Put(he.isStrafing).Put(he.isCrouching).Put(he.isSprinting).Put(he.isJumping).Put(false);
        values.Put(he.input).Put(false).Put(he.moveDirection).Put(he.lockRotation).Put(false).Put(he.customAction);
        values.Put(he.moveSpeed).Put(he.horizontalSpeed).Put(he.verticalSpeed).Put(he.isSecondRolling).Put(false).Put(true);
        values.Put(he.isAttack).Put(he.isLadder).Put(he.isSwimUp).Put(he.isSwimDown);
        var seen = Object.DrawnPose;
        values.Put(seen.Position).Put(seen.Rotation).Put(he.Rigid.Velocity);
    }

    /// <summary>What comes from others is taken whole or not at all, and only within what a person can do.</summary>
    void Read(ref WireReader values, double clock)
    {
        WalkerState said = new()
        {
            IsRolling = values.Bool(), IsStrafing = values.Bool(), IsCrouching = values.Bool(), IsSprinting = values.Bool(),
                IsJumping = values.Bool(),
        };
        values.Bool();
        said = said with { Input = values.Vector() };
        values.Bool();
        said = said with { MoveDirection = values.Vector(), LockRotation = values.Bool() };
        values.Bool();
        said = said with { CustomAction = values.Bool(), MoveSpeed = values.Float(), HorizontalSpeed = values.Float(),
            VerticalSpeed = values.Float(),
            IsSecondRolling = values.Bool() };
        values.Bool();
        values.Bool();
        said = said with { IsAttack = values.Bool(), IsLadder = values.Bool(), IsSwimUp = values.Bool(), IsSwimDown = values.Bool() };
        Motion state = new(values.Vector(), values.Rotation(), values.Vector());
        if (!values.Complete || state.Velocity.Length() > Fastest || !NetworkManager.IsInWorld(state.Position)) return;
        characterController.Show(said);
        (correctCharacterPos, correctPlayerRot, currentVelocity) = (state.Position, state.Rotation, state.Velocity);
        motion.Add(clock, RoomSession.Instance.Client.Clock, state);
    }

    protected override void OnStarted()
    {
        if (!isMine) CollisionPreventionSystem.Instance?.Check();
    }

    protected override void OnStep()
    {
        if (isMine || motion.Show(RoomSession.Instance.Client.Clock, Clock.Step) is not { } shown) return;
        var body = characterController.Rigid;
        float moved = Vector3.Distance(Object.Position, shown.Position);
        if (moved < 15) body.Glide(shown.Position, shown.Rotation);
        else body.Teleport(shown.Position, shown.Rotation);
        bool wasWild = IsWild;
        IsWild = moved > Still * Clock.Step;
        if (IsWild && !wasWild) CollisionPreventionSystem.Instance?.Check();
    }

    protected override void OnDestroyed()
    {
        if (view is not null) view.StateArrived -= Read;
    }
}
