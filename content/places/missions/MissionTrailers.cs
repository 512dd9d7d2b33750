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

    static void DrawHay(PropPen pen)
    {
        int[] straws = [0xB08A3C, 0xA07A30, 0xBC9848];
        var string_ = Facing.Plain(0x8A5A2A);
        var dice = new Random(2);
        for (int layer = 0; layer < 2; layer++)
            for (int row = 0; row < 3; row++)
                for (int side = -1; side <= 1; side += 2)
                {
                    if (layer == 1 && (row != 1 || side > 0)) continue;
                    var bale = pen.Moved(new(side * 0.4f * (1 - layer) + 0.03f * (dice.NextSingle() - 0.5f), layer * 0.47f, (row - 1) * 0.9f))
                        .Turned((dice.NextSingle() - 0.5f) * 0.08f);
                    bale.Box(0, 0, 0, 0.76f, 0.46f, 0.86f, Facing.Plain(straws[dice.Next(straws.Length)]), 0.97f, 0.97f);
                    foreach (float x in (ReadOnlySpan<float>)[-0.2f, 0.2f]) bale.Box(x, -0.004f, 0, 0.03f, 0.47f, 0.87f, string_, 1, 0.975f);
                }
    }
}
