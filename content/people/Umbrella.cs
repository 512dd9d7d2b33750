using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Held over the head while it rains.</summary>
static class Umbrella
{
    const int Gores = 8;

    static readonly int[] colours = [0x1E2026, 0x26344E, 0xB0342C, 0x1E2026, 0x2E6A66, 0xE0A832, 0x6A2E4A];
    static readonly Lazy<Shape>[] shapes = [.. colours.Select(colour => new Lazy<Shape>(() => Prop.ShapeOf(pen => Draw(pen, colour))))];

    public static SceneObject AddTo(SceneObject person, PersonBody body)
    {
        var place = person.AddChild("Umbrella");
        var shape = shapes[Random.Shared.Next(shapes.Length)].Value;
        place.Add(new Visible { Shape = shape, Shadow = shape, To = 130 });
        place.Add(new InHand(body));
        return place;
    }

    /// <summary>Round the hand, which holds it a little above its crook.</summary>
    static void Draw(PropPen pen, int colour)
    {
        Facing cloth = Facing.Plain(colour, 0.25f), within = Facing.Plain(Darker(colour)).Sheltered, steel = Facing.Plain(0x9AA0A6, 0.5f);
        pen.Bar(new(0, -0.10f, 0), new(0, 0.92f, 0), 0.016f, steel);
        pen.Bar(new(0, -0.14f, 0), new(0, 0.06f, 0), 0.028f, Facing.Plain(0x4A3222));
        (float Radius, float Height)[] arch = [(0.50f, 0.60f), (0.42f, 0.715f), (0.26f, 0.81f), (0.02f, 0.87f)];
        for (int i = 0; i < Gores; i++)
            for (int k = 1; k < arch.Length; k++)
            {
                Vector3 a = At(i, arch[k - 1]), b = At(i + 1, arch[k - 1]), c = At(i + 1, arch[k]), d = At(i, arch[k]), under = new(0, 0.006f, 0);
                pen.Quad(b, a, d, c, cloth);
                pen.Quad(a - under, b - under, c - under, d - under, within);
            }

        static Vector3 At(int edge, (float Radius, float Height) ring) =>
            new(ring.Radius * MathF.Sin(edge * MathF.Tau / Gores), ring.Height, ring.Radius * MathF.Cos(edge * MathF.Tau / Gores));
        static int Darker(int rgb) => (rgb >> 1) & 0x7F7F7F;
    }

    /// <summary>Goes with the left hand, and stays upright.</summary>
    sealed class InHand(PersonBody body) : Component
    {
        protected override void OnLateFrame() => Object.LocalPose = new(body.Poser.Held(0), Euler.ToRotation(new(-4, 0, -7)), new Vector3(body.Poser.Bones.Size));
    }
}
