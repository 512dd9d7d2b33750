using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Held over the head while it rains.</summary>
static class Umbrella
{
    const int Gores = 8;
    const float Wet = 0.45f;

    /// <summary>From the hand to the middle of the canopy.</summary>
    const float Top = 1;

    /// <summary>Every other gore has the second colour, and the hem the third: clear ones, to be seen by night too.</summary>
    static readonly (int, int, int)[] colours =
    [
        (0xD23A30, 0xF0E8DC, 0xD23A30), (0xF0B62E, 0xE0A01E, 0xFFF0C0), (0x2FA8A0, 0x25948E, 0xD8F2EC), (0x4C8EDC, 0xEEF2F6, 0x4C8EDC),
        (0xE0587E, 0xCE466E, 0xFFDCE4), (0xE8762C, 0xD86620, 0xFFE4C4), (0xD8342E, 0xC02A28, 0xFFD8CC), (0x5CB85A, 0xF2EEDA, 0x5CB85A),
    ];
    static readonly Lazy<Shape>[] shapes = [.. colours.Select(colour => new Lazy<Shape>(() => Prop.ShapeOf(pen => Draw(pen, colour))))];

    public static SceneObject AddTo(SceneObject person, PersonBody body)
    {
        var place = person.AddChild("Umbrella");
        var shape = shapes[Random.Shared.Next(shapes.Length)].Value;
        place.Add(new InHand(body, place.Add(new Visible { Shape = shape, Shadow = shape, To = 130 })));
        return place;
    }

    /// <summary>Round the hand, which holds it a little above its crook.</summary>
    static void Draw(PropPen pen, (int First, int Second, int Hem) colour)
    {
        Facing steel = Facing.Plain(0xC4CAD0, 0.4f), hem = Facing.Plain(colour.Hem, Wet);
        Facing[] panels = [Facing.Plain(colour.First, Wet), Facing.Plain(colour.Second, Wet)],
            within = [Facing.Plain(Times(colour.First, 0.72f)).Sheltered, Facing.Plain(Times(colour.Second, 0.72f)).Sheltered];
        pen.Bar(new(0, -0.10f, 0), new(0, Top + 0.06f, 0), 0.024f, steel);
        pen.Bar(new(0, -0.16f, 0), new(0, 0.07f, 0), 0.034f, Facing.Plain(0x5A3C28));
        (float Radius, float Height)[] arch = [(0.64f, Top - 0.30f), (0.615f, Top - 0.245f), (0.52f, Top - 0.145f), (0.37f, Top - 0.065f), (0.19f, Top - 0.016f), (0.012f, Top)];
        for (int i = 0; i < 2 * Gores; i++)
            for (int k = 1; k < arch.Length; k++)
            {
                Vector3 a = At(i, k - 1), b = At(i + 1, k - 1), c = At(i + 1, k), d = At(i, k), under = new(0, 0.006f, 0);
                pen.Quad(b, a, d, c, Domed, k == 1 ? hem : panels[i / 2 % 2], default);
                pen.Quad(a - under, b - under, c - under, d - under, within[i / 2 % 2]);
            }

        // Between two ribs the cloth is drawn in, most of all at its hem.
        Vector3 At(int edge, int ring)
        {
            var (radius, height) = arch[ring];
            if (edge % 2 == 1) (radius, height) = (radius * 0.945f, height + (ring == 0 ? 0.035f : 0));
            var (sin, cos) = MathF.SinCos(edge * MathF.PI / Gores);
            return new(radius * sin, height, radius * cos);
        }

        static Vector3 Domed(Vector3 p) => p - new Vector3(0, Top - 0.54f, 0);

        static int Times(int rgb, float light) => (int)((rgb >> 16) * light) << 16 | (int)((rgb >> 8 & 255) * light) << 8 | (int)((rgb & 255) * light);
    }

    /// <summary>Stands on the left hand, with its middle over the head and a little before it.</summary>
    sealed class InHand(PersonBody body, Visible seen) : Component
    {
        const float Folds = 2.5f, Closed = 0.1f;

        /// <summary>It opens when the arm is nearly up, at one blow, and closes before the arm goes down.</summary>
        const float Raised = 0.8f;

        protected override void OnLateFrame()
        {
            body.Opened = Math.Clamp(body.Opened + (body.IsSheltered ? -Folds : Folds) * Clock.Delta, 0, 1);
            float open = (body.Opened - Raised) / (1 - Raised);
            seen.Enabled = open > Closed;
            var (hand, bones) = (body.Poser.Held(0), body.Poser.Bones);
            float size = bones.Size;
            var stick = body.Poser.Pose.Places[PersonSkeleton.Head] + new Vector3(-0.09f * size, 0.20f * bones.HeadSize + 0.35f * size, 0.16f * size) - hand;
            var way = Vector3.Normalize(stick);
            Object.LocalPose = new(hand, Quaternion.Normalize(new(way.Z, 0, -way.X, 1 + way.Y)), new(open * size, stick.Length() / Top, open * size));
        }
    }
}
