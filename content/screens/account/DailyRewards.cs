using Quarv.Engine;
using Quarv.Objects;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The gifts of thirty days. Whoever comes back every day gets one after the other.</summary>
public sealed class DailyRewards : Cover
{
    const int Columns = 10;
    const float Width = 1640;

    readonly DailyRewardsPanel panel = new() { grid = Grid(Columns) };

    public DailyRewards()
    {
        Name = "DailyRewards";
        StartsHidden = true;
        this.With(panel).With(new Back(panel.OnClick));
        Contains(Notice.Shade(), Screen(Centre(Card(Panes.Float, Space.XL, Space.L, Column(Space.M,
            Row(Title("Come back every day").Grow(), Small("").Always(note => note.Text = HasGift ? "" : "The next gift waits for you tomorrow")),
            panel.grid!,
            Live(() => HasGift, waits => waits
                ? Row(Space.M, Rest(), QuietButton("Later").Does(panel.OnClick).Wide(260),
                    panel.lastOpenable is { CanBeDoubled: true } ? Button("Twice for a film", Icons.Video).Named("Twice").Does(() => panel.AdsButton(Tell))
                        .Always(button => button.Interactable = AdnexoManager.instance is { isAdReady: true }) : Gap(),
                    ActionButton("Claim", Icons.Gift).First().Does(Claim).Wide(320))
                : Row(Rest(), ActionButton("All right").First().Does(panel.OnClick).Wide(320))))).Wide(Width)
                .With(new Opening { FromZoom = 0.94f }))));
    }

    bool HasGift => panel.lastOpenable is { dailyRewardButStatus: DailyRewardButStatus.Openable };

    void Claim()
    {
        Tell(isDoubled: false);
        panel.Claim();
    }

    void Tell(bool isDoubled)
    {
        if (panel.lastOpenable?.hediye.ForPlayer is { } gift)
            Scenes.Find<Toasts>()?.Show(IconOf(gift), isDoubled ? "It is yours, twice" : "It is yours", NewsOf(gift), ColourOf(gift));
    }

    /// <summary>One day of the row: what waits there, and whether it was opened.</summary>
    public static void BuildDay(SceneObject place)
    {
        DailyRewardButton Day() => place.Get<DailyRewardButton>()!;
        // A car that he has comes as gold; the one that came stays a car.
        Hediye Gift() => Day().dailyRewardButStatus == DailyRewardButStatus.Opened ? Day().hediye : Day().hediye.ForPlayer;
        new Card(Panes.Raised, 6, 12,
            Column(Space.XS,
                Middle(Tag("").Always(name => name.Text = $"Day {Day().index + 1}")),
                Middle(Live(() => Gift().type, _ => Picture(Gift()))),
                Middle(Strong("").Always(text => text.Text = TextOf(Gift()))))
                    .Always(all => all.Opacity = Day().dailyRewardButStatus == DailyRewardButStatus.Opened ? 0.3f : 1),
            Middle(Live(() => Day().dailyRewardButStatus, status => status == DailyRewardButStatus.Opened ? Build.Picture(Icons.Check, 64) : Gap())))
            .Always(card => card.Pane = Day().dailyRewardButStatus == DailyRewardButStatus.Openable ? Panes.Ready : Panes.Raised)
            .BuildOn(place);
    }

    const float Side = 62;

    /// <summary>Also for the gifts of the ladder.</summary>
    internal static Widget Picture(Hediye gift) => gift.type == GiftTypee.car && Assets.Has<Artwork>(PictureOf(gift.CarId))
        ? new ImageBox(Assets.Load<Artwork>(PictureOf(gift.CarId)), Side * 1.8f, Side)
        : Build.Picture(IconOf(gift), Side, ColourOf(gift));

    static string PictureOf(string car) => "Sprites/CarSprites/" + car;

    static Icon IconOf(Hediye gift) => gift.type switch
    {
        GiftTypee.gold => Icons.Gold,
        GiftTypee.car => Icons.Car,
        GiftTypee.grip => Icons.Rim,
        GiftTypee.power => Icons.Engine,
        GiftTypee.brake => Icons.Brake,
        GiftTypee.nitro => Icons.Nitro,
        GiftTypee.allFourParts => Icons.Workshop,
        _ => Icons.Cash,
    };

    static Color ColourOf(Hediye gift) => gift.type switch
    {
        GiftTypee.money or GiftTypee.moneyAndGold => Colours.Cash,
        GiftTypee.gold => Colours.Gold,
        GiftTypee.car => Colours.AccentText,
        _ => Colours.Text,
    };

    static Phrase NewsOf(Hediye gift) => gift.type switch
    {
        GiftTypee.money or GiftTypee.moneyAndGold => $"{Words.Number(gift.Money)} cash",
        GiftTypee.gold => $"{Words.Number(gift.Gold)} gold",
        GiftTypee.car => "A new car stands in your garage",
        _ => TextOf(gift),
    };

    internal static Phrase TextOf(Hediye gift) => gift.type switch
    {
        GiftTypee.money or GiftTypee.moneyAndGold => (Phrase)Words.Number(gift.Money),
        GiftTypee.gold => Words.Number(gift.Gold),
        GiftTypee.car => "New car",
        GiftTypee.grip => $"{gift.Grip} x tyres",
        GiftTypee.power => $"{gift.Power} x engine",
        GiftTypee.brake => $"{gift.Brake} x brakes",
        GiftTypee.nitro => $"{gift.Nitro} x nitro",
        _ => $"{gift.Power} x each",
    };
}
