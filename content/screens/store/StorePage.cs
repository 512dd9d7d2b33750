using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What gold buys: cash, and the parts for the last step of an upgrade.</summary>
sealed class StorePage() : MenuPage("Store", Column(Space.M,
    Heading("Cash"),
    Shelf(PackType.Cash),
    Row(Space.M, Heading("Upgrade parts"), Small($"The last level of each upgrade takes {Upgrade.PartsNeeded} of its parts").Grow()),
    Shelf(PackType.Particle)))
{
    static Line Shelf(PackType type) => Row(Space.M, [.. InAppDialogBox.packs.Where(pack => pack.type == type).Select(Pack)]).Even().High(0).Grow();

    static Widget Pack(PackDetails pack) => new Button(Panes.Panel, Space.M, Space.M, Column(Space.S,
            StorePictures.Of(pack).Grow(),
            pack.type == PackType.Cash ? At(0.5f, 0.5f, Cash(IAPCashProccess.CashOf(pack.id), 30))
                : Say(NameOf(pack), TextStyles.Strong, align: 0.5f),
            Owned(pack),
            At(0.5f, 0.5f, GoldTag(pack.Gold)))).Wide(0).Grow().Named(pack.id)
        .Does(() => CarPurchasePanelInfo.PriceInfo(pack.Gold, true, () => Buy(pack), thing: NameOf(pack),
            lasts: pack.type == PackType.Cash ? "Your gold turns into cash at once." : Kept));

    static Phrase Kept => "The workshop keeps it for your next upgrade.";

    static void Buy(PackDetails pack)
    {
        if (!InAppDialogBox.Buy(pack.id)) return;
        if (pack.type == PackType.Cash) Scenes.Find<Toasts>()?.Show(Icons.Cash, "Cash is yours", "Spend it well", Colours.Cash);
        else Scenes.Find<Toasts>()?.Show(Icons.Check, $"{NameOf(pack)}: yours", pack.id == "all" ? Kept
            : Count(Database.Instance, pack.id) < Upgrade.PartsNeeded ? Has(pack) : "The workshop fits it", Colours.Cash);
    }

    static Phrase NameOf(PackDetails pack) => pack.id switch
    {
        "break" => "Brakes", "grip" => "Grip", "power" => "Power", "nitro" => "Nitro", "all" => "One of each",
        _ => (Phrase)$"{Words.Number(IAPCashProccess.CashOf(pack.id))} cash",
    };

    static Widget Owned(PackDetails pack) => pack.type == PackType.Cash ? Gap() : pack.id == "all" ? Small(" ")
        : Say("", TextStyles.Small, Colours.TextSoft, 0.5f)
        .Always(label => label.Text = Has(pack));

    static Phrase Has(PackDetails pack) => $"You have {Count(Database.Instance, pack.id)} of {Upgrade.PartsNeeded}";

    static int Count(Database save, string id) => id switch
    {
        "break" => save.CarBrakeParticle, "grip" => save.CarGripParticle, "power" => save.CarPowerParticle, _ => save.CarNitroParticle,
    };
}
