using System.Numerics;

namespace Quarv;

/// <summary>What another game says of its player's person.</summary>
public sealed record WalkerState
{
    public bool IsRolling { get; init; }
    public bool IsStrafing { get; init; }
    public bool IsCrouching { get; init; }
    public bool IsSprinting { get; init; }
    public bool IsJumping { get; init; }
    public Vector3 Input { get; init; }
    public Vector3 MoveDirection { get; init; }
    public bool LockRotation { get; init; }
    public bool CustomAction { get; init; }
    public float MoveSpeed { get; init; }
    public float HorizontalSpeed { get; init; }
    public float VerticalSpeed { get; init; }
    public bool IsSecondRolling { get; init; }
    public bool IsAttack { get; init; }
    public bool IsLadder { get; init; }
    public bool IsSwimUp { get; init; }
    public bool IsSwimDown { get; init; }
}

public sealed partial class ThirdPersonController
{
    /// <summary>Takes over the state of another player's person, within what people can do.</summary>
    public void Show(WalkerState said)
    {
        static Vector3 Short(Vector3 way) => way.Length() is > 1 and var length ? way / length : way;
        (isStrafing, isCrouching, isSprinting, isJumping) = (said.IsStrafing, said.IsCrouching, said.IsSprinting, said.IsJumping);
        (input, moveDirection, lockRotation, customAction) = (Short(said.Input), Short(said.MoveDirection), said.LockRotation, said.CustomAction);
        moveSpeed = Math.Clamp(said.MoveSpeed, 0, Fastest);
        (horizontalSpeed, verticalSpeed) = (Math.Clamp(said.HorizontalSpeed, 0, Fastest), Math.Clamp(said.VerticalSpeed, -40, 10));
        (isSecondRolling, isLadder, isSwimUp, isSwimDown) = (said.IsSecondRolling, said.IsLadder, said.IsSwimUp, said.IsSwimDown);
        if (said.IsRolling && !isRolling) Roll();
        if (said.IsAttack && !isAttack) Punch();
        IsGrounded = !isJumping && verticalSpeed > -3;
        IsSwimming = !isLadder && Object.Position.Y < Floats + 0.3f && WorldMap.Instance is not null;
    }
}
