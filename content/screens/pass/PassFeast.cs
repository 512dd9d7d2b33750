using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Paper flies from what was taken, and the picture grows. At 10, 20 and 30 the whole page stops for it.</summary>
sealed class PassFeast : Widget
{
    const int Round = 10, Few = 46, Many = 190;

    readonly FlyingPaper papers = new();

    public PassFeast() => Contains(papers);

    public void Claim(PassGift place, Box tile)
    {
        var gift = place.giftInfos;
        var claim = place.ClaimGift();
        if (claim is null) return;
        if (claim == PassClaim.Unknown)
        {
            Tell("This gift waits", "It comes with the next version of the game");
            return;
        }
        bool isLarge = gift.no % Round == 0;
        Sound.Play(Assets.Load<Clip>(isLarge ? "Sounds/menu/prize" : "Sounds/menu/earned"));
        if (gift.GiftType == PassGiftType.horn) PassGiftManager.PlayHorn(gift.giftName);
        if (!isLarge) papers.Throw(tile.Centre, Few);
        Phrase where = claim == PassClaim.Paid ? "You have it already, so you get gold" : WhereOf(gift);
        if (isLarge) Show(gift, where);
        else Tell(NameOf(gift), where);
    }

    static Phrase NameOf(PassGiftBaseInfo gift) => gift.GiftType switch
    {
        PassGiftType.gold => (Phrase)$"{gift.goldcashCount:N0} gold",
        PassGiftType.cash => $"{gift.goldcashCount:N0} cash",
        PassGiftType.carbodykit => CarNames.Of(gift.giftName),
        _ => gift.title,
    };

    static void Tell(Phrase title, Phrase text) => Scenes.Find<Toasts>()?.Show(Icons.Gift, title, text);

    static Phrase WhereOf(PassGiftBaseInfo gift) => gift.GiftType switch
    {
        PassGiftType.car or PassGiftType.carbodykit => "It stands in your garage, and you drive it",
        PassGiftType.gold or PassGiftType.cash => "It is on your account",
        PassGiftType.particle => "They wait in the workshop, under upgrades",
        PassGiftType.garagewallpaper => "It waits in your garage, under walls",
        PassGiftType.characteremote or PassGiftType.allcharactersemote => "Dance it on the road with G, or in the wardrobe",
        PassGiftType.charactertshirt => "It hangs in the wardrobe",
        PassGiftType.characteranditem => "You are on the road together from now on",
        _ => "It waits in the workshop, for every car",
    };

    void Show(PassGiftBaseInfo gift, Phrase where)
    {
        SceneObject? open = null;
        FlyingPaper many = new();
        Button done = ActionButton("Wonderful").Named("FeastDone").First();
        open = Dialogs.Open(Overlay(Card(Panes.Float, Space.XL, Space.L, Column(Space.M,
            Middle(Tag($"Level {gift.no}", PassPage.ColourOf(PassBaseInfos.Theme).Towards(Colours.White, 0.5f))),
            Middle(new ImageBox(ResourceHandler.Get<Artwork>((RT)gift.assetType, gift.imageSprite), 640, 340) { Meanwhile = Icons.Gift }),
            Middle(Title(gift.title)), Middle(Text(where, Colours.TextSoft)),
            GiftWays.Of(gift) is { } way ? Row(Space.M, QuietButton("Show").Named("FeastShow").Does(Close).Does(way).Grow(), done.Grow()) : done)).Wide(820), many), Close);
        many.AfterReal(0.1f, () => many.Throw(many.Box.Centre, Many));
        done.Does(Close);

        void Close() => open?.Destroy();
    }
}
