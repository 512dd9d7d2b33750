using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The halls of the menu, and the one car that is shown in them.</summary>
static class MenuHalls
{
    /// <summary>Seconds until the menu has done what the player waits for.</summary>
    const float Settled = 2;

    /// <summary>Far apart: what belongs to another hall is known by where it stands.</summary>
    static readonly Vector3 home = new(-60, 0, -45), sale = new(140, 0, -45), work = new(-260, 0, -45);

    /// <summary>Where the player's figure stands, on the disc and out of the way of doors.</summary>
    static readonly Vector3 besideCar = new(-2.3f, 0.045f, 1.05f);

    public static void Build(Scene scene)
    {
        scene.Add("VHC_SceneManager").Add(new VHC_SceneManager());
        var garage = HomeGarage.Build(scene.Add("Home Garage"), home);
        var workplace = scene.Add("Workshop");
        workplace.Active = false;
        var workshop = WorkHall.Build(workplace, work);
        garage.Object.Add(new HalloweenObjects { Props = "Blueprints/GarageHalloweenProps" });
        workshop.Object.Add(new HalloweenObjects { Props = "Blueprints/WorkshopHalloweenProps" });
        var place = scene.Add("Garage Manager");
        place.Add(new GarageManager
        {
            Prepares = Make, garageTarget = garage.Stand, workshopTarget = workshop.Stand, target = garage.Stand,
            carUIManager = place.Add(new CarUI
            {
                carTypeObject =
                {
                    [CarPlatformType.Menu] = [garage.Object], [CarPlatformType.Garage] = [garage.Object],
                        [CarPlatformType.WorkShop] = [workshop.Object],
                },
            }),
            carInfoUIManager = place.Add(new CarInfoUIManager()),
            garageStoreManager = place.Add(new GarageStoreManager { carPurchasedAnim = Celebration.AddTo(scene.Add("Celebrations")) }),
        });
        place.Add(new CarCustomizationMarketManager());
        place.Add(new Ahead(workshop.Prepare));
        place.Add(new CarDecalController());
        place.Add(new MyGarageTouchControl());
        place.Add(new Watcher());
        place.Add(new TestDrive());
        place.Add(new AllCarsTestDrive());
        var beside = garage.Object.AddChild("Character");
        (beside.LocalPosition, beside.LocalRotation) = (besideCar, Euler.ToRotation(new(0, 22, 0)));
        // All other lamps hang above and leave faces in the dark. This one covers him from head to foot.
        var soft = beside.AddChild("Lamp");
        Vector3 from = new(-1.7f, 2.3f, 2.3f);
        (soft.LocalPosition, soft.LocalRotation) = (from, Euler.Along(new Vector3(0, 1.1f, 0) - from));
        soft.Add(new Light { Colour = new(255, 230, 205, 255), Power = 3.9f, Reach = 7, Angle = 100 });
        place.Add(new CharacterSystem { idleParent = beside });
        place.Add(new ShownDoors());
    }

    /// <summary>Waits until the menu is shown.</summary>
    sealed class Ahead(Action prepare) : Component
    {
        protected override void OnStarted() => AfterReal(Settled, prepare);
    }

    /// <summary>What paint mirrors there is made while the game starts.</summary>
    public static void Prepare() => _ = Workshop.Run(() =>
    {
        foreach (var look in (Look[])[HomeGarage.Light, Showroom.Light]) SkyPicture.Prepare(look);
        return 0;
    });

    /// <summary>The hall of all cars is there only while the player looks at it.</summary>
    public static void BuildShowroom(Scene scene) => GarageManager.Instance?.allCarsTarget = Showroom.Build(scene.Add("Showroom"), sale).Stand;

    /// <summary>Beside the game, so that no picture waits for this car.</summary>
    public static Task Make(string id) => GameConfigs.Cars.Contains(id) ? Workshop.Run(() => CarForms.Get(id)) : Task.CompletedTask;
}

/// <summary>Lets the shown car open, once it has stood there for a moment: who steps through many cars opens none.</summary>
sealed class ShownDoors : Component
{
    protected override void OnEnabled() => GarageManager.carSpawned += Begin;
    protected override void OnDisabled() => GarageManager.carSpawned -= Begin;

    void Begin()
    {
        Cancel(Prepare);
        AfterReal(0.5f, Prepare);
    }

    // Not by the car itself: a page may hide it meanwhile.
    void Prepare()
    {
        if (GarageManager.Instance?.currentCar?.Get<DoorSet>() is { } doors) Run(doors.Prepare);
    }
}
