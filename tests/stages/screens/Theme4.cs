using Quarv.Content;
using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Stages;

/// <summary>Things to buy and to fit, in all their states.</summary>
sealed class Theme4 : ThemeStage
{
    protected override Screen Show() => Screen(Body(Middle(Panel(
        Heading("One item, seven states"),
        Row(Thing("Turbo", Icons.Turbo, Offer.ForSale, Cash(4_800, 22)), Thing("Rim", Icons.Rim, Offer.InCart),
            Thing("Spoiler", Icons.Spoiler, Offer.Owned), Thing("Exhaust", Icons.Exhaust, Offer.Chosen)).Even(),
        Row(Thing("Neon", Icons.Neon, Offer.Locked, Note(Offer.Locked, "From level 30")), Thing("Plate", Icons.Plate, Offer.SoldOut),
            Thing("Smoke", Icons.Smoke, Offer.NotAvailable), Gap().Wide(0).Grow()).Even()).Wide(1100))));

    static Widget Thing(string name, Icon icon, Offer state, Widget? note = null) =>
        Item(name, Middle(Picture(icon, 120)), state, note ?? Note(state)).High(280).Wide(0).Grow();
}
