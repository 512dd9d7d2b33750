using System.Numerics;

namespace Quarv.Engine;

/// <summary>Where the joints are, in the figure's own space. Set parents before children.</summary>
public sealed class JointPose(Skeleton skeleton)
{
    public Skeleton Skeleton => skeleton;
    public Vector3[] Places { get; } = [.. skeleton.Rest];
    public Quaternion[] Turns { get; } = [.. Enumerable.Repeat(Quaternion.Identity, skeleton.Count)];

    /// <summary>How large what hangs on a joint is, against its rest.</summary>
    public float[] Sizes { get; } = [.. Enumerable.Repeat(1f, skeleton.Count)];

    /// <summary>Three rows of a matrix for each joint, as the shader reads them.</summary>
    public Vector4[] Rows { get; } = new Vector4[skeleton.Count * 3];

    public void MoveRoot(Vector3 place, Quaternion turn) => (Places[0], Turns[0]) = (place, turn);

    /// <summary>Turns a joint against its parent.</summary>
    public void Turn(int joint, Quaternion turn) => Set(joint, Turns[skeleton.Parents[joint]] * turn);

    public void Set(int joint, Quaternion turn)
    {
        int parent = skeleton.Parents[joint];
        Places[joint] = Places[parent] + Vector3.Transform(skeleton.Rest[joint] - skeleton.Rest[parent], Turns[parent]);
        Turns[joint] = turn;
    }

    /// <summary>
    /// Bends a limb of two bones so that its end comes to the target; the middle joint points towards the pole.
    /// Returns how far the target was out of reach.
    /// </summary>
    public float Reach(int upper, int lower, int end, Vector3 target, Vector3 pole, Vector3 restPole)
    {
        Set(upper, Quaternion.Identity);
        var rest = skeleton.Rest;
        float a = Vector3.Distance(rest[upper], rest[lower]), b = Vector3.Distance(rest[lower], rest[end]);
        var way = target - Places[upper];
        float wanted = way.Length(), length = Math.Clamp(wanted, MathF.Abs(a - b) * 1.05f + 0.01f, (a + b) * 0.9995f);
        way = wanted < 1e-5f ? -Vector3.UnitY : way / wanted;
        var side = pole - way * Vector3.Dot(pole, way);
        side = side.LengthSquared() < 1e-8f ? Vector3.UnitZ : Vector3.Normalize(side);
        float along = (a * a + length * length - b * b) / (2 * length), off = MathF.Sqrt(MathF.Max(0, a * a - along * along));
        var middle = way * along + side * off;
        Set(upper, Frame(middle, side) * Quaternion.Inverse(Frame(rest[lower] - rest[upper], restPole)));
        Set(lower, Frame(way * length - middle, side) * Quaternion.Inverse(Frame(rest[end] - rest[lower], restPole)));
        return MathF.Max(0, wanted - length);
    }

    public Vector4[] Finish()
    {
        for (int i = 0; i < skeleton.Count; i++)
        {
            var m = Matrix4x4.CreateFromQuaternion(Turns[i]) * Sizes[i];
            var moved = Places[i] - Vector3.Transform(skeleton.Rest[i], Turns[i]) * Sizes[i];
            Rows[i * 3] = new(m.M11, m.M21, m.M31, moved.X);
            Rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, moved.Y);
            Rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, moved.Z);
        }
        return Rows;
    }

    static Quaternion Frame(Vector3 along, Vector3 pole)
    {
        var y = Vector3.Normalize(along);
        var x = Vector3.Normalize(Vector3.Cross(y, pole));
        var z = Vector3.Cross(x, y);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
