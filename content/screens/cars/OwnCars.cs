using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's cars over the street, for whoever asks him to choose one.</summary>
public sealed class OwnCars : Cover
{
    const float CardWidth = 236;

    readonly Phrase title;
    readonly Func<string, Widget> offer;
    string[] cars = [];
    HashSet<string> left = [];
    string chosen = "";
    Dictionary<string, CarProperty> looks = [];

    public Signal Closed = new();

    /// <summary>What a car brings, on its card. Those that bring nothing stand pale behind the others.</summary>
    public Func<string, Widget?>? Worth { get; init; }

    /// <param name="offer">What can be done with the chosen car.</param>
    public OwnCars(Phrase title, Func<string, Widget> offer)
    {
        (this.title, this.offer, StartsHidden) = (title, offer, true);
        this.With(new Back(Close)).With(new BesideCar());
        Contains(Screen(BottomBar(Card(Panes.Float, Space.L, Space.L, Column(Space.M,
            Row(Space.M, Title(title).Grow(), IconButton(Icons.Close).Named("Close").Does(Close)),
            new ScrollView(true, new Rows<string>(() => cars, CardWidth, 1, Space.S, Slot) { Across = true }).High(176),
            Live(() => (chosen, Database.Instance.CurrentCar, Database.Instance.Cars.Length, ThisPlayer.IsHeldInCar), now => Row(Space.M,
                Heading(now.chosen == "" ? "" : CarNames.Of(now.chosen)).AsWritten().Grow(), now.chosen == "" ? Gap() : offer(now.chosen)).High(56)))
            .With(new Opening { From = new(0, 60) })))));
    }

    public void Open()
    {
        Refresh();
        chosen = left.Contains(Database.Instance.CurrentCar) ? cars[0] : Database.Instance.CurrentCar;
        Object.Active = true;
        ThisPlayer.Car?.Held = true;
    }

    public void Close()
    {
        Object.Active = false;
        ThisPlayer.Car?.Held = false;
        Closed.Raise();
    }

    /// <summary>Made from the owned cars each time: some may have come or gone.</summary>
    public void Refresh()
    {
        looks = Database.Instance.CarCustomizationInfos;
        string[] owned = [.. GameConfigs.carOrders.Where(Database.Instance.Cars.Contains)];
        left = Worth is { } worth ? [.. owned.Where(car => worth(car) is null)] : [];
        cars = [.. owned.OrderBy(left.Contains)];
        if (!cars.Contains(chosen)) chosen = "";
    }

    Button Slot(Slot<string> slot) => new Button(Panes.Raised, Space.S, 10, Column(4,
            Overlay(
            Middle(new ImageBox(null, 200, 108).Always(image =>
                (image.Art, image.Opacity) = (CarPortrait.Of(slot.Item, looks.GetValueOrDefault(slot.Item)), left.Contains(slot.Item) ? 0.4f : 1))),
            Live(() => slot.Item, car => Worth is null ? Gap() : At(0, 0, Worth(car) ?? Picture(Icons.Lock, 26, Colours.TextSoft)))).Grow(),
            Row(Space.S, Live(() => Database.Instance.CurrentCar == slot.Item, driven => driven ? CarPanel.DrivenMark() : Gap()),
                Strong("").AsWritten().Always(name => name.Text = CarNames.Of(slot.Item)).Grow())))
        .Always(card =>
        {
            card.Object.Name = slot.Item;
            card.Pane = chosen == slot.Item ? Panes.Chosen : Panes.Raised;
        })
        .Does(() => chosen = slot.Item);
}
