using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Content;

/// <summary>Cars of the catalogue that the game drives itself: police, those who flee, and those who race.</summary>
static class DrivenCars
{
    const string Rival = "camaro", Police = "police_mustang", Fugitive = "charger", Fleeing = "w211";

    /// <summary>They come while somebody drives.</summary>
    public static readonly string[] Models = [Police, Fugitive, Fleeing, Rival];

    public static void Fill()
    {
        Add(RoomProtocol.Interceptor, Police, Intercept);
        Add(RoomProtocol.Fugitive, Fugitive, car =>
        {
            car.Add(new MultiplayerQuestAICarController());
            car.Add(new MultiplayerQuestAICar());
            car.Add(new FugitivePaint());
            car.AddChild("Map").Add(new MapArrow { Colour = Colours.Danger });
        });
        Add(TrafficCars.Folder + "sedanvhc", Fleeing, car =>
        {
            car.Add(new FleeingDriver());
            // It waits until its route is laid.
            car.Active = false;
        });
        Add(RescueFriendMissionManager.PoliceCar, Police, car =>
        {
            foreach (var wheel in car.All<VHC_WheelCollider>(hiddenToo: true)) wheel.isPolice = true;
            car.Add(new VHC_AICarController { _AIType = VHC_AICarController.AIType.ChaseTarget, targetTag = GameTags.Player, steerAngleMax = 0.45f });
            car.AddChild("Map").Add(new MapArrow { IsOfPolice = true });
        });
        Add("racingdemo", Rival, car =>
        {
            Tag(car, VHC_CarControllerV3.TrafficCar);
            car.Add(new RivalPaint());
        });
        foreach (var league in Enum.GetValues<Leauge>())
            foreach (string racer in OnlineRankedRaceBotModeController.CarsOf(league))
                Add(racer, racer[(racer.IndexOf('_') + 1)..] is var car && car == "a6" ? "government_a6" : car, rival => rival.AddChild("Map").Add(new MapArrow { Colour = Colours.Warning }));
    }

    static void Add(string path, string id, Action<SceneObject> equip) => Assets.Add(path, car =>
    {
        CarTemplate.Build(car, CarList.Find(id));
        car.Get<VHC_CarControllerV3>()!.externalController = true;
        // What waits for the player's car must not take it for his.
        Tag(car, "");
        equip(car);
    });

    /// <summary>Whoever drives the same car as his opponent wants to know which is his, and nobody else has his number.</summary>
    sealed class RivalPaint : Component
    {
        protected override void OnStarted()
        {
            CarProperty look = new() { carCurrentPlateName = "RX 5581" };
            if (Database.Instance.CurrentCar == Rival) look.carBodyColor = [0.72f, 0.06f, 0.05f, 1, 0];
            Object.Get<CarCustomization>()?.LoadOnline(look);
        }
    }

    /// <summary>One knows him among the cars of the town.</summary>
    sealed class FugitivePaint : Component
    {
        protected override void OnStarted() => Object.Get<CarCustomization>()?.LoadOnline(new() { carBodyColor = [0.95f, 0.42f, 0.02f, 1, 0], carCurrentPlateName = "GT 6120" });
    }

    static void Tag(SceneObject car, string tag) => car.Tag = car.Find("Hull")!.Tag = tag;

    static void Intercept(SceneObject car)
    {
        foreach (var wheel in car.All<VHC_WheelCollider>(hiddenToo: true)) wheel.isPolice = true;
        // Between parked cars one steers a little all the time.
        car.Add(new VHC_AICarController { Enabled = false, _AIType = VHC_AICarController.AIType.ChaseTarget, targetTag = GameTags.Player,
            steerAngleMax = 0.45f });
        car.Add(new OnlineDriverAIController());
    }
}
