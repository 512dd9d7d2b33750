using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What stands between the player and a thing he wants to use.</summary>
public enum Offer { ForSale, InCart, Owned, Chosen, Locked, SoldOut, NotAvailable }

/// <summary>Something to know about a thing before one reads its name. Of several the two of the highest rank are shown.</summary>
public sealed record Badge(Phrase Text, int Rank, Color? Colour = null);

public static partial class Kit
{
    static readonly Pane badged = new(Colours.Night.At(0.72f)) { Corner = Corner.S };

    /// <summary>One thing to buy or to fit: a large picture, and one line that says what a click does or what is missing.</summary>
    public static Button Item(Phrase name, Widget picture, Offer state, Widget note, params Badge[] badges)
    {
        bool isGone = state is Offer.SoldOut or Offer.NotAvailable;
        Widget content = Column(4, (isGone ? picture.Faded(0.32f) : picture).Grow(), Strong(name), note);
        return new Button(Ground(state), Space.S, Space.S, content, Badges(badges), At(1, 0, SignOf(state))) {
            Interactable = !isGone, StaysClear = true }.Named(name.ToString());
    }

    /// <summary>The usual lower line of a state; prices and locks bring their own.</summary>
    public static Widget Note(Offer state, Phrase text = default) => state switch
    {
        Offer.InCart => Small("In the cart", Colours.AccentText),
        Offer.Owned => Owned(),
        Offer.Chosen => Small("Selected", Colours.Text),
        Offer.Locked => Small(text, Colours.Text),
        Offer.SoldOut => Small("Sold out", Colours.Text),
        _ => Small("Not available", Colours.Text),
    };

    /// <summary>In place of a price.</summary>
    public static Line Owned() => Row(6, Picture(Icons.Check, 20, Colours.Cash), Small("Yours", Colours.Text));

    public static Overlay Badges(params Badge[] badges) => At(0, 0, Column(Space.XS,
        [.. badges.OrderByDescending(badge => badge.Rank).Take(2).Select(badge => At(0, 0, Card(badged, 10, 4, Tag(badge.Text, badge.Colour ?? Colours.Text))))]));

    public static Widget Swatch(Color colour, Func<bool> chosen) => new Button(Panes.Bare, 0, 0, new Drawing(50, 50, (painter, box) =>
    {
        painter.Fill(box.Inset(4), Corner.Round, colour.Towards(Colours.White, 0.22f), colour);
        if (!chosen()) return;
        painter.Edge(box, Corner.Round, Colours.White, width: 3);
        painter.Tick(box);
    })) { IsBodiless = true };

    static Widget SignOf(Offer state) => state switch
    {
        Offer.Locked => Card(Panes.Pill, 8, 8, Picture(Icons.Lock, 22)),
        Offer.InCart => Card(new Pane(Colours.Accent) { Corner = Corner.Round }, 6, 6, Picture(Icons.Cart, 20)),
        _ => Gap(),
    };

    static Pane Ground(Offer state) => state switch
    {
        Offer.Chosen => Panes.Chosen,
        Offer.InCart => Panes.Tried,
        Offer.Locked => Panes.Gilded,
        _ => Panes.Raised,
    };
}
