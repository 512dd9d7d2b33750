using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A present for whoever comes back after an update.</summary>
sealed class VersionGift : Cover
{
    public VersionGift()
    {
        Name = "VersionGift";
        StartsHidden = true;
        this.With(new Back(Take));
        Contains(Notice.Shade(), Screen(Centre(Card(Panes.Float, Space.XL, Space.XL, Column(Space.M,
            Middle(Picture(Icons.Gift, 130, Colours.AccentText)),
            Middle(Title("The game has grown")),
            Middle(Text($"Thank you for coming back to version {AppVersion.Text}. This is for you.", Colours.TextSoft)),
            Card(Panes.Sunken, Space.L, Space.M, Column(Space.S,
                GiftWords.Line(Icons.Gold, Colours.Gold, "Gold", UpdateGameManager.goldAmount),
                GiftWords.Line(Icons.Cash, Colours.Cash, "Cash", UpdateGameManager.cashAmount))),
            ActionButton("Take it").Named("TakeVersionGift").First().Does(Take))).Wide(700).With(new Opening { FromZoom = 0.94f }))));
    }

    static void Take() => UpdateGameManager.Instance?.ClaimButtonClicked();
}
