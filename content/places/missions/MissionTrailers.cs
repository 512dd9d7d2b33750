using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Small trailers with the loads of errands.</summary>
static class MissionTrailers
{
    public const string Parcels = "parcels", Hay = "hay";

    static readonly Lazy<Shape> parcels = new(() => Prop.ShapeOf(DrawParcels)), hay = new(() => Prop.ShapeOf(DrawHay));

    public static void Fill()
    {
        Assets.Add("Trailers/" + Parcels, trailer => Build(trailer, FactoryPaint.Amber, parcels.Value));
        Assets.Add("Trailers/" + Hay, trailer => Build(trailer, FactoryPaint.Forest, hay.Value));
    }

    static void Build(SceneObject trailer, FactoryPaint paint, Shape load)
    {
        Trailers.Build(trailer, TrailerKind.Open, paint, FactoryPaint.Cream);
        var place = trailer.AddChild("Load", new(0, TrailerSize.Small.Deck + 0.08f, (TrailerSize.Small.Front + TrailerSize.Small.Back) / 2));
        place.Add(new Visible { Shape = load, Shadow = load });
    }

    static void DrawParcels(PropPen pen)
    {
        int[] cards = [0xB98A58, 0xA87848, 0xC79A68, 0xD8C8A8, 0x9C6E42];
        Facing tape = Facing.Plain(0xE8D9B0, 0.4f), strap = Facing.Plain(0xC0392B, 0.2f);
        var dice = new Random(4);
        for (int layer = 0; layer < 2; layer++)
            for (int row = 0; row < 4 - layer; row++)
                for (int side = -1; side <= 1; side += 2)
                {
                    float w = 0.62f + 0.14f * dice.NextSingle(), h = 0.42f + 0.16f * dice.NextSingle(), d = 0.5f + 0.12f * dice.NextSingle();
                    var box = pen.Moved(new(side * 0.39f, layer * 0.56f, (row - (3 - layer) / 2f) * 0.67f)).Turned((dice.NextSingle() - 0.5f) * 0.16f);
                    box.Box(0, 0, 0, w, h, d, Facing.Plain(cards[dice.Next(cards.Length)], 0.05f));
                    box.Box(0, 0, 0, 0.07f, h + 0.008f, d + 0.008f, tape);
                }
        foreach (float z in (ReadOnlySpan<float>)[-0.62f, 0.62f])
        {
            pen.Bar(new(-0.84f, 0.3f, z), new(-0.72f, 1.13f, z), 0.05f, strap);
            pen.Bar(new(-0.72f, 1.13f, z), new(0.72f, 1.13f, z), 0.05f, strap);
            pen.Bar(new(0.72f, 1.13f, z), new(0.84f, 0.3f, z), 0.05f, strap);
        }
    }

    /// <summary>Bales are pressed out of stalks that lie to and fro; some stand out of them, and twine cuts in.</summary>
    static void DrawHay(PropPen pen)
    {
        const int strokes = 64;
        const float wide = 0.76f, high = 0.46f, deep = 0.86f;
        Facing body = Facing.Plain(0x94773A), twine = Facing.Plain(0x5E4426);
        Facing[] straws = [Facing.Plain(0xC8AC62), Facing.Plain(0xB49648), Facing.Plain(0x806A34), Facing.Plain(0xD6C07E), Facing.Plain(0x9C9448), Facing.Plain(0xA88640)];
        var dice = new Random(2);
        float Some(float most) => (dice.NextSingle() * 2 - 1) * most;
        for (int layer = 0; layer < 2; layer++)
            for (int row = 0; row < 3; row++)
                for (int side = -1; side <= 1; side += 2)
                {
                    if (layer == 1 && (row != 1 || side > 0)) continue;
                    var bale = pen.Moved(new(side * 0.4f * (1 - layer) + Some(0.015f), layer * (high + 0.01f), (row - 1) * 0.9f)).Turned(Some(0.04f) + 0.2f * layer);
                    // Its edges are soft.
                    bale.Box(0, 0, 0, wide - 0.05f, high, deep - 0.05f, body, 0.93f, 0.94f);
                    bale.Box(0, 0.04f, 0, wide, high - 0.08f, deep, body, 0.98f, 0.98f);
                    foreach (float x in (ReadOnlySpan<float>)[-0.19f, 0.19f]) bale.Box(x, 0, 0, 0.014f, high + 0.012f, deep + 0.014f, twine, 1, 0.95f);
                    foreach (var (middle, out_, along, across) in ((Vector3, Vector3, Vector3, Vector3)[])
                        [(new(0, high, 0), Vector3.UnitY, new(0, 0, deep / 2), new(wide / 2, 0, 0)),
                        (new(wide / 2, high / 2, 0), Vector3.UnitX, new(0, 0, deep / 2), new(0, high / 2, 0)), (new(-wide / 2, high / 2, 0), -Vector3.UnitX, new(0, 0, deep / 2), new(0, high / 2, 0)),
                        (new(0, high / 2, deep / 2), Vector3.UnitZ, new(wide / 2, 0, 0), new(0, high / 2, 0)), (new(0, high / 2, -deep / 2), -Vector3.UnitZ, new(wide / 2, 0, 0), new(0, high / 2, 0))])
                        for (int i = 0; i < strokes; i++)
                        {
                            // Most lie lengthways; those at the edge stick out over it.
                            float turn = Some(0.7f) + (dice.Next(5) == 0 ? 1.2f : 0), long_ = 0.05f + 0.09f * dice.NextSingle();
                            Vector3 u = Vector3.Normalize(along), v = Vector3.Normalize(across), way = u * MathF.Cos(turn) + v * MathF.Sin(turn), thin = Vector3.Cross(out_, way) * (0.006f + 0.006f * dice.NextSingle()),
                                at = middle + along * Some(0.95f) + across * Some(0.93f) + out_ * (0.004f + 0.008f * dice.NextSingle()), lift = out_ * (dice.Next(6) == 0 ? 0.035f : 0.004f);
                            Vector3 a = at - way * long_ - thin, b = at + way * long_ - thin + lift, c = at + way * long_ + thin + lift, d = at - way * long_ + thin;
                            var s = straws[dice.Next(straws.Length)];
                            bale.Quad(a, b, c, d, _ => out_, s, default);
                            bale.Quad(d, c, b, a, _ => out_, s, default);
                        }
                }
    }
}
