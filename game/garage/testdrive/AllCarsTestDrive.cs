using Quarv.Engine;

namespace Quarv;

/// <summary>The minute itself: the hall and the menu go, the test ground comes, and all is as before when it ends.</summary>
public sealed class AllCarsTestDrive : SingletonBehaviour<AllCarsTestDrive>
{
    public const string Ground = "TestGround";
    const float Duration = 60;

    /// <summary>Where the car sets off. The ground says it.</summary>
    public Pose? Start { get; set; }

    /// <summary>The panels of the menu.</summary>
    public SceneObject? listOfObjectsToClose { get => field.Live(); set; }

    /// <summary>Seconds that are left.</summary>
    public float testDuration { get; private set; }
    public bool startedDriving { get; private set; }

    /// <summary>From the change to the test ground until the way back.</summary>
    public bool avatarFlag { get; private set; }

    /// <summary>As a clock shows it.</summary>
    public string formattedTime => Words.Time(testDuration);

    SceneObject? Car { get => field.Live(); set; }
    SceneObject? Hall { get => field.Live(); set; }
    string name = "";

    static GarageManager Garage => GarageManager.Instance!;

    /// <param name="pay">Called when the ground is there; whoever has spent the money meanwhile stays.</param>
    public void InitiateTestDrive(string car, Func<bool> pay)
    {
        if (avatarFlag) return;
        (avatarFlag, name) = (true, car);
        Run(Drive(pay));
    }

    async Routine Drive(Func<bool> pay)
    {
        if (Garage.carUIManager is { } views) await views.CarLoading();
        await Scenes.Load(Ground, LoadMode.Add);
        if (Start is not { } start || !pay())
        {
            FinishTestDrive();
            return;
        }
        MenuMuzik.Instance?.StopMusics();
        Hall = Garage.target?.Parent;
        Hall?.Active = false;
        Garage.currentCar?.Active = false;
        listOfObjectsToClose?.Active = false;
        Car = Assets.Load<Template>(name)!.Create(null, car => car.LocalPose = PlayerSpawner.OnWheels(start));
        VHC_SceneManager.Instance?.activePlayerCanvas = Scenes.Find<VHC_DashboardInputs>();
        Car.Get<VHC_CarControllerV3>()?.lowBeamHeadLightsOn = true;
        testDuration = Duration;
        await Wait.Seconds(0.5f);
        startedDriving = true;
    }

    protected override void OnFrame()
    {
        // Nobody loses seconds over a question.
        if (!startedDriving || Cover.IsAnyOpen) return;
        testDuration -= Clock.Delta;
        if (testDuration <= 0) FinishTestDrive();
    }

    public void FinishButton() => FinishTestDrive();

    public void FinishTestDrive()
    {
        if (!avatarFlag) return;
        StopRoutines(nameof(Drive));
        (avatarFlag, startedDriving, testDuration, Start, Clock.Scale) = (false, false, 0, null, 1);
        Car?.DestroyNow();
        if (Scenes.Loaded.FirstOrDefault(scene => scene.Name == Ground) is { } ground) Scenes.Unload(ground);
        Hall?.Active = true;
        listOfObjectsToClose?.Active = true;
        MenuMuzik.Instance?.Resume();
        Garage.ShowCar(name);
    }
}
