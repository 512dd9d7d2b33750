using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the garage tells about the cars.</summary>
static class CarFacts
{
    /// <summary>A name tag hangs so high over the roof.</summary>
    const float OverRoof = 0.42f;

    public static void Fill()
    {
        Assets.Add("Data/CustomSO/CarInfoList", Make);
        CarNames.All = CarList.All.ToDictionary(car => car.Id, car => car.Name);
    }

    static CarConfigs Make()
    {
        CarConfigs asset = new();
        foreach (var car in CarList.All)
            asset.carList[car.Id] = new()
            {
                category = CarTexts.CategoryOf(car), brake = CarTexts.Brakes(car), power = CarTexts.Power(car), topSpeed = CarTexts.TopSpeed(car),
                year = CarTexts.Year(car), acceleration = [.. Enumerable.Range(0, 4).Select(upgrade => CarTexts.ToHundred(car, upgrade))],
                position = new(0, (float)car.Height - CarDrive.RootHeight + OverRoof, 0),
            };
        asset.FillCategories();
        return asset;
    }
}
