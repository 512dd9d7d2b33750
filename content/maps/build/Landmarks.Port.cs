using System.Numerics;

namespace Quarv.Content;

public static partial class Landmarks
{
    static void Lighthouse(PropPen pen)
    {
        pen.Lathe(0, 0, 24, Facing.Plain(0xCFC3AE), (6, 0), (5.6f, 1.6f), (0, 1.6f));
        float Radius(float y) => 3.4f - y * 0.055f;
        for (int i = 0; i < 5; i++)
            pen.Lathe(0, 0, 24, i % 2 == 0 ? White : Red, (Radius(i * 5), 1.6f + i * 5), (Radius(i * 5 + 5), 6.6f + i * 5));
        pen.Lathe(0, 0, 24, Steel, (2.2f, 26.2f), (3.1f, 26.6f), (3.1f, 26.9f), (0, 26.9f));
        for (int i = 0; i < 16; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 16);
            var (s2, c2) = MathF.SinCos((i + 1) * MathF.Tau / 16);
            pen.Bar(new(c * 3, 26.9f, s * 3), new(c * 3, 27.9f, s * 3), 0.06f, Steel);
            pen.Bar(new(c * 3, 27.9f, s * 3), new(c2 * 3, 27.9f, s2 * 3), 0.06f, Steel);
        }
        pen.Lathe(0, 0, 16, Facing.Plain(0xFFE9B0, 0.6f, 6), (1.5f, 26.9f), (1.5f, 29.2f));
        pen.Lathe(0, 0, 16, Red, (1.9f, 29.2f), (1.7f, 29.5f), (0.3f, 31), (0.12f, 32), (0, 32));
        // Its door looks at those who come over the mole.
        for (int i = 0; i < 4; i++) pen.Soft.Box(0, 6.6f + i * 5, Radius(i * 5 + 5) - 0.1f, 0.7f, 1.3f, 0.4f, DarkGlass);
        pen.Soft.Box(0, 1.6f, 3.3f, 1.5f, 2.6f, 0.5f, Facing.Plain(0xCFC3AE));
        pen.Soft.Box(0, 1.6f, 3.35f, 1.1f, 2.2f, 0.5f, Facing.Plain(0x2F5E86, 0.2f));
        pen.Soft.Box(0.38f, 2.6f, 3.6f, 0.08f, 0.18f, 0.08f, Gold);
        for (int i = 0; i < 4; i++) pen.Box(0, 0, 5 + i * 0.4f, 2.4f, 1.6f - i * 0.4f, 0.9f, Facing.Plain(0xCFC3AE));
    }

    static void Crane(PropPen pen)
    {
        var paint = Facing.Plain(0xE08A2E);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 7, 0, z * 5), new(x * 5, 26, z * 4), 0.9f, paint);
            pen.Bar(new(x * 5, 26, -30), new(x * 5, 26, 18), 0.9f, paint);
            pen.Bar(new(x * 6, 13, -4.5f), new(x * 6, 13, 4.5f), 0.7f, paint);
            pen.Bar(new(x * 5, 26, -30), new(0, 38, 0), 0.25f, paint);
            pen.Bar(new(x * 5, 26, 18), new(0, 38, 0), 0.25f, paint);
            pen.Bar(new(x * 5, 26, 3), new(0, 38, 0), 0.6f, paint);
        }
        for (int z = -30; z <= 18; z += 6) pen.Bar(new(-5, 26, z), new(5, 26, z), 0.4f, paint);
        // It works by night, too.
        for (int z = -26; z <= 14; z += 8)
            foreach (int x in (ReadOnlySpan<int>)[-5, 5]) pen.Box(x, 25.2f, z, 0.7f, 0.25f, 0.7f, Facing.Plain(0xFFF2D8, 0, 5), bottom: true);
        foreach (float z in (ReadOnlySpan<float>)[-30, 0, 18])
            pen.Box(0, z == 0 ? 38 : 26.6f, z, 0.5f, 0.5f, 0.5f, Facing.Plain(0xFF3020, 0, 6), bottom: true);
        pen.Box(0, 22.5f, -14, 3, 3, 3, White);
        pen.Box(0, 26.5f, 12, 8, 4, 7, Facing.Plain(0xDDDAD2));
    }

    public static void Fountain(Site site, Vector2 place)
    {
        const float size = 1.55f;
        var foot = site.Mesh.On(place, RoadSizes.KerbHeight);
        Fountains.Draw(site.Pen(foot), size, 28);
        site.Props.Add(Fountains.Falls, foot, 0, size);
        if (site.Network.Layout.Graph.Nodes.Any(node => node.Control == Control.Roundabout && Vector2.Distance(node.Position, place) < 1)) Beds(site, place);
    }

    /// <summary>Flowers in four colours on the lawn between its steps and the road.</summary>
    static void Beds(Site site, Vector2 middle)
    {
        int[] petals = [0xE0484A, 0xF4EFE6, 0xF2B84A, 0xC060B0];
        foreach (var (radius, size) in (ReadOnlySpan<(float, float)>)[(7.75f, 1.05f), (8.65f, 0.8f)])
        {
            int count = (int)(radius * MathF.Tau / (0.95f * size));
            for (int i = 0; i < count; i++)
            {
                float part = 8f * i / count;
                // Grass parts the beds.
                if (part % 1 < 0.1f) continue;
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
                site.Props.Add(FlowerThings.Bush, site.Mesh.On(middle + radius * new Vector2(sin, cos), RoadSizes.KerbHeight), 2.4f * i, size, petals[(int)part % petals.Length]);
            }
        }
    }
}
