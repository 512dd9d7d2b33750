using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Draws the body of another player's car to where he has it now. It weighs what it weighs, so it is pushed as it pushes: two games
/// agree on who moves whom. A body that only game code moves stands like a wall in one game and is a ram in the other.
/// </summary>
public static class SharedBody
{
    const float Pull = 0.1f, Within = 0.15f, Jump = 15;

    /// <summary>Metres a second. Whoever says that he falls faster would hit others like a bomb.</summary>
    const float Fall = 30;

    const double LongestGuess = 0.3;

    /// <param name="age">Seconds since the owner said so.</param>
    public static void Draw(RigidBody body, Motion said, double age)
    {
        said = said with { Velocity = said.Velocity with { Y = Math.Clamp(said.Velocity.Y, -Fall, Fall) } };
        if (body.Kinematic) (body.Kinematic, body.Velocity) = (false, said.Velocity);
        float guess = (float)Math.Clamp(age, 0, LongestGuess);
        Vector3 goal = said.Position + said.Velocity * guess, away = goal - body.Object.Position;
        if (away.Length() > Jump)
        {
            body.Teleport(goal, said.Rotation);
            body.Velocity = said.Velocity;
            return;
        }
        // Up and down, springs and ground decide.
        var change = (said.Velocity + away / Within - body.Velocity) * Pull;
        body.Push((change with { Y = 0 }) * body.Mass);
        var turn = said.Rotation * Quaternion.Conjugate(body.Object.Rotation);
        if (turn.W < 0) turn = -turn;
        var spin = body.AngularVelocity;
        body.AngularVelocity = spin with { Y = spin.Y + (2 * turn.Y / Within - spin.Y) * Pull };
    }
}
