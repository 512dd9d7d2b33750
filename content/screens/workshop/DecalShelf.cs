using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All decals by set, and those that are on the car. A chosen one goes to the <see cref="DecalDesk"/>.</summary>
sealed class DecalShelf : Widget
{
    const float PictureSide = 88, TileHeight = 134, RowHeight = 84;

    static readonly WorkShopCameraType[] sides =
        [WorkShopCameraType.RightWrap, WorkShopCameraType.BackWrap, WorkShopCameraType.LeftWrap, WorkShopCameraType.FrontWrap];

    static CarDecalController? Editor => CarDecalController.Instance;

    DecalShelf()
    {
        Choice set = new("Pictures", "Shapes", "Words", "On the car"), side = new("Left", "Behind", "Right", "Front");
        set.Starts(Math.Max(0, WorkShopDecalPriceInfo.Sets.ToList().FindIndex(set => Enumerable.Range(1, set.Count).Any(i => Guide.IsTo(set.Name + i)))));
        side.Does(i => AtolyeCamAnimations.Instance?.ChangeCameraTransform(sides[i]));
        Contains(new Pages(() => Editor?.decalName is null ? 0 : 1,
            Panel(
                Row(Heading("Decals").Grow(),
                    Strong("").Always(count => count.Text = $"{CarDecalController.DecalCountController()}/{WorkShopDecalPriceInfo.Most}")),
                Row(Tabs(set)),
                Pages(set, [.. WorkShopDecalPriceInfo.Sets.Select(Designs), OnTheCar()]).Grow(),
                Row(Space.M, Text("Side").Grow(), Stepper(side).Wide(250).Named("Side"))).Named("Decals"),
            Live(() => Editor?.decalName, key => key is null ? Gap() : new DecalDesk(key))));
    }

    public static Widget Make() => new DecalShelf();

    protected override void OnDisabled()
    {
        Editor?.ClearUnsaved();
        base.OnDisabled();
    }

    static Widget Designs((string Name, int Count) set)
    {
        // What is his stands first: nobody would find it among hundreds.
        DecalPriceInfo[] all = [.. Enumerable.Range(1, set.Count).Select(i => WorkShopDecalPriceInfo.DecalPrice[set.Name + i])
            .OrderByDescending(design => design.decalPrice > 0 && CarDecalController.PriceOf(design) == 0)];
        return List(() => all, TileHeight, slot => Live(() => slot.Item, Tile), 4, Space.XS)
            .Bring(() => Array.FindIndex(all, design => Guide.IsTo(design.decalName)), TileHeight + Space.XS, 4).Grow();
    }

    static Widget Tile(DecalPriceInfo design) => LotteryUIController.Marked(design.decalName, Live(() => PassLock.Of(design), season =>
    {
        var tile = new Button(Panes.Raised, 6, 6, Column(4,
            Middle(new ImageBox(Decals.Sprite(design.decalName), PictureSide, PictureSide)).Faded(season is null ? 1 : 0.4f).Grow(),
            Middle(season is null ? Price(design) : PassLock.DaysTo(season) is > 1 and var days ? Small($"{days} days") : Row(4, Picture(Icons.Lock, 18), Small("Pass", Colours.Text))))).Named(design.decalName).Lit(design.decalName);
        return season is null ? tile.Does(() => Take(design)) : tile.Hinted(PassLock.Note(season)).Does(() => PassLock.Open(PassGiftType.sticker, design.decalName));
    }));

    static void Take(DecalPriceInfo design)
    {
        if (Editor?.AssignTextureTo(design.decalName) == false)
            Scenes.Find<Toasts>()?.Show(Icons.Decal, "This car is full", "It carries ten decals: take one off first", Colours.Text);
    }

    public static Widget Price(DecalPriceInfo design) => CarDecalController.PriceOf(design) is var price && price == 0
        ? design.decalPrice == 0 ? Small("Free") : Small("Yours", Colours.Text)
        : design.isGold ? Gold(price, 18) : Cash(price, 18);

    /// <summary>Built anew from the record with each change.</summary>
    static Widget OnTheCar() => Live(() => (CarCustomizationMarketManager.Instance?.Changes, CarDecalController.DecalCountController()), _ =>
        CarCustomizationMarketManager.Car?.Worn.carCurrentSticker is { } all && Array.Exists(all, CarDecalController.IsThere)
            ? Scroll(Column(Space.XS, [.. all.Select((decal, i) => CarDecalController.IsThere(decal) ? Entry(decal, i) : Gap())])).Grow()
            : Middle(Empty(Icons.Decal, "Nothing on this car yet", "Choose a design, then click the car where it should stick.")).Grow());

    static Widget Entry(Decal decal, int place) => Card(Panes.Raised, Space.S, 6, Row(Space.M,
        new ImageBox(Decals.Sprite(decal.decalName), 68, 68),
        (CarDecalController.Unpaid(place) is { } row ? CartWords.PriceOf(row) : Small("Yours")).Grow(),
        IconButton(Icons.Close, 46).Named($"TakeOff {place}").Hinted("Take it off").Does(() => TakeOff(place)))).High(RowHeight);

    /// <summary>He can stick it on again whenever he likes.</summary>
    static bool IsHis(Decal? decal) => WorkShopDecalPriceInfo.DecalPrice.TryGetValue(decal?.decalName ?? "", out var design) && CarDecalController.PriceOf(design) == 0;

    static void TakeOff(int place)
    {
        if (CarDecalController.Unpaid(place) is not null || IsHis(CarCustomizationMarketManager.Car?.Worn.carCurrentSticker?[place])) CarDecalController.RemoveDecal(place);
        else
            Dialogs.Ask("Take this decal off?", "It is gone for good: you would have to pay for it again.", QuietButton("Keep it").First(),
                WarningButton("Take it off").Does(() => CarDecalController.RemoveDecal(place)));
    }
}
