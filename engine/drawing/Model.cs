using System.Numerics;

namespace Quarv.Engine;

/// <summary>One form of a model, drawn while the viewer is at least, and less than, so far away.</summary>
public sealed record ModelPart(Matter Matter, Shape Shape, float From = 0, float To = float.MaxValue);

/// <summary>Something of which many copies stand in a scenery. All copies of a part are drawn together.</summary>
public class Model(params ModelPart[] parts)
{
    /// <summary>Better forms may take the place of the first ones at any time, from any thread. They are no larger.</summary>
    public IReadOnlyList<ModelPart> Parts { get; set => Volatile.Write(ref field, value); } = parts;

    public float Radius { get; } = parts.Max(part => part.Shape.High.Length() > part.Shape.Low.Length() ? part.Shape.High.Length()
        : part.Shape.Low.Length());
    public float Reach { get; } = parts.Max(part => part.To);
}

/// <summary>One copy of a model. It may move, change its colour or be hidden at any time.</summary>
public struct Copy
{
    public Model Model { get; }

    // The last column, which no pose needs, carries the colour and the variant to the graphics card.
    Matrix4x4 matrix;

    /// <summary>The pose with the colour and the variant in its last column.</summary>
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

    /// <summary>Multiplies the colours of those corners that take it.</summary>
    public Vector3 Tint
    {
        readonly get => new(matrix.M14, matrix.M24, matrix.M34);
        set => (matrix.M14, matrix.M24, matrix.M34) = (value.X, value.Y, value.Z);
    }

    /// <summary>Chooses among pictures, where the model has several.</summary>
    public float Variant { readonly get => matrix.M44; set => matrix.M44 = value; }
}
