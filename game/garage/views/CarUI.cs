using Quarv.Engine;

namespace Quarv;

/// <summary>The views of the menu: own cars, all others, and the workshop, each with a hall of its own.</summary>
public sealed partial class CarUI : Component
{
    /// <summary>Another view was asked for, by the number of its tab: 0 garage, 1 all cars, 2 workshop.</summary>
    public static Signal<int> changePlatform = new();

    public CarPlatformType carType => view == CarPlatformType.AllCar && CategoryName == WeeksCar ? CarPlatformType.TWC : view;

    /// <summary>What is shown in each view only. What two views share stays as it is between them.</summary>
    public Dictionary<CarPlatformType, SceneObject[]> carTypeObject { get; init; } = [];

    public CarFadeInOut? carFade { get => field.Live(); set; }

    /// <summary>Sees the car in the hall of all cars.</summary>
    public SceneObject? allCarsCamera { get => field.Live(); set; }

    /// <summary>On the way to another view.</summary>
    public bool IsChanging { get; private set; }

    CarPlatformType view = CarPlatformType.Menu;

    static GarageManager Garage => GarageManager.Instance!;

    /// <summary>The tabs call it, and whoever leads the player to one of them.</summary>
    public void ShowCarUI(int platform)
    {
        changePlatform.Raise(platform);
        ModeControl(platform switch { 1 => CarPlatformType.AllCar, 2 => CarPlatformType.WorkShop, _ => CarPlatformType.Garage });
    }

    public void ModeControl(CarPlatformType type)
    {
        if (type == view) return;
        // Another page may lead out of the workshop, too.
        CarCustomizationMarketManager.Instance?.LeaveUnpaid();
        CarCustomizationMarketManager.Instance?.RemovePartAll();
        StopRoutines(nameof(Change));
        Run(Change(type));
    }

    async Routine Change(CarPlatformType type)
    {
        var place = PlaceOf(type);
        view = type;
        ShowAll();
        if (place is not null && place == Garage.target && !IsChanging)
        {
            ObjectControl(type);
            if (type == CarPlatformType.AllCar || Garage.SelectedCar != Database.Instance.CurrentCar) ShowFirst();
            return;
        }
        IsChanging = true;
        try
        {
            await CarLoading();
            if (type == CarPlatformType.AllCar) await Garage.LoadAllCars();
            else Garage.UnLoadAllCars();
            Garage.target = PlaceOf(type) ?? Garage.garageTarget;
            ObjectControl(type);
        }
        finally { IsChanging = false; }
        ShowFirst();
    }

    static SceneObject? PlaceOf(CarPlatformType type) => type switch
    {
        CarPlatformType.AllCar => Garage.allCarsTarget,
        CarPlatformType.WorkShop => Garage.workshopTarget,
        _ => Garage.garageTarget,
    };

    void ObjectControl(CarPlatformType type)
    {
        var wanted = carTypeObject.GetValueOrDefault(type) ?? [];
        foreach (var thing in carTypeObject.Values.SelectMany(things => things).Except(wanted)) thing.Active = false;
        foreach (var thing in wanted) thing.Active = true;
    }

    /// <summary>Over once nothing more is seen of the hall.</summary>
    public async Routine CarLoading()
    {
        if (carFade is { } fade) await fade.FadeIn();
    }
}
