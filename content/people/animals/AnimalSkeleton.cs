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
    public Vector3 TailTip { get; }
    public Vector3[] Paws { get; } = new Vector3[4];
    public Vector3 this[int joint] => Joints.Rest[joint];

    public AnimalSkeleton(AnimalShape shape)
    {
        Shape = shape;
        float s = Size = shape.Height, front = shape.Length * 0.5f, back = -front;
        float top = 1.0f - shape.Chest;
        Vector3 At(float x, float y, float z) => new Vector3(x, y, z) * s;
        Vector3 Way(float degrees) => new(0, MathF.Sin(degrees * MathF.PI / 180), MathF.Cos(degrees * MathF.PI / 180));
        Joints.Add("hips", -1, At(0, top + 0.01f, back));
        Joints.Add("spine", Hips, At(0, top, back * 0.25f));
        Joints.Add("chest", Spine, At(0, top, front * 0.45f));
        var neck = At(0, top + shape.Chest * 0.35f, front + 0.02f);
        var head = neck + Way(shape.NeckUp) * shape.NeckLength * s;
        Joints.Add("neck", Chest, neck);
        Joints.Add("head", Neck, head);
        MuzzleEnd = head + Way(shape.Hoofs ? -38 : -14) * (shape.Skull * 0.55f + shape.Muzzle) * s;
        var tail = At(0, top + shape.Rump * 0.62f, back - shape.Rump * 0.85f);
        Vector3 Back(float up) => Way(up) * new Vector3(1, 1, -1);
        var middle = tail + Back(shape.TailUp * 0.6f) * shape.Tail * 0.5f * s;
        TailTip = middle + Back(shape.TailUp * 1.25f) * shape.Tail * 0.5f * s;
        Joints.Add("tail", Hips, tail);
        Joints.Add("tail end", Tail, middle);
        for (int leg = 0; leg < 4; leg++)
        {
            bool ahead = leg < 2;
            float side = leg % 2 == 0 ? -1 : 1, x = side * (ahead ? shape.Chest * 0.52f : shape.Rump * 0.60f), z = ahead ? front - 0.02f : back;
            string name = (side < 0 ? "left " : "right ") + (ahead ? "front" : "hind");
            Vector3[] joints = ahead
                ? [At(x, 0.67f, z + 0.035f), At(x, 0.49f, z - 0.060f), At(x, 0.18f, z - (shape.IsDog ? 0.022f : 0.005f))]
                : [At(x, 0.72f, z + 0.01f), At(x, 0.47f, z + 0.105f), At(x, 0.245f, z - 0.115f)];
            int parent = ahead ? Chest : Hips;
            foreach (var (part, place) in ((string[])["upper leg", "lower leg", "foot"]).Zip(joints))
                parent = Joints.Add($"{name} {part}", parent, place);
            Paws[leg] = At(x, 0, ahead ? z + 0.02f : z - 0.085f);
        }
    }
}
