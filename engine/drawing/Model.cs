using System.Numerics;

namespace Quarv.Engine;

/// One form of a model, drawn while the viewer is at least, and less than, so far away.
public sealed record ModelPart(Matter Matter, Shape Shape, float From = 0, float To = float.MaxValue);

/// Something of which many copies stand in a scenery. All copies of a part are drawn together.
public class Model(params ModelPart[] parts)
{
    /// Better forms may take the place of the first ones at any time, from any thread. They are no larger.
    public IReadOnlyList<ModelPart> Parts { get; set => Volatile.Write(ref field, value); } = parts;

    public float Radius { get; } = parts.Max(part => part.Shape.High.Length() > part.Shape.Low.Length() ? part.Shape.High.Length() : part.Shape.Low.Length());
    public float Reach { get; } = parts.Max(part => part.To);
}

/// One copy of a model. It may move, change its colour or be hidden at any time.
public struct Copy
{
    public Model Model { get; }

    // The last column, which no pose needs, carries the colour and the variant to the graphics card.
    Matrix4x4 matrix;

    /// The pose with the colour and the variant in its last column.
    public readonly Matrix4x4 Matrix => matrix;

    public Copy(Model model, Matrix4x4 matrix) => (Model, this.matrix) = (model, matrix);

    public Copy(Model model, Matrix4x4 pose, Vector3 tint, float variant = 0)
    {
        (Model, matrix) = (model, pose);
        (Tint, Variant) = (tint, variant);
    }

    public readonly Vector3 Position => matrix.Translation;
    public bool Hidden { get; set; }

    public Matrix4x4 Pose
    {
        readonly get => matrix with { M14 = 0, M24 = 0, M34 = 0, M44 = 1 };
        set => matrix = value with { M14 = matrix.M14, M24 = matrix.M24, M34 = matrix.M34, M44 = matrix.M44 };
    }

    /// Multiplies the colours of those corners that take it.
    public Vector3 Tint
    {
        readonly get => new(matrix.M14, matrix.M24, matrix.M34);
        set => (matrix.M14, matrix.M24, matrix.M34) = (value.X, value.Y, value.Z);
    }

    /// Chooses among pictures, where the model has several.
    public float Variant { readonly get => matrix.M44; set => matrix.M44 = value; }
}
