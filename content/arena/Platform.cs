using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A deck of steel over a rock in the sea. Its last metres fall away, so that nobody hangs on the edge with his belly.</summary>
static class Platform
{
    /// <summary>Over the rock that carries it, and how far it reaches beyond that.</summary>
    const float Above = 1.6f, Flat = 62, Rim = 65, Low = 70, Thick = 5;

    const int Sides = 48, Lamps = 24;

    /// <summary>From plate to plate.</summary>
    const float Step = MathF.Tau * 2 / Sides;

    static readonly Lazy<Shape> deck = new(() => Prop.ShapeOf(pen =>
    {
        Facing steel = Facing.Plain(0x4A525C, 0.75f), dark = Facing.Plain(0x2C323A, 0.7f), line = Facing.Plain(0xE8EDF2, 0.4f), edge = Facing.Plain(0xFF7A1A, 0.3f, 1.2f);
        pen.Lathe(0, 0, Sides, dark, (Low - 4, -Thick - 2), (Low, -Thick), (Rim, -1.1f));
        pen.Lathe(0, 0, Sides, edge, (Rim, -1.1f), (Flat, 0));
        pen.Lathe(0, 0, Sides, steel, (Flat, 0), (41.6f, 0.001f));
        pen.Lathe(0, 0, Sides, dark, (41.6f, 0.001f), (40.4f, 0.001f));
        pen.Lathe(0, 0, Sides, steel, (40.4f, 0.001f), (20.2f, 0.001f));
        pen.Lathe(0, 0, Sides, line, (20.2f, 0.001f), (19.8f, 0.001f));
        pen.Lathe(0, 0, Sides, dark, (19.8f, 0.001f), (0.01f, 0.002f));
        // Plates; the paint of the edge is worn by many tyres.
        for (int i = 0; i < Sides / 2; i++)
        {
            var outward = pen.Turned(i * Step);
            if (i % 2 == 1) Strip(outward, 21, Flat - 4, 0.75f, dark);
            if (i % 2 == 0) Strip(outward, Flat - 3.6f, Flat - 1.8f, 0.65f, edge);
        }
    })), lamp = new(() => Prop.ShapeOf(pen => pen.Box(0, 0, 0, 0.16f, 0.03f, 1.2f, Facing.Plain(0xFFC880, 0.2f, 2.5f))));

    /// <summary>Returns the height on which one drives.</summary>
    public static float AddTo(Scene scene, float rock)
    {
        var place = scene.Add("Platform");
        place.Position = new(0, rock + Above, 0);
        place.Layer = GameLayers.Road;
        place.Add(new Visible { Shape = deck.Value, Shadow = deck.Value });
        place.Add(new ConvexCollider { Surface = GroundKind.Concrete, Points = [.. Ring(Flat, 0), .. Ring(Rim, -1.1f), .. Ring(Low, -Thick), .. Ring(Low - 4, -Thick - 2)] });
        for (int i = 0; i < Lamps; i++)
        {
            float turn = i * MathF.Tau / Lamps;
            var light = place.AddChild("Lamp", new(MathF.Sin(turn) * (Flat - 0.8f), 0, MathF.Cos(turn) * (Flat - 0.8f)));
            light.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn + MathF.PI / 2);
            light.Add(new Visible { Shape = lamp.Value });
        }
        return place.Position.Y;
    }

    /// <summary>Paint: a bar would have edges, which break into dashes far away.</summary>
    static void Strip(PropPen pen, float from, float to, float half, Facing s)
    {
        const float high = 0.012f;
        Vector3 a = new(-half, high, from), b = new(half, high, from), c = new(half, high, to), d = new(-half, high, to);
        pen.Quad(a, b, c, d, s);
        pen.Quad(d, c, b, a, s);
    }

    static IEnumerable<Vector3> Ring(float radius, float high) => Enumerable.Range(0, Sides).Select(i => i * MathF.Tau / Sides)
        .Select(turn => new Vector3(MathF.Sin(turn) * radius, high, MathF.Cos(turn) * radius));
}
