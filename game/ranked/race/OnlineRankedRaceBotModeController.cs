using Quarv.Engine;

namespace Quarv;

/// <summary>A rival whom the game sends when nobody else is there: a driver of the player's league, in one of its cars.</summary>
public sealed class OnlineRankedRaceBotModeController : RankedRival
{
    public const string Mode = "RacingBotMode";

    /// <summary>How many profile pictures he may choose from.</summary>
    const int Icons = 25;

    static readonly Dictionary<Leauge, string[]> botCarList = new()
    {
        [Leauge.Bronze] = ["golf", "priora", "octavia", "streamliner", "i20", "clio"],
        [Leauge.Silver] = ["rcz", "m4", "w140", "minicooper", "escalade", "civic"],
        [Leauge.Gold] = ["charger", "x6", "a6", "old car 1", "cher", "government_e63"],
        [Leauge.Platinium] = ["typer", "a7", "i8", "jaguar", "volvo", "vxclub_g63"],
        [Leauge.Diamond] = ["rs5", "r8cabrio", "voiture", "s90_heat", "cent", "q8"],
    };

    string guidID = "";
    OnlineRankedRaceAICar? driver { get => field.Live(); set; }

    /// <summary>Where the templates of a league's cars lie.</summary>
    public static IReadOnlyList<string> CarsOf(Leauge league) => [.. botCarList[league].Select(car => $"{league}/{league}Bot_{car}")];

    public required IReadOnlyList<string> botNamesList { get; init; }

    static Database Save => Database.Instance;

    protected override void OnStarted()
    {
        var race = Race;
        race.Take(PlayerSpawner.Put(PlayerSpawner.OnWheels(race.Race.First)), race.Race.First);
        var league = RankLeaugeInfos.GetLeauge(Save.RankPoint);
        var cars = CarsOf(league);
        Car = Send(cars[Random.Shared.Next(cars.Count)], race.Race);
        driver = Car.Object.Add(new OnlineRankedRaceAICar(race.Race, league) { Enabled = false });
        Info = new(NameFor(Save.Username), $"{Random.Shared.Next(1, Icons + 1)}", RatingIn(league));
        After(0.1f, () => Car?.HoldAt(race.Race.Second));
        // Not before their shapes are drawn.
        After(1, () =>
        {
            guidID = RankedReport.Begin();
            Show.StartAnimation();
        });
    }

    public static VHC_CarControllerV3 Send(string template, RankedRace race)
    {
        var car = Assets.Load<Template>(template)!.Create(null, car => car.LocalPose = PlayerSpawner.OnWheels(race.Second));
        float rims = Random.Shared.NextSingle();
        car.Get<CarCustomization>()?.LoadOnline(new()
        {
            carBodyColor = Any(), carJantColor = [rims, rims, rims, 1, 0], carWindow = 0.5f + Random.Shared.NextSingle() / 2,
            carNeonColor = Any(), carNeonIndex = Random.Shared.Next(2),
        });
        return car.Get<VHC_CarControllerV3>()!;

        static float[] Any() => [Random.Shared.NextSingle(), Random.Shared.NextSingle(), Random.Shared.NextSingle(), 1, 0];
    }

    /// <summary>Never the player's own.</summary>
    string NameFor(string player)
    {
        string[] free = [.. botNamesList.Where(name => !name.Equals(player, StringComparison.OrdinalIgnoreCase))];
        return free[Random.Shared.Next(free.Length)];
    }

    static int RatingIn(Leauge league) =>
        RankLeaugeInfos.Instance?.leauges[league] is { } info ? Random.Shared.Next(info.minScore, Math.Max(info.maxScore, info.minScore + 1)) : Save.RankPoint;

    public override void Ready() => Show.StartRace();

    public override void Go()
    {
        Car?.LetGo();
        driver?.Enabled = true;
    }

    protected override void OnStep()
    {
        if (!Race.IsDriving || !Race.Race.Finish.Holds(Car?.Object.Position ?? default)) return;
        Show.FinishRace(hasWon: false);
        Stop();
    }

    void Stop()
    {
        driver?.Enabled = false;
        Car?.Held = true;
    }

    public override void Arrive()
    {
        RankedReport.Win(guidID);
        Show.FinishRace(hasWon: true);
    }

    public override void TimeOut()
    {
        RankedReport.Forget(guidID);
        Show.FinishRaceTimeOut();
        Stop();
    }

    public override Task<bool> Report(bool hasWon) => RankedReport.SendKept(guidID);
}
