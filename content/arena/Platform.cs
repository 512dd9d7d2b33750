using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A deck of steel over a rock in the sea. Its last metres fall away, so that nobody hangs on the edge with his belly.</summary>
static class Platform
{
    /// <summary>Over the rock that carries it, and how far it reaches beyond that.</summary>
    const float Above = 1.6f, Flat = 62, Rim = 65, Low = 70, Thick = 5;

    const int Sides = 48, Lamps = 48;

    static readonly Lazy<Shape> plates = new(() => DeckPlates.Lay(Sides, Flat, Rim, -1.1f)), hull = new(() => Prop.ShapeOf(pen =>
    {
        Facing steel = Facing.Plain(0x3A434C, 0.5f), dark = Facing.Plain(0x14171B, 0.15f), band = Facing.Plain(0xE8A21C, 0.3f);
        pen.Lathe(0, 0, Sides, dark, (Low - 4, -Thick - 2), (Low, -Thick));
        pen.Lathe(0, 0, Sides, steel, (Low, -Thick), (Rim + 1.5f, -2.2f));
        pen.Lathe(0, 0, Sides, band, (Rim + 1.5f, -2.2f), (Rim, -1.1f));
        // Old tyres hang round it, for whoever comes alongside.
        for (int i = 0; i < Sides; i++)
        {
            var side = pen.Turned((i + 0.5f) * MathF.Tau / Sides);
            var out_ = Vector3.Normalize(new Vector3(0, 1.5f, 2.8f));
            side.Lathe(new(0, -3.6f, Rim + 3), out_, 12, dark, (0.5f, 0), (1.05f, 0), (1.2f, 0.25f), (1.05f, 0.6f), (0.5f, 0.6f), (0.45f, 0.1f));
            // Ribs, and a lamp under each second one.
            var rib = pen.Turned(i * MathF.Tau / Sides);
            rib.Bar(new(0, -2.2f, Rim + 1.5f), new(0, -Thick, Low), 0.4f, i % 4 == 0 ? band : steel);
            rib.Bar(new(0, -Thick, Low), new(0, -Thick - 2, Low - 4), 0.4f, steel);
            if (i % 2 == 0) side.Box(0, -Thick - 0.75f, Low - 0.9f, 1.3f, 0.2f, 0.4f, Facing.Plain(0xFFC880, 0.2f, 4), bottom: true);
        }
    })), lamp = new(() => Prop.ShapeOf(pen =>
    {
        pen.Lathe(0, 0, 10, Facing.Plain(0x24282C, 0.4f), (0.26f, 0), (0.2f, 0.03f));
        pen.Lathe(0, 0, 10, Facing.Plain(0xFFB050, 0.2f, 3), (0.2f, 0.03f), (0.01f, 0.04f));
    }));

    /// <summary>Returns the height on which one drives.</summary>
    public static float AddTo(Scene scene, float rock)
    {
        var place = scene.Add("Platform");
        place.Position = new(0, rock + Above, 0);
        place.Layer = GameLayers.Road;
        place.Add(new Visible { Shape = plates.Value, Finishes = DeckPlates.Finishes });
        place.Add(new Visible { Shape = hull.Value, Shadow = hull.Value });
        DeckPlates.AddTraces(place, Flat - 6);
        place.Add(new ConvexCollider { Surface = GroundKind.Concrete, Points = [.. Ring(Flat, 0), .. Ring(Rim, -1.1f), .. Ring(Low, -Thick), .. Ring(Low - 4, -Thick - 2)] });
        for (int i = 0; i < Lamps; i++)
        {
            float turn = i * MathF.Tau / Lamps;
            var light = place.AddChild("Lamp", new(MathF.Sin(turn) * (Flat - 4.1f), 0, MathF.Cos(turn) * (Flat - 4.1f)));
            light.Add(new Visible { Shape = lamp.Value });
        }
        return place.Position.Y;
    }

    static IEnumerable<Vector3> Ring(float radius, float high) => Enumerable.Range(0, Sides).Select(i => i * MathF.Tau / Sides)
        .Select(turn => new Vector3(MathF.Sin(turn) * radius, high, MathF.Cos(turn) * radius));
}
