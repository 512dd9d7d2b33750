using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>How fast an object really moves over the ground, so that feet keep to it.</summary>
sealed class GroundSpeed(SceneObject place)
{
    const float Jump = 15;

    Vector3 before = place.Position;
    float speed;

    public float Take(float seconds)
    {
        if (seconds <= 0) return speed;
        var now = place.Position;
        float found = new Vector2(now.X - before.X, now.Z - before.Z).Length() / seconds;
        before = now;
        // What is put somewhere else did not run there.
        if (found < Jump) speed += (found - speed) * Math.Min(seconds * 12, 1);
        return speed;
    }
}
