using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The joints of a person and the lengths that everything else is measured by. Sides: 0 left, 1 right.</summary>
public sealed class PersonSkeleton
{
    public const int Hips = 0, Spine = 1, Chest = 2, Neck = 3, Head = 4;
    public static int Arm(int side, int part) => 5 + side * 4 + part; // upper, lower, hand, thumb
    public static int Leg(int side, int part) => 13 + side * 4 + part; // upper, lower, foot, toes

    /// <param name="part">0 knuckle, 1 middle joint.</param>
    public static int Finger(int side, int finger, int part) => 21 + (side * FreeHand.Fingers + finger) * 2 + part;

    /// <summary>Arms rest half lowered, so that both raised and hanging arms bend the shoulder little.</summary>
    public static readonly Vector3 ArmWay = Vector3.Normalize(new(0.62f, -0.78f, 0));

    /// <summary>Where the palm of the right hand looks then: towards the thigh.</summary>
    public static readonly Vector3 Palm = new(ArmWay.Y, -ArmWay.X, 0);

    /// <summary>From the right hand's own axes (towards the palm, along the hand, towards the thumb) to those of the body at rest.</summary>
    public static Vector3 FromHand(Vector3 v) => Palm * v.X + ArmWay * v.Y + Vector3.UnitZ * v.Z;

    public static Vector3 ToHand(Vector3 v) => new(Vector3.Dot(v, Palm), Vector3.Dot(v, ArmWay), v.Z);

    public Skeleton Joints { get; } = new();
    /// <summary>Where what a closed hand holds runs through it: from the wrist towards the palm, and along the hand, in hand sizes.</summary>
    public static readonly Vector2 Held = new(0.036f, 0.078f);

    public float Size { get; }
    public float HandSize { get; }
    public float HeadSize { get; }
    public float UpperArm { get; }
    public float LowerArm { get; }
    public float ArmLength => UpperArm + LowerArm;
    public float LegLength { get; }

    public float AnkleHeight { get; }

    /// <summary>How far it stands out, in body sizes: hands lie on it.</summary>
    public float Belly { get; }

    public PersonSkeleton(PersonShape shape)
    {
        float h = shape.Height;
        Size = h / 1.78f;
        Belly = 0.05f * shape.Belly;
        HandSize = Size * (0.64f + 0.36f * shape.Limbs);
        HeadSize = Size * shape.Head * 1.40f;
        // A big head takes its height from neck and legs, not from the top.
        float chin = h - 0.232f * HeadSize, neck = chin - 0.015f * Size, shoulder = neck - 0.060f * Size;
        float hip = 0.525f * shoulder / 0.815f, ankle = 0.078f * Size;
        UpperArm = 0.285f * Size;
        LowerArm = 0.255f * Size;
        AnkleHeight = ankle;
        LegLength = hip - ankle;
        Joints.Add("hips", -1, new(0, hip + 0.03f * Size, 0));
        Joints.Add("spine", 0, new(0, float.Lerp(hip, shoulder, 0.30f), 0));
        Joints.Add("chest", 1, new(0, float.Lerp(hip, shoulder, 0.56f), 0));
        Joints.Add("neck", 2, new(0, neck, -0.026f * Size));
        Joints.Add("head", 3, new(0, chin + 0.035f * HeadSize, -0.018f * Size));
        foreach (int side in (int[])[-1, 1])
        {
            string name = side < 0 ? "left" : "right";
            var way = ArmWay with { X = ArmWay.X * side };
            var at = new Vector3(side * 0.168f * Size * shape.Shoulders, shoulder - 0.018f * Size, -0.008f * Size);
            int parent = Chest;
            foreach (var (part, length) in (ReadOnlySpan<(string, float)>)[("upper arm", UpperArm), ("lower arm", LowerArm), ("hand", 0)])
            {
                parent = Joints.Add($"{name} {part}", parent, at);
                at += way * length;
            }
            Joints.Add($"{name} thumb", parent, InHand(side, FreeHand.Thumb));
        }
        foreach (int side in (int[])[-1, 1])
        {
            string name = side < 0 ? "left" : "right";
            float x = side * 0.092f * Size * shape.Hips;
            int parent = Joints.Add($"{name} upper leg", Hips, new(x, hip, 0));
            parent = Joints.Add($"{name} lower leg", parent, new(x, ankle + LegLength * 0.49f, 0.004f * Size));
            parent = Joints.Add($"{name} foot", parent, new(x, ankle, -0.012f * Size));
            Joints.Add($"{name} toes", parent, new(x, 0.02f * Size, 0.112f * Size));
        }
        foreach (int side in (int[])[-1, 1])
            for (int finger = 0; finger < FreeHand.Fingers; finger++)
            {
                int parent = Arm(side < 0 ? 0 : 1, 2);
                for (int part = 0; part < 2; part++) parent = Joints.Add($"{(side < 0 ? "left" : "right")} finger {finger} {part}", parent, InHand(side, FreeHand.Joint(finger, part)));
            }

        Vector3 InHand(int side, Vector3 at) => this[Arm(side < 0 ? 0 : 1, 2)] + FromHand(at) * HandSize * new Vector3(side, 1, 1);
    }

    /// <summary>Turns a hand so that its palm looks one way and its knuckles the other.</summary>
    /// <param name="side">-1 left, 1 right.</param>
    public static Quaternion HandTurn(int side, Vector3 palm, Vector3 way)
    {
        var rest = Frame(side, Palm with { X = Palm.X * side }, ArmWay with { X = ArmWay.X * side });
        return Quaternion.CreateFromRotationMatrix(Matrix4x4.Transpose(rest) * Frame(side, palm, way));

        static Matrix4x4 Frame(int side, Vector3 palm, Vector3 way)
        {
            var thumb = Vector3.Cross(palm, way) * side;
            return new(palm.X, palm.Y, palm.Z, 0, way.X, way.Y, way.Z, 0, thumb.X, thumb.Y, thumb.Z, 0, 0, 0, 0, 1);
        }
    }

    public Vector3 this[int joint] => Joints.Rest[joint];
}
