using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Joints of a four-legged animal. Legs: 0 and 1 in front (left, right), 2 and 3 behind.</summary>
public sealed class AnimalSkeleton
{
    public const int Hips = 0, Spine = 1, Chest = 2, Neck = 3, Head = 4, Tail = 5, TailEnd = 6;
    /// <summary>Its share of the way from neck to head.</summary>
    public const float CollarAt = 0.36f;
    public static int Leg(int leg, int part) => 7 + leg * 3 + part; // upper, lower, foot

    public Skeleton Joints { get; } = new();
    public AnimalShape Shape { get; }
    public float Size { get; }
    public Vector3 MuzzleEnd { get; }
    /// <summary>Round which a coat is pale. Cats have it below the nose, or they would wear a mask.</summary>
    public Vector3 Snout => Shape.Hoofs || Shape.IsDog ? MuzzleEnd : MuzzleEnd - new Vector3(0, 0.055f * Size, 0);
    public Vector3 TailTip { get; }
    public Vector3[] Paws { get; } = new Vector3[4];
    public Vector3 this[int joint] => Joints.Rest[joint];

    public AnimalSkeleton(AnimalShape shape)
    {
        Shape = shape;
        float s = Size = shape.Height, front = shape.Length * 0.5f, back = -front;
        float top = shape.Hoofs ? 1.0f - shape.Chest : 0.85f;
        Vector3 At(float x, float y, float z) => new Vector3(x, y, z) * s;
        Vector3 Way(float degrees) => new(0, MathF.Sin(degrees * MathF.PI / 180), MathF.Cos(degrees * MathF.PI / 180));
        Joints.Add("hips", -1, At(0, top + 0.01f, back));
        Joints.Add("spine", Hips, At(0, top, back * 0.25f));
        Joints.Add("chest", Spine, At(0, top, front * 0.45f));
        var neck = At(0, shape.Hoofs ? top + shape.Chest * 0.35f : 0.87f, front + 0.02f);
        var head = neck + Way(shape.NeckUp) * shape.NeckLength * s;
        Joints.Add("neck", Chest, neck);
        Joints.Add("head", Neck, head);
        MuzzleEnd = head + Way(shape.Hoofs ? -38 : -14) * (shape.Skull * 0.55f + shape.Muzzle) * s;
        var tail = shape.Hoofs ? At(0, top + shape.Rump * 0.62f, back - shape.Rump * 0.85f) : At(0, 0.86f + 0.0005f * shape.TailUp, back - shape.Rump * 1.05f);
        Vector3 Back(float up) => Way(up) * new Vector3(1, 1, -1);
        var middle = tail + Back(shape.TailUp) * shape.Tail * 0.5f * s;
        TailTip = middle + Back(shape.TailUp + shape.TailBend) * shape.Tail * 0.5f * s;
        Joints.Add("tail", Hips, tail);
        Joints.Add("tail end", Tail, middle);
        for (int leg = 0; leg < 4; leg++)
        {
            bool ahead = leg < 2;
            float side = leg % 2 == 0 ? -1 : 1;
            string name = (side < 0 ? "left " : "right ") + (ahead ? "front" : "hind");
            var (joints, paw) = shape.Hoofs ? Hoofed(ahead, side) : Pawed(ahead, side);
            int parent = ahead ? Chest : Hips;
            foreach (var (part, place) in ((string[])["upper leg", "lower leg", "foot"]).Zip(joints))
                parent = Joints.Add($"{name} {part}", parent, place * s);
            Paws[leg] = paw * s;
        }
    }

    (Vector3[] Joints, Vector3 Paw) Hoofed(bool ahead, float side)
    {
        float x = side * (ahead ? Shape.Chest * 0.52f : Shape.Rump * 0.60f), z = ahead ? Shape.Length * 0.5f - 0.02f : -Shape.Length * 0.5f;
        return ahead ? ([new(x, 0.67f, z + 0.035f), new(x, 0.49f, z - 0.060f), new(x, 0.18f, z - 0.005f)], new(x, 0, z + 0.02f))
            : ([new(x, 0.72f, z + 0.01f), new(x, 0.47f, z + 0.105f), new(x, 0.245f, z - 0.115f)], new(x, 0, z - 0.085f));
    }

    /// <summary>Elbows lie at the bottom of the chest, and below them everything is as long as it leaves room for.</summary>
    (Vector3[] Joints, Vector3 Paw) Pawed(bool ahead, float side)
    {
        float x = side * (ahead ? Shape.Chest * 0.70f : Shape.Rump * 0.74f), z = ahead ? Shape.Length * 0.5f : -Shape.Length * 0.5f, elbow = 1 - Shape.Depth;
        return ahead ? ([new(x, 0.70f, z + 0.045f), new(x, elbow, z - 0.070f), new(x, elbow * 0.33f, z - 0.050f)], new(x, 0, z - 0.025f))
            : ([new(x, 0.78f, z + 0.02f), new(x, elbow - 0.02f, z + 0.115f), new(x, elbow * 0.47f, z - 0.125f)], new(x, 0, z - 0.095f));
    }

    /// <summary>The nearest bones share a point; how sharply is a matter of size.</summary>
    public Weights Weigh(Vector3 p)
    {
        float s = Size;
        Span<float> away = stackalloc float[19];
        float Bone(Vector3 a, Vector3 b, float width) => Distances.Cone(p, a, b, width * s, width * s);
        away[0] = Bone(this[0], this[1], Shape.Rump);
        away[1] = Bone(this[1], this[2], Shape.Waist);
        away[2] = Bone(this[2], this[3], Shape.Chest);
        away[3] = Bone(this[3], Vector3.Lerp(this[3], this[4], 0.75f), Shape.Neck * 0.9f);
        away[4] = Bone(this[4], MuzzleEnd, Shape.Skull * 0.9f);
        away[5] = Bone(this[5], this[6], Shape.TailWidth);
        away[6] = Bone(this[6], TailTip, Shape.TailWidth);
        // Knees lie close to a deep belly, which must not walk with them.
        float belly = Shape.Hoofs ? 0 : 1.5f * MathF.Max(0, 0.08f * s - MathF.Abs(p.X));
        for (int leg = 0; leg < 4; leg++)
        {
            bool other = p.X < 0 != (leg % 2 == 0);
            int a = Leg(leg, 0);
            away[a] = other ? 9 : Bone(this[a], this[a + 1], leg < 2 ? 0.07f : Shape.Hoofs ? 0.13f : 0.10f) + belly;
            away[a + 1] = other ? 9 : Bone(this[a + 1], this[a + 2], 0.05f) + belly;
            away[a + 2] = other ? 9 : Bone(this[a + 2], Paws[leg], 0.04f);
        }
        float nearest = float.MaxValue;
        foreach (float d in away) nearest = MathF.Min(nearest, d);
        var result = new Weights();
        for (int i = 0; i < away.Length; i++) result.Add(i, MathF.Exp(-(away[i] - nearest) / ((Shape.Hoofs ? 0.030f : 0.042f) * s)));
        return result.Whole();
    }
}
