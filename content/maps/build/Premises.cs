using System.Numerics;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>The buildings behind the forecourts: what is sold or done there is seen from afar on their roofs.</summary>
public static class Premises
{
    /// <summary>How far the ground behind a stop is kept free, and where its building begins.</summary>
    public const float Depth = 17, Front = 7;

    const float Wide = 13, Deep = 8.5f, Tall = 4.6f;

    /// <summary>How far the roof of a shop reaches over the pavement.</summary>
    public const float Overhang = 1.8f;

    enum Trade { Bar, Cafe, Burger, Market, Farm, Valet, Dealer, Home }

    static readonly Facing White = Facing.Plain(0xF5F2EA), Dark = Facing.Plain(0x2A2D30), Wood = Facing.Plain(0x9A6C42),
        Glass = Facing.Plain(0x9DB8C2, 0.85f, 0.5f), Green = Facing.Plain(0x5F8A42), Red = Facing.Plain(0xC8402F, 0.2f),
        Brown = Facing.Plain(0xC98A48, 0.15f);

    static Trade? TradeOf(Place place) => (place.Kind, place.Id) switch
    {
        ("Business", "EarningMoneyShop1" or "EarningMoneyShop10") => Trade.Bar,
        ("Business", "EarningMoneyShop3" or "EarningMoneyShop9") or ("House", "BurgerShop") => Trade.Burger,
        ("Business", "EarningMoneyShop4") => Trade.Market,
        ("Business", "EarningMoneyShop5") => Trade.Farm,
        ("Business", _) or ("House", "CaffeeShop") => Trade.Cafe,
        ("House", _) => Trade.Home,
        ("Valet", _) => Trade.Valet,
        ("Dealer", _) => Trade.Dealer,
        _ => null,
    };

    /// <summary>What its sign says.</summary>
    public static string NameOf(Place place) => TradeOf(place) is { } trade ? NameOf(place, trade) : "";

    static string NameOf(Place place, Trade trade) => place.Name ?? trade switch
    {
        Trade.Bar => "BAR", Trade.Cafe => "CAFÉ", Trade.Burger => "BIG BURGER", Trade.Market => "MARKET",
        Trade.Farm => "FARM SHOP", Trade.Valet => "VALET", _ => "AUTO GALERIA",
    };

    public static Wares WaresOf(Place place) => WaresOf(TradeOf(place) ?? Trade.Home);

    static Wares WaresOf(Trade trade) => trade switch
    {
        Trade.Bar => Wares.Drinks, Trade.Cafe => Wares.Tea, Trade.Burger => Wares.Meals, Trade.Market or Trade.Farm => Wares.Fruit, _ => Wares.Tools,
    };

    /// <summary>What is written on them.</summary>
    public static IEnumerable<string> Names(WorldPlan plan) =>
    [
        .. plan.Anchors.Select(place => TradeOf(place) is { } trade and not Trade.Home ? NameOf(place, trade) : null).OfType<string>().Distinct(),
        Landmarks.WashName, Landmarks.FestivalName, Tramway.Name, .. Fair.Words,
        .. plan.Halls.Select(hall => Halls.NameOf(plan, hall)), .. plan.Ways.Where(way => way.Over == Over.Tunnel).Select(way => Tunnels.NameOf(way.Name)).Distinct(),
    ];

    public static void Build(Site site)
    {
        foreach (var place in site.Plan.Anchors)
            if (TradeOf(place) is { } trade)
            {
                var inwards = site.Network.Inwards(place);
                var at = place.Position + inwards * (Front + Deep / 2);
                var pen = site.Pen(site.Mesh.On(at, RoadSizes.KerbHeight), MathF.Atan2(inwards.X, inwards.Y));
                if (trade == Trade.Home) Home(site, pen, place);
                else Shop(site, pen, trade, NameOf(place, trade));
            }
    }

    static void Shop(Site site, PropPen pen, Trade trade, string name)
    {
        int colour = trade switch { Trade.Bar => 0x23445C, Trade.Cafe => 0x8A5A3A, Trade.Burger => 0xC8402F, Trade.Market => 0x2F7A4A,
            Trade.Farm => 0x8A9A3E, Trade.Valet => 0x2B3A66, _ => 0x8E979B };
        float half = Wide / 2, front = -Deep / 2;
        pen.Box(0, 0, 0.1f, Wide, Tall, Deep - 0.2f,
            Facing.Cells(CellRow.Entrance, Facing.Rgb(0xEDE6D8), site.Dice.NextSingle(), 0.5f), cell: new(2.8f, Tall));
        // Around the shop's front nothing of the wall behind shows.
        pen.Box(0, -0.3f, front + 0.15f, Wide - 0.6f, 3.9f, 0.2f, Dark);
        pen.Quad(new(-half + 0.3f, 0.1f, front), new(half - 0.3f, 0.1f, front), new(half - 0.3f, 3.5f, front), new(-half + 0.3f, 3.5f, front),
            Facing.Shop(WaresOf(trade), Facing.Rgb(colour), 0.9f), default, new(3, 1));
        // A roof that reaches over the windows and shines below.
        pen.Box(0, 3.6f, 0.8f - Overhang, Wide + 0.6f, 0.35f, Deep + 1.6f, Facing.Plain(colour, 0.2f), bottom: true);
        pen.Box(0, 3.56f, front - 0.9f, Wide - 1, 0.04f, 0.3f, Facing.Plain(0xFFF0D0, 0, 4), bottom: true);
        pen.Box(0, 3.95f, front - 0.7f, 7.6f, 1.5f, 0.25f, Dark);
        pen.Board(0, 4.02f, front - 0.86f, 7.2f, 1.35f,
            Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant(name) });
        var roof = pen.Moved(new(0, Tall, 0.6f));
        switch (trade)
        {
            case Trade.Bar: Cocktail(roof); break;
            case Trade.Cafe: Cup(roof); break;
            case Trade.Burger: Burger(roof); break;
            case Trade.Market: Apple(roof); break;
            case Trade.Farm: Barn(roof); break;
            case Trade.Valet: roof.Lathe(0, 0, 16, Facing.Plain(0xE8C04A, 0.5f, 0.6f), (1.2f, 0.6f), (1.6f, 1.2f), (1.6f, 2.6f),
                (1.2f, 3.2f), (0, 3.3f)); break;
        }
        site.Lamps.Add(new(pen.At(0, 0, front - 2), new(0.9f, 0.75f, 0.5f), 7, Halo: false));
        if (trade == Trade.Dealer)
            foreach (float x in (ReadOnlySpan<float>)[-4.8f, 4.8f])
            site.Park(new(pen.At(x, 0, front - 2.4f), Quaternion.CreateFromYawPitchRoll(pen.Heading + MathF.PI + 0.3f, 0, 0), Vector3.One));
        else if (trade is Trade.Bar or Trade.Cafe or Trade.Burger)
            foreach (float x in (ReadOnlySpan<float>)[-4.6f, 4.6f]) site.Props.Add(StreetThings.Cafe, pen.At(x, 0, front - 2.2f), x, 1, colour);
        else if (trade is Trade.Market or Trade.Farm)
            for (int i = 0; i < 6; i++)
            pen.Box(-4.8f + i * 0.9f + (i > 2 ? 4.6f : 0), 0, front - 0.9f, 0.8f, 0.7f, 0.9f,
            Facing.Plain(((int[])[0xE0742E, 0xD8B03A, 0xB83A30, 0x7FA045, 0x8A4A7A, 0xE8A040])[i]), 0.9f, 0.7f);
    }

    static void Burger(PropPen pen)
    {
        pen.Lathe(0, 0, 20, Brown, (2.1f, 0.3f), (2.3f, 0.7f), (2.2f, 1));
        pen.Lathe(0, 0, 20, Facing.Plain(0x5A3422), (2.35f, 1), (2.35f, 1.45f));
        pen.Box(0, 1.42f, 0, 3.9f, 0.1f, 3.9f, Facing.Plain(0xF2B830, 0.2f));
        pen.Lathe(0, 0, 14, Green, (2.3f, 1.5f), (2.6f, 1.62f), (2.2f, 1.75f));
        pen.Lathe(0, 0, 20, Red, (2.2f, 1.72f), (2.2f, 1.95f));
        pen.Lathe(0, 0, 20, Brown, (2.3f, 1.95f), (2.25f, 2.5f), (1.7f, 3.2f), (0.8f, 3.55f), (0, 3.6f));
    }

    static void Cup(PropPen pen)
    {
        pen.Lathe(0, 0, 22, White, (2.3f, 0.2f), (2.5f, 0.35f), (1, 0.4f));
        pen.Lathe(0, 0, 22, White, (0.8f, 0.4f), (1.5f, 1.1f), (1.7f, 2.5f), (1.55f, 2.5f), (1.5f, 2.2f));
        pen.Lathe(0, 0, 22, Facing.Plain(0x6A4226), (1.52f, 2.3f), (0, 2.3f));
        for (int i = 0; i < 8; i++)
        {
            float a = -1.5f + i * 0.42f, b = a + 0.42f;
            pen.Bar(new(1.5f + 0.75f * MathF.Cos(a), 1.65f + 0.65f * MathF.Sin(a), 0),
                new(1.5f + 0.75f * MathF.Cos(b), 1.65f + 0.65f * MathF.Sin(b), 0), 0.24f, White);
        }
    }

    static void Cocktail(PropPen pen)
    {
        pen.Lathe(0, 0, 18, Glass, (1, 0.2f), (0.12f, 0.35f), (0.1f, 1.5f), (1.7f, 3.1f));
        pen.Lathe(0, 0, 18, Facing.Plain(0xE8603A, 0.4f, 1.4f), (0.5f, 2), (1.35f, 2.8f), (0, 2.8f));
        pen.Bar(new(-0.6f, 2.2f, 0), new(1.5f, 3.9f, 0), 0.1f, White);
        pen.Lathe(1.5f, 0, 10, Green, (0.1f, 2.9f), (0.32f, 3.2f), (0.1f, 3.5f));
    }

    static void Apple(PropPen pen)
    {
        pen.Lathe(0, 0, 18, Red, (0.5f, 0.3f), (1.4f, 0.8f), (1.7f, 1.7f), (1.4f, 2.6f), (0.5f, 2.85f), (0, 2.6f));
        pen.Bar(new(0, 2.6f, 0), new(0.2f, 3.4f, 0), 0.16f, Wood);
        pen.Bar(new(0.15f, 3.1f, 0), new(1.1f, 3.5f, 0), 0.4f, Green);
    }

    static void Barn(PropPen pen)
    {
        pen.Box(0, 0, 0, 4, 2, 3.4f, Red);
        pen.Box(0, 2, 0, 4.4f, 1.5f, 3.8f, White, 0.1f, 1);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 0.8f, 0.1f, -1.75f), new(-side * 0.8f, 1.7f, -1.75f), 0.16f, White);
    }

    /// <summary>Panes between white bars, and curtains drawn aside behind them.</summary>
    static void Frame(PropPen pen, float x, float y, float z, float wide, float high)
    {
        const float bar = 0.09f;
        pen = pen.Soft;
        int panes = wide > 3 ? 4 : 3;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Box(x + side * (wide / 2 - 0.24f), y, z - 0.025f, 0.40f, high, 0.09f, Facing.Plain(0xE4D6BC));
        for (int i = 0; i <= panes; i++) pen.Box(x + (i / (float)panes - 0.5f) * (wide - bar), y, z - 0.05f, bar, high, 0.12f, White);
        foreach (float at in (ReadOnlySpan<float>)[0, high * 0.72f, high - bar]) pen.Box(x, y + at, z - 0.05f, wide, bar, 0.12f, White, bottom: true);
    }

    /// <summary>Two panels, a pane of glass that shines, a lamp beside it and a mat before it.</summary>
    static void Door(PropPen pen, float x, float front, int colour)
    {
        pen = pen.Soft;
        pen.Box(x, 0, front - 0.02f, 1.34f, 2.42f, 0.1f, White);
        pen.Box(x, 0, front - 0.05f, 1.1f, 2.3f, 0.14f, Facing.Plain(colour, 0.4f));
        foreach (float y in (ReadOnlySpan<float>)[0.16f, 0.86f]) pen.Box(x, y, front - 0.12f, 0.82f, 0.58f, 0.03f, Facing.Plain(Plaster.Shaded(colour, 1.25f), 0.4f), bottom: true);
        pen.Box(x, 1.62f, front - 0.12f, 0.82f, 0.46f, 0.03f, Facing.Plain(0xFFD9A0, 0.5f, 1.6f), bottom: true);
        pen.Box(x, 1.62f, front - 0.135f, 0.04f, 0.46f, 0.03f, White);
        pen.Box(x + 0.46f, 1, front - 0.15f, 0.06f, 0.2f, 0.06f, Dark);
        pen.Box(x - 0.95f, 1.75f, front - 0.08f, 0.14f, 0.3f, 0.16f, Facing.Plain(0xFFE2B0, 0, 4), bottom: true);
        pen.Box(x - 0.95f, 2.05f, front - 0.09f, 0.2f, 0.05f, 0.2f, Dark, bottom: true);
        pen.Box(x, 0, front - 0.62f, 1.2f, 0.02f, 0.7f, Facing.Plain(0x7A5A3C));
    }

    /// <summary>What makes a front a home: a plinth, a roof over the door, shutters, and pots beside the mat.</summary>
    static void Porch(Site site, PropPen pen, float x, float front, int accent)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Lathe(x + side * 1.55f, front - 0.45f, 12, Facing.Plain(0xA8623E), (0.17f, 0), (0.24f, 0.42f), (0.27f, 0.42f), (0.27f, 0.5f), (0, 0.5f));
            site.Props.Plant(TreeKind.Bush, pen.At(x + side * 1.55f, 0.42f, front - 0.45f), 0.8f, new(side + 2));
        }
        pen = pen.Soft;
        foreach (var (from, to) in ((float, float)[])[(-Wide / 2, x - 0.75f), (x + 0.75f, Wide / 2)])
            pen.Box((from + to) / 2, 0, front, to - from, 0.42f, 0.14f, Facing.Rough(0x9C8C7A));
        pen.Box(x, 2.62f, front - 0.5f, 2.1f, 0.1f, 1.1f, Facing.Plain(accent), bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Bar(new(x + side * 0.95f, 2.62f, front - 0.95f), new(x + side * 0.95f, 2.1f, front - 0.05f), 0.06f, Wood);
        foreach (float edge in (ReadOnlySpan<float>)[-5.95f, -1.25f, 1.78f, 5.02f])
        {
            var leaf = pen.Moved(new(edge, 0.5f, front - 0.08f));
            leaf.Box(0, 0, 0, 0.62f, 2.2f, 0.07f, Facing.Plain(accent, 0.1f));
            for (int i = 0; i < 9; i++) leaf.Box(0, 0.14f + i * 0.22f, -0.045f, 0.48f, 0.09f, 0.03f, Facing.Plain(accent, 0.1f));
        }
    }

    /// <summary>A white house with a roof terrace, as one would like to own.</summary>
    static void Home(Site site, PropPen pen, Place place)
    {
        int accent = ((int[])[0x3E5C8A, 0xB8643A, 0x2F6B6B, 0x8A4A5A, 0xC89A3A])[place.Id[^1] % 5];
        float front = -Deep / 2;
        pen.Box(0, 0, 0, Wide, 3.2f, Deep, Facing.Cells(CellRow.Blank, Facing.Rgb(0xF5F2EA), site.Dice.NextSingle()), cell: new(2.6f, 3.2f));
        pen.Box(1.6f, 3.2f, 0.8f, Wide * 0.66f, 3, Deep - 1.6f, Facing.Plain(accent));
        pen.Box(0, 3.15f, 0, Wide + 0.5f, 0.25f, Deep + 0.5f, Facing.Plain(0xE6DFD2), bottom: true);
        pen.Box(1.6f, 6.2f, 0.8f, Wide * 0.66f + 0.6f, 0.25f, Deep - 1, Facing.Plain(0xE6DFD2), bottom: true);
        foreach (var (x, y, z, wide, high) in ((float, float, float, float, float)[])[(-3.6f, 0.5f, front, 4, 2.2f), (3.4f, 0.5f, front, 2.6f, 2.2f),
            (-0.4f, 3.8f, front + 1.6f, 2.6f, 1.9f), (3.4f, 3.8f, front + 1.6f, 2.8f, 1.9f)]) Window(pen, x, y, z, wide, high);
        // Whoever looks down from a hill or a roof sees its back.
        var back = pen.Turned(MathF.PI);
        foreach (float x in (ReadOnlySpan<float>)[-4.6f, -1.6f, 1.4f]) Window(back, x, 4.1f, front, 1.7f, 1.4f);
        foreach (float x in (ReadOnlySpan<float>)[-4.4f, -0.4f, 3.6f]) Window(back, x, 0.9f, front, 1.9f, 1.5f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Window(pen.Turned(-side * MathF.PI / 2), side * 0.8f, 4.1f, -(Wide * 0.33f + side * 1.6f), 2.2f, 1.4f);
        var roof = pen.Moved(new(1.6f, 6.45f, 0.8f)).Soft;
        roof.Box(0, 0, 0, Wide * 0.66f - 0.2f, 0.04f, Deep - 1.8f, Facing.Rough(0xA89C8A));
        foreach (float x in (ReadOnlySpan<float>)[-2.1f, 0]) roof.Box(x, 0.12f, 0.4f, 1.9f, 0.5f, 1.1f, Facing.Plain(0x26364A, 0.7f), 1, 0.1f, 0.45f);
        roof.Box(2.6f, 0, -0.6f, 0.7f, 0.9f, 0.7f, Facing.Plain(0xD8CCB8));

        static void Window(PropPen pen, float x, float y, float z, float wide, float high)
        {
            pen.Soft.Box(x, y, z, wide, high, 0.12f, Facing.Plain(0x2F4250, 0.85f, 0.9f));
            pen.Box(x, y - 0.1f, z - 0.04f, wide + 0.3f, 0.1f, 0.3f, Wood);
            Frame(pen, x, y, z, wide, high);
        }

        Door(pen, 0.4f, front, accent);
        Porch(site, pen, 0.4f, front, accent);
        site.Lamps.Add(new(pen.At(0.4f, 0, front - 1.5f), new(0.7f, 0.55f, 0.35f), 5, Halo: false));
        site.Props.Row(Fences.Railing, pen.At(-Wide / 2, 3.4f, front), pen.At(Wide / 2, 3.4f, front), 2);
        foreach (float x in (ReadOnlySpan<float>)[-5.6f, 5.9f]) site.Props.Plant(TreeKind.Bush, pen.At(x, 0, front - 1), 1.3f, site.Dice);
        site.Props.Plant(TreeKind.Orange, pen.At(-5.6f, 0, front - 3.2f), 3.6f, site.Dice);
    }
}
