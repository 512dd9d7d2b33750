using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Moves the player's person, and those of others, as their controllers say.</summary>
sealed class WalkerMotion : Animation
{
    public static readonly AnimatorController Walking = new("walker", place => new WalkerMotion(place));

    enum Doing { Walk, Air, Roll, Swim, Climb, Dance }

    const float Blends = 0.16f, Settles = 9;

    readonly SceneObject place;
    readonly PersonBody body;
    readonly ThirdPersonController who;
    readonly Steps steps;
    readonly Regard regard;
    readonly float character;
    Doing doing;
    Stance last = Moves.Idle(0), left = Moves.Idle(0);
    float time, faded = 1, phase, stroke, crouch, ahead, lean, push, along, sinceLanding = 9, fall;
    float headingBefore, speedBefore, speed, rolled;
    bool struck;
    (float Seconds, Func<float, Stance> Move)? dance;

    WalkerMotion(SceneObject place)
    {
        (this.place, body, who) = (place, place.Get<PersonBody>()!, place.Get<ThirdPersonController>()!);
        (steps, regard, headingBefore) = (new(place), new(body), Euler.From(place.Rotation).Y);
        character = Moves.NextCharacter(body.Outfit, isShown: true);
        // Seen from behind, a hand on the hip hides its arm.
        if ((int)character == 1) character--;
        who.Landed += speed =>
        {
            (sinceLanding, fall) = (0, speed);
            steps.Foot(who, MathF.Min(0.5f + speed / 8, 1.4f));
        };
    }

    /// <summary>A performance by its name; any other word ends it.</summary>
    public override void Trigger(string name)
    {
        dance = Dances.All.TryGetValue(name, out var found) ? found : null;
        time = 0;
    }

    public override void Step(float seconds)
    {
        if (seconds <= 0) return;
        var next = What();
        if (next != doing || next == Doing.Roll && who.RolledFor < rolled)
        {
            if (next == Doing.Swim) steps.Once("dive", Math.Clamp(-who.verticalSpeed / 5, 0.15f, 1));
            (doing, left, faded, time) = (next, last.Unwound(), 0, 0);
        }
        rolled = who.RolledFor;
        (time, sinceLanding) = (time + seconds, sinceLanding + seconds);
        faded = MathF.Min(1, faded + seconds / Blends);
        float part = 1 - MathF.Exp(-Settles * seconds);
        // He stands still within a few physics steps; his legs need longer.
        speed += (who.horizontalSpeed - speed) * part;
        crouch += ((who.isCrouching ? 1 : 0) - crouch) * part;
        var stance = doing switch
        {
            Doing.Roll => OnFootMoves.Roll(Math.Clamp(who.RolledFor / ThirdPersonController.RollTime, 0, 1)),
            Doing.Air => OnFootMoves.Air(time, who.verticalSpeed, who.horizontalSpeed),
            Doing.Swim => Swim(seconds, part),
            Doing.Climb => OnFootMoves.Climb(Math.Clamp(time / 1.7f, 0, 1)),
            Doing.Dance => dance!.Value.Move(time),
            _ => Walk(seconds, part),
        };
        if (who.isAttack) stance = OnFootMoves.Punch(stance, who.PunchedFor);
        if (who.isAttack && !struck) steps.Once("swing", 1);
        struck = who.isAttack;
        last = Stance.Mix(left, stance, Distances.Step(0, 1, faded));
        body.Poser.Take(last);
        body.Blink(seconds);
    }

    Doing What()
    {
        if (dance is { } plays && (time > plays.Seconds && doing == Doing.Dance || who.horizontalSpeed > 0.6f)) dance = null;
        return who.isLadder ? Doing.Climb : who.IsSwimming ? Doing.Swim : who.isRolling ? Doing.Roll : !who.IsGrounded && !who.customAction
            ? Doing.Air
            : dance is not null ? Doing.Dance : Doing.Walk;
    }

    Stance Walk(float seconds, float part)
    {
        float heading = Euler.From(place.DrawnPose.Rotation).Y;
        float turns = MathF.IEEERemainder(heading - headingBefore, 360) / seconds;
        // Into the bend, against the start, and back when he stops.
        lean += (Math.Clamp(turns * speed * 0.022f, -13, 13) - lean) * part;
        push += (Math.Clamp((speed - speedBefore) / seconds * 1.1f, -11, 9) - push) * part * 0.6f;
        (headingBefore, speedBefore) = (heading, speed);

        float legs = speed / body.Poser.Bones.LegLength;
        var gait = Gait.At(legs);
        float before = phase;
        phase = (phase + seconds * legs / gait.Stride) % 1;
        if (legs > 0.3f && (phase < before || before < 0.5f && phase >= 0.5f)) steps.Foot(who, MathF.Min(speed / 6, 1));

        var walk = gait.Pose(phase);
        if (who.isStrafing || who.lockRotation)
        {
            float wanted = MathF.Atan2(who.input.X, who.input.Y) * 180 / MathF.PI;
            if (who.input.LengthSquared() > 0.01f) along += MathF.IEEERemainder(wanted - along, 360) * part;
            walk = walk.Along(along);
        }
        else along = 0;
        float moves = Distances.Step(0.05f, 0.5f, legs);
        regard.Step(seconds, speed < 0.3f);
        var stance = Stance.Mix(regard.Turn(Moves.Idle(time, character)), walk, moves);
        stance = stance with { HipsTurn = stance.HipsTurn + new Vector3(push * 0.7f, 0, -lean), Back = stance.Back + new Vector3(push * 0.5f, 0,
            -lean * 0.3f),
            Head = stance.Head + new Vector3(-push * 0.6f, 0, lean) };
        if (crouch > 0.01f) stance = OnFootMoves.Crouched(stance, crouch);
        if (who.Sits > 0) stance = Stance.Mix(stance, OnFootMoves.Seated(who.Cushion / body.Poser.Bones.LegLength), who.Sits);
        return sinceLanding < 1 ? OnFootMoves.Landed(stance, sinceLanding, Math.Clamp((fall - 3) / 9, 0, 1)) : stance;
    }

    Stance Swim(float seconds, float part)
    {
        ahead += (Math.Clamp(who.horizontalSpeed / 1.1f, 0, 1) - ahead) * part * 0.4f;
        float before = stroke;
        stroke = (stroke + seconds * (0.42f + who.horizontalSpeed * 0.14f)) % 1;
        if (ahead > 0.3f && (stroke < before || before < 0.5f && stroke >= 0.5f)) steps.Stroke();
        return OnFootMoves.Swim(stroke, ahead, Math.Clamp(-who.verticalSpeed, -1, 1));
    }
}
