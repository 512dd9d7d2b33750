using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>A street with its traffic, people and sounds against the same street empty, in turns.</summary>
static class LivingRaces
{
    const int Cars = 12, People = 60, Rounds = 24, Frames = 3;
    const float Frame = 1 / 30f;
    const string Snow = "in falling snow", Shop = "a shop and its keeper", Rivals = "judged, with three rivals", Ranked = "a ranked race, its rival and its crowd";

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        Database.Instance.QualityLevel = 4;
        _ = Scenes.Load(Constants.MultiplayerSceneDay);
        while (VHC_SceneManager.Instance?.activePlayerVehicle is null)
        {
            World.Frame();
            Thread.Sleep(5);
        }
        var car = VHC_SceneManager.Instance!.activePlayerVehicle!;
        car.Rigid.Teleport(WorldMap.Instance!.OnGround(new(-260, -425)) + Vector3.UnitY * 0.8f, Euler.ToRotation(new(0, 90, 0)));
        Scenes.Find<TrafficSpawner>()!.totalCars = Cars;
        World.Run(0.1f);
        NPCSpawner.Instance!.npcLimit = 2 * People;
        for (int i = 0; OnFoot.All.Count < People && i < 6000; i++) World.Frame(Frame);
        for (int i = 0; i < 10; i++) window.Frame(new(new(-1, -1)), Frame);

        SceneObject traffic = Scenes.FindObject("Traffic")!, people = Scenes.FindObject("People")!, crowds = Scenes.FindObject("Crowds")!,
            sounds = Scenes.FindObject("Sounds")!, police = Hunter(car), offers = AddOffers(car), races = AddRaces(car), arena = AddArena(car), rivals = AddRivals(car), ranked = AddRanked(car), shop = new("Shop");
        var forecourt = car.Object.Position + 25 * car.Object.Forward;
        Businesses.Add(shop, WorldMap.Instance, new("Business", "EarningMoneyShop2", new(forecourt.X, forecourt.Z)));
        (string Name, bool Cars, bool People, bool Judged, bool Hunted, bool Offers, bool Races, bool Arena)[] ways = [("empty", false, false, false, false, false, false, false), (Snow, false, false, false, false, false, false, false),
            (Shop, false, false, false, false, false, false, false),
            ("judged", false, false, true, false, false, false, false), (Rivals, false, false, true, false, false, false, false), ($"{TrafficCar.All.Count} cars", true, false, false, false, false, false, false),
            ($"{OnFoot.All.Count} people", false, true, false, false, false, false, false), ("money and a running wash", false, false, false, false, true, false, false),
            ("all of it", true, true, false, false, false, false, false), ("all of it and a chase", true, true, false, true, false, false, false),
            ("all of it, a chase, money and a running wash", true, true, false, true, true, false, false),
            ("start places, an open route and the chased car", false, false, false, false, false, true, false),
            ("a ring of light and sparks", false, false, false, false, false, false, true), (Ranked, false, false, false, false, false, false, false)];
        var whole = ways.Select(_ => new List<double>()).ToArray();
        double[] steps = new double[ways.Length];
        Array.Fill(steps, double.MaxValue);
        for (int round = 0; round < Rounds; round++)
            for (int way = 0; way < ways.Length; way++)
            {
                (traffic.Active, people.Active, crowds.Active, sounds.Active) = (ways[way].Cars, ways[way].People, ways[way].People, ways[way].Cars);
                (police.Active, offers.Active, races.Active, arena.Active, shop.Active) = (ways[way].Hunted, ways[way].Offers, ways[way].Races, ways[way].Arena, ways[way].Name == Shop);
                (rivals.Active, ranked.Active) = (ways[way].Name == Rivals, ways[way].Name == Ranked);
                Season.Date = () => ways[way].Name == Snow ? new(2026, 1, 10) : Season.Midsummer;
                WinterSeasonController.Instance!.UpdateStatus();
                if (ways[way].Judged) TrafficRuleSystemGameManager.Instance!.OnlineTrafficRuleInitVehicle(car);
                else TrafficRuleSystemGameManager.Instance!.StopJudging();
                for (int i = 0; i < 8; i++) World.Frame(Frame);
                window.Frame(new(new(-1, -1)), Frame);
                var before = Environment.CpuUsage.TotalTime;
                for (int i = 0; i < Frames; i++)
                {
                    long start = Stopwatch.GetTimestamp();
                    World.Frame(Frame);
                    steps[way] = Math.Min(steps[way], Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                    window.Draw();
                }
                whole[way].Add((Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames);
            }
        Console.WriteLine("\nA street by day, work on all cores for a frame against the same street empty, in ms; without drawing");
        for (int way = 0; way < ways.Length; way++)
            Console.WriteLine($"  {Middle(whole[way].Zip(whole[0], (one, empty) => one / empty)),5:0.00} x  {Middle(whole[way]),6:0.0} ms  {steps[way],5:0.0} ms  {ways[way].Name}");
        Leap(window, car);
    }

    static double Middle(IEnumerable<double> values) => values.Order().ElementAt(Rounds / 2);

    /// <summary>Races bring a car to their start at once, and no frame may halt for that.</summary>
    static void Leap(GameWindow window, VHC_CarControllerV3 car)
    {
        var here = car.Object.WorldPose with { Position = car.Object.Position - VHC_CarControllerV3.RootHeight * Vector3.UnitY };
        var there = DragStrip.In(WorldMap.Instance!.Layout)!.First;
        List<double> worst = [];
        double work = 0;
        for (int i = 0; i < 10; i++)
        {
            double longest = 0;
            for (int frame = 0; frame < 40; frame++)
            {
                long start = Stopwatch.GetTimestamp();
                if (frame == 0) car.HoldAt(i % 2 == 0 ? there : here);
                World.Frame(Frame);
                work = Math.Max(work, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                window.Draw();
                longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
            worst.Add(longest);
        }
        car.LetGo();
        worst.Sort();
        Console.WriteLine($"  Put {Vector3.Distance(here.Position, there.Position) / 1000:0.0} km away ten times: the longest frame took {worst[0]:0} to {worst[^1]:0} ms, mostly {worst[5]:0}; without drawing {work:0.0} ms at most");
    }

    /// <summary>The police, 40 m behind.</summary>
    static SceneObject Hunter(VHC_CarControllerV3 prey)
    {
        var police = Assets.Load<Template>(RescueFriendMissionManager.PoliceCar)!.Create(null, car =>
            car.LocalPose = prey.Object.WorldPose with { Position = prey.Object.Position - 40 * prey.Object.Forward });
        var driver = police.Get<VHC_AICarController>()!;
        driver.isRescueFriend = true;
        driver.DetectorControl();
        driver.targetsInZone.Add(prey);
        return police;
    }

    /// <summary>Of a race through the traffic, beside and before the car.</summary>
    static SceneObject AddRivals(VHC_CarControllerV3 own)
    {
        SceneObject home = new("Rivals");
        foreach (var (i, id) in ((string[])["golf", "arteon", "civic"]).Index())
            Assets.Load<Template>(id)!.Create(home, car =>
            {
                car.LocalPose = own.Object.WorldPose.Outward(new(new(i % 2 * 3.6f, 0, 8 + i * 9), Quaternion.Identity, Vector3.One));
                car.Get<VHC_CarControllerV3>()!.externalController = true;
            });
        foreach (var car in home.Children) OTDPlayerSyncer.CarControl(car);
        return home;
    }

    /// <summary>What lies on the deck of the arena.</summary>
    static SceneObject AddArena(VHC_CarControllerV3 car)
    {
        SceneObject home = new("Arena");
        home.Position = car.Object.Position + 20 * car.Object.Forward - VHC_CarControllerV3.RootHeight * Vector3.UnitY;
        new LightRing(home).Stand(24, 1, Colours.Accent);
        for (int i = 0; i < 3; i++)
            home.AddChild("Sparks", new(i * 2, 0.6f, 0)).Add(new Particles { Look = ParticleLook.Spark, Rate = 60, Life = 0.6f, Speed = 5, Spread = 60, SizeFrom = 0.08f, SizeTo = 0.02f });
        return home;
    }

    /// <summary>Its rival ahead, over it clock and running order, and far away those who wait at the finish.</summary>
    static SceneObject AddRanked(VHC_CarControllerV3 car)
    {
        SceneObject home = new("Ranked");
        var world = WorldMap.Instance!.Layout;
        Pose here = car.Object.WorldPose with { Position = car.Object.Position - VHC_CarControllerV3.RootHeight * Vector3.UnitY };
        var route = RankedRace.On(world, world.Courses.Through(world.Plan.Loops.Single(loop => loop.Name == "The Big Round").Via)!);
        Pose Ahead(float metres, float aside) => here.Outward(new(new(aside, 0, metres), Quaternion.Identity, Vector3.One));
        route = route with { First = here, Second = Ahead(30, 2) };
        var rival = home.Add(new StandingRival(OnlineRankedRaceBotModeController.Send(OnlineRankedRaceBotModeController.CarsOf(Leauge.Silver)[0], route)));
        rival.Car!.Object.MoveTo(home, keepWorldPose: true);
        var flow = home.Add(new OnlineRankedRaceUIController());
        var race = home.Add(new OnlineRankedRaceSystem { Race = route, Rival = rival });
        World.Frame(Frame);
        race.Take(car.Object, here);
        flow.StartRace();
        home.AddChild("Crowd").Add(new FinishCrowd(race, flow));
        home.AddChild("Display").Put(new Canvas(Depth.Mode, new RankedDisplay(race, flow)));
        World.Run(OnlineRankedRaceSystem.Counted + 0.5f);
        return home;
    }

    sealed class StandingRival : RankedRival
    {
        public StandingRival(VHC_CarControllerV3 car) => (Car, Info) = (car, new("Sorrel", "3", 1700));

        public override void Ready() { }
        public override void Arrive() { }
        public override void TimeOut() { }
        public override Task<bool> Report(bool hasWon) => Task.FromResult(true);
    }

    /// <summary>Eight places, two rings and whom a city follows, before the car.</summary>
    static SceneObject AddRaces(VHC_CarControllerV3 car)
    {
        SceneObject home = new("Races");
        Pose Ahead(float metres, float aside) => car.Object.WorldPose.Outward(new(new(aside, -VHC_CarControllerV3.RootHeight, metres), Quaternion.Identity, Vector3.One));
        for (int i = 0; i < 8; i++) StreetRacing.AddSpot(home, Ahead(12 + i / 4 * 7, (i % 4 - 1.5f) * 3.6f), i);
        StreetRacing.AddRoute(home, [Ahead(60, 0), Ahead(150, 0), Ahead(300, 0)]).Open();
        Assets.Load<Template>(Quarv.Wire.RoomProtocol.Fugitive)!.Create(home, fugitive => fugitive.LocalPose = Ahead(30, -4) with { Position = Ahead(30, -4).Position + Vector3.UnitY });
        return home;
    }

    /// <summary>What a shared city may show in one street, ahead of the car.</summary>
    static SceneObject AddOffers(VHC_CarControllerV3 car)
    {
        SceneObject home = new("Offers");
        Pose Ahead(float metres, float aside) => car.Object.WorldPose.Outward(new(new(aside, -VHC_CarControllerV3.RootHeight, metres), Quaternion.Identity, Vector3.One));
        for (int i = 0; i < 3; i++)
        {
            var money = Pickups.AddMoney(home, i);
            money.Object.Position = Ahead(20 + i * 25, 0).Position;
            money.itemChildObject.Active = true;
        }
        CarWash.AddBay(home, Ahead(35, 12));
        home.All<CarWashController>(hiddenToo: true)[0].waterEffect.OpenParticle();
        return home;
    }
}
