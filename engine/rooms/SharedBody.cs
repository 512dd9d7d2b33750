using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Moves the body of another player's car as he says. Where it may touch others it is drawn to where he has it now: it weighs what it
/// weighs, so it is pushed as it pushes, and two games agree on who moves whom. A body that only game code moves stands like a wall in
/// one game and is a ram in the other.
/// </summary>
public sealed class SharedBody(RigidBody body)
{
    const float Pull = 0.1f, Within = 0.15f, Jump = 15;

    /// <summary>Metres a second. Whoever says that he falls faster would hit others like a bomb, or come from below the ground.</summary>
    const float Fall = 14;

    /// <summary>Metres a second squared: what the best engines and tyres give. Nobody is pushed harder, whatever is said.</summary>
    const float Thrust = 15;

    /// <summary>What a car takes that was put down and drives off again.</summary>
    const float Start = 6;

    /// <summary>Metres from where it is said to be at which it no longer only drives, and metres a second that messages may seem to add.</summary>
    const float Astray = 5, Slack = 3;

    /// <summary>A parked car that moves faster is moved by its owner's words.</summary>
    const float Still = 0.1f;

    /// <summary>Metres a second that a car can have reached by now.</summary>
    float pace;

    /// <summary>It was put there, or moves as no car can: until it has had the time to gain its speed, it should pass through others.</summary>
    public bool IsWild { get; private set; } = true;

    /// <param name="age">Seconds since the owner said so.</param>
    public void Draw(Motion said, double age)
    {
        said = said with { Velocity = said.Velocity with { Y = Math.Clamp(said.Velocity.Y, -Fall, Fall) } };
        said = RemoteMotion.Guess(said, default, age);
        if (body.Kinematic) (body.Kinematic, body.Velocity, IsWild) = (false, said.Velocity, Level(said.Velocity) > pace + Slack);
        var away = said.Position - body.Object.Position;
        if (Level(away) > Astray) (pace, IsWild) = (0, true);
        if (away.Length() > Jump)
        {
            body.Teleport(said.Position, said.Rotation);
            body.Velocity = said.Velocity;
            return;
        }
        float speed = Level(body.Velocity);
        // Up and down, springs and ground decide.
        var next = (body.Velocity + (said.Velocity + away / Within - body.Velocity) * Pull) with { Y = 0 };
        if (IsWild) IsWild = speed > (pace += Start * Clock.Step) + Slack || Level(away) > Astray;
        else if (next.Length() is var wanted && wanted > (pace = speed) + Thrust * Clock.Step) next *= (speed + Thrust * Clock.Step) / wanted;
        body.Push((next - body.Velocity with { Y = 0 }) * body.Mass);
        var turn = said.Rotation * Quaternion.Conjugate(body.Object.Rotation);
        if (turn.W < 0) turn = -turn;
        var spin = body.AngularVelocity;
        body.AngularVelocity = spin with { Y = spin.Y + (2 * turn.Y / Within - spin.Y) * Pull };
    }

    /// <summary>Where it touches no car, or stands.</summary>
    public void Glide(Motion shown, bool isParked)
    {
        body.Kinematic = true;
        float moved = Vector3.Distance(body.Object.Position, shown.Position);
        IsWild = moved > (isParked ? Still : pace + Slack) * Clock.Step;
        pace = moved > Jump ? 0 : MathF.Min(pace + Thrust * Clock.Step, moved / Clock.Step);
        if (moved < Jump) body.Glide(shown.Position, shown.Rotation);
        else body.Teleport(shown.Position, shown.Rotation);
    }

    static float Level(Vector3 way) => new Vector2(way.X, way.Z).Length();
}
