using System.Numerics;

namespace Quarv.Engine;

public static partial class Physics
{
    /// <summary>What a ball meets first on its way; its distance is how far the ball's middle gets. What it begins inside of does not count.</summary>
    /// <param name="mask">Layers that count; null for all that rays usually see.</param>
    public static bool Sphere(Vector3 from, float radius, Vector3 direction, out Hit hit, float length, uint? mask = null, RigidBody? except = null)
    {
        Sync();
        hit = default;
        float size = direction.Length();
        if (!float.IsFinite(size + from.X + from.Y + from.Z) || size < 1e-6f) return false;
        direction /= size;
        var filter = RayFilter.Own(mask, except);
        if (Space.DynamicTree.SweepCastSphere(radius, from, direction, length, filter.SweptPre, filter.SweptPost, out var proxy, out _, out var point,
            out var normal, out float distance))
            hit = new(ColliderOf(proxy!)!, point, -(Vector3)normal, distance);
        return hit.Collider is not null;
    }
}
