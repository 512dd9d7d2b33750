using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Held over the head while it rains.</summary>
static class Umbrella
{
    const int Gores = 8;
    const float Wet = 0.45f;

    static readonly int[] colours = [0x4A5264, 0x34507C, 0xB8382E, 0x2E6A66, 0xE0A832, 0x7A3654];
    static readonly Lazy<Shape>[] shapes = [.. colours.Select(colour => new Lazy<Shape>(() => Prop.ShapeOf(pen => Draw(pen, colour))))];

    public static SceneObject AddTo(SceneObject person, PersonBody body)
    {
        var place = person.AddChild("Umbrella");
        var shape = shapes[Random.Shared.Next(shapes.Length)].Value;
        place.Add(new InHand(body, place.Add(new Visible { Shape = shape, Shadow = shape, To = 130 })));
        return place;
    }

    /// <summary>Round the hand, which holds it a little above its crook.</summary>
    static void Draw(PropPen pen, int colour)
    {
        Facing within = Facing.Plain(Times(colour, 0.62f)).Sheltered, steel = Facing.Plain(0xC4CAD0, 0.4f);
        Facing[] panels = [Facing.Plain(colour, Wet), Facing.Plain(Times(colour, 0.84f), Wet)];
        pen.Bar(new(0, -0.10f, 0), new(0, 1.30f, 0), 0.024f, steel);
        pen.Bar(new(0, -0.16f, 0), new(0, 0.07f, 0), 0.034f, Facing.Plain(0x5A3C28));
        (float Radius, float Height)[] arch = [(0.56f, 0.86f), (0.54f, 0.965f), (0.465f, 1.075f), (0.335f, 1.165f), (0.17f, 1.22f), (0.012f, 1.24f)];
        for (int i = 0; i < 2 * Gores; i++)
            for (int k = 1; k < arch.Length; k++)
            {
                Vector3 a = At(i, k - 1), b = At(i + 1, k - 1), c = At(i + 1, k), d = At(i, k), under = new(0, 0.006f, 0);
                pen.Quad(b, a, d, c, Domed, panels[i / 2 % 2], default);
                pen.Quad(a - under, b - under, c - under, d - under, within);
            }

        // Between two ribs the cloth is drawn in, most of all at its hem.
        Vector3 At(int edge, int ring)
        {
            var (radius, height) = arch[ring];
            if (edge % 2 == 1) (radius, height) = (radius * 0.945f, height + (ring == 0 ? 0.035f : 0));
            var (sin, cos) = MathF.SinCos(edge * MathF.PI / Gores);
            return new(radius * sin, height, radius * cos);
        }

        static Vector3 Domed(Vector3 p) => p - new Vector3(0, 0.70f, 0);

        static int Times(int rgb, float light) => (int)((rgb >> 16) * light) << 16 | (int)((rgb >> 8 & 255) * light) << 8 | (int)((rgb & 255) * light);
    }

    /// <summary>Goes with the left hand, and leans over the head.</summary>
    sealed class InHand(PersonBody body, Visible seen) : Component
    {
        const float Folds = 4, Closed = 0.1f;

        protected override void OnLateFrame()
        {
            body.Opened = Math.Clamp(body.Opened + (body.IsSheltered ? -Folds : Folds) * Clock.Delta, 0, 1);
            seen.Enabled = body.Opened > Closed;
            float folded = MathF.Max(body.Opened, Closed);
            var (hand, head, size) = (body.Poser.Held(0), body.Poser.Pose.Places[PersonSkeleton.Head], body.Poser.Bones.Size);
            var way = Vector3.Normalize(new(0.42f * (head.X - hand.X), 1.1f * size, 0.50f * (head.Z - hand.Z)));
            Object.LocalPose = new(hand, Quaternion.Normalize(new(way.Z, 0, -way.X, 1 + way.Y)), new Vector3(folded, 1, folded) * size);
        }
    }
}
