using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Which of the own cars drives the next ranked race.</summary>
sealed class RankedCarsPage : HallPage
{
    public RankedCarsPage() : this(RankedMatchCarSelect.Cars) { }

    RankedCarsPage(IReadOnlyList<string> cars) : base("Your car for the race", Column(Space.M, new FreePart(),
        Row(Space.M, Column(0, Heading("").AsWritten().Always(name => name.Text = CarNames.Of(GarageManager.Instance?.SelectedCar ?? "")), Small("Whatever you take waits in your garage, too", Colours.Text)), Rest(),
            ActionButton("Take it", Icons.Check).Named("TakeCar").First().Always(take => take.Interactable = GarageManager.Instance is { IsChanging: false }).Does(() =>
            {
                RankedMatchCarSelect.SelectCar();
                MenuPage.Top?.Close();
            })),
        new CarStrip(() => cars))) => this.With(new RankedMatchCarSelect());
}
