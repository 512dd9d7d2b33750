using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Both rows side by side, with the way along them between.</summary>
sealed class GiftRows : Widget
{
    const float Width = 232, Track = 46, Line = 30, TwoLines = 54, Square = 176;

    readonly PassFeast feast;
    readonly ScrollView strip;
    readonly (PassGift Normal, PassGift Gold)[] pairs;
    int? way;

    public GiftRows(PassFeast feast)
    {
        this.feast = feast;
        var season = PassBaseInfos.VxPassInfos!;
        pairs = [.. season.normalGifts.Zip(season.goldGifts, (normal, gold) => (new PassGift(normal, false), new PassGift(gold, true)))];
        Contains(strip = new ScrollView(true, new Rows<(PassGift Normal, PassGift Gold)>(() => pairs, Width, 1, Space.S, Pair) { Across = true })
            { Bleed = Space.Edge, Notch = Width + Space.S });
    }

    /// <summary>Begins at the gift to which the player was led, at the first that waits, or else where he is.</summary>
    protected override void OnFrame()
    {
        if (way == Guide.Ways || Box.W == 0) return;
        bool isNew = way is null;
        way = Guide.Ways;
        int first = Array.FindIndex(pairs, pair => Guide.IsTo(pair.Normal.giftInfos.imageSprite) || Guide.IsTo(pair.Gold.giftInfos.imageSprite));
        if (first < 0 && !isNew) return;
        if (first < 0) first = Array.FindIndex(pairs, pair => pair.Normal.Waits || pair.Gold.Waits);
        strip.Jump(Math.Max(0, first < 0 ? PassBaseInfos.level - 1 : first) * (Width + Space.S) - Width / 2);
    }

    Widget Pair(Slot<(PassGift Normal, PassGift Gold)> slot) => Column(0,
        Place(() => slot.Item.Normal).High(0).Grow(),
        new Drawing(Width, Track, (painter, box) => Way(painter, box, slot.Index)),
        Place(() => slot.Item.Gold).High(0).Grow());

    /// <summary>Each column draws its part of the way. It ends at the last gift.</summary>
    void Way(Painter painter, Box box, int index)
    {
        float at = PassBaseInfos.level + PassBaseInfos.Part - 0.5f;
        if (PassBaseInfos.level == 0) at = PassBaseInfos.Part / 2;
        if (PassBaseInfos.level >= pairs.Length) at = pairs.Length - 0.5f;
        float pitch = box.W + Space.S, end = index == pairs.Length - 1 ? box.W / 2 : pitch;
        var colour = PassPage.ColourOf(PassBaseInfos.Theme);
        painter.Fill(new(box.X, box.Centre.Y - 4, end, 8), 0, Colours.White.At(0.13f));
        float filled = Math.Clamp((at - index) * pitch, 0, end);
        if (filled > 0) painter.Fill(new(box.X, box.Centre.Y - 4, filled, 8), 0, colour);
        bool isReached = PassBaseInfos.level > index;
        var disc = box.Middle(38, 38);
        painter.Fill(disc, Corner.Round, isReached ? colour : Colours.Hex(0x2A3350));
        painter.TextIn(disc, $"{index + 1:00}", TextStyles.Tag, isReached ? Colours.White : Colours.TextSoft, 0.5f);
    }

    Widget Place(Func<PassGift> gift) =>
        Live(() => (Gift: gift(), gift().IsReached, gift().IsClaimed), now => Tile(now.Gift, now.IsReached, now.IsClaimed));

    Button Tile(PassGift place, bool isReached, bool isClaimed)
    {
        var gift = place.giftInfos;
        bool waits = isReached && !isClaimed;
        var name = gift.goldcashCount > 0 ? Strong(Words.Number(gift.goldcashCount)).AsWritten() : Small(gift.title, Colours.Text);
        Button tile = null!;
        tile = new Button(waits ? Panes.Ready : place.isGoldPassGift ? Panes.Gilded : Panes.Raised, 12, 10, Column(4,
            Middle(PictureOf(gift)).Grow(),
            name.High(TwoLines),
            At(0, 0.5f, Note(place, isReached, isClaimed)).High(Line)),
            isReached ? Gap() : At(1, 0, Picture(Icons.Lock, 22, place.isGoldPassGift ? Colours.Gold : Colours.TextSoft)));
        tile.FocusFirst = waits;
        return tile.Named(gift.giftId).Lit(gift.imageSprite).Does(() =>
        {
            if (waits) feast.Claim(place, tile.Box);
            else if (isClaimed) GiftWays.Of(gift)?.Invoke();
            else
            {
                if (gift.GiftType == PassGiftType.horn) PassGiftManager.PlayHorn(gift.giftName);
                Scenes.Find<Toasts>()?.Show(Icons.Lock, gift.title, Missing(place), Colours.Text);
            }
        });
    }

    /// <summary>What still stands between the player and a gift.</summary>
    static Phrase Missing(PassGift place)
    {
        int points = PassBaseInfos.PointsTo(place.giftInfos);
        return place.isGoldPassGift && !PassBaseInfos.playerInfos.isExclusive
            ? points > 0 ? (Phrase)$"It needs the gold row, and {Words.Number(points)} more points" : "It needs the gold row"
            : $"{Words.Number(points)} more points, and it is yours";
    }

    static Widget Note(PassGift place, bool isReached, bool isClaimed) =>
        isClaimed ? Row(6, Picture(Icons.Check, 20, Colours.TextSoft), Small(GiftWays.Of(place.giftInfos) is null ? "Yours" : "Show"))
        : isReached ? Strong("Take it")
        : What(place.giftInfos);

    /// <summary>What the name alone doesn't tell.</summary>
    static Widget What(PassGiftBaseInfo gift) => gift.GiftType switch
    {
        PassGiftType.horn => Row(6, Picture(Icons.Play, 18, Colours.TextSoft), Small("Listen")),
        PassGiftType.sticker => Small("Sticker"),
        PassGiftType.carbodykit => Small(CarNames.Of(gift.giftName)).AsWritten(),
        _ => Gap(),
    };

    static ImageBox PictureOf(PassGiftBaseInfo gift)
    {
        const float Wide = Width - 24;
        var (w, h) = gift.GiftType switch
        {
            PassGiftType.car or PassGiftType.carbodykit or PassGiftType.carwrap or PassGiftType.spoiler or PassGiftType.roof
                or PassGiftType.charactertshirt => (Wide, Wide * 0.66f),
            PassGiftType.garagewallpaper => (Wide, Wide * 0.82f),
            _ => (Square, Square),
        };
        return new(ResourceHandler.Get<Artwork>((RT)gift.assetType, gift.imageSprite), w, h) { Meanwhile = Icons.Gift };
    }
}
