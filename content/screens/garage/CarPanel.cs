using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the shown car is, what it can do beside the one that the player drives, and what he can do with it.</summary>
sealed class CarPanel : Widget
{
    public const float Width = 440;

    static readonly CarFigures[] all = [.. GameConfigs.Cars.Select(car => CarFigures.Of(car))];
    static readonly float fastest = all.Max(car => car.TopSpeed), strongest = all.Max(car => car.Power), brakes = all.Max(car => car.Brake),
        quickest = all.Where(car => car.Sprint > 0).Min(car => car.Sprint);

    CarFigures shown, driven;
    CarProperty? record;

    public CarPanel() => Contains(Panel(
        Row(Space.S,
            Column(2, Heading("").AsWritten().Always(name => name.Text = CarNames.Of(Car)),
                Small("").Always(kind => kind.Text = $"{Pass}{Words.Say(CarWords.Kind(Fact("Category")))}, {Fact("Year")}")).Grow(),
            Live(() => IsOwned, owned => owned ? Favourite() : Gap())),
        Column(Space.S,
            Figure("Top speed", car => $"{car.TopSpeed} km/h", car => car.TopSpeed / fastest),
            Figure("Power", car => $"{Words.Number(car.Power)} hp", car => car.Power / strongest),
            Figure("0 to 100 km/h", car => $"{Words.Number(car.Sprint, 1)} s", car => car.Sprint > 0 ? quickest / car.Sprint : 0),
            Figure("Brakes", car => $"{Words.Number(car.Brake / 100f, 2)} g", car => car.Brake / brakes),
            Row(Space.S, DrivenMark(), Small("").Always(mark => mark.Text = Car == Database.Instance.CurrentCar ? "The car that you drive"
                : (Phrase)$"{CarNames.Of(Database.Instance.CurrentCar)}, which you drive").Grow(),
                Live(() => BodyKits.Has(Car), fits => !fits ? Gap()
                    : Row(Space.XS, Picture(Icons.BodyKit, 22, Colours.TextSoft), Small("Body kits").Firm())))),
        Live(() => (IsOwned && Car == Database.Instance.CurrentCar && Car != FindCarMenuController.Car, WinterTireGarageManager.AreBought(record)),
            tires => tires.Item1 ? Tires(tires.Item2) : Gap()),
        Live(() => (Car, IsOwned, Database.Instance.CurrentCar, GarageManager.Instance?.carInfoUIManager?.Stock, TestDrive.GetPrice(Car),
            FindCarMenuController.Sci, Rooms.Inside && !LooksForRival, Rooms.IsAwaited),
            _ => Offer()))
        .Wide(Width));

    /// <summary>Stands for the car that the player drives, on the bars and in the strip.</summary>
    public static Drawing DrivenMark() => new(4, 20, (painter, box) => painter.Fill(box, 2, Colours.Gold));

    static string Car => GarageManager.Instance?.SelectedCar ?? Database.StarterCar;
    static VHC_CarControllerV3? Shown => GarageManager.Instance?.currentCar?.Get<VHC_CarControllerV3>();
    static bool IsOwned => Database.Instance.CarControl(Car);
    static string Pass => GameConfigs.CheckVxPass(Car) ? Words.Say("Season pass") + ", " : "";
    static string Fact(string name) => CarInfoUIManager.GetCarBasicInfo(Car, name);

    /// <summary>He is in one room after the other then, and drives off from none.</summary>
    static bool LooksForRival => RankedMatching.Instance is { IsSearching: true };

    protected override void OnFrame()
    {
        var (save, records) = (Database.Instance, Database.Instance.CarCustomizationInfos);
        record = records.GetValueOrDefault(Car);
        (shown, driven) = (CarFigures.Of(Car, record), CarFigures.Of(save.CurrentCar, records.GetValueOrDefault(save.CurrentCar)));
    }

    /// <summary>It would run on in the workshop.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Shown?.KillEngine();
    }

    /// <summary>The bar is the shown car's, the mark on it stands where the driven one's would end.</summary>
    Line Figure(string name, Func<CarFigures, Phrase> text, Func<CarFigures, float> part) => Column(Space.XS,
        Row(Small(name).Grow(), Strong("").Always(value => value.Text = text(shown))),
        Overlay(new Bar(() => part(shown), Colours.White, 10), new Drawing(0, 10, (painter, box) =>
            painter.Fill(new(box.X + (box.W - 4) * part(driven), box.Y - 4, 4, box.H + 8), 2, Colours.Gold))));

    /// <summary>Those of this winter can be put on and taken off; until then they are for sale.</summary>
    Widget Tires(bool bought)
    {
        var name = Column(0, Strong("Winter tyres"), Small("").Always(state => state.Text = !bought ? "They last for one winter"
            : WinterTireGarageManager.AreFitted(record) ? "Fitted for this winter" : "They wait beside the car")).Grow();
        if (!bought)
            return new Button(Panes.Raised, Space.M, 10, Row(Space.S, Picture(Icons.Snow, 26, Colours.TextSoft), name,
                Cash(WinterTireGarageManager.Price, 23)))
                .Named("WinterTires").Does(() => WinterTireGarageManager.BuyTire(Car));
        Switch fitted = new(WinterTireGarageManager.AreFitted(record));
        fitted.Changed += on => WinterTireGarageManager.OnEquipToggleChanged(Car, on);
        return Row(Space.S, Picture(Icons.Snow, 26, Colours.TextSoft), name,
            fitted.Named("WinterTires").Always(_ => fitted.SetSilently(WinterTireGarageManager.AreFitted(record))));
    }

    static Button Favourite() => IconButton(Icons.Star, 54).Named("Favourite").Hinted("Favourites come first")
        .Does(() => GarageManager.Instance?.carUIManager?.FavoriteCar(Car))
        .Always(star => star.Pane = Database.Instance.FavoriteCarsInGarage.Contains(Car) ? Panes.Own with { Corner = Corner.Round } : Panes.Pill);

    /// <summary>Lets him hear the car that he drives.</summary>
    static Button Engine() => IconButton(Icons.Engine, 54).Named("Engine").Hinted("Engine").Does(() => Shown?.KillOrStartEngine())
        .Always(engine => engine.Pane = Shown is { engineRunning: true } ? Panes.Own with { Corner = Corner.Round } : Panes.Pill);

    static Widget Offer()
    {
        if (IsOwned)
        {
            // Driving off would end the search, and he has no room to go back to.
            if (LooksForRival)
                return Car == Database.Instance.CurrentCar ? Row(Engine()) : Row(QuietButton("Select").Does(Select).Grow());
            var drive = (Rooms.Inside ? ActionButton("To your room", Icons.Friends) : ActionButton("Drive", Icons.Play))
                .First().Grow().Does(Select)
                .Does(MapPanel.DriveAgain);
            if (Car == Database.Instance.CurrentCar) return Row(Space.S, Engine(), drive);
            return Rooms.Inside ? Row(drive) : Row(Space.S, QuietButton("Select").Does(Select).Grow(), drive);
        }
        // The ride of a room, or his rival, would end the minute that he has paid for.
        return Rooms.IsAwaited ? WayToOwn() : Column(Space.M, WayToOwn(), Trial());
    }

    static Widget WayToOwn()
    {
        if (Car == FindCarMenuController.Car) return SnowmenFound();
        if (GarageManager.Instance?.carInfoUIManager is not { } info || !info.IsSold(Car))
            return Row(Space.S, Picture(Icons.Lock, 28, Colours.TextSoft), Text(CarWords.Reason(Car)).Grow());
        var (amount, isGold) = CarInfoUIManager.PriceOf(Car);
        return Column(Space.M,
        [
            .. info.Stock is { } left ? [Small($"{left} left")] : (Widget[])[],
            Row(Space.S, isGold ? GoldTag(amount) : CashTag(amount), Rest(),
                ActionButton("Buy").Named("BuyCar").First().Does(() => GarageManager.Instance?.garageStoreManager?.BuyCarButton())),
        ]);
    }

    /// <summary>Whatever is not his he can try, for sale or not.</summary>
    static Button Trial()
    {
        var (fee, isGold) = TestDrive.GetPrice(Car);
        return new Button(Panes.Raised, Space.M, 10, Row(Space.S, Picture(Icons.Stopwatch, 26, Colours.TextSoft), Text("Drive it for a minute").Grow(),
            isGold ? Gold(fee, 23) : Cash(fee, 23))).Named("TestDrive").Does(() => TestDrive.Instance?.GoForTestDrive());
    }

    /// <summary>It is not sold: it comes with the last snowman.</summary>
    static Widget SnowmenFound()
    {
        int found = FindCarMenuController.Sci, all = FindCarController.Count;
        return Column(Space.M,
            Row(Space.S, Picture(Icons.Snow, 28, Colours.TextSoft), Text("Snowmen found").Grow(), Strong($"{found} of {all}")),
            FindCarMenuController.MayTake ? ActionButton("Take it home").Named("TakeFindCar").First().Does(FindCarMenuController.TakeFindCar)
                : Column(Space.S, new Bar(() => (float)found / all, Colours.White, 10), Small("Run into those that hide on the maps")));
    }

    static void Select() => GarageManager.Instance?.carInfoUIManager?.SelectCar();
}
