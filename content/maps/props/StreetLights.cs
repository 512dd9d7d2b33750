using System.Numerics;

namespace Quarv.Content;

/// <summary>Lamps beside the road, their arms along +z over it.</summary>
static class StreetLights
{
    static readonly Facing Pole = Facing.Plain(0x3A4046, 0.15f), Shine = Facing.Plain(0xFFE6BC, 0, 5), Iron = Facing.Plain(0x23302C, 0.2f);

    /// <summary>The lamp shines on the arm that holds it, or by night it would hang in the air.</summary>
    static readonly Facing Held = Facing.Plain(0x5A626A, 0.15f, 0.16f);

    /// <summary>The foot of a post. All of it has one colour by day.</summary>
    static readonly Facing Post = Facing.Plain(0x4D4A46, 0.15f, 0.16f);

    /// <summary>
    /// From the foot's upper end to the lamp. The nearer to that, the more light falls on it, or the lamp would hang in a night sky. It is a thread at
    /// every distance: the light and the dark side of a round one would break into steps and dashes.
    /// </summary>
    /// <param name="light">Thin as it is from afar, it must be brighter than grey clouds; from close by that would be a neon tube.</param>
    static void Rise(PropPen pen, float from, float height, float arm, float light, float thick = 0.14f)
    {
        const int parts = 8;
        for (int i = 0; i < parts; i++)
        {
            float low = float.Lerp(from, height, (float)i / parts), high = float.Lerp(from, height, (i + 1f) / parts);
            pen.Thread(thick, Lit(light * MathF.Pow(high / height, 3)), [new(0, low, 0), new(0, high, 0)]);
        }
        Vector3 post = new(0, height - 0.05f, 0), lamp = new(0, height + 0.15f, arm + 0.2f);
        for (int i = 0; i < parts; i++)
            pen.Thread(thick, Lit(light * (1 + (i + 1f) / parts)), [Vector3.Lerp(post, lamp, (float)i / parts), Vector3.Lerp(post, lamp, (i + 1f) / parts)]);
        pen.Box(0, height + 0.1f, arm + 0.2f, 0.26f, 0.1f, 0.75f, Pole, 0.6f, 0.8f);
        pen.Box(0, height + 0.05f, arm + 0.2f, 0.2f, 0.05f, 0.6f, Shine, bottom: true);
    }

    static Facing Lit(float light) => Post with { P1 = Post.P1 + light };

    /// <summary>Metres from which on one tells no bolts.</summary>
    const float Close = 15;

    /// <summary>Right over one's head a full light would be a white hole in the picture.</summary>
    static readonly Facing Pane = Facing.Plain(0xFFE0AC, 0, 1.7f);

    static readonly Vector3 Warm = new(1, 0.72f, 0.42f), White = new(0.86f, 0.84f, 0.8f);

    public static readonly PropKind Avenue = Arm("avenue lamp", 8.5f, 2.2f, Warm, 140), Street = Arm("street lamp", 7.3f, 1.5f, Warm, 95),
        Motorway = Arm("motorway lamp", 10.5f, 2.6f, White, 170);

    public static readonly PropKind Lantern = new("lantern",
        [.. Prop.Parts(new Form(Close, pen => Old(pen, true)), new Form(260, pen => Old(pen, false))), Prop.Halo(new(0, 3.65f, 0))])
        { Size = new(0.3f, 3.9f, 0.3f), Mass = 90, Yields = 3, Lamp = new(new(0, 3.75f, 0), Warm, 4.2f) };

    /// <summary>Metres over the street at which its ropes meet.</summary>
    public const float Ring = 6.55f;

    /// <summary>Over the middle of a street, on ropes from house to house.</summary>
    public static readonly PropKind Hung = new("hung lamp", [.. Prop.Parts(new Form(45, pen =>
    {
        pen.Box(0, Ring - 0.16f, 0, 0.05f, 0.2f, 0.05f, Pole);
        // A hood, and in it a round pane that one may look at.
        pen.Lathe(0, 0, 14, Pole, (0.34f, Ring - 0.5f), (0.34f, Ring - 0.44f), (0.2f, Ring - 0.27f), (0.09f, Ring - 0.22f), (0.07f, Ring - 0.1f), (0, Ring - 0.1f));
        pen.Lathe(0, 0, 14, Pole, (0.27f, Ring - 0.5f), (0.34f, Ring - 0.5f));
        pen.Lathe(0, 0, 14, Pane, (0, Ring - 0.53f), (0.16f, Ring - 0.515f), (0.27f, Ring - 0.48f));
    }), new Form(420, pen =>
    {
        pen.Lathe(0, 0, 6, Pole, (0.34f, Ring - 0.5f), (0.2f, Ring - 0.27f), (0.05f, Ring));
        pen.Lathe(0, 0, 6, Pane, (0, Ring - 0.53f), (0.34f, Ring - 0.5f));
    })), Prop.Halo(new(0, Ring - 0.45f, 0))]) { Lamp = new(new(0, Ring - 0.45f, 0), Warm, 8) };

    /// <summary>Metres from the wall to the ring that holds a rope.</summary>
    public const float BracketDeep = 0.45f;

    /// <summary>Bolted to a wall, which lies along x through its foot.</summary>
    public static readonly PropKind Bracket = new("rope bracket", Prop.Parts(new Form(90, pen =>
    {
        pen.Box(0, -0.34f, 0.05f, 0.17f, 0.5f, 0.2f, Pole, bottom: true);
        pen.Bar(new(0, 0, 0), new(0, 0, -BracketDeep), 0.055f, Held);
        pen.Bar(new(0, -0.28f, 0), new(0, -0.01f, 0.06f - BracketDeep), 0.04f, Pole);
        pen.Lathe(new(0, 0, -BracketDeep), Vector3.UnitX, 8, Held, (0.06f, -0.03f), (0.06f, 0.03f));
    })));

    /// <summary>A metre of it. It is seen from as far as the lamp, also by night, or that would hang on nothing.</summary>
    public static readonly PropKind Rope = new("lamp rope", Prop.Parts(new Form(420, pen =>
        pen.Thread(0.045f, Facing.Plain(0x5A6066, 0.15f, 0.3f), [new(0, 0, -0.5f), new(0, 0, 0.5f)]))));

    public static readonly PropKind[] All = [Avenue, Street, Motorway, Lantern, Hung, Rope, Bracket];

    static PropKind Arm(string name, float height, float arm, Vector3 light, float mass) => new(name, [.. Prop.Parts(
        new Form(30, pen =>
        {
            pen.Drift(0.27f, 0.27f, 0.1f, 0.6f);
            // Bolted to the ground.
            pen.Lathe(0, 0, 10, Pole, (0.29f, -0.03f), (0.29f, 0.05f), (0.18f, 0.08f), (0.16f, 0.16f), (0.13f, 0.9f), (0.075f, 1), (0, 1.01f));
            foreach (float x in (ReadOnlySpan<float>)[-0.16f, 0.16f])
                foreach (float z in (ReadOnlySpan<float>)[-0.16f, 0.16f]) pen.Box(x, 0.05f, z, 0.05f, 0.05f, 0.05f, Held);
            Rise(pen, 0.95f, height, arm, 1.1f);
        }),
        new Form(50, pen =>
        {
            pen.Thread(0.56f, Post, [Vector3.Zero, new(0, 0.07f, 0)]);
            pen.Thread(0.29f, Post, [Vector3.Zero, new(0, 0.95f, 0)]);
            Rise(pen, 0.9f, height, arm, 2.5f);
        }),
        // A thinner one would be less than a point wide, and half clear.
        new Form(420, pen => Rise(pen, 0, height, arm, 4, 0.2f))), Prop.Halo(new(0, height, arm + 0.2f))])
        { Size = new(0.3f, height * 0.8f, 0.3f), Mass = mass, Lamp = new(new(0, height, arm + 0.2f), light, height) };

    static void Old(PropPen pen, bool isNear)
    {
        if (isNear)
        {
            pen.Lathe(0, 0, 8, Iron, (0.2f, 0), (0.17f, 0.45f), (0.07f, 0.6f), (0, 0.61f));
            pen.Thread(0.12f, Iron, [new(0, 0.55f, 0), new(0, 3.35f, 0)]);
            pen.Lathe(0, 0, 8, Iron, (0.05f, 3.2f), (0.1f, 3.35f));
        }
        else
        {
            pen.Thread(0.36f, Iron, [Vector3.Zero, new(0, 0.5f, 0)]);
            pen.Thread(0.12f, Iron, [new(0, 0.45f, 0), new(0, 3.4f, 0)]);
        }
        pen.Lathe(0, 0, 6, Shine, (0.13f, 3.4f), (0.21f, 3.9f));
        pen.Lathe(0, 0, 6, Iron, (0.27f, 3.9f), (0.1f, 4.15f), (0.03f, 4.35f), (0, 4.4f));
    }
}
