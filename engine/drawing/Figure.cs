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

    /// <summary>What arms keep light from, wherever they are now: shoulder, elbow and middle of the hand on each side, and how thick they are.</summary>
    public Func<int, Vector4>? Arms { get; init; }

    /// <summary>None where hands are too small in the picture to show them.</summary>
    public HandMarks? Hands { get; set; }

    /// <summary>How high the oval of the face reaches, beyond which the skin is painted like hair; 0 without hair.</summary>
    public float Roots { get; set; }

    public float Eyes { get; init; } = 1;
    public float Smile { get; init; } = 1;

    public float Lipstick { get; init; }

    /// <summary>0 none, 1 full, 2 only over the lip, 3 on the chin, too. None grows where there is lipstick.</summary>
    public int Beard { get; set; }

    /// <summary>From 0, closed, to 1.</summary>
    public float Lids { get; set; } = 1;

    /// <summary>Nobody wants to be in a picture with his eyes shut.</summary>
    public static bool KeepsOpen { get; set; }

    /// <summary>How wide the mouth is open, from 0 to 1.</summary>
    public float Speaks { get; set; }

    /// <summary>Where the eyes look, beyond the way of the head: degrees down and to the right.</summary>
    public Vector2 Gaze { get; set; }

    internal Vector3 Mien => new(Speaks, Math.Clamp(Gaze.Y, -24, 24) * 0.00026f, Math.Clamp(-Gaze.X, -12, 12) * 0.00026f);

    internal Vector4 Look => new(Eyes, KeepsOpen ? 1 : Lids, Smile, Lipstick > 0 ? Lipstick : -0.01f * Beard);
}

/// <param name="Pattern">0 plain, 1 patches, 2 stripes, 3 saddle, 4 wool.</param>
/// <param name="Size">Height of the animal.</param>
/// <param name="Long">How much its hairs show, from 0 to 1.</param>
public sealed record Fur(int Pattern, float Size, Vector3 Muzzle, float Long = 0);

/// <summary>What is drawn on a finger: a red knuckle, the same with creases, a nail, or the shade between two fingers.</summary>
public enum HandMark { Knuckle, Joint, Nail, Gap }

/// <summary>Told for the right hand at rest; the left one is its mirror.</summary>
/// <param name="reach">Within which of the middle they all lie.</param>
public sealed class HandMarks(Vector3 middle, float reach)
{
    internal const int Most = 15;

    internal Vector4 Around => new(middle, reach);
    internal Vector4[] Rows { get; } = new Vector4[3 * Most];
    internal int Count { get; private set; }

    /// <param name="faint">From 0, plain, to 1.</param>
    public void Add(HandMark kind, Vector3 at, Vector3 along, Vector3 outwards, float half, float faint = 0)
    {
        (Rows[3 * Count], Rows[3 * Count + 1], Rows[3 * Count + 2]) = (new(at, half), new(along, (int)kind), new(outwards, faint));
        Count++;
    }
}
