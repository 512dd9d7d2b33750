using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What the garage tells about each car, and where the owner's name hangs over it.</summary>
public sealed class CarConfigs : DataAsset
{
    const string Place = "Data/CustomSO/CarInfoList";

    public static CarConfigs? Instance => field.Live() ?? (field = Assets.Has<CarConfigs>(Place) ? Assets.Load<CarConfigs>(Place) : null);

    public CarCategoryHolderPositionDict positions { get; } = [];
    public StringCarNameDetailsPropertyDict carList { get; } = [];

    /// <summary>The car that the editing operations work on, and its facts.</summary>
    public string searchText = "", Category = "", Brake = "", Power = "", Top_Speed = "", year = "";
    public Vector3 newPos;

    public void FillCategories()
    {
        foreach (var car in carList.Values) positions.TryAdd(car.category, new());
    }

    public void FindCar()
    {
        if (!carList.TryGetValue(searchText, out var car)) return;
        (Category, Brake, Power, Top_Speed, year, newPos) = (car.category, car.brake, car.power, car.topSpeed, car.year, car.position);
    }

    public void GetCurrentCar()
    {
        searchText = Database.Instance.CurrentCar;
        FindCar();
    }

    public void SavePosition()
    {
        if (carList.TryGetValue(searchText, out var car)) car.position = newPos;
    }
}

public sealed class CarInfoList
{
    public string category = "", brake = "", power = "", topSpeed = "", year = "";

    /// <summary>Time to 100 km/h with the engine as built, then with each of its upgrades.</summary>
    public string[] acceleration = [];
    public Vector3 position;
    public float scale = 0.4f;
}

public sealed class NameHolderInfos
{
    public float scale = 0.4f;
    public Vector3 position = new(0.033f, 1.2f, -0.2f);
}

public sealed class CarCategoryHolderPositionDict : KelvoSerializedDictionary<string, NameHolderInfos>;

public sealed class StringCarNameDetailsPropertyDict : KelvoSerializedDictionary<string, CarInfoList>;
