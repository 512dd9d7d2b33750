using Quarv.Engine;
using Quarv.Managers;

namespace Quarv;

/// <summary>Shows one car in the menu, whatever page is open: which one, where it stands, and whether it is the player's.</summary>
public sealed class GarageManager : SingletonBehaviour<GarageManager>
{
    public const string ShowroomScene = "AllCars";

    /// <summary>Another car was asked for; it stands there, and it is known whose it is.</summary>
    public static Signal carUI = new(), carSpawned = new();

    /// <summary>A car became a favourite, or is one no longer.</summary>
    public static Signal<bool, string> favoriteCarAction = new();

    /// <summary>The player drives another car, or his car looks different.</summary>
    public static Signal carChanged = new();

    /// <summary>Makes the shapes of a car beside the game.</summary>
    public Func<string, Task> Prepares { get; init; } = _ => Task.CompletedTask;

    public CarUI? carUIManager { get => field.Live(); set; }
    public CarInfoUIManager? carInfoUIManager { get => field.Live(); set; }
    public GarageStoreManager? garageStoreManager { get => field.Live(); set; }

    /// <summary>Where the car stands in each hall. The hall of the workshop is the parent of its place.</summary>
    public SceneObject? garageTarget { get => field.Live(); set; }
    public SceneObject? allCarsTarget { get => field.Live(); set; }
    public SceneObject? workshopTarget { get => field.Live(); set; }

    /// <summary>The one of the hall that is shown.</summary>
    public SceneObject? target { get => field.Live(); set; }

    /// <summary>The place of the shown car among all cars.</summary>
    public int selectCarIndex { get; private set; } = -2;

    /// <summary>Its name is its id.</summary>
    public SceneObject? currentCar { get => field.Live(); private set; }

    /// <summary>The shown car is the player's.</summary>
    public bool carBuyed { get; set; }

    /// <summary>The camera that was shown last.</summary>
    public SceneObject? currentCamera { get => field.Live(); set; }

    /// <summary>Of the player's figure beside the car.</summary>
    public Animator? characterAnimator { get => field.Live(); set; }

    /// <summary>Until the next car stands there or a test drive is over, nothing else can be chosen or bought.</summary>
    public bool IsChanging => carComes || AllCarsTestDrive.Instance is { avatarFlag: true };
    bool carComes;

    /// <summary>The id of the car that is shown or on its way.</summary>
    public string SelectedCar => GameConfigs.Cars.ElementAtOrDefault(selectCarIndex) ?? Database.StarterCar;

    SceneLoad? showroom;

    protected override void OnCreated()
    {
        base.OnCreated();
        PlayerManager.OnUserServerDataReceived += TakeOtherSave;
    }

    protected override void OnStarted() => FirstCarSpawn(true, "");

    protected override void OnDestroyed()
    {
        PlayerManager.OnUserServerDataReceived -= TakeOtherSave;
        base.OnDestroyed();
    }

    /// <summary>Another computer of the player has the newer save, with other cars.</summary>
    void TakeOtherSave(bool isOther)
    {
        if (!isOther) return;
        carUIManager?.Car();
        if (SelectedCar != Database.Instance.CurrentCar) FirstCarSpawn(true, "");
    }

    /// <param name="carBuyed">Shows the car that the player drives, whatever the name says.</param>
    public void FirstCarSpawn(bool carBuyed, string carName) => ShowCar(carBuyed ? Database.Instance.CurrentCar : carName);

    public void ShowCar(string carName)
    {
        selectCarIndex = GameConfigs.GetCarID(GameConfigs.GetCarID(carName) < 0 ? Database.StarterCar : carName);
        carUI.Raise();
        StopRoutines(nameof(Waiter));
        Run(Waiter);
    }

    async Routine Waiter()
    {
        carComes = true;
        try
        {
            var making = Prepares(SelectedCar);
            if (currentCar is not null)
            {
                if (carUIManager is { } views) await views.CarLoading();
                await Wait.Until(() => making.IsCompleted);
            }
            CarSpawn();
        }
        finally { carComes = false; }
        carSpawned.Raise();
        if (characterAnimator is not { } figure) return;
        figure.SetBool("Car", true);
        await Wait.Seconds(0.8f);
        figure.SetBool("Car", false);
    }

    void CarSpawn()
    {
        if (currentCar is { } old)
        {
            old.Active = false;
            old.Destroy();
        }
        currentCar = Make(SelectedCar);
        if (currentCar is null)
        {
            selectCarIndex = GameConfigs.GetCarID(Database.StarterCar);
            currentCar = Make(Database.StarterCar);
        }
        carBuyed = Database.Instance.CarControl(SelectedCar);
        Assets.UnloadUnused();
    }

    /// <summary>None when it has no template, or one that fails.</summary>
    SceneObject? Make(string id)
    {
        try
        {
            return Assets.Load<Template>(id)?.Create(null, car =>
            {
                car.Name = id;
                car.LocalPose = car.LocalPose with { Position = Place(), Rotation = target?.Rotation ?? car.LocalRotation };
                if (car.Get<VHC_CarControllerV3>() is { } drive) (drive.canControl, drive.RunEngineAtAwake) = (false, false);
            });
        }
        catch (Exception error)
        {
            Log.Error($"Car '{id}' could not be shown", error);
            return null;
        }
    }

    System.Numerics.Vector3 Place() => (target?.Position ?? default) + new System.Numerics.Vector3(0, VHC_CarControllerV3.RootHeight, 0);

    /// <summary>Puts the shown car onto the place of this hall.</summary>
    public void CarPositon()
    {
        if (currentCar is not { } car || MathF.Round(car.Position.X) == MathF.Round(Place().X)) return;
        car.Get<RigidBody>()?.Stop();
        (car.Position, car.Rotation) = (Place(), target?.Rotation ?? car.Rotation);
    }

    /// <summary>For developers, as the two below.</summary>
    public void AddCar(string carName)
    {
        if (!GameConfigs.Cars.Contains(carName)) return;
        Database.Instance.CurrentCar = carName;
        InAppPurchaseProcess.GrantCars([carName]);
        PlayerManager.SaveUserData();
        Log.Info(carName + " alindi");
    }

    public void SetCash(int cash)
    {
        Database.Instance.Cash += cash;
        Database.Instance.Save(true);
    }

    public void SetRankPoint(int point)
    {
        (Database.Instance.PlayerPlacementDone, Database.Instance.RankPoint) = (1, point);
        Database.Instance.Save(true);
    }

    /// <param name="type">"Car", or "Material" for its paint, which the others in a room see at once.</param>
    public void CarChanged(string type, int carMatIndex)
    {
        carChanged.Raise();
        if (type != "Material" || !Rooms.Inside) return;
        QVLobbyHandler.Instance?.GetCurrent()?.SetPlayerProperties();
        RealtimeLobbyHandler.Instance?.ChangeMaterial(carMatIndex);
    }

    /// <summary>The hall of all cars is a scene of its own.</summary>
    public async Routine LoadAllCars()
    {
        await (showroom ??= Scenes.Load(ShowroomScene, LoadMode.Add));
    }

    public void UnLoadAllCars()
    {
        if (showroom is null) return;
        showroom = null;
        if (Scenes.Loaded.FirstOrDefault(scene => scene.Name == ShowroomScene) is { } scene) Scenes.Unload(scene);
    }
}
