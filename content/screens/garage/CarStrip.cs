using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Cars side by side, those of the chosen view unless others are told. A click shows one in the hall.</summary>
sealed class CarStrip : Widget
{
    const float CardWidth = 236, Height = 186;

    readonly ScrollView strip;
    IReadOnlyList<string>? seen;
    int settled;
    Dictionary<string, CarProperty> looks = [];

    readonly Func<IReadOnlyList<string>> cars;

    public CarStrip(Func<IReadOnlyList<string>>? others = null)
    {
        cars = others ?? (static () => GarageManager.Instance?.carUIManager?.shownCars ?? []);
        Contains(strip = new ScrollView(true, new Rows<string>(() => Cars, CardWidth, 1, Space.S, Card) { Across = true }) { Bleed = Space.Edge, Notch = CardWidth + Space.S }
            .High(Height));
    }

    IReadOnlyList<string> Cars => cars();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        looks = Database.Instance.CarCustomizationInfos;
        seen = null;
    }

    /// <summary>Another list begins with the shown car in its middle, as soon as the list has its place.</summary>
    protected override void OnFrame()
    {
        if (!ReferenceEquals(seen, Cars)) (seen, settled) = (Cars, 0);
        // After a drive the shown car comes a little later than its list.
        if (GarageManager.Instance is { IsChanging: true } || settled++ != 2) return;
        int shown = Math.Max(0, seen.ToList().IndexOf(GarageManager.Instance?.SelectedCar ?? ""));
        strip.Jump(shown * (CardWidth + Space.S) - (Box.W - CardWidth) / 2);
    }

    Widget Card(Slot<string> slot)
    {
        var picture = new ImageBox(null, 200, 112) { Meanwhile = Icons.CarFront }
            .Always(image => image.Art = CarPortrait.Of(slot.Item, looks.GetValueOrDefault(slot.Item)));
        var name = Row(Space.S, Live(() => Database.Instance.CurrentCar == slot.Item, driven => driven ? CarPanel.DrivenMark() : Gap()),
            Strong("").AsWritten().Always(label => label.Text = CarNames.Of(slot.Item)).Grow());
        return new Button(Panes.Panel, Space.S, 10, Column(4, Middle(picture).Grow(), name),
                At(1, 0.72f, Live(() => BodyKits.Has(slot.Item), fits => fits ? Picture(Icons.BodyKit, 22, Colours.TextFaint) : Gap())),
                // Beside the price there is only room for a short one.
                At(0, 0.74f, Badge(slot, 0)), At(0, 0, Badge(slot, 1)),
                At(1, 0, Live(() => (Car: slot.Item, Owned: Database.Instance.CarControl(slot.Item), IsSold(slot.Item)), its => its.Owned ? Gap() : Price(its.Car))),
                At(1, 0, Live(() => Database.Instance.FavoriteCarsInGarage.Contains(slot.Item),
                    favourite => favourite ? Picture(Icons.Star, 26, Colours.Gold) : Gap())))
            .Always(card =>
            {
                card.Object.Name = slot.Item;
                card.Pane = Guide.Lit(GarageManager.Instance?.SelectedCar == slot.Item ? Panes.Picked : Panes.Panel, slot.Item);
            })
            .Does(() =>
            {
                if (GarageManager.Instance is { IsChanging: false } garage && garage.SelectedCar != slot.Item) garage.ShowCar(slot.Item);
            });
    }

    static Widget Badge(Slot<string> slot, int place) => Live(() => CarWords.Badges(slot.Item).ElementAtOrDefault(place) ?? "",
        badge => badge == "" ? Gap() : Chip(badge, Colours.Text));

    static bool IsSold(string car) => GarageManager.Instance?.carInfoUIManager?.IsSold(car) ?? CarIsSpecial.Of(car) is not { isBuyActive: false };

    static Widget Price(string car)
    {
        if (!IsSold(car)) return Picture(Icons.Lock, 26, Colours.TextSoft);
        var (amount, isGold) = CarInfoUIManager.PriceOf(car);
        return Row(0, isGold ? Gold(amount, 20) : Cash(amount, 20), Gap(Space.M));
    }
}
