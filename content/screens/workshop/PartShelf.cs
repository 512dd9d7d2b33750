using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>One thing that the car in the hall can wear.</summary>
/// <param name="State">With a few words on what a click does, or why there is none.</param>
/// <param name="Choose">Puts it on, and takes it off again while it is not paid.</param>
sealed record ShelfPart(string Name, Func<PartPrice> Price, Func<(Offer Offer, Phrase Note)> State, Action Choose)
{
    public Artwork? Picture { get; init; }

    /// <summary>What the lottery calls it.</summary>
    public string? Prize { get; init; }

    /// <summary>What leads to it calls it so.</summary>
    public string? Key { get; init; }

    /// <summary>For what has no face of its own.</summary>
    public Icon Icon { get; init; } = Icons.Star;
}

/// <summary>Parts of one kind, each with its picture and with what it costs or is.</summary>
static class PartShelf
{
    const float CardHeight = 186, PictureHeight = 100;

    public static Card Of(string name, IReadOnlyList<ShelfPart> parts) => Panel(Heading(name), Grid(parts)).Named(name);

    public static Widget Grid(IReadOnlyList<ShelfPart> parts) => List(() => parts, CardHeight, Entry, 2)
        .Bring(() => parts.ToList().FindIndex(part => Guide.IsTo(part.Key)), CardHeight + Space.XS, 2).Grow();

    static Widget Entry(Slot<ShelfPart> slot) => Live(() => (Part: slot.Item, Now: slot.Item.State(), Price: slot.Item.Price()),
        seen => Entry(seen.Part, seen.Price, seen.Now.Offer, seen.Now.Note));

    static Widget Entry(ShelfPart part, PartPrice price, Offer offer, Phrase note)
    {
        Widget picture = part.Picture is { } art ? new ImageBox(art, PictureHeight * 1.75f, PictureHeight) : Picture(part.Icon, 58);
        return LotteryUIController.Marked(offer == Offer.ForSale ? part.Prize : null, Item(part.Name, Middle(picture), offer, offer switch
        {
            Offer.ForSale when price.Price == 0 => Small("Free"),
            Offer.ForSale => Row(Space.S, price.IsGold ? Gold(price.Price, 22) : Cash(price.Price, 22), Small(note)),
            Offer.Owned => Owned(),
            Offer.Chosen => Small("Fitted", Colours.Text),
            Offer.NotAvailable => Small(note, Colours.Text),
            _ => Note(offer, note),
        }).Lit(part.Key).Does(part.Choose));
    }
}
