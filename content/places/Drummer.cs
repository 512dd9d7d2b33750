using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Sits behind his drums on a stool and strikes them. All places are metres before him, on the ground.</summary>
sealed class Drummer
{
    /// <summary>The band and the crowd move to it, too.</summary>
    public const float Beat = 6.6f;

    const float Cushion = 0.52f, StickLong = 0.40f;

    static readonly Facing red = Facing.Plain(0xB0202A, 0.6f), brass = Facing.Plain(0xE0B04A, 0.7f), steel = Facing.Plain(0xB4BCC2, 0.5f), dark = Facing.Plain(0x16181C, 0.3f),
        skin = Facing.Plain(0xF4F0E6, 0.3f), wood = Facing.Plain(0xE8C88A, 0.4f);

    /// <summary>Where each stick falls.</summary>
    static readonly Vector3 snare = new(-0.15f, 0.70f, 0.48f), tom = new(0.19f, 0.84f, 0.70f), ride = new(0.56f, 1.00f, 0.62f);

    static readonly Lazy<Shape> kit = new(() => Prop.ShapeOf(DrawKit)), stick = new(() => Prop.ShapeOf(pen =>
    {
        pen.Bar(new(0, 0, -0.12f), new(0, 0, StickLong - 0.02f), 0.025f, wood);
        pen.Bar(new(0, 0, StickLong - 0.03f), new(0, 0, StickLong), 0.036f, wood);
    }));

    readonly PersonPoser poser;
    readonly Actor actor;
    readonly SceneObject[] sticks;

    public Drummer(SceneObject place, PersonPoser poser)
    {
        this.poser = poser;
        place.AddChild("Kit").Add(new Visible { Shape = kit.Value });
        sticks = [Stick(), Stick()];
        actor = new(poser, At);

        SceneObject Stick()
        {
            var made = place.AddChild("Stick");
            made.Add(new Visible { Shape = stick.Value });
            return made;
        }
    }

    public void Step(float seconds)
    {
        actor.Step(seconds, 0);
        for (int side = 0; side < 2; side++)
        {
            var hand = poser.Held(side);
            (sticks[side].LocalPosition, sticks[side].LocalRotation) = (hand, Euler.Along(Falls(side, actor.Time) - hand));
        }
    }

    /// <summary>0 on the drum, 1 high above it.</summary>
    static float Lifted(int side, float time) => MathF.Abs(MathF.Sin(time * Beat / (side == 0 ? 2 : 1)));

    /// <summary>The left one keeps to the small drum, the right one goes between two others.</summary>
    static Vector3 Falls(int side, float time)
    {
        var drum = side == 0 ? snare : Vector3.Lerp(tom, ride, Distances.Step(-0.25f, 0.25f, MathF.Sin(time * Beat / 8)));
        return drum + new Vector3(0, 0.34f * Lifted(side, time), -0.05f * Lifted(side, time));
    }

    Stance At(float time)
    {
        var bones = poser.Bones;
        float leg = bones.LegLength, nod = MathF.Sin(time * Beat), kick = MathF.Max(0, nod);
        return new()
        {
            Hips = OnFootMoves.Seated(Cushion / leg).Hips, HipsTurn = new(4, 0, 0), Back = new(8 + nod, 5 * MathF.Sin(time * Beat / 8), 2 * nod), Head = new(4 + 7 * nod, 8 * MathF.Sin(time * Beat / 8), 0),
            Left = Hand(0), Right = Hand(1), LeftFoot = new(new(0.20f, 0, 0.44f), -6, 18, 14), RightFoot = new(new(0.10f, 0, 0.52f), -9 * kick, 12, 14),
        };

        // Behind the drum and a little above it; the wrist does the rest.
        HandPlace Hand(int side)
        {
            var to = Falls(side, time) - new Vector3(0, 0.16f * Lifted(side, time) - 0.09f, 0);
            Vector3 shoulder = new(bones[PersonSkeleton.Arm(side, 0)].X, 1.08f * bones.Size, 0.05f), way = to - shoulder;
            way *= MathF.Max(0.3f, way.Length() - StickLong) / way.Length();
            return new(new Vector3(side == 0 ? -way.X : way.X, way.Y - 0.04f, way.Z) / bones.ArmLength, new(0.7f, -1, -0.4f), 1, new(0, 30, 0));
        }
    }

    static void DrawKit(PropPen pen)
    {
        pen.Lathe(0, 0, 12, dark, (0.02f, 0.39f), (0.17f, 0.40f), (0.18f, 0.44f), (0.15f, 0.47f), (0.01f, 0.47f));
        for (int i = 0; i < 3; i++) pen.Bar(new(0, 0.40f, 0), new(0.22f * MathF.Sin(i * 2.1f), 0, 0.22f * MathF.Cos(i * 2.1f)), 0.03f, steel);

        // The large one lies, and its front looks at the crowd.
        Vector3 large = new(0.03f, 0.29f, 0.70f);
        pen.Lathe(large, Vector3.UnitZ, 32, red, (0.01f, 0), (0.29f, 0), (0.29f, 0.40f));
        pen.Lathe(large, Vector3.UnitZ, 32, steel, (0.29f, 0.38f), (0.305f, 0.38f), (0.305f, 0.42f), (0.27f, 0.42f));
        pen.Lathe(large, Vector3.UnitZ, 32, skin, (0.272f, 0.41f), (0, 0.415f));

        Vector3 leans = Vector3.Normalize(new(0, 1, -0.30f));
        Drum(snare, Vector3.UnitY, 0.17f, 0.13f);
        Drum(tom, leans, 0.155f, 0.19f);
        Drum(tom with { X = -0.15f }, leans, 0.145f, 0.17f);
        Drum(new(0.52f, 0.62f, 0.34f), Vector3.UnitY, 0.20f, 0.36f);
        pen.Bar(snare - new Vector3(0, 0.13f, 0), snare with { Y = 0 }, 0.025f, steel);
        pen.Bar(tom - new Vector3(0, 0.18f, -0.05f), large + new Vector3(0, 0.27f, 0.15f), 0.03f, steel);
        pen.Bar(new Vector3(-0.15f, tom.Y - 0.16f, tom.Z + 0.05f), large + new Vector3(0, 0.27f, 0.15f), 0.03f, steel);
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.1f);
            pen.Bar(new(0.52f + 0.21f * sin, 0, 0.34f + 0.21f * cos), new(0.52f + 0.21f * sin, 0.45f, 0.34f + 0.21f * cos), 0.02f, steel);
        }
        Cymbal(new(-0.55f, 0.88f, 0.48f), 0.17f, Vector3.UnitY);
        Cymbal(new(-0.55f, 0.85f, 0.48f), 0.17f, Vector3.UnitY);
        Cymbal(new(-0.52f, 1.16f, 0.86f), 0.22f, Vector3.Normalize(new(0.25f, 1, -0.35f)));
        Cymbal(ride - new Vector3(0, 0.01f, 0), 0.25f, Vector3.Normalize(new(-0.22f, 1, -0.25f)));

        void Drum(Vector3 top, Vector3 up, float wide, float deep)
        {
            pen.Lathe(top, up, 24, red, (wide, -deep), (wide, -0.02f));
            pen.Lathe(top, up, 24, steel, (wide, -0.025f), (wide + 0.012f, -0.025f), (wide + 0.012f, 0.004f), (wide - 0.01f, 0.004f));
            pen.Lathe(top, up, 24, skin, (wide - 0.008f, 0), (0, 0.002f));
        }

        void Cymbal(Vector3 at, float wide, Vector3 up)
        {
            pen.Bar(at with { Y = 0 }, at, 0.024f, steel);
            for (int i = 0; i < 3; i++) pen.Bar(at with { Y = 0.25f }, new(at.X + 0.17f * MathF.Sin(i * 2.1f + 1), 0, at.Z + 0.17f * MathF.Cos(i * 2.1f + 1)), 0.02f, steel);
            pen.Lathe(at, up, 28, brass, (wide, 0), (0.07f, 0.012f), (0.045f, 0.03f), (0.005f, 0.035f));
            pen.Lathe(at, up, 28, brass, (0.01f, 0.006f), (wide, -0.002f));
        }
    }
}
