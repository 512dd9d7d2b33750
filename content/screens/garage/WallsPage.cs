using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The walls and the light of the player's garage, tried before they are paid.</summary>
sealed class WallsPage : HallPage
{
    const float CardWidth = 236;

    public WallsPage() : base("Your garage", Column(Space.M,
        Row(Space.M, new FreePart(), At(1, 0.5f, Choices()).Wide(CarPanel.Width)).Even().High(0).Grow(),
        new ScrollView(true, new Rows<string>(() => walls, CardWidth, 1, Space.S, Card) { Across = true }) { Bleed = Space.Edge }
            .Bring(() => Array.FindIndex(walls, Guide.IsTo), CardWidth + Space.S).High(166)))
    {
    }

    static readonly string[] walls = [.. GarageWallpaperPriceInfo.WallPapersPrices.Keys];

    static GarageCustomizer? Room => GarageCustomizer.Instance;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Room?.PriceRefresh();
        Run(GoHome());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Room?.SetDeafults();
    }

    static Widget Choices()
    {
        ColourPicker picker = new(Shown);
        picker.Changed += now => Room?.ChangeColor(new(now.R / 255f, now.G / 255f, now.B / 255f, 1));
        Switch light = new(Database.Instance.GarageIsLightActive);
        light.Changed += _ =>
        {
            Room?.ToggleLight();
            picker.SetSilently(Shown);
        };
        return Panel(
            Heading("").Always(name => name.Text = Wallpapers.NameOf(Room?.selectedWallName ?? GarageWallpaperPriceInfo.Default)),
            Setting("Light", light),
            picker.Always(sliders => (sliders.Opacity, sliders.Sealed) = Database.Instance.GarageIsLightActive ? (1, false) : (0.3f, true)),
            Live(() => (Room?.goldTotal ?? 0, Room?.cashTotal ?? 0), total => total is (0, 0) ? Small("This is how your garage looks") : Row(Space.S,
                total.Item1 > 0 ? GoldTag(total.Item1) : Gap(), total.Item2 > 0 ? CashTag(total.Item2) : Gap(), Rest(),
                ActionButton("Buy").Named("BuyRoom").First().Does(() => CarPurchasePanelInfo.PriceInfo(total.Item1, total.Item2,
                    () => Room?.Buy(), thing: Chosen(Room!))))));
    }

    static Color Shown => Room?.tempColor is { } colour ? new((byte)(colour.X * 255), (byte)(colour.Y * 255), (byte)(colour.Z * 255), (byte)255) : Color.White;

    static Phrase Chosen(GarageCustomizer room) => GarageCustomizer.Owns(room.selectedWallName) ? "this light"
        : room.isLightColorChanged ? "this wall and this light" : Wallpapers.NameOf(room.selectedWallName);

    static Widget Card(Slot<string> slot) => new Button(Panes.Panel, 6, 6, Column(4,
            Overlay(new ImageBox(null, CardWidth - 12, 104).Always(image => image.Art = Wallpapers.Sample(slot.Item)),
                Live(() => PassLock.OfWall(slot.Item), season => season is null ? Gap() : Badges(new Badge(PassLock.Note(season), 0))),
                At(1, 0, LotteryUIController.Over(() => slot.Item))),
            Live(() => (slot.Item, GarageCustomizer.Owns(slot.Item)), wall =>
                Row(Space.S, Gap(2), Small(Wallpapers.NameOf(wall.Item1), Colours.Text).Grow(),
                wall.Item2 ? Picture(Icons.Check, 20, Colours.TextSoft)
                    : PassLock.OfWall(wall.Item1) is not null ? Picture(Icons.Lock, 18, Colours.TextSoft) : Price(wall.Item1), Gap(2)))))
        .Always(card =>
        {
            card.Object.Name = slot.Item;
            card.Pane = Guide.Lit(Room?.selectedWallName == slot.Item ? Panes.Picked : Panes.Panel, slot.Item);
        })
        .Does(() =>
        {
            if (PassLock.OfWall(slot.Item) is null) GarageCustomizer.changeMaterialAction.Raise(slot.Item);
            else PassLock.Open(PassGiftType.garagewallpaper, slot.Item);
        });

    static Widget Price(string wall) => GarageWallpaperPriceInfo.WallPapersPrices[wall] is { isGold: true, wallPrice: var gold } ? Gold(gold, 19)
        : Cash(GarageWallpaperPriceInfo.WallPapersPrices[wall].wallPrice, 19);
}
