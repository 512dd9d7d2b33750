using System.Numerics;

namespace Quarv.Content;

/// <summary>Bicycles, as they lean where people have left them.</summary>
static class CycleThings
{
    const float Wheel = 0.34f, Between = 1.05f, Apart = 2.15f;

    static readonly Facing Tyre = Facing.Plain(0x26282A).Sheltered, Steel = Facing.Plain(0xB4BCC0, 0.5f), Hoop = Facing.Plain(0x3A4046, 0.2f), Leather = Facing.Plain(0x5A3E28);

    /// <summary>Of the frames that stand one behind the other.</summary>
    static readonly Facing[] paints = [Facing.Plain(0x2E6E9E, 0.4f), Facing.Plain(0xC8402E, 0.4f)];

    /// <summary>Two hoops along the pavement, with a bicycle leaning on each: side by side they would look like one tangle from the road.</summary>
    public static readonly PropKind Stand = new("bicycle stand", Prop.Parts(new Form(40, pen => Bikes(pen, 28, spokes: 9)), new Form(150, pen => Bikes(pen, 8, spokes: 0)))) { Size = new(4.1f, 1, 0.7f), Mass = 60, Yields = 4,
        Feet = [.. from i in Enumerable.Range(0, 2) let middle = (i - 0.5f) * Apart from foot in ((float, float, float, float)[])[(middle, 0, 0.95f, 0.26f), (middle - Between / 2, 0, 0.3f, 0.14f), (middle + Between / 2, 0, 0.3f, 0.14f)] select foot] };

    public static readonly PropKind[] All = [Stand];

    /// <summary>Broad where one sits, and narrow ahead.</summary>
    static void Saddle(PropPen pen)
    {
        (float Z, float Half, float High)[] ribs = [(-0.13f, 0.045f, 0.022f), (-0.11f, 0.072f, 0.034f), (-0.05f, 0.076f, 0.032f), (0.02f, 0.040f, 0.026f), (0.09f, 0.022f, 0.026f), (0.14f, 0.016f, 0.018f)];
        pen.Skin([.. ribs.Select(rib => new Vector3[] { new(0, -0.022f, rib.Z), new(rib.Half, -0.018f, rib.Z), new(rib.Half * 0.86f, rib.High * 0.7f, rib.Z), new(0, rib.High, rib.Z) })], (_, _) => Leather);
    }

    /// <param name="spokes">Across each wheel.</param>
    static void Bikes(PropPen stand, int fine, int spokes)
    {
        for (int i = 0; i < paints.Length; i++)
        {
            var pen = stand.Turned(MathF.PI / 2).Moved(new(0, 0, (i - 0.5f) * Apart));
            const float hoop = 0.13f, half = 0.3f, high = 0.74f;
            Vector3[] bend = [new(hoop, 0, -half), new(hoop, high - 0.2f, -half), new(hoop, high, 0.2f - half), new(hoop, high, half - 0.2f), new(hoop, high - 0.2f, half), new(hoop, 0, half)];
            pen.Thread(0.045f, Hoop, bend);
            // Setts lie a little over the slabs.
            Vector3 P(float along, float up) => new(0.1f * up, up + 0.045f, along);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 Rim(float turn, float radius) => P(end * Between / 2 + radius * MathF.Cos(turn), Wheel + radius * MathF.Sin(turn));
                // Each piece reaches a little into the next, or bright ground would show between them.
                for (int k = 0; k < fine; k++) pen.Bar(Rim((k - 0.06f) * MathF.Tau / fine, Wheel), Rim((k + 1.06f) * MathF.Tau / fine, Wheel), 0.036f, Tyre);
                for (int k = 0; k < spokes; k++) pen.Thread(0.005f, Steel, [Rim(k * MathF.PI / spokes, Wheel - 0.02f), Rim((k + spokes) * MathF.PI / spokes, Wheel - 0.02f)]);
                if (spokes > 0) pen.Bar(Rim(0, 0) - new Vector3(0.05f, 0, 0), Rim(0, 0) + new Vector3(0.05f, 0, 0), 0.045f, Steel);
            }
            // The frame: two triangles and a fork. Out of it stand a post with the saddle, and a stem with the bar.
            Vector3 rear = P(-Between / 2, Wheel), pedals = P(-0.06f, 0.3f), seat = P(-0.19f, 0.70f), head = P(0.34f, 0.74f), crown = P(0.37f, 0.62f), front = P(Between / 2, Wheel), saddle = P(-0.235f, 0.90f), stem = P(0.315f, 0.92f);
            foreach (var (a, b, thick) in ((Vector3, Vector3, float)[])[(rear, pedals, 0.03f), (rear, seat, 0.026f), (pedals, seat, 0.042f), (pedals, crown, 0.046f), (seat, head, 0.04f), (head, crown, 0.05f), (crown, front, 0.032f)])
                pen.Thread(thick, paints[i], [a, b]);
            pen.Thread(0.028f, Steel, [seat, saddle]);
            if (spokes > 0) Saddle(pen.Moved(saddle)); else pen.Box(saddle.X, saddle.Y - 0.02f, saddle.Z, 0.12f, 0.05f, 0.26f, Leather);
            Vector3 grips = stem + new Vector3(0, 0.03f, 0.02f);
            pen.Thread(0.03f, Steel, [head, stem, grips]);
            pen.Thread(0.026f, Steel, [grips + new Vector3(-0.27f, 0, -0.04f), grips, grips + new Vector3(0.27f, 0, -0.04f)]);
            pen.Settle(0.06f, 0.66f, 0.07f, 0.45f, 1.6f);
            if (spokes == 0) continue;
            pen.Bar(pedals + new Vector3(0.03f, 0.05f, 0), rear + new Vector3(0.03f, 0.05f, 0), 0.05f, paints[i]);
            pen.Box(head.X, head.Y - 0.02f, head.Z + 0.07f, 0.07f, 0.07f, 0.07f, Steel, 0.8f, 0.8f, bottom: true);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1])
                for (int k = 0; k < (end < 0 ? 5 : 4); k++)
                {
                    Vector3 Guard(int at) => P(end * Between / 2 + (Wheel + 0.035f) * MathF.Cos((end < 0 ? 0.55f : 0.35f) + at * 0.42f), Wheel + (Wheel + 0.035f) * MathF.Sin((end < 0 ? 0.55f : 0.35f) + at * 0.42f));
                    pen.Bar(Guard(k), Guard(k + 1), 0.03f, paints[i]);
                }
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                pen.Bar(grips + new Vector3(side * 0.262f, 0, -0.03f), grips + new Vector3(side * 0.29f, -0.01f, -0.15f), 0.034f, Leather);
                pen.Bar(pedals + new Vector3(side * 0.07f, 0, 0), pedals + new Vector3(side * 0.07f, side * 0.13f, side * 0.1f), 0.025f, Steel);
                pen.Box(pedals.X + side * 0.12f, pedals.Y + side * 0.13f - 0.01f, pedals.Z + side * 0.1f, 0.1f, 0.025f, 0.07f, Tyre, bottom: true);
            }
        }
    }
}
