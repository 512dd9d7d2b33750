using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The cars of the chosen view side by side. A click shows one in the hall.</summary>
sealed class CarStrip : Widget
{
    const float CardWidth = 236, Height = 186;

    readonly ScrollView strip;
    IReadOnlyList<string>? seen;
    int settled;

    public CarStrip() =>
        Contains(strip = new ScrollView(true, new Rows<string>(() => Cars, CardWidth, 1, Space.S, Card) { Across = true }) { Bleed = Space.Edge }
            .High(Height));

    static IReadOnlyList<string> Cars => GarageManager.Instance?.carUIManager?.shownCars ?? [];

    /// <summary>Another list begins with the shown car in its middle, as soon as the list has its place.</summary>
    protected override void OnFrame()
    {
        if (!ReferenceEquals(seen, Cars)) (seen, settled) = (Cars, 0);
        if (settled++ != 2) return;
        int shown = Math.Max(0, seen.ToList().IndexOf(GarageManager.Instance?.SelectedCar ?? ""));
        strip.Jump(shown * (CardWidth + Space.S) - (Box.W - CardWidth) / 2);
    }

    static Widget Card(Slot<string> slot)
    {
        var picture = new ImageBox(null, 200, 112).Always(image => image.Art = ResourceHandler.Get<Artwork>(RT.CarSpr, slot.Item));
        var name = Strong("").AsWritten().Always(label => label.Text = CarNames.Of(slot.Item));
        return new Button(Panes.Panel, Space.S, 10, Column(4, Middle(picture).Grow(), name),
                At(1, 0.72f, Live(() => BodyKits.Has(slot.Item), fits => fits ? Picture(Icons.BodyKit, 22, Colours.TextFaint) : Gap())),
                At(0, 0, Live(() => CarWords.Badge(slot.Item), badge => badge == "" ? Gap() : Chip(badge, Colours.Text))),
                At(1, 0, Live(() => Sign(slot.Item),
                    sign => sign is null ? Gap() : Picture(sign, 26, sign == Icons.Star ? Colours.Gold : Colours.TextSoft))))
            .Always(card =>
            {
                card.Object.Name = slot.Item;
                card.Pane = GarageManager.Instance?.SelectedCar == slot.Item ? Panes.Chosen with { Corner = Corner.L } : Panes.Panel;
            })
            .Does(() =>
            {
                if (GarageManager.Instance is { IsChanging: false } garage && garage.SelectedCar != slot.Item) garage.ShowCar(slot.Item);
            });
    }

    static Icon? Sign(string car) => !Database.Instance.CarControl(car) ? Icons.Lock
        : Database.Instance.FavoriteCarsInGarage.Contains(car) ? Icons.Star
        : Database.Instance.CurrentCar == car ? Icons.Check : null;
}
