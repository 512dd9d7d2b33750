using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What stands between the player and a thing he wants to use.</summary>
public enum Offer { ForSale, InCart, Owned, Chosen, Locked, SoldOut, NotAvailable }

public static partial class Kit
{
    /// <summary>One thing to buy or to fit. The lower line always says what a click does or what is missing.</summary>
    public static Button Item(string name, Widget picture, Offer state, Widget note)
    {
        bool locked = state == Offer.Locked;
        var shown = locked ? Overlay(picture.Faded(0.35f), Middle(Card(Panes.Pill, 12, 12, Picture(Icons.Lock, 30)))) : picture;
        Widget content = Column(4, shown.Grow(), Strong(name, locked ? Colours.TextFaint : Colours.Text), note);
        if (state == Offer.InCart)
            content = Overlay(content, At(1, 0, Card(new Pane(Colours.Accent) { Corner = Corner.Round }, 6, 6, Picture(Icons.Cart, 20))));
        return new Button(Ground(state), Space.S, Space.S, content) {
            Interactable = state is not (Offer.SoldOut or Offer.NotAvailable) }.Named(name);
    }

    /// <summary>The usual lower line of a state; prices and locks bring their own.</summary>
    public static Widget Note(Offer state, Phrase text = default) => state switch
    {
        Offer.InCart => Small("In the cart", Colours.AccentText),
        Offer.Owned => Small("Select"),
        Offer.Chosen => Row(6, Picture(Icons.Check, 22), Small("Selected", Colours.Text)),
        Offer.Locked => Small(text, Colours.TextFaint),
        Offer.SoldOut => Small("Sold out", Colours.TextFaint),
        _ => Small("Not available", Colours.TextFaint),
    };

    public static Widget Swatch(Color colour, Func<bool> chosen) => new Button(Panes.Bare, 0, 0, new Drawing(50, 50, (painter, box) =>
    {
        painter.Fill(box.Inset(4), Corner.Round, colour.Towards(Colours.White, 0.22f), colour);
        if (chosen()) painter.Edge(box, Corner.Round, Colours.White, width: 3);
    })) { IsBodiless = true };

    static Pane Ground(Offer state) => state switch
    {
        Offer.Chosen => Panes.Chosen,
        Offer.InCart => Panes.Raised with { Edge = Colours.Accent.At(0.6f) },
        _ => Panes.Raised,
    };
}
