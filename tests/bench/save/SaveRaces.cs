/*
 * Times what saving costs the game, against a temporary save file in which each car is owned and
 * tuned. Tune makes one change and asks for a save, and the store's Finish waits until that has
 * reached the disk; racing them together and apart separates the cost of writing from the cost to
 * the frame. Later races add quests and shops to the same save, so their order matters. One turn
 * counter runs through the races that change cars.
 */
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Bench;

/// <summary>A player who owns and tuned every car changes one of them, and that reaches the disk.</summary>
static class SaveRaces
{
    public static void Run()
    {
        string folder = Directory.CreateTempSubdirectory("save-bench").FullName;
        string path = Path.Combine(folder, "save");
        using var store = Prefstore.Store = new(path);
        new SceneObject("Game").Add(new GameManager());
        World.Frame();
        Fill(Database.Instance);
        // The file must be complete before it is read, as its bytes are what the plain rival
        // writes.
        store.Finish();
        byte[] bytes = File.ReadAllBytes(path);
        int turn = 0;

        Race.Run($"A change of one of {GameConfigs.Cars.Count} tuned cars, {bytes.Length / 1024} KB", 1,
            ("the same bytes written and flushed straight", () =>
            {
                using var file = new FileStream(path + ".straight", FileMode.Create, FileAccess.Write);
                file.Write(bytes);
                file.Flush(flushToDisk: true);
            }),
            ("the game, until it is on the disk", () =>
            {
                Tune(turn++);
                store.Finish();
            }),
            ("the game, until it goes on with the frame", () => Tune(turn++)));
        // The last way of the race leaves without waiting for the disk, so its writes are brought
        // to an end before the next race starts.
        store.Finish();

        AskForCash(Database.Instance);
        Race.Run("What holds up a frame", 1,
            ("a change of one tuned car", () => Tune(turn++)),
            ("a payment that three quests count", () =>
            {
                if (turn++ % 10_000 == 0) AskForCash(Database.Instance);
                Database.Instance.Cash++;
                World.Frame();
            }));
        store.Finish();

        OpenShops();
        Race.Run("The minute in which ten shops earn", 1,
            ("a frame of an empty city", () => World.Frame()),
            ("a frame with their money", () =>
            {
                // Running out all timers at once brings the earnings of the shops into the one
                // frame that is timed.
                foreach (string shop in EarningMoneySystem.Instance.earningMoneyTimers.Keys) EarningMoneySystem.Instance.earningMoneyTimers[shop] = 0;
                // Once the waiting money has reached its maximum the shops are emptied, so that
                // the following frames have something to earn again.
                if (EarningMoneySystem.Waiting == EarningMoneySystem.maxEarningMoney) Empty();
                World.Frame();
            }));
        store.Finish();

        var save = Database.Instance;
        Race.Run("Questions to the save", 1,
            ("all car records", () => _ = save.CarCustomizationInfos),
            ("the owned cars", () => _ = save.Cars),
            ("cash", () => _ = save.Cash));
        Directory.Delete(folder, true);
    }

    static void OpenShops()
    {
        WorldPlan plan = new("shops", "Shops", 1, new(400, 400), (_, _) => 0, [new("Main Street", RoadKind.Street, 0, [new(-150, 0), new(150, 0)])],
            [], [], [[new(-200, -200), new(200, -200), new(200, 200), new(-200, 200)]], []);
        new SceneObject("City").Add(new WorldMap(new(plan, new(plan), (_, _) => 0)) { Features = MapFeatures.Businesses });
        // Gives each known shop an entry of 0 before the earning system is first touched here.
        Empty();
        _ = EarningMoneySystem.Instance;
        World.Frame();
    }

    static void Empty() => Database.Instance.EarningMoneyInfo = EarningMoneySystem.EarningMoneyInfoDictionary.Keys.ToDictionary(shop => shop, _ => 0);

    static void AskForCash(Database save)
    {
        // Pins the day before TodayNumber is read, so that the quests written below are stored
        // under the number of that same day.
        DailyReward.now = new(2026, 5, 4);
        save.DailyQuestDay = DailyReward.TodayNumber;
        save.DailyQuestDBInfos = new() { ["DQ_ID16"] = new() { dailyQuestSubID = "DQSub_ID16" },
            ["DQ_ID17"] = new() { dailyQuestSubID = "DQSub_ID18" }, ["DQ_ID18"] = new() { dailyQuestSubID = "DQSub_ID18" } };
        DQManager.Instance.DailyQuestControl();
    }

    static void Fill(Database save)
    {
        save.Cars = [.. GameConfigs.Cars];
        save.CarCustomizationInfos = GameConfigs.Cars.ToDictionary(car => car, car => new CarProperty
        {
            carName = car, carBodyColor = [0.2f, 0.31f, 0.94f, 1], carJantColor = [0.5f, 0.5f, 0.5f, 1], carWindowColor = [0, 0, 0, 0.7f],
            carCurrentPlate = "QD 4711",
            carCurrentPowerLvl = 3, carCurrentBrakeLvl = 2, carFrontSuspension = 0.21f, carCamber = 4.5f, carCurrentFuel = 10,
        });
        save.Save(true);
    }

    static void Tune(int turn)
    {
        var save = Database.Instance;
        var cars = save.CarCustomizationInfos;
        // Walks through the cars in turn and starts again after the last. The colour takes steps
        // of a hundredth: turn 250 gives 50 / 100 = 0.5. Cash swaps between 2000 and 2001, so two
        // turns in a row differ there as well.
        cars[GameConfigs.Cars[turn % GameConfigs.Cars.Count]].carBodyColor![0] = turn % 100 / 100f;
        save.CarCustomizationInfos = cars;
        save.Cash = 2000 + turn % 2;
        save.Save(true);
    }
}
