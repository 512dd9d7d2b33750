using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The pictures that a player chooses from for himself. One looks at each before one buys it.</summary>
sealed class IconsPage : MenuPage
{
    const int Columns = 7;

    public IconsPage() : base("Your picture", Row(Space.M, Chosen(), Panel(Scroll(Tiles())).Grow()).Even()) { }

    static Database Save => Database.Instance;
    static string Seen => ProfileIconManager.selectedIcon;

    protected override void OnEnabled()
    {
        ProfileIconManager.selectedIcon = Save.CurrentIcon;
        base.OnEnabled();
    }

    static Widget Chosen() => Panel(
        Rest(),
        Middle(new Ring(1, 9, Colours.White, RoomWords.Face(() => Seen, 260))),
        Middle(Title("").AsWritten().Always(name => name.Text = Save.Username)),
        Rest(),
        Live(() => (Seen, Save.CurrentIcon, Save.Icons.Length), now => now.Seen == now.CurrentIcon ? Middle(Strong("This is you"))
            : Save.CheckIcon(now.Seen) ? ActionButton("Take it").Named("Take").Does(() => ProfileIconManager.SelectButton(now.Seen))
            : Column(Space.M, Middle(Tag(ProfileIconManager.PriceOf(now.Seen))), ActionButton("Buy it").Named("Buy").Does(() => Buy(now.Seen))))).Wide(440);

    static void Buy(string icon)
    {
        var (gold, cash) = ProfileIconManager.PriceOf(icon);
        CarPurchasePanelInfo.PriceInfo(gold, cash, () => ProfileIconManager.BuyButton(icon), thing: "this picture");
    }

    static Grid Tiles() => Grid(Columns, [.. GameConfigs.Profile.Select(Tile)]);

    static Widget Tile(string icon) => new Button(Panes.Raised, Space.XS, Space.S, Column(Space.XS,
            Middle(RoomWords.Face(() => icon, 112)),
            Middle(Live(() => Save.CheckIcon(icon), owned => owned ? Small("Yours") : Tag(ProfileIconManager.PriceOf(icon)))).High(40)))
        .Named($"Icon{icon}").Does(() => ProfileIconManager.selectedIcon = icon)
        .Always(tile => tile.Pane = Save.CurrentIcon == icon ? Panes.Chosen : Seen == icon ? Panes.Own : Panes.Raised);

    static Widget Tag(Price price) => price.Gold > 0 ? Gold(price.Gold, 20) : Cash(price.Cash, 20);
}
