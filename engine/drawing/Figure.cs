using System.Numerics;

namespace Quarv.Engine;

/// <summary>Joints of a person or an animal, three rows each. Near by it has a face or a coat, drawn by formula.</summary>
public sealed record Figure(Vector4[] Joints, FaceForm? Face = null, Fur? Fur = null);

/// <param name="Head">Middle and size of the head at rest.</param>
/// <param name="Traits">Width of the mouth, thickness and tilt of the brows, tilt of the eyes.</param>
public sealed record FaceForm(Vector4 Head, Vector4 Traits, Vector3 Iris)
{
    public Vector3 Iris { get; set; } = Iris;

    /// <summary>How high the top ends, how far down the arm its sleeves do, how high the trousers end, and a number for how their cloth falls.</summary>
    public Vector4 Hems { get; set; }

    public float Eyes { get; init; } = 1;
    public float Smile { get; init; } = 1;

    /// <summary>Below 0 a beard grows there: -0.01 a full one, -0.02 only over the lip, -0.03 on the chin, too.</summary>
    public float Lipstick { get; set; }

    /// <summary>From 0, closed, to 1.</summary>
    public float Lids { get; set; } = 1;

    internal Vector4 Look => new(Eyes, Lids, Smile, Lipstick);
}

/// <param name="Pattern">0 plain, 1 patches, 2 stripes, 3 saddle, 4 wool.</param>
/// <param name="Size">Height of the animal.</param>
public sealed record Fur(int Pattern, float Size, Vector3 Muzzle);
