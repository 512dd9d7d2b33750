using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's cars and all others: one in the hall, the rest in a strip below it.</summary>
sealed class GaragePage : HallPage
{
    const int AllCars = 1, Workshop = 2;

    /// <summary>The last way that led here.</summary>
    static int led;

    readonly Choice view;

    public GaragePage() : this(new("Your cars", "All cars", "Workshop")) { }

    GaragePage(Choice view) : base("Garage", Column(Space.M,
        Row(Space.L, Tabs(view), Rest(), new KindChooser(view)).High(60),
        Row(Space.M, Overlay(new FreePart(), new CarComes(), Welcome(view)).Grow(), At(1, 0.5f, new CarPanel()).Wide(CarPanel.Width)).Even().High(0).Grow(),
        new CarStrip()))
    {
        this.view = view;
        view.Does(tab =>
        {
            if (!MayClose) return;
            if (tab != Workshop) Views?.ShowCarUI(tab);
            else
            {
                // It is the shown car that he wants to change. The way back leads to the own cars.
                GarageManager.Instance?.carInfoUIManager?.SelectCar();
                view.SetSilently(0);
                Scenes.Find<MainMenu>()?.Open("Workshop");
            }
        });
    }

    const string Visited = "GarageVisited";

    /// <summary>So many cars wait for a player who was never here; then 0.</summary>
    public static int UnseenCars => Prefstore.GetInt(Visited) == 1 ? 0 : Database.Instance.Cars.Length;

    /// <summary>Stands over the strip during the first visit, and goes with the page.</summary>
    static Widget Welcome(Choice view)
    {
        int cars = UnseenCars;
        return cars < 2 ? Gap() : At(0.5f, 1, Live(() => view.Index == 0 && Database.Instance.Cars.Length == cars, own => own
            ? Kit.Toast(Kit.Sign(Icons.Car, 66, Colours.Accent), Column(2, Strong($"{cars} cars are yours already"), Small("Choose one below, and press Drive"))) : Gap()));
    }

    protected override void OnStarted() => Prefstore.SetInt(Visited, 1);

    /// <summary>A purchase leads to another tab, too.</summary>
    protected override void OnFrame() => view.SetSilently(Views?.carType switch
    {
        CarPlatformType.AllCar or CarPlatformType.TWC => AllCars, CarPlatformType.WorkShop => Workshop, _ => 0,
    });

    static CarUI? Views => GarageManager.Instance?.carUIManager;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        string? meant = led == Guide.Ways ? null : GameConfigs.Cars.FirstOrDefault(Guide.IsTo);
        led = Guide.Ways;
        Views?.ShowCarUI(meant is null ? view.Index : Database.Instance.CarControl(meant) ? 0 : AllCars);
        if (meant is not null) Run(Find(meant));
    }

    /// <summary>Whoever was led to a car sees it, once its hall is there.</summary>
    async Routine Find(string car)
    {
        await Wait.Until(() => MayClose);
        GarageManager.Instance?.ShowCar(car);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Scenes.Find<Watcher>()?.StoppedWatching();
        if (AllCarsTestDrive.Instance is not { avatarFlag: true }) Views?.ModeControl(CarPlatformType.Menu);
    }

    /// <summary>A car that nobody has seen yet is made first, which can take a while.</summary>
    sealed class CarComes : Widget
    {
        const float Patience = 0.8f;

        float waits;

        public CarComes() => Contains(Middle(Waiting.Spinner(90)));

        protected override void OnFrame()
        {
            waits = GarageManager.Instance is { IsChanging: true } ? waits + Clock.RealDelta : 0;
            Opacity = waits > Patience ? 1 : 0;
        }
    }

    /// <summary>Narrows all cars to a kind, and counts how many of each the player has.</summary>
    sealed class KindChooser : Widget
    {
        public KindChooser(Choice view) => Contains(new Pages(() => view.Index == AllCars ? 0 : view.Index == 0 ? 1 : -1,
            Row(Space.S,
                Live(() => (Database.Instance.Cars.Length, Views?.CategoryName, Views?.shownCars.Count, CarUI.leaderboardCarName), _ => Chooser()),
                CarFilter.Opener()),
            At(1, 0.5f, QuietButton("Walls and light", Icons.Paint).Named("Walls").Does(() => Scenes.Find<MainMenu>()?.Open("Walls")))));

        static Widget Chooser()
        {
            var counts = Views?.CarCategoryCount() ?? new Dictionary<string, (int Owned, int All)>();
            List<(string Kind, Phrase Name)> kinds = [(CarUI.AllCars, $"All kinds  {counts.Values.Sum(kind => kind.Owned)}/{counts.Values.Sum(kind => kind.All)}"),
                .. counts.Select(kind => (kind.Key, (Phrase)$"{(Phrase)CarWords.Kind(kind.Key)}  {kind.Value.Owned}/{kind.Value.All}"))];
            if (CarUI.leaderboardCarName != "") kinds.Add((CarUI.WeeksCar, "Car of the week"));
            int shown = kinds.FindIndex(kind => kind.Kind == Views?.CategoryName);
            if (shown < 0) kinds.Insert(shown = 0, ("", $"Found: {Views?.shownCars.Count}"));
            Choice choice = new([.. kinds.Select(kind => kind.Name)]);
            choice.Starts(shown).Does(kind =>
            {
                if (kinds[kind].Kind == "") return;
                Scenes.Find<Watcher>()?.CategoryClicked(kinds[kind].Kind);
                if (Views?.CarCategory(kinds[kind].Kind) == true) return;
                choice.SetSilently(shown);
                Scenes.Find<Toasts>()?.Show(Icons.Check, "All of these are yours", "You find them in your garage", Colours.Cash);
            });
            return DropDown(choice).Wide(330);
        }
    }
}
